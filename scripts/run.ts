import { spawn } from 'node:child_process';
import os from 'node:os';

interface Options {
  env?: Record<string, string | undefined>;
  /** Leaves the computer to what runs beside it, and takes what is left. */
  isPatient?: boolean;
}

/** Runs a command line to its end, unseen. When it fails, the error's message is all that it printed. */
export function run(command: string, { env, isPatient }: Options = {}): Promise<void> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, {
      shell: true,
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...env },
    });
    if (isPatient && child.pid) os.setPriority(child.pid, os.constants.priority.PRIORITY_BELOW_NORMAL);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding('utf8').on('data', (text: string) => (output += text));
    }
    child.on('error', reject);
    child.on('close', (code) => (code === 0 ? resolve() : reject(new Error(output))));
  });
}
