/** Only browsers want to be told. */
export function setPageLanguage(_language: string): void {}
