import { useNavigation } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import type { CommentItem } from '#/api/comment-records';
import { RouteName } from '#/base/route-names';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { navigate } from '#/context/navigate';
import { useStableCallback } from '#/hooks/useStableCallback';
import { useIsLoggedIn } from '#/models/account/useIsLoggedIn';
import { useUserIdx } from '#/models/account/useUserIdx';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { afterLayout } from '#/ui/layout/after-layout';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { ThemedTextInput, type ThemeInputStyle } from '#/ui/primitives/ThemedTextInput';
import { withMemoRef } from '#/ui/primitives/withMemoRef';
import { useKeyboardHidden } from '#/ui/screen/useKeyboardHidden';
import { VizeDezoz } from '#/ui/theme/colours';
import { ThemeColor } from '#/ui/theme/extra-colours';
import { ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { useReviseComment } from '../actions/useWriteComment';
import type { Text } from '../state/changes';
import { CommentButtonLabel } from '../state/texts';
import { CommentNoticeBar } from './CommentNoticeBar';
import { getInputLabel, getPlaceholder, isEditable, isTooLong } from './input-state';
import { useDraft } from './useDraft';

export interface CommentInputHandle {
  /** Clears the field if it still holds the text that was sent. */
  onSubmitSuccess: (sent: string) => unknown;
}

interface Props {
  isReplyInput?: boolean;
  myComment?: CommentItem;
  /** Error code, set when the user may not write on the episode again. */
  myCommentErrorCode?: string;
  editComment?: CommentItem;
  /** Called when the revision has ended. */
  initEditComment: () => void;
  onSubmit: (content: string, isSpoiler: boolean) => unknown;
}

const inputColours: ThemeInputStyle = { color: ThemeColor.title2, cursor: ThemeColor.title1, placeholder: VizeDezoz.grey500 };

/** Revisions that the server hasn't accepted, by user and comment. Revising the comment again restores them. */
const untakenRevisions = new Map<string, Text>();

/** The input's own dialogs take the focus only for a while. */
const isBehindOwnDialog = () => {
  const type = ModalHandler.getType();
  return type === ModalType.NoticeComment || type === ModalType.OverMaxCommentText;
};

/** Writes comments and replies, and revises comments. */
export const CommentInput = withMemoRef<CommentInputHandle, Props>(function CommentInput(
  { isReplyInput = false, myComment, myCommentErrorCode, editComment, initEditComment, onSubmit },
  ref,
) {
  const navigation = useNavigation();
  const revise = useReviseComment(editComment);
  const field = useRef<TextInput>(null);
  const label = getInputLabel({ isLoggedIn: useIsLoggedIn(), editComment, myComment, myCommentErrorCode });
  const [draft, setDraft] = useDraft(label === CommentButtonLabel.Register);
  const [revision, setRevision] = useState('');
  const text = editComment ? revision : draft;
  const [isSpoiler, setIsSpoiler] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const lastRevision = useRef('');
  const userIdx = useUserIdx();
  const keyOf = ({ commentId }: CommentItem) => `${userIdx}/${commentId}`;

  const isNoticeVisible = isFocused && isEditable(label) && (!isReplyInput || editComment !== undefined);

  // The user may have started another text before the response.
  useImperativeHandle(ref, () => ({ onSubmitSuccess: sent => draft === sent && setDraft() }));

  // Android's back key only hides the keyboard, and the field would keep the focus. Dialogs and other apps hide it too, but
  // the user goes on writing afterwards.
  const keepWriting = useKeyboardHidden(
    () => field.current?.blur(),
    () => Boolean(ModalHandler.getType()) || AppState.currentState === 'background',
  );

  const beginRevision = useStableCallback((comment: CommentItem) => {
    keepWriting();
    const revised = untakenRevisions.get(keyOf(comment)) ?? comment;
    setRevision(revised.content);
    setIsSpoiler(revised.isSpoiler ?? false);
  });
  const isFocusReturning = useRef(false);
  useEffect(() => {
    if (!editComment) return;
    beginRevision(editComment);
    // The field takes the focus only once it is editable.
    return afterLayout(() => {
      // Android opens no keyboard for a field that has the focus already, so the field gives it up for a moment.
      if (field.current?.isFocused() && !Keyboard.isVisible()) {
        isFocusReturning.current = true;
        field.current.blur();
      }
      field.current?.focus();
    });
  }, [editComment, beginRevision]);

  // The next user must see neither the revision nor its spoiler mark.
  const endWriting = useStableCallback(() => {
    field.current?.blur();
    setIsFocused(false);
    initEditComment();
  });
  useEffect(() => AccountBridge.departures.add(endWriting), [endWriting]);

  const change = (next: string) => {
    if (isTooLong(next, text)) ModalHandler.showModal(ModalType.OverMaxCommentText);
    else if (editComment) setRevision(next);
    else setDraft(next);
  };

  const enter = () => {
    keepWriting();
    isFocusReturning.current = false;
    if (isFocused) return;
    setIsFocused(true);
    if (!editComment) setIsSpoiler(false);
  };

  const leave = () => {
    if (isBehindOwnDialog()) return;
    setIsFocused(false);
    if (!editComment) return;
    const { content } = editComment;
    const key = keyOf(editComment);
    // The user discards a refused revision by clearing the field or restoring the comment's text.
    const isTakenBack = !revision.trim() || (revision === content && untakenRevisions.get(key)?.content !== content);
    if (isTakenBack) untakenRevisions.delete(key);
    // A user has one comment per episode, so the episode's field shows that comment with its revised text. Draft
    // replies stay, and so does a new comment that was refused because the user already has one.
    if (!isReplyInput && ['', content, lastRevision.current].includes(draft)) setDraft(revision);
    lastRevision.current = revision;
    initEditComment();
  };

  const sendRevision = async (comment: CommentItem) => {
    const key = keyOf(comment);
    const sent = { content: text, isSpoiler };
    untakenRevisions.set(key, sent);
    // A later revision may be pending, and may be refused.
    if ((await revise(text, isSpoiler)) && untakenRevisions.get(key) === sent) untakenRevisions.delete(key);
  };

  const submit = () => {
    if (!text.trim()) ToastHandler.showToast(ToastType.PleaseInput);
    else if (editComment) void sendRevision(editComment);
    else {
      // A text that was refused before stays in the field while it is sent again.
      setDraft(text);
      onSubmit(text, isSpoiler);
    }
    Keyboard.dismiss();
    // The field may already have lost the focus to a dialog.
    leave();
  };

  const press = () => {
    if (label === CommentButtonLabel.Login) fire(AccountBridge.tryLogin());
    else if (label !== CommentButtonLabel.MyComment) submit();
    else if (myComment) {
      const { bookId, commentId } = myComment;
      navigate(navigation, RouteName.CommentReplies, { bookId, commentId });
    }
  };

  return (
    <>
      {isNoticeVisible ? (
        <CommentNoticeBar isSpoiler={isSpoiler} onChange={setIsSpoiler} />
      ) : (
        <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey200} />
      )}
      <View style={styles.strip}>
        <ThemedTextInput
          ref={field}
          autoCorrect={false}
          editable={isEditable(label)}
          multiline
          placeholder={getPlaceholder(label, isReplyInput)}
          style={styles.field}
          themeInputStyle={inputColours}
          value={text}
          onBlur={() => isFocusReturning.current || leave()}
          onChangeText={change}
          onFocus={enter}
        />
        {label !== CommentButtonLabel.BlockBefore && (
          <Button
            buttonSize={ButtonSize.MediumSmall}
            buttonTheme={ButtonTheme.Default}
            label={label}
            style={styles.button}
            onPress={press}
          />
        )}
      </View>
    </>
  );
});

const LINE_HEIGHT = 20;
const BORDER = 5;
const MARGIN = 10;
/** Height of the input with one line of text. */
export const COMMENT_INPUT_HEIGHT = LINE_HEIGHT + 2 * (BORDER + MARGIN);

const styles = StyleSheet.create({
  strip: { alignItems: 'center', flexDirection: 'row' },
  // The field grows up to four lines. Longer text scrolls through a padding, but not through a border.
  field: {
    borderBottomWidth: BORDER,
    borderColor: 'transparent',
    borderTopWidth: BORDER,
    flex: 1,
    fontSize: 14,
    lineHeight: LINE_HEIGHT,
    marginLeft: 16,
    marginRight: 10,
    marginVertical: MARGIN,
    maxHeight: 4 * LINE_HEIGHT + 2 * BORDER,
    minHeight: LINE_HEIGHT + 2 * BORDER,
    minWidth: 0,
    padding: 0,
  },
  button: { alignSelf: 'flex-end', marginBottom: 10, marginRight: 16 },
});
