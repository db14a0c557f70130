import { hide } from 'expo-splash-screen';
import { type ComponentType, useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';

/** Behind the system's splash screen the app has no window yet. Who presses "back" then reads after 5 s that it hangs. */
const LONGEST_WITHOUT_WINDOW_MS = 3000;

/** Drawn above the app until it's in sight: looks like the system's splash screen (app.config.ts), and outlasts it. */
export const SplashCover: ComponentType = () => {
  useEffect(() => {
    const timer = setTimeout(hide, LONGEST_WITHOUT_WINDOW_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]} testID="splash">
      <Image source={require('../../../assets/splash-icon.png')} style={styles.logo} />
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F6F5EE' },
  logo: { width: 96, height: 96 },
});
