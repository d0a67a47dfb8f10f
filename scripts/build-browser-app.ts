import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { run } from './run';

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
];
const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Builds the app for browsers, on the demo server that will serve it, and gives its folder. The folder is named
 * after what went into it, so that an app built before from the same files is taken as it is.
 */
export async function buildBrowserApp(): Promise<string> {
  const folder = path.resolve(BUILDS, `browser-${fingerprint()}`);
  if (existsSync(folder)) return folder;

  console.log('Building the app…');
  const unfinished = `${folder}.${process.pid}`;
  const settings = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'));
  await exportBrowserApp(unfinished, {
    ...Object.fromEntries(settings.map((name) => [name, undefined])),
    EXPO_NO_DOTENV: '1',
  });
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
  removeOldBuilds();
  return folder;
}

/** Builds the app for browsers into a folder, with the settings of the environment. */
export async function exportBrowserApp(
  folder: string,
  env: Record<string, string | undefined> = {},
): Promise<void> {
  await run(`expo export --platform web --output-dir "${folder}"`, { env });
  const page = path.join(folder, 'index.html');
  const html = readFileSync(page, 'utf8')
    .replace('<head>', `<head>${KEEPS_ADDRESSES}${LOADS_ANEW}${databaseStart(folder)}`)
    .replace('</head>', `${iconFont(folder)}</head>`);
  writeFileSync(page, html);
}

/** The app's addresses hold what people typed, clients' names and phones too: no request tells its server of them. */
const KEEPS_ADDRESSES = '<meta name="referrer" content="strict-origin">';

/**
 * Safari shows a page again as people left it: half loaded, or with somebody who has signed out since. Until the new one
 * comes, nobody sees or presses anything there.
 */
const LOADS_ANEW = `<script>
      addEventListener('pageshow', ({ persisted }) => {
        if (!persisted) return;
        document.documentElement.hidden = true;
        location.reload();
      });
    </script>`;

/** The page starts the database's worker before it loads the app's code, which takes it over. */
function databaseStart(folder: string): string {
  const scripts = '_expo/static/js/web';
  const worker = readdirSync(path.join(folder, scripts)).find((name) => name.startsWith('database-'));
  if (!worker) throw new Error("The build lacks the database's worker.");
  return `<script>
      try {
        const name = sessionStorage.getItem('quorvane.tab-role') ?? '';
        window.databaseWorker = new Worker('/${scripts}/${worker}', { name });
        databaseWorker.onerror = () => delete window.databaseWorker;
      } catch {}
    </script>`;
}

/** Icons are drawn with the first screen when the page itself names their font: else the app first tries it out. */
function iconFont(folder: string): string {
  const font = readdirSync(folder, { recursive: true, encoding: 'utf8' }).find((name) =>
    /Ionicons\.\w+\.ttf$/.test(name),
  );
  if (!font) throw new Error("The build lacks the icons' font.");
  const address = `/${font.split(path.sep).join('/')}`;
  // Expo looks in the style of this id for the fonts that it need not load.
  return `<link rel="preload" href="${address}" as="font" crossorigin>
    <style id="expo-generated-fonts">@font-face{font-family:ionicons;src:url("${address}")}</style>`;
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
    if (statSync(build).mtimeMs < Date.now() - DAY_MS) rmSync(build, { recursive: true, force: true });
  }
}
