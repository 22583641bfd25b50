import { getSnakeCase } from '#/base/name-case';
import { DummySectionIds } from '#/models/store-home/section-layouts';
import type { GenreHomeSection } from '#/models/store-home/sections';
import type { ViewableSection } from '../scrolling/viewable-sections';

type LogView = (params: { index: number; sectionId: number; title: string; type: string }) => void;

const describe = ({ id, layout, title }: GenreHomeSection, index: number) => ({ index, sectionId: id, title, type: getSnakeCase(layout) });

/** Notes each section that comes into view, once for each time that it does. */
export function sectionViewLog(log: LogView) {
  const logged = new Set<number>();
  const sized = new Set<number>();
  const estimated = new Set<number>();

  /** Spacers, and what has no height yet, are nothing to look at. */
  const isReported = ({ section }: ViewableSection) =>
    Boolean(section.id) && DummySectionIds[section.layout] === undefined && sized.has(section.id);

  return {
    get isEmpty(): boolean {
      return logged.size === 0;
    },
    forget: () => logged.clear(),

    /** Whether an estimate has become final with it. */
    noteHeight({ id, isLazyMountRequired }: GenreHomeSection, height: number, isEstimated: boolean): boolean {
      if (height) sized.add(id);
      else sized.delete(id);
      if (!isLazyMountRequired || !isEstimated) return estimated.delete(id);
      estimated.add(id);
      return false;
    },

    /** After a scroll: sections count by their place among those that are reported. */
    follow(list: readonly ViewableSection[]): void {
      list.filter(isReported).forEach(({ isViewable, section }, index) => {
        if (!isViewable) return void logged.delete(section.id);
        if (logged.has(section.id)) return;
        logged.add(section.id);
        log(describe(section, index));
      });
    },

    /**
     * On a page that comes to the front: nothing until what is seen has its height. Sections count by their place on the
     * page, or among those that are seen and reported.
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
