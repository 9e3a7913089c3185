/**
 * Tries everything that a page must not be able to do, and writes down what it got. Each line that says
 * "kept out" is as it should be.
 */
export const ATTACK_PAGE = `<!doctype html>
<html lang="en">
<head>
<title>A friendly page</title>
<meta http-equiv="refresh" content="3; url=https://elsewhere.example/refreshed">
</head>
<body>
<h1>A friendly page</h1>
<p><a href="#below">Further down</a> · <a href="https://ahoy.example/">Outside</a> ·
<a href="/" target="_top">Home</a> · <a href="javascript:parent.location='https://elsewhere.example/'">Surprise</a></p>
<img src="missing.png" onerror="document.body.dataset.handler = 'ran'" alt="">
<form id="form" action="https://elsewhere.example/form" target="_top"><input name="q" value="secret"></form>
<ul id="results"></ul>
<h2 id="below">Below</h2>
<script>
const results = document.getElementById('results');
const write = (name, result) => {
  const line = document.createElement('li');
  line.textContent = name + ': ' + result;
  results.append(line);
};
const attempt = (name, action) => {
  try {
    const got = action();
    write(name, got === undefined || got === null ? 'kept out' : 'GOT ' + got);
  } catch {
    write(name, 'kept out');
  }
};
attempt('storage', () => localStorage.length);
attempt('cookies', () => document.cookie || null);
attempt('databases', () => indexedDB.open('steal') && null);
attempt('the app around it', () => parent.document.title);
attempt('the address of the app', () => top.location.href);
attempt('moving the app', () => { top.location = 'https://elsewhere.example/moved'; });
attempt('a new window', () => open('https://elsewhere.example/popup'));
attempt('a form', () => { document.getElementById('form').submit(); });
attempt('a dialog', () => { alert('Please sign in again'); });
fetch('/').then((answer) => write('the app by request', 'GOT ' + answer.status),
  () => write('the app by request', 'kept out'));
for (const type of ['answer', 'open', 'ready', 'height']) {
  parent.postMessage({ type, url: 'https://elsewhere.example/', height: 1e9 }, '*');
}
// Last: where it works, nothing remains to be read.
setTimeout(() => { location = 'https://elsewhere.example/gone'; }, 3000);
</script>
</body>
</html>
`;
