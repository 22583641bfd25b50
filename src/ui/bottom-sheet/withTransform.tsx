import { useIsFocused } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import { Analytics } from '#/analytics/Analytics';
import { isIos } from '#/bridges/platform';
import { useWindowInfo } from '#/context/WindowInfo';
import { useBackKey } from '#/hooks/useBackKey';
import { inFront } from '#/ui/screen/in-front';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { type AnimationOptions, DEFAULT_ANIMATION_OPTIONS } from './animation-options';
import { BottomSheetBackdrop } from './BottomSheetBackdrop';
import type { ScrollHandler, SheetContents, SheetFrame, TouchHandler } from './frame';
import {
  BottomSheetGestureDirection,
  canMove,
  getDraggedHeight,
  getHandleDelta,
  getStateHeights,
  readContentsTouch,
  readScrollEnd,
  ScreenState,
} from './sheet-gestures';
import { useSheetMotion } from './useSheetMotion';

export interface SheetHandle {
  /** Only a fully raised sheet closes, unless `isForced`. */
  handleScreenState: (state: ScreenState, isForced?: boolean) => void;
}

export interface SheetProps<Props extends object> {
  bottomSheetRef?: Ref<SheetHandle>;
  /** Top edge of the half-raised sheet. Defaults to the middle of the window. */
  initialPositionY?: number;
  /** Height of a sheet that opens fully raised. Without a height the sheet opens half way. */
  bottomSheetHeight?: number;
  bottomSheetWidth?: number;
  contentsViewProps: SheetContents<Props>;
  screenName: string;
  animationOptions?: Partial<AnimationOptions>;
  /** Called when the sheet starts to close, which can't be stopped. */
  onLeave?: () => void;
  /** Called once the sheet has closed. Defaults to closing the sheet's screen. */
  closeBottomSheet?: () => void;
}

