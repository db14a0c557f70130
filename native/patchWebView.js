const fs = require('node:fs');

const file =
  require.resolve('react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java');

const METHOD = 'public void onPermissionRequest(final PermissionRequest request) {\n';

/** Whose frame asks, and in whose page: both have to be ours. `withCameraForOwnPages.js` says who we are. */
const CHECK = `        android.content.Context app = mWebView.getContext();
        int domain = app.getResources().getIdentifier("web_domain", "string", app.getPackageName());
        for (String page : new String[]{request.getOrigin().toString(), String.valueOf(mWebView.getUrl())}) {
            if (("." + Uri.parse(page).getHost()).endsWith("." + app.getString(domain))) continue;
            request.deny();
            return;
        }
`;

const isPatched = () => fs.readFileSync(file, 'utf8').includes(METHOD + CHECK);

/** The package lets every page use camera and microphone once the app may. Upload fields go another way. */
function patch() {
  if (isPatched()) return;
  const source = fs.readFileSync(file, 'utf8');
  if (!source.includes(METHOD)) throw new Error(`The patch doesn’t fit any more: ${file}`);
  fs.writeFileSync(file, source.replace(METHOD, METHOD + CHECK));
}

module.exports = { isPatched };

// After each installation, not when Android is built: updates over the air are told by the packages' files, too.
if (require.main === module) patch();
