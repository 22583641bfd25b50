/*
 * Renders the fixed list of reasons for which a comment may be made private, as the body of the
 * notice modal.
 */
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

/**
 * Line breaks in this template literal are part of the text, so indenting it would show.
 */
const NOTICE = `건전한 댓글 문화 정착을 위해, 아래 항목에 해당하는 댓글은 비공개 조치될 수 있음을 알려드립니다.

1. 타인에게 불쾌감을 주는 욕설이나 비속어
2. 타인 또는 특정 종교/민족/계층 비방
3. 해당 작품의 줄거리나 쿠보 서비스 이용과 관련 없는 내용
4. 의미를 알 수 없는 내용
5. 광고 및 반복적인 내용 게시로 서비스 품질을 떨어트리는 내용
6. 저작권상 문제의 소지가 있는 내용
7. 다른 리뷰에 대한 반박 또는 논쟁을 유발하는 내용`;

export const CommentNoticeContent = () => (
  <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ fontSize: 13, fontWeight: FontWeight.Regular, lineHeight: 20 }}>
    {NOTICE}
  </ThemedText>
);
