import { readFileSync } from 'node:fs';

const { version, browserslist } = JSON.parse(readFileSync('package.json', 'utf8'));

/** The oldest systems that the build is for. */
export const OLDEST = { iOS: oldest('iOS'), webView: oldest('Chrome') };

export const VERSION = version;
export const BUILD = buildNumber(version);

/** 4.91.901 → 4091901: the stores want a whole number that grows with each version. */
export function buildNumber(text) {
  const parts = text.split('.').map(Number);
  if (parts.length !== 3 || parts.some((part) => !(part < 1000))) throw new Error(`No build number for ${text}`);
  return parts.reduce((sum, part) => sum * 1000 + part);
}

/** The app as capacitor.config.ts has it now: a project keeps the name and the id that it was first made with. */
export function nameAndId(configFile) {
  const { appId, appName } = JSON.parse(readFileSync(configFile, 'utf8'));
  return { id: appId, name: appName.replaceAll('&', '&amp;').replaceAll('<', '&lt;') };
}

function oldest(browser) {
  return browserslist.find((line) => line.startsWith(`${browser} >= `)).split(' >= ')[1];
}
