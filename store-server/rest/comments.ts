import { dateText, findBook, HOUR, titleOf } from '../catalogue/books.ts';
import { createRandom } from '../catalogue/random.ts';
import type { Work } from '../catalogue/works.ts';
import type { Answer, Call } from '../exchange.ts';
import { createRouter, type Routes } from '../routes.ts';

const TEXTS = [
  '이번 화 마지막 장면 보고 소리 질렀어요',
  '작가님 건강하세요',
  '다음 화 언제 나오나요',
  '둘이 드디어 만났네요',
  '배경 그림이 정말 예쁩니다',
  '복선이 여기서 풀리다니',
  '오늘도 잘 보고 갑니다',
  '주인공 표정이 다 했다',
  '국밥 먹고 싶어졌어요',
  '저만 눈물 난 거 아니죠',
];

interface Comment {
  comment_id: number;
  like_count: number;
  created: string;
  [field: string]: unknown;
}

function createComment(seed: number, index: number, bookId: string, title: string): Comment {
  const random = createRandom(seed * 1000 + index);
  return {
    comment_id: seed * 1000 + index,
    book_id: bookId,
    book_title: title,
    user_idx: 4_000_000 + random.int(1, 900),
    content: random.pick(TEXTS),
    is_spoiler: random.chance(0.08),
    blind_type: null,
    is_best: false,
    is_my_comment: false,
    is_liked_comment: false,
    is_screened: false,
    like_count: Math.floor(random.next() ** 4 * 900),
    reply_count: 0,
    created: dateText(Date.now() - (index * 2 + random.int(0, 1)) * HOUR),
  };
}

/** How many comments all episodes of a serial have together. */
export const commentCountOf = (work: Work) => (work.unit === '화' ? 12 + Math.round(work.popularity ** 2 * 3000) : 0);

function commentsOf(id: string, isWholeSerial: boolean): Comment[] {
  const book = findBook(id);
  if (!book || book.work.unit !== '화') return [];
  const { work, number } = book;
  const seed = isWholeSerial ? work.code : work.code * 10 + number;
  return Array.from({ length: isWholeSerial ? commentCountOf(work) : createRandom(seed).int(12, 90) }, (_, index) =>
    createComment(seed, index, id, titleOf(book)),
  );
}

const PAGE = 50;

function listComments({ params, query }: Call, isWholeSerial: boolean): Answer {
  const comments = commentsOf(params.id!, isWholeSerial);
  if (query.sort === 'MOST_LIKED') comments.sort((a, b) => b.like_count - a.like_count);
  const offset = Number(query.offset) || 0;
  const limit = Number(query.limit) || PAGE;
  return { body: { serial_comment: { limit, comments: comments.slice(offset, offset + limit) } } };
}

const routes: Routes = {
  'GET /serial-comment/:id/aggregate': call => listComments(call, true),
  'GET /serial-comment/:id/best': ({ params }) => {
    const best = commentsOf(params.id!, false)
      .filter(({ like_count }) => like_count >= 100)
      .toSorted((a, b) => b.like_count - a.like_count);
    return { body: { serial_comment: { comments: best.slice(0, 3).map(comment => ({ ...comment, is_best: true })) } } };
  },
  'GET /serial-comment/:id': call => listComments(call, false),
};

export const answerReadingData = createRouter(routes);
