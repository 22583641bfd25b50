import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useApp } from '#/context/AppContext';
import { Animations } from '#/ui/animation/animations';
import { Pressable } from '#/ui/primitives/Pressable';

/** The coin animation plays at most twice per app start. */
const MOST_PLAYS = 2;
let plays = 0;

const hitSlop = { left: 10, right: 10 };

export function FreeChargingStation({ onPress }: { onPress(): void }) {
  const { isSplashHidden } = useApp();
  const player = useRef<LottieView>(null);
  const play = () => {
    if (plays >= MOST_PLAYS) return;
    plays += 1;
    player.current?.play();
  };
  useEffect(() => {
    if (isSplashHidden) play();
  }, [isSplashHidden]);

  return (
    <Pressable accessibilityLabel="무료 충전소" hitSlop={hitSlop} style={styles.area} onPress={onPress}>
      <LottieView
        ref={player}
        autoPlay={false}
        loop={false}
        source={Animations.freeChargingStation}
        style={styles.player}
        onAnimationFinish={isCancelled => !isCancelled && play()}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  area: { width: 24 },
  player: { flex: 1 },
});
