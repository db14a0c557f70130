/** The browser gives up on silent services by its own clock. Here it goes by that of the page, which runs ahead. */
export function endRequestsByPageClock() {
  AbortSignal.timeout = (limitMs) => {
    const controller = new AbortController();
    setTimeout(() => controller.abort(new DOMException('Too late', 'TimeoutError')), limitMs);
    return controller.signal;
  };

  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function sendWithLimit(body) {
    const limitMs = this.timeout;
    this.timeout = 0;
    if (limitMs > 0) {
      const timer = setTimeout(() => {
        this.ontimeout?.(new ProgressEvent('timeout'));
        this.abort();
      }, limitMs);
      this.addEventListener('loadend', () => clearTimeout(timer));
    }
    send.call(this, body);
  };
}
