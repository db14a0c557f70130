const { AndroidConfig, withAndroidManifest, withAppBuildGradle } = require('expo/config-plugins');

const { sdkVersions } = require('@react-native-firebase/app/package.json');

const { insertAfter } = require('./insertLines');

/**
 * Android gives messages to one service of an app only, so those of the packages go. The receiver goes with them: it
 * would start the scripts in the background for each push.
 */
const OTHERS = {
  service: [
    'expo.modules.notifications.service.ExpoFirebaseMessagingService',
    'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService',
    'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingHeadlessService',
  ],
  receiver: ['io.invertase.firebase.messaging.ReactNativeFirebaseMessagingReceiver'],
};

const removed = (name) => ({ $: { 'android:name': name, 'tools:node': 'remove' } });

const ownService = {
  $: { 'android:name': '.PushService', 'android:exported': 'false' },
  'intent-filter': [{ action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }] }],
};

/** The packages keep the messaging library to themselves, but our service is made of it. */
const MESSAGING = `    implementation platform("com.google.firebase:firebase-bom:${sdkVersions.android.firebase}")
    implementation "com.google.firebase:firebase-messaging"
`;

const withDependency = (config) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents = insertAfter(mod.modResults.contents, 'dependencies {', MESSAGING);
    return mod;
  });

/** Lets PushService.kt have the messages and tokens of the push service. */
module.exports = (config) =>
  withAndroidManifest(withDependency(config), (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.service = [...(application.service ?? []), ownService, ...OTHERS.service.map(removed)];
    application.receiver = [...(application.receiver ?? []), ...OTHERS.receiver.map(removed)];
    return mod;
  });
