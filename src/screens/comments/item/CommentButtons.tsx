/*
 * Draws the buttons at the foot of a comment: an optional one with the reply count and a like
 * button whose colour and icon follow the user's own like. It holds no state, so a press changes
 * nothing here until new props arrive.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '#/ui/images';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  replyCount: number;
  likeCount: number;
  isLikedComment: boolean;
  /**
   * False above a comment's replies, where replyCount and onPressReply then go unused.
   */
  showReplyButton: boolean;
  style?: StyleProp<ViewStyle>;
  onPressReply: () => void;
  onPressLike: () => void;
}

/**
 * Built once, so the button gets the same icon element on each render. The label tells screen
 * readers which state applies.
 */
const LIKED = <ThemedImage accessibilityLabel="공감함" asset={Images.iconLikeOn} />;
const NOT_LIKED = <ThemedImage accessibilityLabel="공감" asset={Images.iconLikeOff} themeColor={VizeDezoz.grey500} />;

export const CommentButtons = memo(function CommentButtons(props: Props) {
  return (
    <View style={[styles.buttons, props.style]}>
      {props.showReplyButton && (
        <Button
          buttonSize={ButtonSize.Medium}
          buttonTheme={ButtonTheme.Gray}
          fixPadding
          label={`답글 ${props.replyCount}`}
          onPress={props.onPressReply}
        />
      )}
      <Button
        buttonSize={ButtonSize.Medium}
        buttonTheme={props.isLikedComment ? ButtonTheme.Comment : ButtonTheme.Gray}
        fixPadding
        icon={props.isLikedComment ? LIKED : NOT_LIKED}
        label={String(props.likeCount)}
        onPress={props.onPressLike}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 6 },
});
