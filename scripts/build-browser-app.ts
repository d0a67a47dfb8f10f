import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { buildOnce, type Settings } from './build-once';
import { run } from './run';

/** Builds the app for browsers, on the demo server that will serve it, and gives its folder. */
export function buildBrowserApp(): Promise<string> {
  return buildOnce('browser', (folder, env) => {
    console.log('Building the app…');
    return exportBrowserApp(folder, env);
  });
}

/** Builds the app for browsers into a folder, with the settings of the environment. */
export async function exportBrowserApp(folder: string, env: Settings = {}): Promise<void> {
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
