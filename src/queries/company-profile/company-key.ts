/** Begins the key of what companies show of themselves, but for their posts. */
export const COMPANY_KEY = ['company'];
