import { ONE_TIME_CODE } from '../demo/one-time-codes';
import { createDemoServer } from '../demo/server';
import { buildBrowserApp } from './build-browser-app';

async function main(): Promise<void> {
  const server = await createDemoServer({ appFolder: await buildBrowserApp() });
  const port = Number(process.env.PORT ?? 4400);
  const host = process.env.HOST || 'localhost';
  await server.listen({ port, host });
  const address = `http://${host === '0.0.0.0' ? 'localhost' : host}:${port}`;
  console.log(`
Quorvane is at ${address}
It forgets everything when it ends, and sends nothing to anybody.

Sign in with the code ${ONE_TIME_CODE} as
${server.world.people.map(({ email, about }) => `  ${email.padEnd(20)} ${about}`).join('\n')}
  or with any other address, as somebody new

Make its API slow, failing or unreachable, and whole again
  ${address}/demo?delayMs=3000
  ${address}/demo?requests=POST*&status=500&times=2
  ${address}/demo?away=yes
  ${address}/demo

Answer those who ask to open a company
  ${address}/demo/applications?answer=approve
  ${address}/demo/applications?answer=reject&reason=Faltan+fotos

Ctrl-C ends it.`);
}

main().catch(({ code, message }: NodeJS.ErrnoException) => {
  console.error(code === 'EADDRINUSE' ? `${message}\nSet PORT to take another one.` : message);
  process.exitCode = 1;
});
