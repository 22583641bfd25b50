// The phone alone fills the window; with the panel, it runs in a window of its own beside it.
const isBare = new URLSearchParams(window.location.search).get('app') === 'bare';

if (isBare) {
  // The app's code comes together with the phone that starts it.
  void import('../index.js');
  void import('./phone/start');
} else void import('./panel/start');
