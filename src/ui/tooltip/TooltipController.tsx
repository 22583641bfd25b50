import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useAnimatedStyle } from 'react-native-reanimated';
import { useEffectRef } from '#/hooks/useEffectRef';
import { TooltipContent, type TooltipType } from './contents';
import { NextTooltip } from './NextTooltip';
import { TooltipHandler, type TooltipOption } from './TooltipHandler';
import { useTooltipMotion } from './useTooltipMotion';

const OFF_SCREEN = { top: -100 };

/** Renders the tooltip that the handler shows. */
export function TooltipController() {
  const [tooltip, setTooltip] = useState<{ type: TooltipType; option?: TooltipOption; showNumber: number }>();
  const [placedShow, setPlacedShow] = useState(0);
  const shows = useRef(0);
  const motion = useTooltipMotion(showNumber => {
    if (showNumber === shows.current) setTooltip(undefined);
  });
  const latestMotion = useEffectRef(motion);

  useLayoutEffect(() => {
    TooltipHandler.setEvent((type, option) => {
      shows.current += 1;
      setTooltip(type && { type, option, showNumber: shows.current });
      if (type) latestMotion.current.show(shows.current);
      else latestMotion.current.hide();
    });
    return () => TooltipHandler.setEvent();
  }, [latestMotion]);

  // A new tooltip waits off screen until the UI thread has made the last one transparent.
  const showNumber = tooltip?.showNumber ?? 0;
  useEffect(() => {
    const timer = setTimeout(() => setPlacedShow(showNumber), 1);
    return () => clearTimeout(timer);
  }, [showNumber]);

  const { opacity } = motion;
  const opacityStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  if (!tooltip) return null;
  const { type, option } = tooltip;
  const fixed = TooltipContent[type];
  const text = fixed?.text ?? option?.text;
  if (!text) return null;
  return (
    <NextTooltip
      text={text}
      arrowStyle={fixed?.arrowStyle ?? option?.arrowStyle}
      containerStyleProps={[placedShow === showNumber ? option?.containerStyle : OFF_SCREEN, opacityStyle]}
    />
  );
}
