/*
 * Shows the text styles, colours, buttons, images and lines that other parts of the app are built
 * from. Page is a fixed list of groups, where the weights, sizes and fills are mapped from tables
 * and the rest is written out. PressCounter is the one piece with state.
 */
import { useState } from 'react';
import { Images } from '#/ui/images';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { FontWeight, IconFontStyle, RankingFontStyle } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group, Sample } from '../parts';

export const title = 'Text and primitives';

/**
 * A size serves as React key, font size and the number printed at the start of its line, so the
 * values must differ from one another.
 */
const SIZES = [11, 13, 15, 17, 20];
/**
 * The const assertion keeps the names as literals, so that they can index VizeDezoz and a misspelt
 * fill fails to compile.
 */
const FILLS = ['fillPrimary', 'fillSecondary', 'fillTertiary', 'fillRedText', 'fillBluePoint'] as const;

/**
 * Makes presses visible: the label starts at 0번 누름 and reads 1번 누름 after one press. The count
 * lives here, so a press renders this button again and not the whole page.
 */
function PressCounter() {
  const [count, setCount] = useState(0);
  return (
    <Pressable onPress={() => setCount(count + 1)}>
      <ThemedView themeColor={VizeDezoz.blue} style={{ padding: 12, borderRadius: 6 }}>
        <ThemedText themeColor={VizeDezoz.white}>{`${count}번 누름`}</ThemedText>
      </ThemedView>
    </Pressable>
  );
}

export function Page() {
  return (
    <>
      <Group title="FontWeight">
        {Object.entries(FontWeight).map(([name, fontWeight]) => (
          <Sample key={name} name={name} width={100}>
            <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 17, fontWeight }}>
              책 읽는 밤 12
            </ThemedText>
          </Sample>
        ))}
      </Group>
      <Group title="Sizes">
        {SIZES.map(fontSize => (
          <ThemedText key={fontSize} themeColor={VizeDezoz.fillPrimary} style={{ fontSize, width: '100%' }}>
            {`${fontSize} 오늘은 어떤 이야기를 읽을까요?`}
          </ThemedText>
        ))}
      </Group>
      <Group title="Fills">
        {FILLS.map(name => (
          <Sample key={name} name={name} width={100}>
            <ThemedText themeColor={VizeDezoz[name]} style={{ fontSize: 15 }}>
              완결 웹소설
            </ThemedText>
          </Sample>
        ))}
      </Group>
      <Group title="RankingFontStyle, IconFontStyle">
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={[{ fontSize: 28 }, RankingFontStyle]}>
          1 2 3 4 5 6 7 8 9 10
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 20 }}>
          <ThemedText themeColor={VizeDezoz.red} style={[{ fontSize: 22 }, IconFontStyle]}>
            {'\ue900'}
          </ThemedText>
          {' 성인 작품의 제목'}
        </ThemedText>
      </Group>
      <Group title="RoundButton, Pressable">
        <RoundButton text="새로고침" onPress={() => {}} />
        <RoundButton text="더보기" onPress={() => {}} borderThemeColor={VizeDezoz.blue} />
        <PressCounter />
      </Group>
      <Group title="ThemedImage: as it is, tinted, enlarged">
        <ThemedImage asset={Images.iconStarOn} />
        <ThemedImage asset={Images.buttonSetting} themeColor={VizeDezoz.fillPrimary} />
        <ThemedImage asset={Images.buttonSetting} themeColor={VizeDezoz.blue} style={{ width: 48, height: 48 }} />
      </Group>
      <Group title="BottomLine, VerticalLine">
        <BottomLine themeColor={VizeDezoz.grey300} />
        <ThemedView themeColor={VizeDezoz.transparent} style={{ height: 30 }}>
          <VerticalLine themeColor={VizeDezoz.grey500} width={2} />
        </ThemedView>
      </Group>
    </>
  );
}
