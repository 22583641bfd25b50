import { memo, type ReactNode } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { SectionEventEnum } from '#/analytics/names';

export interface SectionMeasure {
  event: LayoutChangeEvent;
  title: string;
  type: SectionEventEnum;
}

interface Props {
  children: ReactNode;
  title: string;
  type: SectionEventEnum;
  onSectionLayout(layout: SectionMeasure): void;
}

/** Reports a section's place and height on the page. The title is for the log; sections render their own. */
export const SectionLayoutWrapper = memo(function SectionLayoutWrapper({ children, title, type, onSectionLayout }: Props) {
  return <View onLayout={event => onSectionLayout({ event, title, type })}>{children}</View>;
});
