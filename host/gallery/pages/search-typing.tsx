/*
 * Shows both designs of the results that appear while typing, one with titles alone and one with
 * covers. Both receive the same books and share the switch for excluding adult books, so toggling
 * it in one changes the other.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { InstantBook } from '#/api/search';
import { getCoverUrlsByBookId } from '#/models/book/covers';
import { TypingPageA } from '#/screens/search/typing/TypingPageA';
import { TypingPageB } from '#/screens/search/typing/TypingPageB';
import { Group } from '../parts';

export const title = 'What is found while typing';

/**
 * The plain title is the highlighted one without its tags: <b>겨울</b>밤 becomes 겨울밤. The match is
 * lazy, as a greedy one would remove everything from the first < to the last >. Authors are split
 * at spaces, so a name must not contain one. The other fields are spread last and win, which lets
 * the last book drop its highlight and set its own title.
 */
const book = (bId: string, highlightTitle: string, authors: string, others: Partial<InstantBook> = {}): InstantBook => ({
  authorsInfo: authors.split(' ').map(name => ({ name, role: 'author' })),
  bId,
  cover: getCoverUrlsByBookId(bId),
  highlightTitle,
  isAdultOnly: false,
  parentTab: '웹툰',
  publisher: '솔방울 스튜디오',
  title: highlightTitle.replace(/<.*?>/g, ''),
  ...others,
});

const BOOKS = [
  book('20010001', '<b>겨울</b> 대공의 등대지기', '느린종이배 젖은물수제비 마지막종이배'),
  book('20030001', '눈 &amp; <b>겨울</b>', '새벽토마토', { parentTab: '', publisher: '' }),
  book('20080001', '<b>겨울</b>밤', '도지율', { isAdultOnly: true }),
  book(
    '20040001',
    '비무 대회 진행 요원: 제발 <b>겨울</b> 경기장 밖에서 싸우지 마세요, 관중석은 이미 가득 찼습니다',
    '젖은종이배 세모난우산',
    {
      isAdultOnly: true,
      publisher: '이름이 아주 긴 출판사의 더 긴 임프린트 이름',
    },
  ),
  book('20050001', '', '모나린', { highlightTitle: undefined, title: '강조할 곳이 없는 제목' }),
];

const ignore = () => {};

export function Page() {
  const [isAdultExclude, setIsAdultExclude] = useState(false);
  const page = {
    books: BOOKS,
    isAdultExclude,
    onPressBackground: ignore,
    onPressBook: ignore,
    onToggleAdultExclude: () => setIsAdultExclude(!isAdultExclude),
  };
  return (
    <>
      <Group title="Titles alone">
        <View style={{ width: '100%' }}>
          <TypingPageA {...page} />
        </View>
      </Group>
      <Group title="With covers">
        <View style={{ width: '100%' }}>
          <TypingPageB {...page} keyword="겨울이 오면 생각나는 아주 긴 검색어도 한 줄에 들어간다" onPressShortcut={ignore} />
        </View>
      </Group>
    </>
  );
}
