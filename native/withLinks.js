const { withMainActivity } = require('expo/config-plugins');

const { insertAfter } = require('./insertLines');

const ON_NEW_INTENT = `  /** The attribution service looks for a link here, also for one that arrives while the app runs. */
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }

`;

/** Otherwise whoever comes back tomorrow, by the recent apps, would be taken to yesterday's page. */
const FOLLOW_ONCE = `    // Android hands a link over again whenever it opens the app anew for somebody who was there before.
    val isReturn = savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isReturn) intent.data = null
`;

module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const additions = [
      ['import android.os.Build', 'import android.content.Intent\n'],
      ['class MainActivity : ReactActivity() {', ON_NEW_INTENT],
      ['  override fun onCreate(savedInstanceState: Bundle?) {', FOLLOW_ONCE],
    ];
    for (const [line, addition] of additions) {
      mod.modResults.contents = insertAfter(mod.modResults.contents, line, addition);
    }
    return mod;
  });
