import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isIos } from '#/bridges/platform';
import { useExpectRepeatedPress } from '#/ui/primitives/repeated-press';
import { VizeDezoz } from '#/ui/theme/colours';
import { DefaultConfirmButton, ModalContent, type DialogButton } from './contents';
import { Modal } from './Modal';
import { ModalHandler, type Dialog } from './ModalHandler';
import { ModalWrapper } from './ModalWrapper';
import { useModalWindow } from './useModalWindow';

/** Renders the dialog that the handler opens. */
export function ModalController() {
  const [wanted, setWanted] = useState<Dialog>();
  const { contents: dialog, isActive, isGone, modal } = useModalWindow(wanted);
  const pendingAction = useRef<DialogButton['onPress']>(undefined);
  useExpectRepeatedPress(modal.visible && dialog);

  useLayoutEffect(() => {
    const action = pendingAction.current;
    if (!isGone || !action) return;
    pendingAction.current = undefined;
    requestAnimationFrame(() => action());
  }, [isGone]);

  // A layout effect, since a screen's mount effect may already open a dialog.
  useLayoutEffect(() => {
    ModalHandler.setEvent(event => setWanted(event.isShow ? event : undefined));
    return () => ModalHandler.setEvent();
  }, []);

  // On iOS an action may open a system sheet, which the phone ignores until the dialog has closed.
  const onPressWrapper = (action: DialogButton['onPress']) => () => {
    ModalHandler.hideModal();
    if (isIos()) pendingAction.current = action;
    else action?.();
  };

  const closeUnless = (callback?: () => unknown) => () => {
    if (!callback || callback()) ModalHandler.hideModal();
  };

  const option = dialog?.option;
  const fixed = dialog && ModalContent[dialog.type];
  return (
    <ModalWrapper
      modal={modal}
      isActive={isActive}
      backdropColor={option?.backdropColor ?? VizeDezoz.modalDim}
      onBackdrop={closeUnless(option?.onBackdrop)}
      onBackKey={closeUnless(option?.onBackKey)}
    >
      {option?.customView ?? (
        <Modal
          modalStyle={styles.card}
          title={fixed?.title ?? option?.title}
          content={fixed?.content ?? option?.content}
          contentStyle={option?.contentStyle}
          actionButtons={option?.actionButtons?.filter(button => button.isVisible !== false) ?? [DefaultConfirmButton]}
          onPressWrapper={onPressWrapper}
        />
      )}
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, maxHeight: '100%', borderRadius: 16, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
