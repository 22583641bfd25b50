import type { ReactNode } from 'react';
import { ReportReason } from '#/api/comment-records';
import { signIn } from '#/models/account/sign-in';
import { followScreen, followUser, isSignedInAs } from '#/store/late-answers';
import { DefaultCancelButton, ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { checkNetwork } from '#/ui/network-error/check-network';
import { VizeDezoz } from '#/ui/theme/colours';
import { Report } from '../report/Report';

interface Question {
  type: ModalType;
  /** Text for modal types without a text of their own. */
  content?: ReactNode;
  /** Label of the confirming button. */
  answer: string;
  onConfirm: () => unknown;
}

function ask({ type, content, answer, onConfirm }: Question): void {
  const isSameUser = followUser();
  ModalHandler.addActionButton(DefaultCancelButton)
    // On iOS the action runs after the dialog has faded out.
    .addActionButton({ text: answer, textTheme: VizeDezoz.fillPrimary, onPress: () => isSameUser() && onConfirm() })
    .showModal(type, { content });
}

const isOnline = () => checkNetwork({ showDisconnectedToast: true });

/** Opens the question only if the phone is online. */
export async function confirmOnline(question: Question): Promise<void> {
  const isSameScreen = followScreen();
  if ((await isOnline()) && isSameScreen()) ask(question);
}

interface Writer {
  userIdx: number;
  userId?: string;
}

/** Opens the question after signing in, unless the text turns out to be the user's own. */
async function confirmAgainst({ userIdx }: Writer, question: Question): Promise<void> {
  const isSameScreen = followScreen();
  if ((await isOnline()) && isSameScreen() && (await signIn()) && isSameScreen() && !isSignedInAs(userIdx)) ask(question);
}

type ReportType = typeof ModalType.ReportComment | typeof ModalType.ReportReply;

export function askReportReason(type: ReportType, writer: Writer, onConfirm: (reason: ReportReason) => unknown): Promise<void> {
  let chosen: ReportReason = ReportReason.Vulgarism;
  const choose = (reason: ReportReason) => {
    chosen = reason;
  };
  const content = <Report onSelectReason={choose} />;
  return confirmAgainst(writer, { type, content, answer: '차단', onConfirm: () => onConfirm(chosen) });
}

type SetBlocked = (userIdx: number, isBlocked: boolean) => unknown;

/** The account service may not know a writer's name. */
const nameOf = ({ userId }: Writer) => (userId ? `${userId}님을` : '이 사용자를');

export const confirmBlock = (writer: Writer, setBlocked: SetBlocked) =>
  confirmAgainst(writer, {
    type: ModalType.UserBlock,
    content: `${nameOf(writer)} 차단하시겠습니까?\n사용자를 차단하면 해당 사용자의 댓글과 답글을\n확인할 수 없습니다.`,
    answer: '차단',
    onConfirm: () => setBlocked(writer.userIdx, true),
  });

export const confirmUnblock = (writer: Writer, setBlocked: SetBlocked) =>
  confirmOnline({
    type: ModalType.UserUnblock,
    content: `${nameOf(writer)} 차단 해제하시겠습니까?\n차단을 해제하면 댓글 및 답글을\n확인할 수 있습니다.`,
    answer: '해제',
    onConfirm: () => setBlocked(writer.userIdx, false),
  });
