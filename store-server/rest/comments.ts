/*
 * Serves the comments and replies of serials, in bodies of its own instead of the shared envelope.
 * Wrappers resolve the path from the outside in: `withBook` finds the book and the comments on its
 * whole serial, `withComment` picks one of them, and `asUser` asks for an account. A request with
 * both a wrong id and no login therefore gets 404, not 401. Handlers change the comment list and
 * the sets inside a comment in place, so the wrappers must pass on the stored objects and not
 * copies.
 */
import type { Account } from '../accounts.ts';
import { dateText, findBook, titleOf, type Book } from '../catalogue/books.ts';
import { displayIdOf, type Writing } from '../catalogue/comments.ts';
import type { Answer, Call } from '../exchange.ts';
import { addComment, addReply, changeComment, commentsOf, ownComment, repliesOf, type Comment } from '../readers/comments.ts';
import { createRouter, type Handler, type Routes } from '../routes.ts';
import { pageSize, pageStart } from './paging.ts';

const PAGE = 50;
/**
 * A comment needs at least 100 likes to be among the best, so one with 99 is left out even if
 * fewer than three qualify.
 */
const BEST = { count: 3, leastLikes: 100 };

const refuse = (status: number, message: string, code?: string): Answer => ({ status, body: { code, message } });
const done: Answer = { status: 204 };
const answer = (serialComment: object): Answer => ({ body: { serial_comment: serialComment } });

/**
 * `likes` is a plain number that the like routes leave alone; accounts that like a comment are
 * kept in `likedBy`. With 98 in `likes` and two accounts in the set the result is 100. As it is a
 * set, liking twice counts once, and taking back a like that isn't there changes nothing.
 */
const likesOf = ({ likes, likedBy }: Comment) => likes + likedBy.size;
/**
 * The blocked set holds display ids, so the number of the writer has to be translated before the
 * lookup.
 */
const isBlockedBy = ({ reader }: Call, writer: number) => reader.blocked.has(displayIdOf(writer) ?? '');

const showWriting = (call: Call, { writer, content, at }: Writing) => ({
  user_idx: writer,
  content,
  created: dateText(at),
  is_screened: isBlockedBy(call, writer),
});

/**
 * For a guest `call.account?.idx` is undefined, which equals no writer's number, and likes are
 * looked up under 0. The reply count is the length of the reply list if the comment has one, and
 * otherwise the number in `replyCount`.
 */
const showComment = (call: Call, comment: Comment, isBest = false) => ({
  ...showWriting(call, comment),
  comment_id: comment.id,
  book_id: comment.book.id,
  is_spoiler: comment.isSpoiler,
  blind_type: comment.isBlind ? 'ADMIN' : null,
  is_best: isBest,
  is_my_comment: comment.writer === call.account?.idx,
  is_liked_comment: comment.likedBy.has(call.account?.idx ?? 0),
  like_count: likesOf(comment),
  reply_count: comment.replies?.length ?? comment.replyCount,
});

/** Adds the title of the episode, for lists that mix comments on several episodes. */
const showTitled = (call: Call, comment: Comment) => ({ ...showComment(call, comment), book_title: titleOf(comment.book) });

const showReply = (call: Call, reply: Writing) => ({
  ...showWriting(call, reply),
  reply_id: reply.id,
  is_my_reply: reply.writer === call.account?.idx,
});

/**
 * Also returns the limit after clamping, so that the client learns which size was applied. An
 * offset past the end gives an empty page.
 */
function cutPage<Item>(call: Call, items: readonly Item[]) {
  const [start, limit] = [pageStart(call), pageSize(call, PAGE)];
  return { limit, items: items.slice(start, start + limit) };
}

/**
 * Sorts a copy, because the list passed in can be the stored one. The sort is stable: comments
 * with equally many likes keep their order.
 */
const byLikes = (comments: readonly Comment[]) => comments.toSorted((a, b) => likesOf(b) - likesOf(a));

