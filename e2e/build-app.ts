import { buildBrowserApp } from '../scripts/build-browser-app';

/** Takes the app in `APP_FOLDER` instead, if that is set. */
export default async function buildApp(): Promise<void> {
  process.env.APP_FOLDER ??= await buildBrowserApp();
}
