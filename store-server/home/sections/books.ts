/*
 * Makes the book shelves of a page. Each builder returns a Section at once and leaves the choice
 * of works to build, which asks the scene for a shelf, so that neighbouring shelves differ, and
 * then numbers the items. Default orders stand before the spread query, which lets a query replace
 * them. Personal recommendations and exclusives send no items, only the address from which the app
 * loads them.
 */
import type { ListQuery } from '../../catalogue/lists.ts';
import type { Work } from '../../catalogue/works.ts';
import { toListBook } from '../book-lists.ts';
import { hooksOf } from '../hooks.ts';
import { readersAlike, type RecommendationKind } from '../recommendations.ts';
import type { Scene, Section } from '../scene.ts';

const ROW = 15;
const RANKED = 18;

/**
 * Derives item ids from the section's id: section 7 gets 701, 702 and so on. Ids stay unique
 * across sections up to 100 items, since the hundredth is 800 and section 8 starts at 801.
 */
export const numbered = <T>({ id }: Scene, contents: T[]) =>
  contents.map((content, index) => ({ id: id * 100 + index + 1, contents: content }));

const bookItems = (scene: Scene, works: Work[]) =>
  numbered(
    scene,
    works.map(work => ({ book: toListBook(scene.call, work) })),
  );

const hookedItems = (scene: Scene, works: Work[]) => {
  // Teasers are made for the whole shelf in one call and matched by index, so works must not be
  // reordered or filtered between here and the map below.
  const hooks = hooksOf(works);
  return numbered(
    scene,
    works.map((work, index) => ({ book: toListBook(scene.call, work), hookingSentence: hooks[index] })),
  );
};

/** A row of covers whose title opens the whole list. */
const row =
  (layout: string, order: string) =>
  (title: string, query: ListQuery, count = ROW): Section => ({
    layout,
    title,
    build: scene => {
      const shelf = scene.choose({ order, ...query }, count);
      // The link uses the query that choose returned, not the one passed in. It may carry an added
      // mix or adult: 0, without which the opened list would not correspond to this shelf.
      return { items: bookItems(scene, shelf.works), moreDetails: { resourceUrl: scene.to.books(shelf.query) } };
    },
  });

/**
 * With 'pick', choose can try up to eight mixes to avoid repeats. The 'debut' order of fresh gives
 * it only one candidate.
 */
export const books = row('Selection', 'pick');
export const fresh = row('NewRelease', 'debut');

/** Covers with a teaser in place of each book's title. */
export const hooked = (title: string, query: ListQuery, count = 10): Section => ({
  layout: 'SelectionHookingSentence',
  title,
  build: scene => ({ items: hookedItems(scene, scene.choose({ order: 'pick', ...query }, count).works) }),
});

export const topBooks = (title: string, query: ListQuery, count = 8): Section => ({
  layout: 'TopCarouselBook',
  title,
  build: scene => ({ items: hookedItems(scene, scene.choose({ order: 'pick', ...query }, count).works) }),
});

export const grid = (title: string, query: ListQuery, count = 9): Section => ({
  layout: 'SelectionMultiline',
  title,
  build: scene => ({ items: bookItems(scene, scene.choose({ order: 'pick', ...query }, count).works) }),
});

/** Hides adults-only works. The full edition can request the list that includes them. */
const withoutAdults = (scene: Scene, query: ListQuery) => ({
  contents: { defaultFilter: 'adult_exclude' },
  itemsFilter: { adultInclude: { resourceUrl: scene.to.books({ ...query, adult: '', limit: RANKED }) } },
});

/** Numbered books; `page` names the sub-tab that has the whole ranking. */
export const ranking = (title: string, query: ListQuery, page?: [genre: string, tab: string, page: string]): Section => ({
  layout: 'Bestseller',
  title,
  build: scene => {
    // Here adult: 0 follows the spread, so a query can't lift it. Only the address made by
    // withoutAdults replaces it.
    const shelf = scene.choose({ order: 'weekly', ...query, adult: 0 }, RANKED);
    return {
      items: bookItems(scene, shelf.works),
      moreDetails: { resourceUrl: page ? scene.to.home(...page) : scene.to.ranking(shelf.query) },
      ...withoutAdults(scene, shelf.query),
    };
  },
});

/** Books that users with the same taste are reading. Guests see what everybody reads. */
export const reading = (title: string, guestTitle: string, query: ListQuery): Section => ({
  layout: 'ReadingBook',
  title: guestTitle,
  build: scene => {
    const { account, reader } = scene.call;
    if (account) {
      // The section's id becomes part of the random share of the score, so two such sections can
      // order equal matches differently.
      const works = readersAlike(reader, query, String(scene.id));
      // Works from the last three shelves move to the back rather than being dropped, so a short
      // list still fills up.
      return { title, items: bookItems(scene, scene.chooseFrom(works, RANKED)) };
    }
    const shelf = scene.choose({ order: 'now', ...query, adult: 0 }, RANKED);
    return { items: bookItems(scene, shelf.works), moreDetails: { resourceUrl: scene.to.ranking(shelf.query) } };
  },
});

/** Recommended books. The app requests them separately, with a title that names the user. */
const recommended =
  (layout: string, limit: number) =>
  (kind: RecommendationKind, query: ListQuery): Section => ({
    layout,
    title: '추천 작품',
    build: ({ to }) => {
      // Called with a limit for the shelf, 15 or 9, and without one for the link to the full list,
      // which only the AiRecommendation layout gets.
      const url = (more: object) => to.api(`/v2/ai-recommendation/${kind}`, { ...query, ...more });
      return {
        items: [],
        itemsAsync: { resourceUrl: url({ limit }), needLogin: true },
        ...(layout === 'AiRecommendation' ? { moreDetails: { resourceUrl: url({}) } } : {}),
      };
    },
  });

export const recommendations = recommended('AiRecommendation', ROW);
export const recommendedGrid = recommended('SelectionMultiline', 9);

export const exclusives = (title: string, query: ListQuery): Section => ({
  layout: 'PreExclusive',
  title,
  build: scene => {
    // The works themselves aren't sent, but the call settles the query that both addresses below
    // share and records the works as shown for the shelves that follow.
    const shelf = scene.choose({ order: 'pick', ...query, exclusive: 1 }, ROW);
    return {
      items: [],
      itemsAsync: { resourceUrl: scene.to.books({ ...shelf.query, limit: ROW }), needLogin: false },
      moreDetails: { resourceUrl: scene.to.books(shelf.query) },
    };
  },
});

/** Sections that only other clients render. */
export const elsewhere = (layout: 'RecentRead' | 'SelectionPreview', title: string, query: ListQuery): Section => ({
  layout,
  title,
  build: scene => ({ items: bookItems(scene, scene.choose({ order: 'pick', ...query }, 3).works) }),
});