/**
 * Sorting comes before cutting, so that the second page continues the ranking of the first. Any
 * other value of `sort` keeps the order of the list.
 */
function showPage(call: Call, comments: readonly Comment[], show: (call: Call, comment: Comment) => object): Answer {
  const { limit, items } = cutPage(call, call.query.sort === 'MOST_LIKED' ? byLikes(comments) : comments);
  return answer({ limit, comments: items.map(comment => show(call, comment)) });
}

/** The id of any episode in the path also stands for its serial. */
const withBook =
  (handle: (call: Call, book: Book, comments: Comment[]) => Answer): Handler =>
  call => {
    const book = findBook(call.params.id!);
    // A work counted in another unit is refused just like an unknown id.
    return book?.work.unit === '화' ? handle(call, book, commentsOf(call.world, book.work)) : refuse(404, '댓글이 없는 작품입니다.');
  };

const ofEpisode = (book: Book, comments: readonly Comment[]) => comments.filter(comment => comment.book.id === book.id);

/**
 * Looks through the comments on the whole serial, so the episode in the path needn't be the one
 * that the comment belongs to. Handlers that need the episode must take it from `comment.book`.
 */
const withComment = (handle: (call: Call, comment: Comment, comments: Comment[]) => Answer) =>
  withBook((call, _book, comments) => {
    // An id that isn't a number becomes NaN, which equals nothing, and so ends in the 404 below.
    const comment = comments.find(({ id }) => id === Number(call.params.comment));
    return comment ? handle(call, comment, comments) : refuse(404, '삭제된 댓글입니다.');
  });

const asUser = (call: Call, act: (account: Account) => Answer) => (call.account ? act(call.account) : refuse(401, '로그인이 필요합니다.'));

/**
 * A request without a body reads as an empty object. The fields stay `unknown`, so each caller has
 * to check or convert what it uses.
 */
const textOf = ({ body }: Call) => (body ?? {}) as { content?: unknown; is_spoiler?: unknown; reason?: unknown };

