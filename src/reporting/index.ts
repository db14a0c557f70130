export { collectConsent } from './consent/consentFlow';
export { usePrivacyStore } from './consent/privacyStore';
export { usePrivacyConsent } from './consent/usePrivacyConsent';
export { type EventKey, track } from './events/track';
export { useAnalytics } from './events/useAnalytics';
export { useTrackScreenView } from './events/useTrackScreenView';
export { EXPONEA_PROPERTIES, Exponea } from './marketing/exponea';
export { useSystemStore } from './marketing/systemStore';
export { useExponeaInAppMessages } from './marketing/useExponeaInAppMessages';
export { useExponeaNotifications } from './marketing/useExponeaNotifications';
export { Firebase } from './notifications/firebase';
export { notificationService } from './notifications/notificationService';
export {
  registerNotificationOptInLastOpenedAt,
  useNotificationOptInPrompt,
} from './notifications/useNotificationOptInPrompt';
export type { MemberTraits } from './pipeline/EventPipeline';
export type { AnalyticsResolvers } from './pipeline/contentProperties';
export { getScreenCategory, getScreenName } from './pipeline/screenNames';
export { segment } from './pipeline/segment';
export { uriSafeBase64Encode } from './pipeline/uriSafeBase64Encode';
export { followConsent, forgetAtServices, identifyToServices } from './outsideIdentities';
export { quietly } from './quietly';
export { appsFlyer } from './sessions/appsFlyer';
export { useAppsFlyerSession } from './sessions/useAppsFlyerSession';
export { unrecorded, uxCam } from './sessions/uxCam';
