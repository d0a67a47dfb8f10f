/** The file of the app's code is named after what is in it. */
export const buildId = document.querySelector<HTMLScriptElement>('script[src][defer]')?.src ?? '';
