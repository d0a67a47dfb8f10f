/** Takes out of a list what is in it, and else puts it at its end. */
export function toggleSelection<Value>(selected: readonly Value[], value: Value): Value[] {
  return selected.includes(value) ? selected.filter((other) => other !== value) : [...selected, value];
}
