import { Modal, type ModalProps, StyleSheet, View } from 'react-native';

/** A transparent window above everything else. */
export const ModalWindow = (props: ModalProps) => (
  // The window itself takes touches, but not the empty view that marks its place in the app. On iOS that view fills the
  // screen, even while the system ignores the window.
  <View pointerEvents="none" style={StyleSheet.absoluteFill}>
    <Modal transparent statusBarTranslucent supportedOrientations={['portrait', 'landscape']} {...props} />
  </View>
);
