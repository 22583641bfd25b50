/*
 * Explains the terms of a book's free tickets as a list with dots. `linesOf` turns the terms into
 * lines made of text parts, and `WaitFreeText` draws them, colouring the values by their position.
 */
import { StyleSheet, View } from 'react-native';
import { Dot } from '#/ui/primitives/Dot';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';

interface Terms {
  /** Number of latest episodes that the free tickets don't open. */
  lastRestrictedEpisodes?: number;
  /**
   * If missing or 0, the line about the rental period is left out.
   */
  rentalDays?: number;
  rentalVolume: number;
  /** Time until a new free ticket arrives, as text. */
  waitFreeText: string;
}

export const WaitFreeContent = (terms: Terms) => (
  <View style={styles.content}>
    <WaitFreeText {...terms} />
  </View>
);

/** In each line, the parts at odd indexes are values in another colour. */
const linesOf = ({ lastRestrictedEpisodes = 0, rentalDays, rentalVolume, waitFreeText }: Terms) => [
  ['이 작품의 무료이용권', ` ${rentalVolume}장`, '을 보내드립니다.'],
  ['이용권 사용 후', ` ${waitFreeText}`, '마다', ` ${rentalVolume}장`, '이 충전됩니다.'],
  ...(rentalDays ? [['해당 이용권으로', ` ${rentalDays}일 `, '동안 대여하실 수 있습니다.']] : []),
  ['최근', ` ${lastRestrictedEpisodes}편`, '은 이용권 사용이 불가합니다.'],
];

/**
 * The first part of each line is a fixed text that differs from the others, so it can serve as the
 * key. In the second line, parts 1 and 3 turn blue, the waiting time and the number of tickets.
 * Adding or removing a part in `linesOf` shifts the colours of those after it.
 */
const WaitFreeText = (terms: Terms) =>
  linesOf(terms).map((texts, index) => (
    <View key={texts[0]} style={[styles.line, index > 0 && styles.next]}>
      <Dot themeColor={VizeDezoz.fillSecondary} style={styles.dot} />
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.text}>
        {texts.map((text, place) =>
          place % 2 ? (
            <ThemedText key={place} themeColor={VizeDezoz.blue} style={styles.text}>
              {text}
            </ThemedText>
          ) : (
            text
          ),
        )}
      </ThemedText>
    </View>
  ));

/**
 * `flexShrink` makes a long sentence wrap beside its dot instead of running out of the line.
 */
const styles = StyleSheet.create({
  content: { width: '100%' },
  line: { flexDirection: 'row', alignItems: 'center' },
  next: { marginTop: 8 },
  dot: { borderRadius: 2, marginRight: 6 },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 14 },
});
