/** The build puts the fonts into the app (`expo-font` in app.config.ts), so they are there from the first frame. */
export const useFontsReady = () => true;
