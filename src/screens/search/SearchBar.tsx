import { type Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { isAndroid } from '#/bridges/platform';
import { Images } from '#/ui/images';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedTextInput, type ThemeInputStyle } from '#/ui/primitives/ThemedTextInput';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';
import { BAR_HEIGHT, FIELD_HEIGHT, MAX_LENGTH } from './search-sizes';

interface Props {
  inputRef: Ref<TextInput>;
  inputValue: string;
  isTyping: boolean;
  onChange: (text: string) => void;
  onFocus: () => void;
  onPressSubmit: () => void;
  onClear: () => void;
  onCancel: () => void;
}

const inputColours: ThemeInputStyle = {
  color: VizeDezoz.fillPrimary,
  cursor: VizeDezoz.fillPrimary,
  placeholder: VizeDezoz.fillTertiary,
};

const ClearButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityLabel="검색어 지우기" hitSlop={useHitSlop(12, 10)} onPress={onPress}>
    <ThemedImage asset={Images.buttonSearchClear} themeColor={VizeDezoz.grey500} />
  </Pressable>
);

const CancelButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable hitSlop={useHitSlop(11, 16)} style={styles.cancel} onPress={onPress}>
    <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.cancelText}>
      취소
    </ThemedText>
  </Pressable>
);

export function SearchBar({ inputRef, inputValue, isTyping, onChange, onFocus, onPressSubmit, onClear, onCancel }: Props) {
  return (
    <View style={styles.bar}>
      <ThemedView themeColor={VizeDezoz.grey100} style={styles.field}>
        <ThemedImage asset={Images.iconSearch} themeColor={VizeDezoz.fillSecondary} />
        <ThemedTextInput
          ref={inputRef}
          themeInputStyle={inputColours}
          autoCorrect={false}
          maxLength={MAX_LENGTH}
          placeholder="제목, 작가, 출판사 검색"
          returnKeyType="search"
          value={inputValue}
          onChangeText={onChange}
          onFocus={onFocus}
          onSubmitEditing={onPressSubmit}
          style={styles.input}
        />
        {inputValue !== '' && <ClearButton onPress={onClear} />}
      </ThemedView>
      {(isTyping || inputValue !== '') && <CancelButton onPress={onCancel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    height: BAR_HEIGHT,
    paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING,
    paddingVertical: 10,
  },
  field: { alignItems: 'center', borderRadius: 8, flex: 1, flexDirection: 'row', paddingHorizontal: 10 },
  input: {
    flex: 1,
    fontSize: 15,
    fontWeight: FontWeight.Medium,
    height: FIELD_HEIGHT,
    lineHeight: 18,
    marginHorizontal: 10,
    minWidth: 0,
    padding: 0,
    top: isAndroid() ? 1 : 0,
  },
  cancel: { marginLeft: 16 },
  cancelText: { fontSize: 15, fontWeight: FontWeight.Regular, lineHeight: 18 },
});
