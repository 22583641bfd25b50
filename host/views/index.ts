import { defineComponent } from '../toolkit/native-components';
import { LargeImageView } from './large-image-view';
import { LibraryView } from './library/LibraryView';
import { PreviewReader } from './preview-reader';
import { ShadowView } from './shadow-view';

const nothing = () => {};

defineComponent('RNLibraryView', LibraryView, { attach: nothing, viewAppear: nothing, viewDisappear: nothing });
defineComponent('RNLargeImageView', LargeImageView);
defineComponent('PreviewReader', PreviewReader);
defineComponent('ShadowView', ShadowView);
