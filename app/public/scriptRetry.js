// While a release goes from one server to the next, page and script may come from different ones.
addEventListener(
  'error',
  ({ target }) => {
    const root = document.getElementById('root');
    if (!(target instanceof HTMLScriptElement) || root.childElementCount > 0) return;
    const tries = Number(sessionStorage.getItem('script-tries')) + 1;
    sessionStorage.setItem('script-tries', tries);
    if (tries < 5) return setTimeout(() => location.reload(), tries * 1000);
    sessionStorage.removeItem('script-tries');
    root.innerHTML =
      '<p id="late" dir="rtl">کلوا کامل باز نشد. اینترنتت را بررسی کن و چند دقیقهٔ دیگر صفحه را دوباره باز کن.</p>';
  },
  true,
);
document.addEventListener(
  'load',
  ({ target }) => {
    if (target.defer) sessionStorage.removeItem('script-tries');
  },
  true,
);
