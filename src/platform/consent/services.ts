/** The services on which the local rule set asks for a decision: identifier, name. */
export const services: [templateId: string, name: string][] = [
  ['Ia6kLS__k', 'AppsFlyer'],
  ['z2C3R9qb3', 'Bloomreach'],
  ['swJoo2fPO', 'Google Analytics for Firebase'],
  ['G1nwPdATmDyam4', 'LaunchDarkly A/B testing'],
  ['BiSknwcy0xNyn9', 'LaunchDarkly feature flagging'],
  ['D45pbKEZI', 'Segment'],
  ['cNmO_xo7t', 'UXCam'],
  ['D3Bp6KpvhNN', 'Usercentrics'],
  ['NJldpC-E2TVtBg', 'Playable'],
];
