import { existsSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { edit, put } from './edit.mjs';
import { BUILD, OLDEST, VERSION, nameAndId } from './identity.mjs';
import { COLOURS, PICTURES, redraw } from './pictures.mjs';

const MAIN = 'android/app/src/main';
const RES = `${MAIN}/res`;
const CONFIG = `${MAIN}/assets/capacitor.config.json`;

const PERMISSIONS = {
  CAMERA: '',
  ACCESS_COARSE_LOCATION: '',
  ACCESS_FINE_LOCATION: '',
  POST_NOTIFICATIONS: '',
  // Later versions of Android have no such permission.
  READ_EXTERNAL_STORAGE: ' android:maxSdkVersion="32"',
  WRITE_EXTERNAL_STORAGE: ' android:maxSdkVersion="32"',
};

const XMLNS = 'xmlns:android="http://schemas.android.com/apk/res/android"';

/** The small icon of a notification: a cap and its tassel, in one colour as Android wants it. */
const NOTIFICATION_ICON = `<vector ${XMLNS}
    android:width="24dp" android:height="24dp" android:viewportWidth="24" android:viewportHeight="24">
    <path android:fillColor="#FFFFFFFF" android:pathData="M12,3 L1,9 L12,15 L21,10.1 V17 H23 V9 Z" />
    <path android:fillColor="#FFFFFFFF" android:pathData="M5,13.2 V17.2 L12,21 L19,17.2 V13.2 L12,17 Z" />
</vector>
`;

/** The icon that each phone cuts to its own shape. Where the person wants icons of one colour, the cap stands alone. */
const ADAPTIVE_ICON = `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon ${XMLNS}>
    <background android:drawable="@color/ic_launcher_background" />
    <foreground android:drawable="@mipmap/ic_launcher_foreground" />
    <monochrome>
        <inset android:drawable="@drawable/ic_toga" android:inset="25%" />
    </monochrome>
</adaptive-icon>
`;

/** Phones before Android 12 show this one; later ones put the same together from the theme. */
const SPLASH = `<?xml version="1.0" encoding="utf-8"?>
<layer-list ${XMLNS}>
    <item>
        <shape>
            <solid android:color="${COLOURS.sand}" />
        </shape>
    </item>
    <item android:drawable="@drawable/splash_icon" android:gravity="center" android:width="288dp" android:height="288dp" />
</layer-list>
`;

/** Android 12 and later still copy an app's files to a new phone when it only says that it wants no backup. */
const NOTHING = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `        <exclude domain="${domain}" />`)
  .join('\n');
const EXTRACTION_RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>
${NOTHING}
    </cloud-backup>
    <device-transfer>
${NOTHING}
    </device-transfer>
</data-extraction-rules>
`;

export async function finishAndroid(draw) {
  const { id, name } = nameAndId(CONFIG);
  const label = name.replaceAll(/['"]/g, '\\$&');
  edit(
    'android/app/build.gradle',
    put(`applicationId "${id}"`, /applicationId ".*"/),
    put(`versionCode ${BUILD}`, /versionCode \d+/),
    put(`versionName "${VERSION}"`, /versionName ".*"/),
  );
  edit(
    `${RES}/values/strings.xml`,
    ...Object.entries({ app_name: label, title_activity_main: label, package_name: id, custom_url_scheme: id }).map(
      ([key, value]) => put(`<string name="${key}">${value}</string>`, new RegExp(`<string name="${key}">.*</string>`)),
    ),
  );
  edit(
    `${MAIN}/AndroidManifest.xml`,
    // A copy would bring back the person who has signed out.
    put(
      'android:allowBackup="false" android:dataExtractionRules="@xml/data_extraction_rules"',
      /android:allowBackup="\w+"( android:dataExtractionRules="\S+")?/,
    ),
    // Messages that the system itself shows, while the app is closed.
    put(
      '        <meta-data android:name="com.google.firebase.messaging.default_notification_icon" android:resource="@drawable/ic_toga" />',
      / *<meta-data android:name="com.google.firebase.messaging.default_notification_icon".*/,
      /^ *<\/application>/m,
    ),
    ...Object.entries(PERMISSIONS).map(([permission, rest]) =>
      putLast('uses-permission', `android.permission.${permission}`, rest),
    ),
    // Asking for the camera must not keep the app from devices without one.
    putLast('uses-feature', 'android.hardware.camera', ' android:required="false"'),
  );
  write('xml/data_extraction_rules.xml', EXTRACTION_RULES);
  refuseOldWebViews();
  await putFace(draw);
  if (!existsSync('android/app/google-services.json')) {
    console.log('Push messages: put google-services.json into android/app/ and run this again.');
  }
}

function putLast(tag, name, rest) {
  return put(
    `    <${tag} android:name="${name}"${rest} />`,
    new RegExp(` *<${tag} android:name="${name}".*`),
    /^<\/manifest>/m,
  );
}

/**
 * A web view that is too old shows a page that says what to update. It stands in Android's copy of the configuration
 * alone: iOS would put the page in place of the app after any navigation that fails or is called off.
 */
function refuseOldWebViews() {
  edit(CONFIG, (text) => {
    const config = JSON.parse(text);
    config.android = { ...config.android, minWebViewVersion: Number(OLDEST.webView) };
    config.server = { ...config.server, errorPath: 'assets/old-web-view.html' };
    return `${JSON.stringify(config, null, '\t')}\n`;
  });
}

async function putFace(draw) {
  for (const file of readdirSync(RES, { recursive: true })) {
    // The template's splash in eleven sizes, stretched on every phone, and two drawings that nothing shows.
    if (/splash\.png$|drawable.*ic_launcher_(back|fore)ground\.xml$/.test(file)) rmSync(`${RES}/${file}`);
  }
  write('drawable/ic_toga.xml', NOTIFICATION_ICON);
  write('drawable/splash.xml', SPLASH);
  write('drawable-nodpi/splash_icon.png', await draw(PICTURES.splashIcon, 864));
  write('mipmap-anydpi-v26/ic_launcher.xml', ADAPTIVE_ICON);
  write('mipmap-anydpi-v26/ic_launcher_round.xml', ADAPTIVE_ICON);
  await redraw(draw, RES, /ic_launcher(_round)?\.png$/, PICTURES.logo);
  await redraw(draw, RES, /ic_launcher_foreground\.png$/, PICTURES.iconForeground);
  edit(`${RES}/values/ic_launcher_background.xml`, put(COLOURS.ocean, /#\w{6}/));
  edit(
    `${RES}/values/styles.xml`,
    // The app has one look. In the phone's dark mode a dark strip would lie behind its dark clock.
    put('parent="Theme.AppCompat.Light.NoActionBar"', /parent="Theme\.AppCompat\.\w+\.NoActionBar"/),
    ...Object.entries({
      windowSplashScreenBackground: COLOURS.sand,
      windowSplashScreenAnimatedIcon: '@drawable/splash_icon',
    }).map(([item, value]) =>
      put(
        `        <item name="${item}">${value}</item>`,
        new RegExp(` *<item name="${item}">.*`),
        /^ *<item name="android:background">@drawable\/splash<\/item>/m,
      ),
    ),
  );
}

function write(file, content) {
  mkdirSync(dirname(`${RES}/${file}`), { recursive: true });
  writeFileSync(`${RES}/${file}`, content);
}
