import '../fonts.css';
import '../host';
import { AppRegistry } from 'react-native';
import { ffid, signedInUser, signIn } from '../modules/account-manager';
import { mountShell } from '../shell/mount';
import { asked } from './address';
import { launch } from './launch';

mountShell(true);

if (asked.has('trial')) await import('../trial/book-page');

const user = asked.get('user');
// The app's own code loads meanwhile, as it does on a phone.
const [, isSignedIn] = await Promise.all([import('../../index.js'), user ? signIn(user) : signedInUser() !== null]);

AppRegistry.runApplication('books', {
  rootTag: document.getElementById('root'),
  initialProps: { ...launch.get(), ffid: ffid(), userId: isSignedIn ? String(signedInUser()?.idx) : undefined },
});
