import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal as WebModal, StyleSheet, View } from 'react-native-web';
import { device } from '../phone/device';
import { coverApp } from './back-handler';

interface Props {
  visible?: boolean;
  onDismiss?: () => void;
  onRequestClose?: () => void;
  onShow?: () => void;
}

type Phase = 'opening' | 'open';

/** The only window that an iPhone shows above the app, from when it starts to open until it has closed. */
let presented: RefObject<Phase> | undefined;

/**
 * An open modal receives the back key instead of the screens below it. On Android modals lie over each other. An iPhone
 * ignores a request to open one while another is there, and to close one that is still opening.
 */
export function Modal(props: Props) {
  const { visible = true, onDismiss, onRequestClose, onShow } = props;
  const isIos = device().os === 'ios';
  const phase = useRef<Phase>('open');
  const [isPresented, setIsPresented] = useState(false);
  const isOpen = isIos ? isPresented : visible;
  // The browser shows the modal that was rendered last above the others.
  const [isRendered, setIsRendered] = useState(false);
  if (isOpen && !isRendered) setIsRendered(true);

  useLayoutEffect(() => {
    const isFree = visible ? !presented : presented === phase && phase.current === 'open';
    if (!isIos || !isFree) return;
    if (visible) {
      phase.current = 'opening';
      presented = phase;
    }
    setIsPresented(visible);
  }, [isIos, visible]);

  const leave = useRef(() => {
    if (presented === phase) presented = undefined;
  });
  useEffect(() => leave.current, []);

  const latest = useRef(onRequestClose);
  useEffect(() => {
    latest.current = onRequestClose;
  });
  useEffect(() => (isOpen ? coverApp(() => device().os === 'android' && latest.current?.()) : undefined), [isOpen]);

  // While an iPhone ignores the modal, an empty view lies over the app.
  if (!isRendered) return isIos && visible ? <View style={styles.ignored} /> : null;
  return (
    <WebModal
      {...props}
      visible={isOpen}
      onShow={() => {
        phase.current = 'open';
        onShow?.();
      }}
      onDismiss={() => {
        setIsRendered(false);
        leave.current();
        // Android never reports it.
        if (isIos) onDismiss?.();
      }}
    />
  );
}

const styles = StyleSheet.create({
  ignored: { position: 'fixed', top: 0, right: 0, bottom: 0, left: 0 } as object,
});
