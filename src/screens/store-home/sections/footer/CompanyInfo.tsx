/*
 * Shows the seller's company details as centred lines of small text, with a thin vertical line
 * between entries that share a row. The texts are put together once, from the build settings, when
 * the module loads.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildSettings } from '#/base/settings';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';

const { address, businessNumber, email, mailOrderNumber, phone, representative } = buildSettings.company;

/**
 * Each inner array is one row on screen. The texts also serve as React keys, so rows must start
 * differently and a row must not repeat a text.
 */
const LINES = [
  [`대표자 : ${representative}`, `사업자 등록번호 : ${businessNumber}`],
  [`통신판매업 신고번호 : ${mailOrderNumber}`],
  [`이메일 : ${email}`, `대표전화 : ${phone}`],
  [`주소 : ${address}`],
];

/** The company details that the law requires of a seller. */
export const CompanyInfo = () => (
  <View style={styles.block}>
    {LINES.map(texts => (
      <View key={texts[0]} style={styles.line}>
        {texts.map((text, index) => (
          <Fragment key={text}>
            {index > 0 && <VerticalLine themeColor={VizeDezoz.grey400} style={styles.separator} />}
            <ThemedText themeColor={VizeDezoz.grey500} style={styles.text}>
              {text}
            </ThemedText>
          </Fragment>
        ))}
      </View>
    ))}
  </View>
);

/**
 * Margins add up in React Native, so the last row's 2 and the block's 12 leave 14 below the
 * details.
 */
const styles = StyleSheet.create({
  block: { marginBottom: 12 },
  line: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', marginBottom: 2 },
  separator: { height: 8, marginHorizontal: 4 },
  text: { fontSize: 9, fontWeight: FontWeight.Medium, lineHeight: 11 },
});
