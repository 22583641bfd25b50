// The page has already decided by its width and address; with the controls, the phone runs in a window of its own.
if (document.documentElement.dataset.shows === 'desk') {
  void import('./panel/stand');
  void import('./panel/start');
} else {
  // The app's code comes together with the phone that starts it.
  void import('../index.js');
  void import('./phone/start');
}
