const fs = require('node:fs');

const sources = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview';

/** Whose frame asks, and in whose page: both have to be ours. `withCameraForOwnPages.js` says who we are. */
const CHECK = `        android.content.Context app = mWebView.getContext();
        int domain = app.getResources().getIdentifier("web_domain", "string", app.getPackageName());
        for (String page : new String[]{request.getOrigin().toString(), String.valueOf(mWebView.getUrl())}) {
            if (("." + Uri.parse(page).getHost()).endsWith("." + app.getString(domain))) continue;
            request.deny();
            return;
        }
`;

/** What the camera took for a page in an earlier run of the app, and the page has got. */
const TIDY = `        File folder = context.getExternalFilesDir(null);
        File[] taken = folder == null ? null : folder.listFiles((in, name) -> name.matches("(image|video)-.*"));
        if (taken != null) for (File file : taken) file.delete();
`;

/** Each puts lines behind one of the package's. */
const PATCHES = [
  // The package lets every page use camera and microphone once the app may. Upload fields go another way.
  {
    file: require.resolve(`${sources}/RNCWebChromeClient.java`),
    line: 'public void onPermissionRequest(final PermissionRequest request) {\n',
    added: CHECK,
  },
  // For those it keeps each picture, such as that of a student card, where a computer and old Androids' apps can read it.
  {
    file: require.resolve(`${sources}/RNCWebViewModuleImpl.java`),
    line: '        context.addActivityEventListener(this);\n',
    added: TIDY,
  },
];

const isApplied = ({ file, line, added }) => fs.readFileSync(file, 'utf8').includes(line + added);

function apply({ file, line, added }) {
  const source = fs.readFileSync(file, 'utf8');
  if (!source.includes(line)) throw new Error(`The patch doesn’t fit any more: ${file}`);
  fs.writeFileSync(file, source.replace(line, line + added));
}

module.exports = { isPatched: () => PATCHES.every(isApplied) };

// After each installation, not when Android is built: updates over the air are told by the packages' files, too.
if (require.main === module) PATCHES.filter((patch) => !isApplied(patch)).forEach(apply);
