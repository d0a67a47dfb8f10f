/** All in UTF-16 code units, as text fields count. */
export const HEADER_MAX = 60;
export const FOOTER_MAX = 60;
export const BODY_MAX = 4000;
export const BUTTON_LABEL_MAX = 20;
