const forgetVisits = `
  DELETE FROM rows WHERE collection = 'visits';
  DELETE FROM watermarks WHERE key = 'visits';
`;

const forgetCollections = (prefix: string) => `
  DELETE FROM rows WHERE substr(collection, 1, ${prefix.length}) = '${prefix}';
  DELETE FROM watermarks WHERE substr(key, 1, ${prefix.length}) = '${prefix}';
`;

/** Installed databases only record how many of these they ran: append steps, never change or reorder them. */
export const MIGRATIONS: readonly string[] = [
  `
  CREATE TABLE IF NOT EXISTS labels (
    id TEXT PRIMARY KEY NOT NULL,
    default_value TEXT NOT NULL,
    translations TEXT NOT NULL
  );
  CREATE TABLE IF NOT EXISTS watermarks (key TEXT PRIMARY KEY NOT NULL, last_sync TEXT NOT NULL);
  CREATE TABLE IF NOT EXISTS rows (
    collection TEXT NOT NULL,
    id TEXT NOT NULL,
    data TEXT NOT NULL,
    PRIMARY KEY (collection, id)
  );
  CREATE TABLE IF NOT EXISTS query_cache (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);
  `,
  forgetVisits,
  `
  DELETE FROM query_cache
  WHERE instr(key, '"feed","multi-company"') > 0 OR instr(key, '"feed","active-stories"') > 0;
  `,
  forgetVisits,
  forgetVisits,
  forgetCollections('catalog:'),
  `
  DROP TABLE IF EXISTS http_cache;
  CREATE TABLE http_cache (
    key TEXT PRIMARY KEY NOT NULL,
    etag TEXT NOT NULL,
    body TEXT NOT NULL,
    seq INTEGER NOT NULL
  );
  `,
  forgetCollections('notifications:'),
  'ALTER TABLE watermarks ADD COLUMN left_out_by TEXT',
  // Once the whole catalogue of texts; since then only what differs from the one that comes with the app.
  "DELETE FROM labels; DELETE FROM watermarks WHERE key = 'quorvane-labels'",
  'ALTER TABLE watermarks RENAME COLUMN left_out_by TO read_by; UPDATE watermarks SET read_by = NULL',
  // What the rows tell of their day and of the visit that they belong to, for `readAll`.
  `
  ALTER TABLE rows ADD COLUMN date TEXT AS (CASE WHEN json_valid(data) THEN data ->> '$.date' END);
  ALTER TABLE rows ADD COLUMN visit TEXT AS (CASE WHEN json_valid(data) THEN data ->> '$.bookingGroupId' END);
  CREATE INDEX rows_by_date ON rows (collection, date) WHERE date IS NOT NULL;
  CREATE INDEX rows_by_visit ON rows (collection, visit) WHERE visit IS NOT NULL;
  `,
];
