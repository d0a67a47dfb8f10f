/** The record itself is saved. Whoever tries again changes that one instead of adding another. */
export class PhotoNotSavedError extends Error {
  override readonly name = 'PhotoNotSavedError';

  constructor(
    readonly savedId: string,
    options: ErrorOptions,
  ) {
    super('No se guardó la foto', options);
  }
}
