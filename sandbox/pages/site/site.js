/** What the buttons of the pages call. The app wraps some of these functions, so they're looked up at each click. */
Object.assign(window, {
  tell(message) {
    const text = typeof message === 'string' ? message : JSON.stringify(message);
    window.ReactNativeWebView?.postMessage(text);
  },

  openPortal: (address) => window.open(address),
  openSso: (address) => window.open(address),

  async verify() {
    const school = document.querySelector('[name=school]').value;
    const answer = await fetch('/account/verified', { method: 'POST', body: new URLSearchParams({ school }) });
    document.getElementById('notice').textContent = await answer.text();
    if (answer.ok) window.tell({ message: 'complete', value: true });
  },
});
