import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isIos } from '#/bridges/platform';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useExpectRepeatedPress } from '#/ui/primitives/repeated-press';
import { VizeDezoz } from '#/ui/theme/colours';
import { DefaultConfirmButton, ModalContent, type DialogButton } from './contents';
import { Modal } from './Modal';
import { ModalHandler, type Dialog } from './ModalHandler';
import { ModalWrapper } from './ModalWrapper';

/** Renders the dialog that the handler opens. */
export function ModalController() {
  // A closed dialog is kept, so that its card fades out together with the backdrop.
  const [dialog, setDialog] = useState<Dialog>();
  const [isVisible, setIsVisible] = useState(false);
  const pendingAction = useRef<DialogButton['onPress']>(undefined);
  useExpectRepeatedPress(isVisible && dialog);

  const runPendingAction = useStableCallback(() => {
    const action = pendingAction.current;
    pendingAction.current = undefined;
    if (action) requestAnimationFrame(() => action());
  });

  // A layout effect, since a screen's mount effect may already open a dialog.
  useLayoutEffect(() => {
    ModalHandler.setEvent(event => {
      // A dialog that opens while another fades out reuses its window, so `onDismiss` isn't called.
      if (event.isShow) runPendingAction();
      setIsVisible(event.isShow);
      if (event.isShow) setDialog(event);
    });
    return () => ModalHandler.setEvent();
  }, [runPendingAction]);

  // iOS shows no second window, be it a dialog or a system sheet, before the first has closed.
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
      visible={isVisible}
      backdropColor={option?.backdropColor ?? VizeDezoz.modalDim}
      onBackdrop={closeUnless(option?.onBackdrop)}
      onBackKey={closeUnless(option?.onBackKey)}
      onDismiss={runPendingAction}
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
