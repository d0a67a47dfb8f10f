import * as router from 'expo-router/build/fork/getStateFromPath';

type ReadAddress = typeof router.getStateFromPath;

/**
 * For each address that it reads, the router makes and sorts the table of all routes anew: several times while the app
 * starts, and with each step. What it reads depends on the address and on where people are.
 */
const read = new Map<string, ReturnType<ReadAddress>>();
const readAddress = router.getStateFromPath;
const remember: ReadAddress = (path, options, segments = []) => {
  const key = JSON.stringify([path, segments]);
  if (!read.has(key)) read.set(key, readAddress(path, options, segments));
  return read.get(key);
};
Object.assign(router, { getStateFromPath: remember });
