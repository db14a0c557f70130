const { withMainActivity } = require('expo/config-plugins');

const { insertAfter } = require('./insertLines');

const ON_NEW_INTENT = `  /** The attribution service looks for a link here, also for one that arrives while the app runs. */
  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }

`;

module.exports = (config) =>
  withMainActivity(config, (mod) => {
    mod.modResults.contents = insertAfter(
      mod.modResults.contents,
      'class MainActivity : ReactActivity() {',
      ON_NEW_INTENT,
    );
    return mod;
  });
