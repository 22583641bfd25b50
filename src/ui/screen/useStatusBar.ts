import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { useScreenName } from '#/context/route';
import { useEffectRef } from '#/hooks/useEffectRef';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor, useThemeConditions } from '#/ui/theme/useColorScheme';

interface StatusBar {
  backgroundColor?: string;
  style?: 'dark' | 'light';
  useActionSheetEventListener?: boolean;
}

/** Sets the status bar while the screen is focused, and leaves it to an action sheet opened for this screen. */
export function useStatusBar({ backgroundColor, style, useActionSheetEventListener = true }: StatusBar = {}): void {
  const screenName = useScreenName();
  const isFocused = useIsFocused();
  const latestFocus = useEffectRef(isFocused);
  const [knownFocus, setKnownFocus] = useState(isFocused);
  const [isActive, setIsActive] = useState(isFocused);
  if (knownFocus !== isFocused) {
    setKnownFocus(isFocused);
    setIsActive(isFocused);
  }
  const defaultColor = useThemeColor(VizeDezoz.bgBase);
  const defaultStyle = useThemeConditions('dark', 'light');
  const color = backgroundColor ?? defaultColor;
  const content = style ?? defaultStyle;

  useEffect(() => {
    if (isActive) ScreenBridge.setStatusBarStyle(content, color);
    // `defaultStyle` is listed since a phone that changes its theme may change the status bar as well.
  }, [isActive, content, color, defaultStyle]);

  useEffect(() => {
    if (!useActionSheetEventListener) return;
    let hasSteppedAside = false;
    const removers = [
      ActionSheetHandler.addShowListener(screenName, () => {
        hasSteppedAside = true;
        setIsActive(false);
      }),
      ActionSheetHandler.addHideListener(screenName, () => {
        if (!hasSteppedAside) return;
        hasSteppedAside = false;
        setIsActive(latestFocus.current);
      }),
    ];
    return () => removers.forEach(remove => remove());
  }, [screenName, useActionSheetEventListener, latestFocus]);
}
