import * as router from 'expo-router/build/fork/getStateFromPath';

type ReadAddress = typeof router.getStateFromPath;

/** More than a start and the steps after it ask for again. */
const MAX_ADDRESSES = 50;

/**
 * For each address that it reads, the router makes and sorts the table of all routes anew: several times while the app
 * starts, and with each step. What it reads depends on the address, on where people are and on the routes, which only
 * change in development. Everybody gets a copy, since the router goes on writing into it.
 */
const read = new Map<string, ReturnType<ReadAddress>>();
let routes: Parameters<ReadAddress>[1];
const readAddress = router.getStateFromPath;
const remember: ReadAddress = (path, options, segments = []) => {
  if (options !== routes || read.size === MAX_ADDRESSES) read.clear();
  routes = options;
  const key = JSON.stringify([path, segments]);
  if (!read.has(key)) read.set(key, readAddress(path, options, segments));
  return structuredClone(read.get(key));
};
Object.assign(router, { getStateFromPath: remember });
