import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import path from 'node:path';

const BUILDS = 'build';
const SOURCES = [
  'index.ts',
  'src',
  'assets',
  'app.json',
  'app.config.ts',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'scripts/build-browser-app.ts',
  'scripts/build-phone-apps.ts',
];
const DAY_MS = 24 * 60 * 60 * 1000;

export type Settings = Record<string, string | undefined>;

/**
 * Builds something of the app into a folder, without anybody's own settings, and gives that folder. It is named after
 * what went into it, so that what was built before from the same files is taken as it is.
 */
export async function buildOnce(
  name: string,
  build: (folder: string, env: Settings) => Promise<void>,
): Promise<string> {
  const folder = path.resolve(BUILDS, `${name}-${fingerprint()}`);
  if (existsSync(folder)) {
    // Old is what nobody has used for a day.
    utimesSync(folder, new Date(), new Date());
    return folder;
  }

  const unfinished = `${folder}.${process.pid}`;
  const settings = Object.keys(process.env).filter((key) => key.startsWith('EXPO_PUBLIC_'));
  await build(unfinished, {
    ...Object.fromEntries(settings.map((key) => [key, undefined])),
    EXPO_NO_DOTENV: '1',
  });
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  removeOldBuilds();
  return folder;
}

function fingerprint(): string {
  const hash = createHash('sha1');
  for (const file of SOURCES.flatMap(filesOf).filter((name) => !name.includes('.test.'))) {
    hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 12);
}

function filesOf(source: string): string[] {
  if (!existsSync(source)) return [];
  if (statSync(source).isFile()) return [source];
  return readdirSync(source, { withFileTypes: true, recursive: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();
}

function removeOldBuilds(): void {
  for (const name of readdirSync(BUILDS)) {
    const build = path.join(BUILDS, name);
    // One that is being finished beside this one gets another name meanwhile.
    const { mtimeMs = Infinity } = statSync(build, { throwIfNoEntry: false }) ?? {};
    if (mtimeMs < Date.now() - DAY_MS) rmSync(build, { recursive: true, force: true });
  }
}
