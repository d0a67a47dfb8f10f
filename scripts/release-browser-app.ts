import { loadProjectEnv } from '@expo/env';

import { exportBrowserApp } from './build-browser-app';

const FOLDER = 'dist';

/** Builds the browser app that a real server's people use. */
async function main(): Promise<void> {
  loadProjectEnv(process.cwd(), { mode: 'production', silent: true });
  if (!process.env.EXPO_PUBLIC_API_BASE_URL) {
    throw new Error('EXPO_PUBLIC_API_BASE_URL is missing: the app would be one for the demo server.');
  }
  console.log('Building the app…');
  await exportBrowserApp(FOLDER);
  console.log(`It is in ${FOLDER}/.`);
}

main().catch(({ message }: Error) => {
  console.error(message);
  process.exitCode = 1;
});
