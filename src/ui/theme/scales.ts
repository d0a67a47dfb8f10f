export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 };

export const radii = { sm: 8, md: 12, lg: 16, xl: 20, pill: 999 };

export const fontSizes = { caption: 12, small: 13, body: 15, title: 17, heading: 22, display: 28 };
