/*
 * Opens action sheets and bottom sheets from buttons. Action sheets go through ActionSheetHandler,
 * with ActionSheetController mounted on the page, and report the pressed item back into answer.
 * The bottom sheet is rendered by Page itself while the paragraph count is above zero, and closing
 * it sets the count back to zero.
 */
import { NavigationContainer } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { ActionSheetController } from '#/ui/action-sheet/ActionSheetController';
import { ActionSheetHandler } from '#/ui/action-sheet/ActionSheetHandler';
import type { SheetContentsProps } from '#/ui/bottom-sheet/frame';
import { Sheet } from '#/ui/bottom-sheet/Sheet';
import { useBottomSheetSize } from '#/ui/bottom-sheet/sheet-size';
import { TabViewWrapper } from '#/ui/bottom-sheet/TabViewWrapper';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Sheets';

const orders = ['업데이트순', '제목순', '등록순'];
/**
 * Twenty names, to give the action sheet a long list.
 */
const genres = '로맨스 판타지 현대물 무협 미스터리 역사 성장 학원 일상 추리 공포 전쟁 스포츠 음식 여행 과학 경제 예술 종교 육아'.split(' ');

/**
 * The sheet's contents. They take their height from the sheet's size hook and pass the drag
 * callback on to the scrolling wrapper, so that the sheet hears of drags that end inside the text.
 */
function Paragraphs({ count, onScrollEndDragContents }: SheetContentsProps & { count: number }) {
  const { tabViewHeight } = useBottomSheetSize();
  return (
    <View style={{ height: tabViewHeight }}>
      <TabViewWrapper tabHidden onScrollEndDragContents={onScrollEndDragContents}>
        {Array.from({ length: count }, (_, index) => (
          <ThemedText key={index} themeColor={VizeDezoz.fillPrimary} style={{ marginBottom: 16, fontSize: 15, lineHeight: 24 }}>
            {index + 1}. 바람이 부는 언덕 위의 작은 책방에는 매일 저녁 같은 시간에 불이 켜졌다.
          </ThemedText>
        ))}
      </TabViewWrapper>
    </View>
  );
}

/** Covers the page, like the screen that contains such a sheet in the app. */
function Screen({ children }: PropsWithChildren) {
  // Fixed positioning works on the web but is absent from React Native's style types, hence the
  // cast to 'absolute'. It ties the sheet to the window and not to the scrolled page.
  return <View style={{ position: 'fixed' as 'absolute', inset: 0, zIndex: 1 }}>{children}</View>;
}

export function Page() {
  // Both the open state and the length: 0 means no sheet, 2 a short text and 40 a long one.
  const [paragraphs, setParagraphs] = useState(0);
  const [answer, setAnswer] = useState('제목순');
  // The first call binds the items and heading, and the second runs on press. The handlers are
  // rebuilt on each render, so a sheet opens with the latest answer selected. At first that is
  // 제목순, which is among the orders but not the genres, so the genre sheet starts without a
  // matching item.
  const ask = (items: string[], heading?: string) => () =>
    ActionSheetHandler.showActionSheet({ items, title: heading, selectedItem: answer, screenName: 'gallery', onPressItem: setAnswer });
  const buttons = {
    'Action sheet': { 세줄: ask(orders), 제목: ask(orders, '정렬'), 스무줄: ask(genres, '장르') },
    'Bottom sheet': { 짧은글: () => setParagraphs(2), 긴글: () => setParagraphs(40) },
  };
  return (
    <NavigationContainer>
      {Object.entries(buttons).map(([name, group]) => (
        <Group key={name} title={name}>
          {Object.entries(group).map(([text, onPress]) => (
            <RoundButton key={text} text={text} onPress={onPress} buttonStyle={{ width: 104, height: 36 }} />
          ))}
        </Group>
      ))}
      <ThemedText themeColor={VizeDezoz.fillPrimary}>{answer}</ThemedText>
      <ActionSheetController />
      {paragraphs > 0 && (
        <Screen>
          <Sheet
            screenName="gallery"
            contentsViewProps={{ component: Paragraphs, props: { count: paragraphs } }}
            closeBottomSheet={() => setParagraphs(0)}
          />
        </Screen>
      )}
    </NavigationContainer>
  );
}
