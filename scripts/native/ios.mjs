/*
 * Turns the freshly generated iOS project into the app's own: settings, texts, privacy manifest,
 * push methods and pictures. Capacitor must have added or synced the project before, since the id
 * and name are read from the configuration inside it. The text changes go through `edit` and
 * `put`, which replace what an earlier run wrote or insert it at a known place, and throw when
 * neither is found. So a second run ends with the same files.
 */
import { writeFileSync } from 'node:fs';
import { edit, put } from './edit.mjs';
import { BUILD, OLDEST, VERSION, nameAndId } from './identity.mjs';
import { PICTURES, redraw } from './pictures.mjs';

const APP = 'ios/App/App';
const ASSETS = `${APP}/Assets.xcassets`;

/**
 * The texts that iOS shows when it asks for a permission. They go into Info.plist as they stand,
 * so they must be valid inside XML.
 */
const PURPOSES = {
  NSCameraUsageDescription: 'Para fotografar documentos, tirar sua foto de perfil e ler QR codes.',
  NSPhotoLibraryUsageDescription: 'Para enviar fotos e documentos que já estão no seu aparelho.',
  NSPhotoLibraryAddUsageDescription: 'Para salvar imagens do app nas suas fotos.',
  // Never shown, but the store wants it of every app that holds the position plugin.
  NSLocationAlwaysAndWhenInUseUsageDescription: 'Para mostrar o que está perto de você.',
  NSLocationWhenInUseUsageDescription: 'Para mostrar o que está perto de você.',
};

/** Why plugins use what a site could tell people apart by, in the words of their own guides. The store demands it. */
const REASONS = {
  NSPrivacyAccessedAPICategoryUserDefaults: 'CA92.1',
  NSPrivacyAccessedAPICategoryFileTimestamp: 'C617.1',
};

/**
 * Built from REASONS, and exported so that a test can compare it with what the installed plugins
 * ask for.
 */
export const PRIVACY = `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
	<key>NSPrivacyAccessedAPITypes</key>
	<array>${Object.entries(REASONS)
    .map(
      ([category, reason]) => `
		<dict>
			<key>NSPrivacyAccessedAPIType</key>
			<string>${category}</string>
			<key>NSPrivacyAccessedAPITypeReasons</key>
			<array>
				<string>${reason}</string>
			</array>
		</dict>`,
    )
    .join('')}
	</array>
</dict>
</plist>
`;

/** iOS gives Apple's token to the app, which passes it on to the plugin to be changed for the messaging service's. */
const PUSH_DELEGATE = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }`;

export async function finishIos(draw) {
  const { id, name } = nameAndId(`${APP}/capacitor.config.json`);
  // The first four settings stand once for each build configuration, so their patterns carry the g
  // flag and every occurrence changes.
  edit(
    'ios/App/App.xcodeproj/project.pbxproj',
    put(`PRODUCT_BUNDLE_IDENTIFIER = ${id};`, /PRODUCT_BUNDLE_IDENTIFIER = .*;/g),
    put(`MARKETING_VERSION = ${VERSION};`, /MARKETING_VERSION = .*;/g),
    put(`CURRENT_PROJECT_VERSION = ${BUILD};`, /CURRENT_PROJECT_VERSION = .*;/g),
    put(`IPHONEOS_DEPLOYMENT_TARGET = ${OLDEST.iOS};`, /IPHONEOS_DEPLOYMENT_TARGET = .*;/g),
    put('developmentRegion = "pt-BR";', /developmentRegion = .*;/),
    put('knownRegions = (\n\t\t\t\t"pt-BR",\n\t\t\t\tBase,\n\t\t\t);', /knownRegions = \([^)]*\);/),
    ...addResource('PrivacyInfo.xcprivacy'),
  );
  // The package states its own oldest iOS, which is kept equal to the project's deployment target.
  edit('ios/App/CapApp-SPM/Package.swift', put(`[.iOS("${OLDEST.iOS}")]`, /\[\.iOS\(.*\)\]/));
  edit(
    `${APP}/Info.plist`,
    putEntry('CFBundleDisplayName', `<string>${name}</string>`),
    // Else the camera and the share sheet speak English.
    putEntry('CFBundleDevelopmentRegion', '<string>pt-BR</string>'),
    putEntry('CFBundleLocalizations', '<array>\n\t\t<string>pt-BR</string>\n\t</array>'),
    ...Object.entries(PURPOSES).map(([key, text]) => putEntry(key, `<string>${text}</string>`)),
  );
  // The pattern runs from the first method's line to the closing brace, four spaces in, of the
  // second, so both are replaced together. On the first run they go before the brace that closes
  // the class.
  edit(
    `${APP}/AppDelegate.swift`,
    put(PUSH_DELEGATE, /\n +func application\(.*didRegisterForRemote[^]*?didFailToRegister[^]*?\n {4}\}/, /^\}\s*$/m),
  );
  writeFileSync(`${APP}/PrivacyInfo.xcprivacy`, PRIVACY);
  // `redraw` takes each size from the picture that is already there, so the template's files must
  // still exist here.
  await redraw(draw, ASSETS, /AppIcon.*\.png$/, PICTURES.icon);
  await redraw(draw, ASSETS, /splash.*\.png$/, PICTURES.splash);
  console.log('Push messages: in Xcode, add GoogleService-Info.plist to the app and switch on "Push Notifications".');
}

/**
 * Replaces the key together with its value, which may be a string or an array; a value of another
 * kind is not found, and the key would then be added a second time. A new entry goes before the
 * end of the outermost dict.
 */
function putEntry(key, value) {
  return put(
    `\t<key>${key}</key>\n\t${value}`,
    new RegExp(`[ \\t]*<key>${key}</key>\\s*(<string>.*</string>|<array>[^]*?</array>)`),
    /^<\/dict>\s*<\/plist>/m,
  );
}

/** Xcode packs only what the project lists: twice as a file of the folder, and twice as a part of the app. */
function addResource(file) {
  // The numbers are fixed so that a later run finds its own lines by them. They must differ from
  // each other and from every other number in the project.
  const resource = `7A0000000000000000000001 /* ${file} */`;
  const part = `7A0000000000000000000002 /* ${file} in Resources */`;
  return [
    define(resource, `isa = PBXFileReference; lastKnownFileType = text.xml; path = ${file}; sourceTree = "<group>";`),
    define(part, `isa = PBXBuildFile; fileRef = ${resource};`),
    list(resource, 'Info.plist'),
    list(part, 'Assets.xcassets in Resources'),
  ];
}

/**
 * The `isa` at the start of the fields decides the section: a PBXBuildFile goes before the line
 * that ends the PBXBuildFile section. The pattern is tied to the start of a line, because the
 * number of the file also stands within the definition of the part.
 */
function define(entry, fields) {
  const [, kind] = fields.match(/^isa = (\w+);/);
  const [number] = entry.split(' ');
  return put(
    `\t\t${entry} = {${fields} };`,
    new RegExp(`^\\t*${number} .* = \\{.*`, 'm'),
    new RegExp(`^/\\* End ${kind} section`, 'm'),
  );
}

/**
 * Puts the entry before its neighbour in the same list. The comma at the end tells a line of a
 * list from a definition, which has the same number but ends in a semicolon.
 */
function list(entry, neighbour) {
  const [number] = entry.split(' ');
  return put(
    `\t\t\t\t${entry},`,
    new RegExp(`^\\t*${number} .*,$`, 'm'),
    new RegExp(`^\\t*\\w{24} /\\* ${neighbour} \\*/,$`, 'm'),
  );
}
