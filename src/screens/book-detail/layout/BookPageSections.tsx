/*
 * Renders the sections that onPage keeps, each with the whole page as its props. The wrapper
 * around each gets the title and type from the same entry, and hands its measurements to
 * onSectionLayout.
 */
import type { BookPageProps } from '../page-props';
import { type SectionMeasure, SectionLayoutWrapper } from '../sections/SectionLayoutWrapper';
import { onPage, PAGE_SECTIONS, type PageSectionType } from './sections';

interface Props {
  page: BookPageProps;
  /** Sections in their order. Only those with content are rendered. */
  sections: readonly PageSectionType[];
  onSectionLayout(layout: SectionMeasure): void;
}

export const BookPageSections = ({ page, sections, onSectionLayout }: Props) =>
  onPage(page, sections).map(type => {
    // A new type needs an entry in PAGE_SECTIONS with both its component and its title.
    const { Section, title } = PAGE_SECTIONS[type];
    return (
      <SectionLayoutWrapper key={type} title={title} type={type} onSectionLayout={onSectionLayout}>
        <Section {...page} />
      </SectionLayoutWrapper>
    );
  });
