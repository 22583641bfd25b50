// `index.html` sets `shows` by the page's width and address. Beside the controls, the phone runs in a frame.
if (document.documentElement.dataset.shows === 'desk') {
  void import('./panel/stand');
  void import('./panel/start');
} else {
  void import('./phone/start');
}
