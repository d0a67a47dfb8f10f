/** What ran the database has ended: this connection serves nobody any more, a new one may. */
export class ConnectionLostError extends Error {
  override readonly name = 'ConnectionLostError';
}
