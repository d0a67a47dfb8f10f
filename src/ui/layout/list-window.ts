/**
 * The `windowSize` of every list: what is in view, and two such heights above and below. React Native's own twenty-one
 * keep so many rows that scrolling stutters on a slow phone.
 */
export const LIST_WINDOW = 5;
