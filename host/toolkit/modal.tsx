import { createElement, useEffect, useRef } from 'react';
import { Modal as WebModal } from 'react-native-web';
import { device } from '../phone/device';
import { coverApp } from './back-handler';

interface Props {
  visible?: boolean;
  onRequestClose?: () => void;
}

/** An open modal receives the back key instead of the screens below it. */
export function Modal(props: Props) {
  const { visible = true, onRequestClose } = props;
  const latest = useRef(onRequestClose);
  useEffect(() => {
    latest.current = onRequestClose;
  });
  useEffect(() => (visible ? coverApp(() => device().os === 'android' && latest.current?.()) : undefined), [visible]);
  return createElement(WebModal, props);
}
