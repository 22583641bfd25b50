/*
 * Holds the sentences, names and keywords from which chapters and works are put together.
 * `STORIES` leads from a tone to one of five shared stories, and `chaptersOf` combines an opening,
 * a turn and a closing from it. A slot such as `{hero|은}` has the name of a list in `STORY_WORDS`
 * before the bar and a Korean particle after it.
 */
import type { Tone } from './titles.ts';

/**
 * The three lists are shuffled apart, so a sentence has to make sense next to any sentence of the
 * other two. Three chapters need at least three of each, or a chapter loses a paragraph.
 */
type Story = { opening: readonly string[]; turn: readonly string[]; closing: readonly string[] };

/**
 * Shared by fantasy and romance, so these lines must suit both. With four lines for three
 * chapters, one is left out each time.
 */
const STORY_CLOSINGS = [
  '한 장만 더, 하다가 새벽이 된다.',
  '다정한 문장과 단단한 이야기가 끝까지 함께 간다.',
  '마지막 장을 덮고 나면 첫 장이 다르게 읽힌다.',
  '웃다가 문득 멈추게 되는 이야기.',
] as const;

const FANTASY: Story = {
  opening: [
    '탑이 무너진 지 삼 년. 모두가 영웅을 찾을 때 {hero|은} 남은 벽돌을 세고 있었다.',
    '{hero}의 능력은 단 하나, 부서진 것을 원래대로 돌려놓는 손.',
    '눈을 떠 보니 열두 해 전이었다. {hero|은} 이번에는 검을 잡지 않기로 한다.',
  ],
  turn: [
    '그런데 문밖에 선 손님이 왕국에서 가장 위험한 이름을 말한다.',
    '조용히 살려던 계획은 {other|이} 찾아온 첫날 저녁에 끝났다.',
    '낡은 장부 한 권이 세상의 끝을 미리 적어 두었다는 사실을 알기 전까지는.',
  ],
  closing: STORY_CLOSINGS,
};

const ROMANCE: Story = {
  opening: [
    '{hero|은} 약속을 믿지 않는다. 특히 봄에 한 약속은.',
    '비가 오던 목요일, {hero|은} 남의 우산을 들고 집에 왔다.',
    '서른 통의 편지에 답장이 온 것은 단 한 번. 그것도 잘못 배달된 것이었다.',
  ],
  turn: [
    '우산 주인 {other|은} 물건보다 먼저 사과를 돌려 달라고 한다.',
    '계약은 석 달, 조건은 셋. 첫 번째 조건이 깨진 것은 사흘째 밤이었다.',
    '{other|이} 웃지 않는 이유를 알게 된 날, 두 사람의 거리는 딱 한 뼘이 된다.',
  ],
  closing: STORY_CLOSINGS,
};

const MYSTERY: Story = {
  opening: [
    '새벽 두 시, 빈집에서 신고 전화가 걸려 왔다.',
    '{hero|은} 모든 것을 기억한다. 단 하루만 빼고.',
    '같은 날 같은 엽서가 다섯 사람에게 도착했다.',
  ],
  turn: [
    '전화를 받은 {other|은} 그 목소리를 알고 있었다.',
    '기록은 완벽했고, 그래서 누군가는 거짓말을 하고 있었다.',
    '범인은 아직 한 번도 문장 밖으로 나오지 않았다.',
  ],
  closing: ['단서는 이미 첫 장에 놓여 있다.', '불을 켜고 읽을 것.', '마지막 한 줄이 앞의 모든 줄을 바꾼다.'],
};

const EVERYDAY: Story = {
  opening: [
    '{hero}네 가게는 아침 일곱 시에 문을 열고, 손님은 대체로 여덟 시에 온다.',
    '이사 첫날, {hero|은} 짐보다 먼저 고양이를 들였다.',
    '별일 없는 동네의 별일 많은 하루.',
  ],
  turn: [
    '단골 {other|은} 오늘도 제일 느린 메뉴를 고른다.',
    '국물이 끓는 동안 사람들은 하지 못한 말을 꺼낸다.',
    '사소한 다툼은 저녁 반찬으로 해결한다.',
  ],
  closing: ['따뜻한 것을 옆에 두고 읽으면 좋다.', '하루에 한 편씩, 아껴 볼 것.', '아무 데나 펼쳐도 웃음이 난다.'],
};

