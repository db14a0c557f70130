/**
 * What tells apart the native code of two builds, and so decides which apps may take an update over the air. The
 * variables of app.config.ts count: an update is made with those of the build that it's for.
 */
module.exports = {
  // These differ from build to build, or matter to the scripts only.
  sourceSkips: ['ExpoConfigVersions', 'ExpoConfigExtraSection', 'PackageJsonScriptsAll', 'GitIgnore'],
  extraSources: [{ type: 'dir', filePath: 'native', reasons: ['native'] }],
};
