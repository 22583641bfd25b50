import { getSnakeCase } from '#/base/name-case';
import { DummySectionIds } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ViewableSection } from '../scrolling/viewable-sections';

type LogView = (params: { index: number; sectionId: number; title: string; type: string }) => void;

const describe = ({ id, layout, title }: GenreHomeSection, index: number) => ({ index, sectionId: id, title, type: getSnakeCase(layout) });

/** Logs a section each time it comes into view. */
export function sectionViewLog(log: LogView) {
  const logged = new Set<number>();
  const sized = new Set<number>();
  const estimated = new Set<number>();

  /** Excludes spacers and sections without a height. */
  const isReported = ({ section }: ViewableSection) =>
    Boolean(section.id) && DummySectionIds[section.layout] === undefined && sized.has(section.id);

  return {
    get isEmpty(): boolean {
      return logged.size === 0;
    },
    forget: () => logged.clear(),

    /** Returns whether the height replaces an estimate. */
    noteHeight({ id, isLazyMountRequired }: GenreHomeSection, height: number, isEstimated: boolean): boolean {
      if (height) sized.add(id);
      else sized.delete(id);
      if (!isLazyMountRequired || !isEstimated) return estimated.delete(id);
      estimated.add(id);
      return false;
    },

    /** Logs views after a scroll. The logged index counts only sections that pass `isReported`. */
    follow(list: readonly ViewableSection[]): void {
      list.filter(isReported).forEach(({ isViewable, section }, index) => {
        if (!isViewable) return void logged.delete(section.id);
        if (logged.has(section.id)) return;
        logged.add(section.id);
        log(describe(section, index));
      });
    },

    /**
     * Logs the visible sections of a newly focused page, once their heights are final. With `countBy: 'seen'`, the
     * logged index counts only these sections.
     */
    catchUp(list: readonly ViewableSection[], hasHeight: (sectionId: number) => boolean, countBy: 'page' | 'seen' = 'page'): void {
      const seen = list.filter(({ isViewable }) => isViewable);
      if (seen.some(({ section: { id } }) => estimated.has(id) || !hasHeight(id))) return;
      const reported = seen.filter(isReported);
      const counted = countBy === 'seen' ? reported : list;
      for (const entry of reported) {
        const { section } = entry;
        if (logged.has(section.id)) continue;
        logged.add(section.id);
        log(describe(section, counted.indexOf(entry)));
      }
    },
  };
}
