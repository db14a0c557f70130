import { requireOptionalNativeModule } from 'expo';
import { NativeModules, TurboModuleRegistry } from 'react-native';

/**
 * Fails when the phone's side of a package isn't in this build. To be asked before the package is loaded: one that fails
 * while it loads closes the app.
 */
export function needNativePart(name: string) {
  if (TurboModuleRegistry.get(name) ?? NativeModules[name] ?? requireOptionalNativeModule(name)) return;
  throw new Error(`This build lacks the phone's side of "${name}"`);
}
