// Makes the native projects from the built app, or brings them up to date: node scripts/native.mjs [android] [ios]
// They are not kept in the repository. Everything written here may be written again without harm.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const PERMISSIONS = {
  CAMERA: '',
  ACCESS_COARSE_LOCATION: '',
  ACCESS_FINE_LOCATION: '',
  POST_NOTIFICATIONS: '',
  // Later versions of Android have no such permission.
  READ_EXTERNAL_STORAGE: ' android:maxSdkVersion="32"',
  WRITE_EXTERNAL_STORAGE: ' android:maxSdkVersion="32"',
};

const PURPOSES = {
  NSCameraUsageDescription: 'Para fotografar documentos, tirar sua foto de perfil e ler QR codes.',
  NSPhotoLibraryUsageDescription: 'Para enviar fotos e documentos que já estão no seu aparelho.',
  NSPhotoLibraryAddUsageDescription: 'Para salvar imagens do app nas suas fotos.',
  // Never shown, but the store wants it of every app that holds the position plugin.
  NSLocationAlwaysAndWhenInUseUsageDescription: 'Para mostrar o que está perto de você.',
  NSLocationWhenInUseUsageDescription: 'Para mostrar o que está perto de você.',
};

/** iOS gives Apple's token to the app, which passes it on to the plugin to be changed for the messaging service's. */
const PUSH_DELEGATE = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
}
`;

/** The small icon of a notification: a cap and its tassel, in one colour as Android wants it. */
const NOTIFICATION_ICON = `<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="24dp" android:height="24dp" android:viewportWidth="24" android:viewportHeight="24">
    <path android:fillColor="#FFFFFFFF" android:pathData="M12,3 L1,9 L12,15 L21,10.1 V17 H23 V9 Z" />
    <path android:fillColor="#FFFFFFFF" android:pathData="M5,13.2 V17.2 L12,21 L19,17.2 V13.2 L12,17 Z" />
</vector>
`;

const finish = {
  android() {
    edit('android/app/src/main/AndroidManifest.xml', (manifest) => {
      const missing = Object.entries(PERMISSIONS).filter(([name]) => !manifest.includes(`permission.${name}"`));
      const lines = missing.map(
        ([name, rest]) => `    <uses-permission android:name="android.permission.${name}"${rest} />\n`,
      );
      // Asking for the camera must not keep the app from devices without one.
      if (!manifest.includes('hardware.camera"')) {
        lines.push('    <uses-feature android:name="android.hardware.camera" android:required="false" />\n');
      }
      return manifest.replace(/<\/manifest>\s*$/, `${lines.join('')}</manifest>\n`);
    });
    const icon = 'android/app/src/main/res/drawable/ic_toga.xml';
    mkdirSync(dirname(icon), { recursive: true });
    writeFileSync(icon, NOTIFICATION_ICON);
    if (!existsSync('android/app/google-services.json')) {
      console.log('Push messages: put google-services.json into android/app/ and run this again.');
    }
  },

  ios() {
    edit('ios/App/App/Info.plist', (list) => {
      const missing = Object.entries(PURPOSES).filter(([key]) => !list.includes(`<key>${key}</key>`));
      const lines = missing.map(([key, text]) => `\t<key>${key}</key>\n\t<string>${text}</string>\n`);
      return list.replace(/<\/dict>\s*<\/plist>\s*$/, `${lines.join('')}</dict>\n</plist>\n`);
    });
    edit('ios/App/App/AppDelegate.swift', (code) =>
      code.includes('capacitorDidRegisterForRemoteNotifications') ? code : code.replace(/\}\s*$/, PUSH_DELEGATE),
    );
    console.log('Push messages: in Xcode, add GoogleService-Info.plist to the app and switch on "Push Notifications".');
  },
};

const wanted = process.argv.slice(2);
const unknown = wanted.filter((platform) => !Object.hasOwn(finish, platform));
if (unknown.length) throw new Error(`Not a platform: ${unknown.join(', ')}. There are android and ios.`);
if (!existsSync('dist/index.html')) throw new Error('Build the app first: there is no dist/index.html.');

for (const platform of wanted.length ? wanted : Object.keys(finish)) {
  const command = `cap ${existsSync(platform) ? 'sync' : 'add'} ${platform}`;
  // The command-line tool needs a newer Node than the app, so it brings its own.
  execFileSync('npx', ['--yes', '-p', 'node@24', '-p', '@capacitor/cli@8', '-c', command], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  finish[platform]();
}

function edit(file, change) {
  writeFileSync(file, change(readFileSync(file, 'utf8')));
}
