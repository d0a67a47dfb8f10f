type Joined<Records> = Records extends [infer First, ...infer Others] ? First & Joined<Others> : unknown;

/** The services of all these records in one. Of two with the same name, one would hide the other: that fails. */
export function joinServices<Records extends object[]>(...records: Records): Joined<Records> {
  const names = records.flatMap(Object.keys);
  const twice = names.filter((name, at) => names.indexOf(name) < at);
  if (twice.length > 0) throw new Error(`Two services are called ${twice.join(', ')}.`);
  return Object.assign({}, ...records);
}
