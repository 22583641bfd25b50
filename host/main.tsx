// The page has already decided by its width and address; with the controls, the phone runs in a window of its own.
if (document.documentElement.dataset.shows === 'desk') {
  void import('./panel/stand');
  void import('./panel/start');
} else {
  void import('./phone/start');
}
