export type SqlValue = string | number | null;

/** What runs statements: the connection itself, or the transaction that a task was handed. */
export interface SqlRunner {
  exec(script: string): Promise<void>;
  first<Row>(sql: string, params?: SqlValue[]): Promise<Row | null>;
  all<Row>(sql: string, params?: SqlValue[]): Promise<Row[]>;
  run(sql: string, params?: SqlValue[]): Promise<void>;
}

export interface Database extends SqlRunner {
  /**
   * Runs the task in an exclusive transaction: committed when it succeeds, rolled back when it fails. The
   * task uses the handle that it gets; waiting for the connection itself inside the task may never end.
   */
  transaction(task: (tx: SqlRunner) => Promise<void>): Promise<void>;
  /** Closes the connection and deletes the file. Nothing else may be running on it. */
  remove(): Promise<void>;
}