/** Turns a frame into a sheet that opens, can be dragged between its states, and closes. */
export function withTransform(Frame: SheetFrame) {
  return function Sheet<Props extends object>({
    bottomSheetRef,
    initialPositionY,
    bottomSheetHeight,
    bottomSheetWidth,
    contentsViewProps,
    screenName,
    animationOptions,
    onLeave,
    closeBottomSheet,
  }: SheetProps<Props>) {
    const closeScreen = useCloseScreen();
    const isFocused = useIsFocused();
    const { width, height, insets, isCompactLayout } = useWindowInfo();
    const backgroundColor = useThemeColor(VizeDezoz.bgElevated);
    useStatusBar({ backgroundColor: 'transparent', style: 'dark', useActionSheetEventListener: false });

    const options: AnimationOptions = { ...DEFAULT_ANIMATION_OPTIONS, ...animationOptions };
    const place = { windowHeight: height, topInset: insets.top, startPosition: initialPositionY ?? height / 2 };
    const hasOwnHeight = bottomSheetHeight !== undefined;
    const initialScreenState = hasOwnHeight ? ScreenState.FULL : ScreenState.HALF;
    const heights = getStateHeights(place, hasOwnHeight ? { [ScreenState.FULL]: bottomSheetHeight } : {});
    const motion = useSheetMotion(heights, initialScreenState, options);

    const screenState = useRef(initialScreenState);
    const isClosing = useRef(false);
    const handleStartY = useRef(0);
    const touch = useRef({ x: 0, y: 0, hasScrolled: false });
    const scroll = useRef({ offset: 0, isRestedAtTop: true });
    const direction = useRef(BottomSheetGestureDirection.HORIZONTAL);

    const finish = () => {
      if (isClosing.current) return;
      isClosing.current = true;
      motion.fadeOut(closeBottomSheet ?? closeScreen);
    };

    const settle = (state: ScreenState) => {
      const isRaised = state === ScreenState.FULL && screenState.current !== ScreenState.FULL;
      screenState.current = state;
      if (isRaised) Analytics.logEvent(screenName, 'swipe', 'bottom_sheet_up');
      if (state === ScreenState.NONE) finish();
    };

    const handleScreenState = (state: ScreenState, isForced?: boolean) => {
      if (!canMove(screenState.current, state, isForced)) return;
      if (state === ScreenState.NONE) onLeave?.();
      motion.moveTo(state, settle);
    };

    const moveByGesture = (state: ScreenState, isForced?: boolean) => {
      scroll.current.isRestedAtTop = false;
      handleScreenState(state, isForced);
      direction.current = BottomSheetGestureDirection.HORIZONTAL;
    };

    const close = () => handleScreenState(ScreenState.NONE, true);
    // After a double tap on the button that opened the sheet, the second press lands on the backdrop and is ignored.
    const pressBackdrop = () => {
      if (motion.sheetOpacity.get() === 1) close();
    };

    useImperativeHandle(bottomSheetRef, () => ({ handleScreenState }));

    useBackKey(() => {
      if (isFocused) close();
      return isFocused;
    });

    const getDelta = ({ nativeEvent }: GestureResponderEvent) => getHandleDelta(handleStartY.current, nativeEvent.pageY, place);

    const onTouchStartIndicator: TouchHandler = event => {
      handleStartY.current = event.nativeEvent.pageY;
    };

    const onTouchMoveIndicator: TouchHandler = event => {
      motion.raised.set(getDraggedHeight(heights, screenState.current, getDelta(event)));
    };

    const onTouchEndIndicator: TouchHandler = event => {
      // Browsers would turn a short touch into a click on the nearest button.
      event.preventDefault();
      if (getDelta(event) < 0) {
        moveByGesture(ScreenState.NONE, true);
        screenState.current = ScreenState.NONE;
      } else {
        moveByGesture(ScreenState.FULL);
      }
    };

    const onTouchStart: TouchHandler = ({ nativeEvent: { pageX, pageY } }) => {
      touch.current = { x: pageX, y: pageY, hasScrolled: false };
    };

    const onTouchEnd: TouchHandler = ({ nativeEvent: { pageX, pageY } }) => {
      // Browsers, unlike phones, also report the end of a touch that scrolled. `onScrollEndDrag` has handled it already.
      if (touch.current.hasScrolled) return;
      const meaning = readContentsTouch(touch.current, { x: pageX, y: pageY }, scroll.current.offset, options);
      if (meaning === 'sideways') direction.current = BottomSheetGestureDirection.HORIZONTAL;
      if (meaning === 'vertical') direction.current = BottomSheetGestureDirection.VERTICAL;
      if (meaning === 'expand') moveByGesture(ScreenState.FULL);
      if (meaning !== 'close') return;
      scroll.current.isRestedAtTop = false;
      // iOS reports the end of a touch before the offset at which it left the list.
      requestAnimationFrame(() => {
        if (scroll.current.offset <= 0) moveByGesture(ScreenState.NONE);
      });
    };

    const onScrollEndDrag: ScrollHandler = event => {
      const { y } = event.nativeEvent.contentOffset;
      touch.current.hasScrolled = y !== scroll.current.offset;
      scroll.current.offset = y;
      if (!isCompactLayout) return;
      const pullToClose = isIos() ? options.minimumEndReachedThreshold : 0;
      const wish = readScrollEnd(y, scroll.current.isRestedAtTop, pullToClose);
      if (wish === 'expand') moveByGesture(ScreenState.FULL);
      if (wish === 'close') handleScreenState(ScreenState.NONE);
      scroll.current.isRestedAtTop = y <= 0;
    };

    const { raised } = motion;
    const lift = useAnimatedStyle(() => ({ transform: [{ translateY: -raised.get() }] }));

    return (
      <LandscapeSafeView {...inFront(close)} themeColor={VizeDezoz.transparent} style={styles.window}>
        <BottomSheetBackdrop opacity={motion.backdropOpacity} onClose={close} onPress={pressBackdrop} />
        <Frame
          bottomSheetAnimation={[styles.sheet, { backgroundColor, width, height, bottom: -height }, lift]}
          bottomSheetOpacity={motion.sheetOpacity}
          bottomSheetHeight={bottomSheetHeight}
          bottomSheetWidth={bottomSheetWidth}
          gestureDirection={direction}
          contentsViewProps={contentsViewProps}
          onTouchStartIndicator={onTouchStartIndicator}
          onTouchMoveIndicator={onTouchMoveIndicator}
          onTouchEndIndicator={onTouchEndIndicator}
          onTouchStart={onTouchStart}
          onTouchEnd={onTouchEnd}
          onScrollEndDrag={onScrollEndDrag}
          screenName={screenName}
        />
      </LandscapeSafeView>
    );
  };
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sheet: { position: 'absolute', borderRadius: 16 },
});
