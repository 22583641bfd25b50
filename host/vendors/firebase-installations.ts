/*
 * Resolves the installation ID to a fixed text and logs each request.
 */
import { firebase } from './log';

const instance = { app: 'installations' };
export const getInstallations = () => instance;

export const { getId } = firebase('firebase-installations', { getId: async () => 'firebase-installation' });
