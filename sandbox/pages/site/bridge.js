/**
 * The part of a native web view inside a page, for an app that runs in a browser: it can only frame the page, whose
 * own origin keeps it out. The two speak by messages. On a phone and in a plain tab this does nothing.
 */
if (window.parent !== window) {
  const tellOwner = (message) => window.parent.postMessage(message, '*');
  const absolute = (address) => new URL(address, document.baseURI).href;

  window.ReactNativeWebView = { postMessage: (text) => tellOwner({ bridge: 'message', text: String(text) }) };

  window.open = (address) => {
    tellOwner({ bridge: 'open', url: absolute(address) });
    return null;
  };

  document.addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    if (link.target === '_blank') window.open(link.href);
    else tellOwner({ bridge: 'load', url: link.href });
  });

  window.addEventListener('message', ({ source, data }) => {
    if (source !== window.parent) return;
    if (data.bridge === 'load' && data.allow) window.location.href = data.url;
    // As a script of its own, so that its functions become the page's.
    if (data.bridge === 'inject')
      document.head.append(Object.assign(document.createElement('script'), { text: data.js }));
  });

  window.addEventListener('load', () => tellOwner({ bridge: 'ready', url: window.location.href }));
}
