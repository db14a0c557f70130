/**
 * The page in which the firewall's challenge script runs. Both sides send JSON texts: the app as message events on the
 * window, the page through the web view.
 */
export const challengePage = `<!doctype html>
<html>
<head><meta name="viewport" content="width=device-width, initial-scale=1.0"></head>
<body><script>
(function () {
  var TRY_EVERY_MS = 200;
  var TRIES = 25;

  function post(message) {
    window.ReactNativeWebView.postMessage(JSON.stringify(message));
  }
  function fail(text) {
    post({ type: 'error', error: text });
  }
  function textOf(error) {
    return (error && error.message) || String(error);
  }

  function waitForScript(triesLeft) {
    if (window.AwsWafIntegration) post({ type: 'ready' });
    else if (triesLeft === 0) fail('challenge.js failed to load after timeout');
    else setTimeout(function () { waitForScript(triesLeft - 1); }, TRY_EVERY_MS);
  }

  window.loadChallenge = function (address) {
    var script = document.createElement('script');
    script.src = address;
    script.onload = function () { waitForScript(TRIES); };
    script.onerror = function () { fail('Failed to load script: ' + address); };
    document.head.appendChild(script);
  };

  var commands = {
    getToken: function () { return window.AwsWafIntegration.getToken(); },
    hasToken: function () { return window.AwsWafIntegration.hasToken(); },
    fetch: async function (command) {
      var answer = await window.AwsWafIntegration.fetch(command.url, command.options || {});
      return { status: answer.status, headers: Object.fromEntries(answer.headers), body: await answer.text() };
    }
  };

  async function obey(event) {
    var command;
    try { command = JSON.parse(event.data); } catch (error) { return; }
    if (!command || !command.type || !command.requestId) return;
    try {
      if (!commands.hasOwnProperty(command.type)) throw new Error('Unknown command: ' + command.type);
      post({ type: 'resolve', requestId: command.requestId, payload: await commands[command.type](command) });
    } catch (error) {
      post({ type: 'reject', requestId: command.requestId, error: textOf(error) });
    }
  }

  window.addEventListener('message', obey);
  document.addEventListener('message', obey);
  window.onerror = function (text) { fail(String(text)); };
  post({ type: 'shell_ready' });
})();
</script></body>
</html>`;
