import Constants from 'expo-constants';

const scheme = Constants.expoConfig?.scheme;

/** Scheme of the links that the phone hands to this app. */
export const appScheme = (Array.isArray(scheme) ? scheme[0] : scheme) ?? 'quorvex';
