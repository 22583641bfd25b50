import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PRESS_THROTTLE_MS } from '#/ui/primitives/Pressable';

/** Over a page that has just come under the finger: it would take a repeated press for one on whatever it shows there. */
export function PressShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), PRESS_THROTTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
