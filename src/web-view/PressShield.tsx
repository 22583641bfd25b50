import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PRESS_THROTTLE_MS } from '#/ui/primitives/Pressable';
import { getLastPress, REACH } from '#/ui/primitives/repeated-press';

/** Briefly covers the place of the last press on a new web page, which would take a repeated press for its own. */
export function PressShield() {
  const [press] = useState(getLastPress);
  const [isUp, setIsUp] = useState(press !== undefined);
  const [windowTop, setWindowTop] = useState(0);
  const area = useRef<View>(null);
  useEffect(() => {
    area.current?.measureInWindow((_, y) => setWindowTop(y));
    const timer = setTimeout(() => setIsUp(false), PRESS_THROTTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  if (!press || !isUp) return null;
  return (
    <View ref={area} collapsable={false} style={styles.area}>
      <View collapsable={false} style={[styles.shield, { left: press.x - REACH, top: press.y - windowTop - REACH }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  shield: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
