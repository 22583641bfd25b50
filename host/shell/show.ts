import { notification } from '../phone/notification';
import { openBook } from '../phone/reader';
import { screen } from './screen';
import { sheets } from './sheets';
import { webWindow } from './web-window';

// The host's own interface loads only when it has something to show over the app.
const draw = () => void import('./mount').then(({ mountShell }) => mountShell());

if (typeof window !== 'undefined') {
  sheets.watch(draw);
  webWindow.watch(draw);
  openBook.watch(draw);
  notification.watch(draw);
  screen.watch(({ zoomedImage }, before) => zoomedImage !== before.zoomedImage && draw());
}
