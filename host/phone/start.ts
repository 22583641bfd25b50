import '../host';
import '../../index.js';
import { AppRegistry } from 'react-native';
import { ROOT_COMPONENT } from '#/bridges/host-contract';
import { ffid, isNobodys, signedInUser, signIn } from '../modules/account-manager';
import { mountShell } from '../shell/mount';
import { asked } from './address';
import { launch } from './launch';
import { loadFirstPictures } from './pictures';

mountShell(true);

// A new phone is signed in as `reader`. Tests use `?app=bare` to start signed out.
const isBare = new URLSearchParams(window.location.search).get('app') === 'bare';
const user = asked.get('user') ?? (isNobodys() && !isBare ? 'reader' : null);
const [isSignedIn] = await Promise.all([user ? signIn(user) : signedInUser() !== null, loadFirstPictures()]);

AppRegistry.runApplication(ROOT_COMPONENT, {
  rootTag: document.getElementById('root'),
  initialProps: { ...launch.get(), ffid: ffid(), userId: isSignedIn ? String(signedInUser()?.idx) : undefined },
});
