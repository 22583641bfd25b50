/*
 * Renders a gallery page of the app's small interface parts, grouped by widget, so that their
 * looks can be compared side by side. Page takes no props and asks the store for nothing. Themes,
 * button sizes, badge types and animations are read from the app's own tables, so a new entry
 * there appears here without a change to the page. Group gives each set a title and a wrapping
 * row, and Sample puts a caption under a single widget.
 */
import { NavigationContainer } from '@react-navigation/native';
import LottieView from 'lottie-react-native';
import { View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { Animations } from '#/ui/animation/animations';
import { DownloadProgress } from '#/ui/downloads/DownloadProgress';
import { HTMLParser } from '#/ui/html/HTMLParser';
import { Images } from '#/ui/images';
import { Pagination } from '#/ui/lists/Pagination';
import { RefreshButton } from '#/ui/network-error/RefreshButton';
import { Badge, BadgeType } from '#/ui/primitives/Badge';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { Dot } from '#/ui/primitives/Dot';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedIcon } from '#/ui/primitives/ThemedIcon';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { VizeDezoz } from '#/ui/theme/colours';
import { Tooltip } from '#/ui/tooltip/Tooltip';
import { Group, Sample } from '../parts';

export const title = 'Widgets';

/**
 * Group lays its children out in a wrapping row, so full width gives a bar a row of its own. `as
 * const` keeps the literal type '100%', because React Native's style types don't accept a plain
 * string as a width.
 */
const wide = { width: '100%' } as const;
/**
 * Built once, outside Page, because it depends on no props or state. It is given no onPress, as it
 * is there to show how a bar places an icon on its right.
 */
const share = (
  <Pressable style={{ justifyContent: 'center', paddingRight: 16 }}>
    <ThemedImage asset={Images.buttonShare} themeColor={VizeDezoz.fillPrimary} />
  </Pressable>
);
/**
 * Input for parseBoldTag that mixes both bold tags, b and strong, with a non-breaking space entity
 * and an escaped less-than sign. The sign stands before a 3, so the text also holds one that
 * doesn't begin a tag.
 */
const notice = '구매하신 작품은 <b>내 서재</b>에서 보실 수 있습니다.&nbsp;<strong>대여 기간</strong>이 지나면 자동으로 반납됩니다 &lt;3';

/**
 * Buttons come in two passes: each theme at Medium size, then each size in the Default theme with
 * an icon scaled to it. The second label appears only above a height of 36, so a size of exactly
 * 36 has none. The last two buttons differ only in `fixPadding`, which makes its effect visible.
 */
export function Page() {
  // The container supplies the context that React Navigation's hooks need; a widget that calls
  // them would throw without it. Of the download percentages only 8 is shown as waiting, and
  // `String` turns the undefined one into a usable key and caption. Each animation is drawn at
  // four fixed points and once more in a loop, with a half-transparent grey behind those whose
  // name ends in White.
  return (
    <NavigationContainer>
      <Group title="NavigationBar">
        <NavigationBar title="구매 목록" style={wide} />
        <NavigationBar
          title="회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여 (완전판)"
          style={[wide, { justifyContent: 'space-between' }]}
          RightIcon={share}
        />
        <NavigationBar title="닫기" iconType="close" titleThemeColor={VizeDezoz.blue} style={wide} />
        <NavigationBar title="단추 없이" isBackButtonVisible={false} style={wide} />
      </Group>
      <Group title="SectionNavigationBar" gap={0}>
        <View style={wide}>
          <SectionNavigationBar title="이번 주 신작" TitleBadge={<Badge type="Newer" style={{ marginLeft: 4 }} />} onPress={() => {}} />
          <SectionNavigationBar title="더 볼 것이 없는, 그러나 제목만은 끝없이 길어지는 어느 섹션" />
        </View>
      </Group>
      <Group title="Button">
        {Object.entries(ButtonTheme).map(([name, theme]) => (
          <Button key={name} label={name} buttonTheme={theme} buttonSize={ButtonSize.Medium} />
        ))}
        {Object.entries(ButtonSize).map(([name, size]) => (
          <Button
            key={name}
            label={name}
            subLabel={size.height > 36 ? '3,200원' : undefined}
            icon={
              <ThemedImage
                asset={Images.buttonShare}
                themeColor={VizeDezoz.white}
                style={{ width: size.iconSize, height: size.iconSize }}
              />
            }
            buttonTheme={ButtonTheme.Default}
            buttonSize={size}
          />
        ))}
        <Button label="확인" buttonTheme={ButtonTheme.Black} buttonSize={ButtonSize.MediumSmall} />
        <Button label="확인" fixPadding buttonTheme={ButtonTheme.Black} buttonSize={ButtonSize.MediumSmall} />
      </Group>
      <Group title="Tooltip">
        {(['UP', 'DOWN'] as const).map(direction => (
          <Tooltip
            key={direction}
            containerStyle={{ position: 'relative' }}
            direction={direction}
            message="여기를 탭하여 볼 수 있습니다"
            tooltipSize={{ height: 38, width: 241 }}
            onPress={() => {}}
          />
        ))}
      </Group>
      <Group title="Small ones">
        {Object.values(BadgeType).map(type => (
          <Sample key={type} name={type} width={60}>
            <Badge type={type} />
          </Sample>
        ))}
        <Sample name="Pagination" width={60}>
          <Pagination current="3" total="12" />
        </Sample>
        <Sample name="Pagination" width={60}>
          <Pagination current="11" total="12" />
        </Sample>
        {[undefined, 8, 65, 100].map(percent => (
          <Sample key={String(percent)} name={String(percent)} width={50}>
            <DownloadProgress isWaiting={percent === 8} percent={percent} />
          </Sample>
        ))}
        <Sample name="Dot" width={40}>
          <Dot themeColor={VizeDezoz.fillPrimary} />
        </Sample>
        <Sample name="ThemedIcon" width={60}>
          <ThemedIcon width={24} height={24} themeColor={VizeDezoz.blue}>
            <Svg viewBox="0 0 24 24">
              <Path d="M4 12h16M12 4v16" stroke="currentColor" strokeWidth={2} />
            </Svg>
          </ThemedIcon>
        </Sample>
        <RefreshButton />
      </Group>
      <Group title="HTMLParser">
        <ThemedText themeColor={VizeDezoz.fillPrimary} style={{ fontSize: 14, lineHeight: 20 }}>
          {HTMLParser.parseBoldTag(notice)}
        </ThemedText>
      </Group>
      <Group title="Animations, at 0, 1/3, 2/3 and 1, and playing">
        {Object.entries(Animations).map(([name, source]) => (
          <Sample key={name} name={name} width="100%">
            <View style={{ flexDirection: 'row', gap: 6, padding: 6, backgroundColor: name.endsWith('White') ? '#80808080' : undefined }}>
              {[0, 1 / 3, 2 / 3, 1].map(progress => (
                <LottieView key={progress} source={source} progress={progress} style={{ width: source.w, height: source.h }} />
              ))}
              <LottieView source={source} autoPlay loop style={{ width: source.w, height: source.h }} />
            </View>
          </Sample>
        ))}
      </Group>
    </NavigationContainer>
  );
}
