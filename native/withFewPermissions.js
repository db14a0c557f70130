const { withAndroidManifest } = require('expo/config-plugins');

/** Only the tools of debug builds draw over other apps, and they ask themselves: so it isn't blocked but left out. */
const OVERLAYS = 'android.permission.SYSTEM_ALERT_WINDOW';

/** Up to Android 9 a photo that the camera takes needs it. */
const WRITING = 'android.permission.WRITE_EXTERNAL_STORAGE';

/** Without this, the store hides an app that may use a camera from tablets and laptops that lack one of these. */
const OPTIONAL = ['android.hardware.camera', 'android.hardware.camera.autofocus'];

/** Every generated project asks for more than ours needs. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const asked = manifest['uses-permission'] ?? [];
    manifest['uses-permission'] = asked.filter(({ $ }) => $['android:name'] !== OVERLAYS);
    for (const { $ } of asked) if ($['android:name'] === WRITING) $['android:maxSdkVersion'] = '28';
    const features = OPTIONAL.map((name) => ({ $: { 'android:name': name, 'android:required': 'false' } }));
    manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), ...features];
    return mod;
  });
