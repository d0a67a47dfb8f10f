import { readdirSync, renameSync } from 'node:fs';
import os from 'node:os';
import path from 'node:path';

import { buildOnce } from './build-once';
import { run } from './run';

/** Where the apps look for their server, and send their crash reports. */
export const PHONE_API = 'https://api.example.com';
export const PHONE_CRASH_REPORTS = 'https://reports.example.com';

/** The compiler of the phones' engine, for this computer. */
const HERMES = { darwin: 'osx-bin', win32: 'win64-bin' }[process.platform as string] ?? 'linux64-bin';

/**
 * Builds the Android and the iPhone app as for a release, but as plain code, which the tests can run: `android.js` and
 * `ios.js` in the folder that it gives.
 */
export function buildPhoneApps(): Promise<string> {
  return buildOnce('phones', async (folder, env) => {
    console.log('Building the phone apps…');
    const settings = {
      EXPO_PUBLIC_API_BASE_URL: PHONE_API,
      EXPO_PUBLIC_SENTRY_DSN: PHONE_CRASH_REPORTS.replace('//', '//key@') + '/1',
    };
    await run(
      `expo export --platform android --platform ios --no-minify --no-bytecode --output-dir "${folder}"`,
      { env: { ...env, ...settings }, isPatient: true },
    );
    await Promise.all(['android', 'ios'].map((platform) => compile(folder, platform)));
  });
}

/** Phones run bytecode, and its compiler refuses what Node.js takes. Here nothing need make it quick. */
async function compile(folder: string, platform: string): Promise<void> {
  const scripts = path.join(folder, '_expo/static/js', platform);
  const script = path.join(folder, `${platform}.js`);
  renameSync(path.join(scripts, readdirSync(scripts)[0]!), script);
  // There is no such compiler for Linux on ARM.
  if (process.platform === 'linux' && process.arch !== 'x64') return;
  const compiler = `node_modules/hermes-compiler/hermesc/${HERMES}/hermesc`;
  await run(`"${path.resolve(compiler)}" -O0 -emit-binary -out "${os.devNull}" "${script}"`, {
    isPatient: true,
  });
}
