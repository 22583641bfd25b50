/*
 * Picks the actions offered below a reply. Its writer can only delete it, while other users can
 * report it and either block or unblock the writer.
 */
import { ActionTexts } from '../item/ActionTexts';

interface Props {
  isMyReply: boolean;
  isScreened: boolean;
  onPressDelete: () => void;
  onPressReport: () => void;
  onPressUserBlock: () => void;
  onPressUserUnblock: () => void;
}

/** The user's actions on a reply. */
export function ReplyText({ isMyReply, isScreened, onPressDelete, onPressReport, onPressUserBlock, onPressUserUnblock }: Props) {
  // Checked first, so users are not offered to report or block themselves.
  if (isMyReply) return <ActionTexts actions={[{ text: '삭제', onPress: onPressDelete }]} />;
  const block = isScreened ? { text: '차단 해제', onPress: onPressUserUnblock } : { text: '차단', onPress: onPressUserBlock };
  return <ActionTexts actions={[{ text: '신고', onPress: onPressReport }, block]} />;
}