const NONFICTION: Story = {
  opening: [
    '너무 익숙해서 묻지 않았던 것에 관한 책이다.',
    '지은이는 십 년 동안 같은 질문을 들고 다녔다.',
    '이 책은 한 장의 영수증에서 시작한다.',
  ],
  turn: [
    '작은 사례를 오래 들여다보며 큰 흐름을 보여 준다.',
    '현장에서 모은 이야기와 숫자가 서로를 비춘다.',
    '어려운 말을 걷어 내고 내일 바로 해 볼 수 있는 일을 남긴다.',
  ],
  closing: ['다 읽고 나면 출근길이 조금 달라 보인다.', '책상 위에 두고 자주 펼쳐 볼 만하다.', '질문이 많은 사람에게 권한다.'],
};

/**
 * Several tones point to the same object: an edit to `ROMANCE` changes the chapters of court,
 * love, bond and novel.
 */
export const STORIES: Record<Tone, Story> = {
  court: ROMANCE,
  love: ROMANCE,
  bond: ROMANCE,
  dungeon: FANTASY,
  murim: FANTASY,
  thriller: MYSTERY,
  daily: EVERYDAY,
  drama: EVERYDAY,
  children: EVERYDAY,
  novel: ROMANCE,
  essay: EVERYDAY,
  travel: EVERYDAY,
  humanities: NONFICTION,
  business: NONFICTION,
  growth: NONFICTION,
  science: NONFICTION,
};

/**
 * The keys must match the slot names. The two lists have no name in common, so a hero never meets
 * a namesake. The first name of each is also the fallback in the romance guide.
 */
export const STORY_WORDS = {
  hero: ['이든', '서하', '라온', '미르', '다온', '하람', '유월', '단우'],
  other: ['시온', '가을', '로운', '해수', '윤슬', '도담', '아인'],
};

/**
 * `createWork` takes up to four of these, unless a featured work brings its own. `chooseKeywords`
 * then mixes in traits of the same tone and drops duplicates, so a word may safely appear in both
 * sources.
 */
export const KEYWORDS: Record<Tone, readonly string[]> = {
  court: ['계약관계', '능력녀', '무심남', '성장물', '힐링물', '북부대공'],
  love: ['사내연애', '재회물', '다정남', '직진녀', '잔잔물', '동거'],
  bond: ['현대물', '친구에서연인', '다정공', '잔잔물', '캠퍼스'],
  dungeon: ['회귀', '탑등반', '생산직', '먼치킨', '던전', '성장물'],
  murim: ['신무협', '객잔', '사제관계', '유쾌한', '성장물'],
  thriller: ['반전', '추적', '심리전', '밀실', '경찰'],
  daily: ['힐링', '동물', '요리', '공감', '개그'],
  drama: ['가족', '청춘', '성장물', '감동', '우정'],
  novel: ['장편소설', '서정적인', '가족', '상실'],
  essay: ['위로', '일상', '혼자', '음식'],
  humanities: ['교양', '역사', '도시', '사회'],
  business: ['실무', '리더십', '스타트업', '마케팅'],
  growth: ['습관', '루틴', '시간관리'],
  science: ['교양과학', '자연', '우주'],
  travel: ['국내여행', '산책', '기차'],
  children: ['그림책', '동물', '우정'],
};

/**
 * `chaptersOf` takes titles by index from the start and makes at most three chapters, so the first
 * three entries are the ones it shows.
 */
export const CHAPTERS = ['들어가며', '1장 문 앞에서', '2장 남겨진 것들', '3장 반대편 창문', '4장 조용한 소동', '5장 다시, 처음', '나오며'];

export const EPISODE_NAMES = [
  '첫인사',
  '젖은 발자국',
  '세 번째 약속',
  '빈 의자',
  '불 꺼진 창',
  '돌아가는 길',
  '낯선 손님',
  '작은 거짓말',
  '열쇠',
  '비밀',
  '남은 온기',
  '긴 밤',
  '새 이웃',
  '뜻밖의 제안',
  '마주 앉아서',
];
