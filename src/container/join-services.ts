type Joined<Records> = Records extends [infer First, ...infer Others] ? First & Joined<Others> : unknown;

/** The services of all these records in one. Of two with the same name, one would hide the other: that fails. */
export function joinServices<Records extends object[]>(...records: Records): Joined<Records> {
  const names = records.flatMap(Object.keys);
  const twice = names.filter((name, at) => names.indexOf(name) < at);
  if (twice.length > 0) throw new Error(`Two services are called ${twice.join(', ')}.`);
  return Object.assign({}, ...records);
}

/** The first services, joined by the others as soon as one of these is asked for. */
export function addOnFirstUse<First extends object, Others extends object>(
  first: First,
  createOthers: () => Others,
): First & Others {
  let all: (First & Others) | undefined;
  return new Proxy(first, {
    get: (_, name) =>
      Reflect.get(name in first ? first : (all ??= joinServices(first, createOthers())), name),
  }) as First & Others;
}
