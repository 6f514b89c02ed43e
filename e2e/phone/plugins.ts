import { existsSync, readFileSync, readdirSync } from 'node:fs';

export type Platform = 'android' | 'ios';

const ROOT = `${import.meta.dirname}/../..`;
const CORE = {
  android: 'node_modules/@capacitor/android/capacitor/src/main',
  ios: 'node_modules/@capacitor/ios/Capacitor/Capacitor',
};

/** How native code names a plugin, and each of its methods with the kind of its answer. */
const CODE = {
  android: {
    plugin: /^@CapacitorPlugin(?:\(\s*name = "(\w+)")?.*?class (\w+)/ms,
    methods: /@PluginMethod(?:\(.*?RETURN_(?<kind>\w+)\))?(?:\s+@\w+(?:\(.*\))?)*[\w\s]*? (?<name>\w+)\(/g,
  },
  ios: {
    plugin: /let jsName = "(\w+)"/,
    methods: /\(name: "(?<name>\w+)", returnType: CAPPluginReturn(?<kind>\w+)\)/g,
  },
};

/** The script that runs in the web view before the app's own. */
export const nativeBridge = (platform: Platform): string =>
  readFileSync(`${ROOT}/${CORE[platform]}/assets/native-bridge.js`, 'utf8');

/**
 * The plugins as the phone names them to the web view, read from their native code: what a platform lacks, or names
 * otherwise, the app misses here as it would there.
 */
export function pluginHeaders(platform: Platform): { name: string; methods: { name: string; rtype?: string }[] }[] {
  const { dependencies } = JSON.parse(readFileSync(`${ROOT}/package.json`, 'utf8')) as { dependencies: object };
  const folders = [CORE[platform], ...Object.keys(dependencies).map((name) => `node_modules/${name}/${platform}`)];
  return folders.flatMap(sourcesIn).flatMap((code) => {
    const [found, name, className] = CODE[platform].plugin.exec(code) ?? [];
    if (!found) return [];
    const own = [...code.matchAll(CODE[platform].methods)].map(({ groups }) => ({
      name: groups!['name']!,
      rtype: groups!['kind']?.toLowerCase() ?? 'promise',
    }));
    const common = ['removeAllListeners', 'checkPermissions', 'requestPermissions'];
    const inherited = common.map((method) => ({ name: method, rtype: 'promise' }));
    const methods = [{ name: 'addListener' }, { name: 'removeListener' }, ...inherited, ...own];
    return [{ name: name ?? className!, methods }];
  });
}

function sourcesIn(folder: string): string[] {
  const path = `${ROOT}/${folder}`;
  const files = existsSync(path) ? readdirSync(path, { recursive: true, encoding: 'utf8' }) : [];
  return files.filter((file) => /\.(java|kt|swift)$/.test(file)).map((file) => readFileSync(`${path}/${file}`, 'utf8'));
}
