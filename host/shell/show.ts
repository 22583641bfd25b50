import { notification } from '../phone/notification';
import { openBook } from '../phone/reader';
import { screen } from './screen';
import { sheets } from './sheets';
import { webWindow } from './web-window';

// The phone draws nothing over the app until there is something to draw.
const draw = () => void import('./mount').then(({ mountShell }) => mountShell());

if (typeof window !== 'undefined') {
  sheets.watch(draw);
  webWindow.watch(draw);
  openBook.watch(draw);
  notification.watch(draw);
  screen.watch(({ zoomedImage }, before) => zoomedImage !== before.zoomedImage && draw());
}
