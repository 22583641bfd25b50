/*
 * Offers buttons that open dialogs, toasts, tooltips and touch blocks, and draws two dialog cards
 * in place. The actions table maps a group heading to button labels and their handlers, and Page
 * turns it into groups of buttons. The overlays are opened through shared handler objects, so Page
 * itself keeps no state for them. The cards skip the handlers and render Modal directly.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { DefaultCancelButton, ModalContent, ModalType } from '#/ui/dialog/contents';
import { Modal } from '#/ui/dialog/Modal';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { MarketingContent, ToastType } from '#/ui/toast/contents';
import { ToastHandler } from '#/ui/toast/ToastHandler';
import { TooltipType } from '#/ui/tooltip/contents';
import { TooltipHandler } from '#/ui/tooltip/TooltipHandler';
import { InteractionBlockHandler } from '#/ui/touch-block/InteractionBlockHandler';
import { Group } from '../parts';

export const title = 'Overlays';

const remove = { text: '삭제', textTheme: VizeDezoz.fillPrimary };
const more = ['전권 소장', '전권 대여'].map(text => ({ text, textTheme: VizeDezoz.fillPrimary }));

/**
 * Built once and handed to the cart toast as its icon. Pressing it hides the toast, possibly
 * before its 4000 ms are over.
 */
const viewButton = (
  <Pressable onPress={() => ToastHandler.hideToast()}>
    <ThemedText themeColor={VizeDezoz.blue} style={{ fontSize: 13, fontWeight: FontWeight.Bold, lineHeight: 17 }}>
      보기
    </ThemedText>
  </Pressable>
);

/**
 * Tooltip and touch block entries are generated from lists, so a new TooltipType gets a button
 * without a change here. Labels count from 1: the type at index 0 becomes 말풍선 1.
 */
const actions: Record<string, Record<string, () => void>> = {
  Dialog: {
    '알림 하나': () => ModalHandler.showModal(ModalType.Offline),
    질문: () => ModalHandler.addActionButton(DefaultCancelButton).addActionButton(remove).showModal(ModalType.RemoveReply),
    '단추 셋': () => {
      // Buttons are added one by one before showModal, as in the chained call above. The order
      // here is the two purchase choices, then cancel.
      [...more, DefaultCancelButton].forEach(button => ModalHandler.addActionButton(button));
      ModalHandler.showModal(ModalType.AddCart);
    },
  },
  Toast: {
    짧게: () => ToastHandler.showToast(ToastType.PleaseInput),
    길게: () => ToastHandler.showToast(ToastType.DisableBenefitWithNightAlarm, { text: MarketingContent.DisableBenefitWithNightAlarm }),
    '단추와 함께': () => ToastHandler.showToast(ToastType.Cart, { text: '카트에 담았습니다.', icon: viewButton, hideTime: 4000 }),
  },
  Tooltip: Object.fromEntries(
    Object.values(TooltipType).map((type, index) => [
      `말풍선 ${index + 1}`,
      () => TooltipHandler.showTooltip(type, { containerStyle: { top: 44, right: 14 } }),
    ]),
  ),
  'Touch block, for two seconds': Object.fromEntries(
    ['default', 'spinner'].map(type => [
      type,
      () => {
        InteractionBlockHandler.show({ type });
        // Show and hide are separate calls, so the block has to be ended by the timer. The page
        // could not be relied on to end it by a press while touches are blocked.
        setTimeout(() => InteractionBlockHandler.hide(), 2000);
      },
    ]),
  ),
};

/**
 * The const assertion keeps 'hidden' and 'center' as literal types, which the style prop requires;
 * plain strings would not fit.
 */
const card = { width: 300, borderRadius: 16, overflow: 'hidden', alignItems: 'center' } as const;
/**
 * One card has a single button and the other two, to compare both arrangements. onPressWrapper has
 * to return a press handler, hence the function within a function that does nothing.
 */
const cards: Record<string, ReactNode> = {
  one: <Modal {...ModalContent.NeedsReverifyAdult} modalStyle={card} actionButtons={[remove]} onPressWrapper={() => () => {}} />,
  two: (
    <Modal
      {...ModalContent.UnavailableSelect}
      modalStyle={card}
      actionButtons={[DefaultCancelButton, remove]}
      onPressWrapper={() => () => {}}
    />
  ),
};

export function Page() {
  return (
    <>
      {Object.entries(actions).map(([name, buttons]) => (
        <Group key={name} title={name}>
          {Object.entries(buttons).map(([text, onPress]) => (
            <RoundButton key={text} text={text} onPress={onPress} buttonStyle={{ width: 104, height: 36 }} />
          ))}
        </Group>
      ))}
      <Group title="Cards">
        {Object.entries(cards).map(([name, element]) => (
          <View key={name} style={{ padding: 12, borderRadius: 16, backgroundColor: '#80808040' }}>
            {element}
          </View>
        ))}
      </Group>
    </>
  );
}
