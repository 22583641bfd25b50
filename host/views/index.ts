/*
 * Registers the host's components under the native view names that the app asks for. Importing the
 * module is enough to do so.
 */
import type { ComponentType } from 'react';
import type { HostViews } from '#/bridges/host-contract';
import { defineComponent } from '../toolkit/native-components';
import { LargeImageView } from './large-image-view';
import { LibraryView } from './library/LibraryView';
import { PreviewReader } from './preview-reader';

const nothing = () => {};

/**
 * The second entry, a function for each command, is required exactly when the view's contract has
 * commands.
 */
type StandIn<View extends { props: object }> = [
  ComponentType<View['props']>,
  ...(View extends { commands: infer Commands } ? [Record<keyof Commands, () => void>] : []),
];

/**
 * Mapped over HostViews, so a view added to the contract without a component here is a type error.
 */
const views: { [Name in keyof HostViews]: StandIn<HostViews[Name]> } = {
  RNLibraryView: [LibraryView, { attach: nothing, viewAppear: nothing, viewDisappear: nothing }],
  RNLargeImageView: [LargeImageView],
  PreviewReader: [PreviewReader],
};

for (const [name, [component, commands]] of Object.entries(views)) defineComponent(name, component, commands);