const routes: Routes = {
  'GET /serial-comment/:id/aggregate': withBook((call, _book, comments) => showPage(call, comments, showTitled)),
  'GET /serial-comment/:id/aggregate/count': withBook((_call, _book, { length }) => ({ body: { count: length } })),
  'GET /serial-comment/:id/count': withBook((_call, book, comments) => ({ body: { count: ofEpisode(book, comments).length } })),
  'GET /serial-comment/:id/best': withBook((call, book, comments) => {
    // Blinded comments are dropped before the cut to three, so they don't take a place from the
    // others.
    const liked = ofEpisode(book, comments).filter(comment => likesOf(comment) >= BEST.leastLikes && !comment.isBlind);
    const best = byLikes(liked).slice(0, BEST.count);
    return answer({ comments: best.map(comment => showComment(call, comment, true)) });
  }),
  'GET /serial-comment/:id/my': withBook((call, book) =>
    asUser(call, account => {
      const comment = ownComment(call.world, account, book);
      if (comment) return answer({ comment: showComment(call, comment) });
      const isBanned = call.reader.bannedFrom.has(book.id);
      // The code tells the client whether the reader may still write here: after a ban it reads
      // USER_COMMENT_NOT_FOUND_AND_PREVIOUSLY_BLINDED.
      return refuse(404, '작성한 댓글이 없습니다.', `USER_COMMENT_NOT_FOUND${isBanned ? '_AND_PREVIOUSLY_BLINDED' : ''}`);
    }),
  ),
  'GET /serial-comment/:id/my/reports': withBook((call, _book, comments) =>
    asUser(call, ({ idx }) => ({
      body: { comment_ids: comments.filter(({ reportedBy }) => reportedBy.has(idx)).map(({ id }) => id) },
    })),
  ),
  'GET /serial-comment/:id': withBook((call, book, comments) => showPage(call, ofEpisode(book, comments), showComment)),
  'POST /serial-comment/:id': withBook((call, book) =>
    asUser(call, account => {
      const { content, is_spoiler } = textOf(call);
      // The ban comes from deleting a blinded comment on this episode, and has to be checked
      // before anything is added.
      if (call.reader.bannedFrom.has(book.id)) return refuse(403, '댓글을 작성할 수 없습니다.');
      const comment = addComment(call.world, account, book, content, is_spoiler === true);
      return comment ? answer({ comment: showComment(call, comment) }) : refuse(400, '댓글을 작성할 수 없습니다.');
    }),
  ),

  'GET /serial-comment/:id/comments/:comment': withComment((call, comment) => answer({ comment: showTitled(call, comment) })),
  'PUT /serial-comment/:id/comments/:comment': withComment((call, comment) =>
    asUser(call, ({ idx }) => {
      const { content, is_spoiler } = textOf(call);
      if (comment.writer !== idx) return refuse(403, '내 댓글이 아닙니다.');
      return changeComment(comment, content, is_spoiler === true) ? done : refuse(400, '수정할 수 없는 댓글입니다.');
    }),
  ),
  'DELETE /serial-comment/:id/comments/:comment': withComment((call, comment, comments) =>
    asUser(call, ({ idx }) => {
      if (comment.writer !== idx) return refuse(403, '내 댓글이 아닙니다.');
      // Keeps a reader from replacing a blinded comment by deleting it and writing a new one. The
      // episode comes from the comment, since the path may name another one of the serial.
      if (comment.isBlind) call.reader.bannedFrom.add(comment.book.id);
      // `indexOf` can't give -1 here, because `withComment` found the comment in this same list;
      // -1 would remove the last comment.
      comments.splice(comments.indexOf(comment), 1);
      return done;
    }),
  ),
  'POST /serial-comment/:id/comments/:comment/like': withComment((call, { likedBy }) =>
    asUser(call, ({ idx }) => (likedBy.add(idx), done)),
  ),
  'DELETE /serial-comment/:id/comments/:comment/like': withComment((call, { likedBy }) =>
    asUser(call, ({ idx }) => (likedBy.delete(idx), done)),
  ),
  'POST /serial-comment/:id/comments/:comment/report': withComment((call, { reportedBy }) =>
    asUser(call, ({ idx }) => {
      if (!textOf(call).reason) return refuse(400, '신고 사유를 골라 주세요.');
      // An account can report a comment once. The reason is checked first, so a repeated report
      // without one gets 400 and not 409.
      if (reportedBy.has(idx)) return refuse(409, '이미 신고한 댓글입니다.');
      reportedBy.add(idx);
      return done;
    }),
  ),

  'GET /serial-comment/:id/comments/:comment/replies': withComment((call, comment) => {
    const { limit, items } = cutPage(call, repliesOf(comment));
    return answer({ limit, replies: items.map(reply => showReply(call, reply)) });
  }),
  'POST /serial-comment/:id/comments/:comment/replies': withComment((call, comment) =>
    asUser(call, account => {
      const reply = addReply(comment, account, textOf(call).content);
      return reply ? answer({ reply: showReply(call, reply) }) : refuse(400, '답글을 작성할 수 없습니다.');
    }),
  ),
  'DELETE /serial-comment/:id/comments/:comment/replies/:reply': withComment((call, comment) =>
    asUser(call, ({ idx }) => {
      const replies = repliesOf(comment);
      const reply = replies.find(({ id }) => id === Number(call.params.reply));
      // One test covers two cases: a missing reply has no writer and gives 404, while a reply by
      // somebody else gives 403.
      if (reply?.writer !== idx) return refuse(reply ? 403 : 404, '내 답글이 아닙니다.');
      replies.splice(replies.indexOf(reply), 1);
      return done;
    }),
  ),
};

export const answerReadingData = createRouter(routes);
