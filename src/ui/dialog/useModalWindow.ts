import { useEffect, useState, useSyncExternalStore } from 'react';
import type { ModalProps } from 'react-native';
import { ListenerList } from '#/base/ListenerList';
import { isIos } from '#/bridges/platform';
import { useStableCallback } from '#/hooks/useStableCallback';

export type ModalWindowProps = Pick<ModalProps, 'animationType' | 'visible' | 'onShow' | 'onDismiss'>;

/** iOS reports neither opening nor closing of a window that it ignores because a screen of the host is in front. */
const REPORT_LIMIT_MS = 3000;

/** The modal window that is on an iPhone's screen, from when it starts to open until it has closed. */
let present: symbol | undefined;
const changes = new ListenerList();
const watch = (listener: () => void) => changes.add(listener);
const isFree = () => present === undefined;

function setPresent(window?: symbol): void {
  present = window;
  changes.call();
}

/**
 * Decides when a modal window opens, and what it contains. iOS ignores a window that opens while another is there, and a
 * window that closes while it still opens. So there each step waits until the last one, of any window, has ended. A
 * window that iOS has ignored closes and opens again, until it is there or no longer wanted.
 */
export function useModalWindow<Contents>(wanted: Contents | undefined) {
  const isOneByOne = isIos();
  const [self] = useState(Symbol);
  const [phase, setPhase] = useState<'gone' | 'opening' | 'open' | 'closing'>('gone');
  const [isIgnored, setIsIgnored] = useState(false);
  // The contents are kept while the window fades out.
  const [contents, setContents] = useState(wanted);
  if (!isOneByOne && wanted !== undefined && wanted !== contents) setContents(wanted);
  if (phase === 'open' && wanted !== contents) setPhase('closing');

  const open = useStableCallback(() => {
    // Another window may have opened since the render.
    if (!isFree()) return;
    setPresent(self);
    setContents(wanted);
    setPhase('opening');
  });
  const canOpen = useSyncExternalStore(watch, isFree) && isOneByOne && phase === 'gone' && wanted !== undefined;
  useEffect(() => {
    if (canOpen) open();
  }, [canOpen, open]);

  const onShow = useStableCallback(() => {
    if (phase !== 'opening') return;
    setPhase('open');
    setIsIgnored(false);
  });
  const onIgnored = useStableCallback(() => {
    setPhase('closing');
    setIsIgnored(true);
  });
  const onDismiss = useStableCallback(() => {
    if (phase !== 'closing') return;
    setPhase('gone');
    setPresent();
  });
  useEffect(() => {
    if (phase !== 'opening' && phase !== 'closing') return;
    const timer = setTimeout(phase === 'opening' ? onIgnored : onDismiss, REPORT_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [phase, onIgnored, onDismiss]);

  useEffect(
    () => () => {
      if (present === self) setPresent();
    },
    [self],
  );

  const isWanted = wanted !== undefined;
  const modal: ModalWindowProps = {
    visible: isOneByOne ? phase === 'opening' || phase === 'open' : isWanted,
    onShow,
    onDismiss,
    // The screen of the host may go at any time. An animation would then make iOS ignore a close.
    ...(isIgnored && { animationType: 'none' }),
  };
  return { contents, isActive: isWanted && contents === wanted, isGone: isOneByOne ? phase === 'gone' : !isWanted, modal };
}
