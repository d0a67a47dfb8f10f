/** The server gave no session for the company that was asked for. */
export class CompanySessionRefusedError extends Error {
  override readonly name = 'CompanySessionRefusedError';
}
