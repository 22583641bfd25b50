import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Pressable } from '#/ui/primitives/Pressable';
import { TooltipType } from '#/ui/tooltip/contents';
import { TooltipController } from '#/ui/tooltip/TooltipController';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { InteractionBlockController } from './InteractionBlockController';
import { InteractionBlockHandler } from './InteractionBlockHandler';

test.each(['default', 'spinner'])('a block of type "%s" takes every touch until it is hidden once', async type => {
  const onPress = vi.fn();
  render(
    <>
      <View style={{ padding: 100 }}>
        <Pressable onPress={onPress}>
          <Text>사기</Text>
        </Pressable>
      </View>
      <TooltipController />
      <InteractionBlockController />
    </>,
  );
  TooltipHandler.showTooltip(TooltipType.InterestContentsOn, { containerStyle: { top: 300, left: 100 } });
  InteractionBlockHandler.show({ type });
  InteractionBlockHandler.show({ type });
  await expect.element(page.getByText('관심 작품')).toBeInTheDocument();
  const isSpinning = () => page.getByRole('progressbar', { name: '불러오는 중' }).elements().length === 1;
  await expect.poll(isSpinning).toBe(type === 'spinner');

  const button = page.getByText('사기').element();
  await finger.tap(button);
  const tooltip = page.getByText('관심 작품').element().getBoundingClientRect();
  expect(document.elementFromPoint(tooltip.x + 5, tooltip.y + 5)?.textContent).toBe('');
  expect(onPress).not.toHaveBeenCalled();

  InteractionBlockHandler.hide();
  await expect.poll(isSpinning).toBe(false);
  await finger.tap(button);
  await expect.poll(() => onPress).toHaveBeenCalledTimes(1);
});
