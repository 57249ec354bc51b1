/*
 * Runs the backend as a child process and gives its address, with helpers that use its development
 * routes to log a user in and to read a picture code. Nothing is returned until the server has
 * printed where it listens.
 */
import { spawn } from 'node:child_process';
import { untilFound } from './untilFound';

/** Starts the local services on a free port. */
export async function startServices() {
  // Port 0 lets the system choose a free one, so the address can only be learnt from the piped
  // output.
  const server = spawn(process.execPath, ['--import', 'tsx', 'backend/server.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // The child could otherwise outlive this process.
  process.on('exit', () => server.kill());
  const address = await new Promise<string>((resolve, reject) => {
    server.stdout.on('data', (text) => resolve(/http:[^\s]+/.exec(text)?.[0] ?? ''));
    // Matters only before the address is known; a settled promise ignores a later exit.
    server.on('exit', () => reject(new Error('The local services did not start.')));
  });
  return {
    address,
    openLogin: async (account: string) => {
      const { token } = await (await fetch(`${address}/dev/login/${account}`, { method: 'POST' })).json();
      const headers = { 'User-Token': token };
      const { result } = await (await fetch(`${address}/zk-api/user/getUserInfo`, { headers })).json();
      return { token, user: result };
    },
    /** The code in the picture that the app has asked for. */
    readPictureCode: async () => {
      const picture = await untilFound(async () => {
        const codes: { code: string }[] = await (await fetch(`${address}/dev/codes`)).json();
        // Undefined while the list is empty, which counts as not found yet.
        return codes[0];
      });
      if (!picture) throw new Error('The app asks for no picture code');
      return picture.code;
    },
  };
}
