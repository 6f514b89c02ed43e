import { existsSync, readFileSync } from 'node:fs';

/**
 * Push messages on Android need the file that the operator's messaging account gives out. Without it the plugin brings
 * the app down when it asks for a token, so the plugin is left out until the file is there.
 */
const withPush = existsSync('android/app/google-services.json');

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: Record<string, string> };

export default {
  appId: 'com.example.tavrin',
  appName: 'Tavrin App',
  webDir: 'dist',
  android: withPush
    ? {}
    : { includePlugins: Object.keys(dependencies).filter((name) => name !== '@capacitor/push-notifications') },
  plugins: {
    // The services' answers would be kept from a page of another origin, which the app is on a phone.
    CapacitorHttp: { enabled: true },
    // The app hides it when the first page is ready.
    SplashScreen: { launchAutoHide: false },
  },
};
