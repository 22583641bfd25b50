/**
 * Supplies the parts of author names, and the publishers of each genre. `combine` in the works
 * code joins each first part with every third last part, so '느린' gets '편지', '연필', '종이배' and so on.
 * Author ids come from positions in the combined lists, so inserting or reordering parts changes
 * ids.
 */
export const PEN_NAMES = {
  first: ['느린', '파란', '세모난', '졸린', '달빛', '새벽', '젖은', '접힌', '둥근', '마지막', '반쯤', '얇은', '조용한', '구운'],
  last: ['편지', '우산', '감자', '연필', '고등어', '모래', '종이배', '귤껍질', '도마뱀', '구름떡', '토마토', '서랍', '물수제비'],
} as const;

/** Rare family names with native given names, so that nobody real is meant. */
export const FULL_NAMES = {
  first: ['함', '온', '설', '도', '빈', '감', '봉', '피', '옹', '경', '모', '표'],
  last: ['지율', '해솔', '서린', '다온', '미르', '가람', '예슬', '한결', '나린', '초롱', '시우', '여울', '이든', '보담'],
} as const;

/**
 * A name listed under several genres is one publisher that works in all of them.
 */
export const PUBLISHERS = {
  webtoon: ['고래등대 코믹스', '반달스토리', '솔방울 스튜디오', '네모구름'],
  webnovel: ['일곱물방울', '달걀껍질', '먼지별', '겹눈미디어', '나무저울'],
  comic: ['솔방울 코믹스', '연필밭', '고래등대 코믹스'],
  romance: ['일곱물방울', '저녁식탁', '달걀껍질'],
  fantasy: ['먼지별', '나무저울', '겹눈미디어'],
  general: ['늦은물결', '종이고래', '푸른문턱', '연필밭', '저녁식탁', '세번째창문', '느티나무저울'],
} as const;

export const REVIEWERS = ['dawn***', 'moon***', 'bori***', 'kite***', 'plum***', 'salt***', 'rain***', 'fern***'];
