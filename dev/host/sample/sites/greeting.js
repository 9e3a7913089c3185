// Whoever is signed in is greeted: so one sees what a browser profile holds.
const user = /(?:^|; )user=([^;]*)/.exec(document.cookie)?.[1];
if (user) document.querySelector('header a').textContent = `Hello, ${decodeURIComponent(user)}`;
