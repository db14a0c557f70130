const MARK = '_appWebView=1';

/** The portal's windows belong into the app; the page script marks their addresses. */
export const isV5VerificationPortalUrl = (address: string) =>
  address.includes(`?${MARK}`) || address.includes(`&${MARK}`);

/**
 * Runs in every page. It tells the app when a page closes itself, which a web view can't do, and marks the windows of
 * the verification portal. A web view may run it twice in one page, and reads its last value.
 */
export const v5VerificationPortalCompatJs = `(function () {
  if (window.isInQuorvexApp) return;
  window.isInQuorvexApp = true;

  var close = window.close;
  window.close = function () {
    try {
      window.ReactNativeWebView.postMessage(JSON.stringify({ message: 'complete', value: true }));
    } catch (error) {}
    close.call(window);
  };

  ['openPortal', 'openSso'].forEach(function (name) {
    var open = window[name];
    if (typeof open !== 'function') return;
    window[name] = function (address, other) {
      return open(address + (address.indexOf('?') < 0 ? '?' : '&') + '${MARK}', other);
    };
  });
})();
true;`;
