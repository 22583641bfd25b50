/*
 * Tells the user that there are no comments yet, with a speech bubble above the text. CommentList
 * shows it once its comments have loaded and turned out to be none.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemeColor } from '#/ui/theme/extra-colours';

/**
 * The three dots sit 8 apart around x = 24, the middle of the 48-wide box.
 */
const SpeechBubble = ({ color }: { color?: string }) => (
  <Svg width={48} height={48} viewBox="0 0 48 48" fill="none">
    <Path d="M6 8h36v26H25l-9 8v-8H6z" stroke={color} strokeWidth={2.5} strokeLinejoin="round" />
    {[16, 24, 32].map(x => (
      <Circle key={x} cx={x} cy={21} r={2.2} fill={color} />
    ))}
  </Svg>
);

export const CommentEmpty = () => (
  <View style={styles.area}>
    <ThemedIcon accessible={false} width={48} height={48} themeColor={ThemeColor.line3}>
      <SpeechBubble />
    </ThemedIcon>
    <ThemedText themeColor={ThemeColor.title2} style={styles.text}>
      등록된 댓글이 없습니다.
    </ThemedText>
  </View>
);

/**
 * Centring needs a parent with height to spare, which the list's growing content style provides.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  text: { fontSize: 15, fontWeight: FontWeight.SemiBold, lineHeight: 18, marginTop: 25 },
});
