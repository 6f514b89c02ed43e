export default {
  appId: 'com.example.tavrin',
  appName: 'Tavrin App',
  webDir: 'dist',
  // The plugin's Swift package would else clash by name with one of the messaging service's own.
  experimental: { ios: { spm: { packageOptions: { '@capacitor-firebase/messaging': { symlink: true } } } } },
  plugins: {
    // The services' answers would be kept from a page of another origin, which the app is on a phone.
    CapacitorHttp: { enabled: true },
    // A message that comes while the app is open is shown by the app, and must not be there twice.
    FirebaseMessaging: { presentationOptions: [] },
    // The app hides it when the first page is ready.
    SplashScreen: { launchAutoHide: false },
    // An iPhone returns to this whenever the camera or another app's sheet closes: a light clock on a bar of its own.
    StatusBar: { style: 'DARK', overlaysWebView: false },
  },
};
