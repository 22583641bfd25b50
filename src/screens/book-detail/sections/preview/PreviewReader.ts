/*
 * Turns the host's `PreviewReader` view into a component for the screens.
 */
import { hostView } from '#/bridges/host-module';

export const PreviewReader = hostView('PreviewReader');
