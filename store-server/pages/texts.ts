/*
 * Answers requests for the store's text pages: legal texts, help, notices and a call for readers.
 * Each exported table maps a method and path to a function that takes the call and returns a
 * finished page. `write` and `list` take the texts once, when the module loads, and return such a
 * function, so just the page around the texts is made per call. The list of notices and the page
 * of a single notice read the same `NOTICES`.
 */
import type { Call } from '../exchange.ts';
import type { Routes } from '../routes.ts';
import { html, type Markup } from './html.ts';
import { ICONS } from './icons.ts';
import { page, say } from './page.ts';

/**
 * A text with a line break gets the class `titled`, because its first line then serves as a
 * heading, as in the articles of the terms. A text without one stays a plain paragraph.
 */
const write =
  (title: string, ...paragraphs: string[]) =>
  (call: Call) =>
    page(
      call,
      { title },
      html`<h1>${title}</h1>
        ${paragraphs.map(text => html`<p class="prose ${text.includes('\n') && 'titled'}">${text}</p>`)}`,
    );

/** Page of titles that expand to their texts, such as questions and answers. */
const list = (title: string, items: [string, string][], more?: Markup) => (call: Call) =>
  page(
    call,
    { title },
    html`<h1>${title}</h1>
      <div>
        ${items.map(
          ([name, text]) =>
            html`<details>
              <summary>${name}${ICONS.forward}</summary>
              <p>${text}</p>
            </details>`,
        )}
      </div>
      ${more}`,
  );

export const policyPages: Routes = {
  'GET /legal/inform': write(
    '사업자 정보',
    '상호 쿠보 주식회사\n대표 함지율\n주소 바닷가 작은 도시 등대길 12\n이 페이지는 개발용 상점의 예시입니다.',
  ),
  'GET /legal/terms': write(
    '이용약관',
    '제1조 목적\n이 약관은 전자책과 웹툰, 웹소설 서비스의 이용 조건을 정합니다.',
    '제2조 구매와 대여\n소장한 작품은 기간 없이, 대여한 작품은 처음 연 때부터 정해진 기간 동안 볼 수 있습니다.',
    '제3조 환불\n열지 않은 작품은 구매한 날부터 7일 안에 환불할 수 있습니다.',
  ),
  'GET /legal/privacy': write(
    '개인정보 처리방침',
    '1. 모으는 정보\n아이디, 이메일, 구매와 열람 기록',
    '2. 보관 기간\n탈퇴할 때까지, 또는 법이 정한 기간까지',
  ),
  'GET /legal/youth': write('청소년 보호정책', '만 19세 미만에게 알맞지 않은 작품은 성인 인증을 마친 뒤에만 볼 수 있습니다.'),
};

/**
 * The order matters, because the page of a single notice picks its entry by position.
 */
const NOTICES: [string, string][] = [
  ['앱이 새로워졌어요', '뷰어가 빨라지고 검색이 똑똑해졌습니다.'],
  ['정기 점검 안내', '화요일 새벽 두 시부터 네 시까지 결제가 멈춥니다.'],
  ['표지 크기 변경', '서재의 표지가 조금 커집니다.'],
];

/**
 * Built once and passed to `list` as `more`, so it stands below the questions. Its address has to
 * match the form's route in `helpPages`.
 */
const ask = html`<a class="button" href="/support/tickets/new">1:1 문의</a>`;

export const helpPages: Routes = {
  'GET /support/home': list(
    '자주 묻는 질문',
    [
      ['대여 기간은 언제 시작하나요?', '작품을 처음 연 때부터 시작합니다.'],
      ['다른 기기에서도 볼 수 있나요?', '같은 계정으로 다섯 대까지 볼 수 있습니다.'],
      ['환불하고 싶어요', '열지 않은 작품은 7일 안에 환불됩니다.'],
    ],
    ask,
  ),
  'GET /support/solutions/folders/:id': list('공지사항', NOTICES),
  'GET /support/tickets/new': call =>
    page(
      call,
      { title: '1:1 문의' },
      html`<h1>1:1 문의</h1>
        <form method="post" action="/support/tickets/new">
          <label>제목<input name="title" required /></label><label>내용<textarea name="text" rows="6" required></textarea></label
          ><button>보내기</button>
        </form>`,
    ),
  'POST /support/tickets/new': call => page(call, { title: '1:1 문의' }, say('문의를 받았습니다. 하루 안에 답장을 드릴게요.')),
};

export const noticePages: Routes = {
  'GET /support/notice/:id': call => {
    // Route parameters are text, hence the comparison with a string. This id has to be caught
    // before the lookup below, where 458 % 3 = 2 would show the third notice.
    const isCommentPolicy = call.params.id === '458';
    // Ids wrap around the list: 7 % 3 = 1 gives the second notice. An id that isn't a number gives
    // NaN, which `|| 0` turns into the first notice.
    const [title, text] = isCommentPolicy
      ? ['댓글 운영 정책', '욕설, 비방, 홍보, 스포일러가 담긴 댓글은 가려질 수 있습니다.']
      : NOTICES[Number(call.params.id) % NOTICES.length || 0]!;
    return page(
      call,
      { title },
      html`<h1>${title}</h1>
        <p>${text}</p>`,
    );
  },
};

export const linkPages: Routes = {
  'GET /panel-recruitment': write('독자 패널 모집', '새 기능을 먼저 써 보고 이야기를 들려주실 독자를 찾습니다.'),
};
