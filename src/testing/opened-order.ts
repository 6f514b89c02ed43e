/** Unit tests are built for a browser but run in Node. */
declare const process: {
  getBuiltinModule(name: 'node:child_process'): {
    execFileSync(command: string, args: string[], options: object): string;
  };
};

/** Opens a sealed order as the order service does: with the `openssl` command, and none of the app's own code. */
export function opened(envelope: string | undefined): unknown {
  const inner = atob(envelope ?? '');
  const passphrase = inner.slice(0, 30) + inner.slice(-31);
  const args = ['enc', '-d', '-aes-256-cbc', '-md', 'md5', '-base64', '-A', '-pass', `pass:${passphrase}`];
  const options = { input: inner.slice(30, -31), encoding: 'utf8', stdio: 'pipe' };
  return JSON.parse(process.getBuiltinModule('node:child_process').execFileSync('openssl', args, options));
}
