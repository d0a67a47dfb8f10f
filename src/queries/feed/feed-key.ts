/** Begins the key of everything that shows posts or stories. */
export const FEED_KEY = ['feed'];
