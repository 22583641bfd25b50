/*
 * Builds the sections that lead with artwork: top carousels, cards, posters, single picks and
 * event banners. Those that show works take them from the scene, fetch teasers for the whole shelf
 * and pair the two by index. Picture addresses come from to.art and matching colours from artOf,
 * called with the same shape and subject. Event cards look up fixed names instead, so they take no
 * part in spreading works over the page.
 */
import { isSeries, mainBook, scoreOf, votesOf } from '../../catalogue/books.ts';
import { EVENTS, eventByName, type Event } from '../../catalogue/events.ts';
import type { ListQuery } from '../../catalogue/lists.ts';
import { coverOf } from '../../catalogue/resource-book.ts';
import { descriptionOf } from '../../catalogue/texts.ts';
import type { Work } from '../../catalogue/works.ts';
import { artOf, type Shape } from '../../pictures/art.ts';
import { carouselBadges } from '../badges.ts';
import { toListBook } from '../book-lists.ts';
import { hooksOf, onTwoLines } from '../hooks.ts';
import type { Scene, Section } from '../scene.ts';
import { frequencyOf } from '../schedules.ts';
import { numbered } from './books.ts';

/**
 * Gives a list with one line: authors A and B with publisher P become "© A·B/P".
 */
const creditsOf = ({ authors, publisher }: Work) => [`© ${authors.map(({ name }) => name).join('·')}/${publisher}`];

/**
 * Keeps the given order and any duplicates. The assertion silences the compiler, so each name must
 * be one that eventByName knows; callers destructure the result straight away.
 */
const named = (names: readonly string[]) => names.map(name => eventByName(name)!);

/** Returns the slides of a top carousel: events first, then works. */
function slides(scene: Scene, events: readonly string[], works: Work[]) {
  // These teasers belong to works alone. The index in the second map below starts again at 0 after
  // the events, so it fits this list and not the position of the slide.
  const hooks = hooksOf(works);
  // The casts give event slides the same field types as work slides, so that the combined array
  // has one element type and callers needn't tell the two apart.
  return [
    ...named(events).map(({ name, title, note }) => ({
      subject: name as string | number,
      title: onTwoLines(title),
      hookingSentence: note,
      badges: [] as object[],
      copyrights: [] as string[],
      landingUrl: scene.to.event(name),
    })),
    ...works.map((work, index) => ({
      subject: work.code,
      title: onTwoLines(work.title),
      hookingSentence: hooks[index]!,
      badges: carouselBadges(scene.to, work),
      copyrights: creditsOf(work),
      landingUrl: scene.to.book(work),
    })),
  ];
}

/**
 * The count limits works only and events come on top: one event with a count of 4 makes five
 * slides. A count of 0 leaves just the events, which the events page in view-homes.ts relies on.
 */
const topCarousel =
  (layout: string, picturesOf: (scene: Scene, subject: string | number) => object) =>
  (title: string, events: readonly string[], query: ListQuery, count = 5): Section => ({
    layout,
    title,
    // The subject, an event's name or a work's code, serves only to find the pictures and is taken
    // out of the slide before it is sent.
    build: scene => ({
      items: numbered(
        scene,
        slides(scene, events, scene.choose({ order: 'pick', ...query }, count).works).map(({ subject, ...slide }) => ({
          ...slide,
          ...picturesOf(scene, subject),
        })),
      ),
    }),
  });

/**
 * The colour is taken from the 'cover' art, the mobile picture, and the wide desktop picture
 * shares it.
 */
export const topCovers = topCarousel('TopCarouselCover', ({ to }, subject) => ({
  mobileMainImageUrl: to.art('cover', subject),
  pcMainImageUrl: to.art('banner-wide', subject),
  zelkanImageUrl: null,
  gradationColor: artOf('cover', subject).color,
}));

export const topBanners = topCarousel('TopCarouselBanner', ({ to }, subject) => ({
  mainImageUrl: to.art('banner', subject),
  gradationColor: artOf('banner', subject).color,
}));

/** Wide cards on which a cover or a character rises above a coloured band. */
export const carousel = (title: string, query: ListQuery, kind: 'BookCover' | 'Character' = 'Character', count = 6): Section => ({
  layout: 'SelectionCarousel',
  title,
  build: scene => {
    const { works } = scene.choose({ order: 'pick', ...query }, count);
    const hooks = hooksOf(works);
    // Only Character cards get a figure picture and credits. The kind also ends up in each item's
    // own layout, for example SelectionCarouselBookCover, which is added after numbering.
    const isFigure = kind === 'Character';
    return {
      items: numbered(
        scene,
        works.map((work, index) => ({
          book: toListBook(scene.call, work),
          bgColor: artOf('carousel-ground', work.code).color,
          // Every fourth card has only the background colour, since editors sometimes leave out the picture.
          bgImageUrl: index % 4 === 3 ? null : scene.to.art('carousel-ground', work.code),
          mainImageUrl: isFigure ? scene.to.art('carousel-figure', work.code) : '',
          title: work.title,
          hookingSentence: onTwoLines(hooks[index]!, 15),
          copyrights: isFigure ? creditsOf(work) : [],
          landingUrl: null,
        })),
      ).map(item => ({ ...item, layout: `SelectionCarousel${kind}` })),
    };
  },
});

/** A poster that shows one of several pictures, each with its own teaser. */
const poster = (scene: Scene, shapes: readonly Shape[], work: Work, hook: string) => ({
  book: toListBook(scene.call, work),
  setContents: shapes.map((shape, index) => ({
    mainImageUrl: scene.to.art(shape, work.code),
    gradationColor: artOf(shape, work.code).color,
    hookingSentence: onTwoLines(index ? hooksOf([work], 5)[0]! : hook, 16),
    subSentence: frequencyOf(work),
  })),
  titleImageUrl: scene.to.art('title', work.code),
  isUpdated: isSeries(work) && !work.isComplete && work.latestHours < 24,
  copyrights: creditsOf(work),
});

/**
 * The shapes decide how many pictures a poster has. With two shapes, the first picture uses the
 * teaser from the shelf-wide call and the second asks hooksOf again for that work alone, with a
 * second argument of 5.
 */
const posters =
  (layout: string, shapes: readonly Shape[]) =>
  (title: string, query: ListQuery, count = 6): Section => ({
    layout,
    title,
    build: scene => {
      const { works } = scene.choose({ order: 'pick', ...query }, count);
      const hooks = hooksOf(works);
      return {
        items: numbered(
          scene,
          works.map((work, index) => poster(scene, shapes, work, hooks[index]!)),
        ),
      };
    },
  });

export const originals = posters('SelectionOriginal', ['original', 'original-2']);
export const covers = posters('SelectionCover', ['tall', 'tall-2']);

/**
 * Returns the first event in EVENTS whose tone equals the work's, or undefined if there is none.
 */
const eventFor = (work: Work) => EVENTS.find(({ tone }) => tone === work.category.tone);

/** A card that recommends a single book. */
export function toOnePick(scene: Pick<Scene, 'call' | 'to'>, work: Work, hasEvent: boolean) {
  // Without an event, whether not wanted or not found, the result has no event key at all.
  // onePicks asks for one on the first, third and fifth cards, and so on, so at most every other
  // card carries an event.
  const event = hasEvent ? eventFor(work) : undefined;
  return {
    bookId: mainBook(work).id,
    title: work.title,
    author: { name: work.authors[0]!.name },
    description: descriptionOf(work),
    tags: work.keywords.slice(0, 4),
    ratingScore: scoreOf(work),
    ratingCount: votesOf(work),
    cover: coverOf(scene.call.place.domain, mainBook(work).id, false),
    isAdultOnly: work.isAdult,
    originalCoverSize: work.coverSize,
    ...(event ? { event: { title: event.title, landingUrl: scene.to.event(event.name) } } : {}),
  };
}

/**
 * Each option has its own default, so { count: 3 } still shows the logo and the link, and the
 * whole argument can be left out.
 */
export const onePicks = (title: string, query: ListQuery, { count = 5, hasLogo = true, hasMore = true } = {}): Section => ({
  layout: 'OnePick',
  title,
  build: scene => {
    // The query that comes back, including any mix the scene added, goes into the link below, so
    // the full list is requested with the settings that produced these cards.
    const shelf = scene.choose({ order: 'pick', ...query }, count);
    return {
      contents: { isLogoVisible: hasLogo },
      items: numbered(
        scene,
        shelf.works.map((work, index) => toOnePick(scene, work, index % 2 === 0)),
      ),
      ...(hasMore ? { moreDetails: { resourceUrl: scene.to.web('/api/one-picks', { ...shelf.query, camel_case: 'true' }) } } : {}),
    };
  },
});

/**
 * Events count as having a card unless hasCard is false; those use an uploaded picture under their
 * name instead. The background colour comes from the 'event' art in both cases.
 */
const eventCard =
  ({ to }: Scene) =>
  ({ name, title, hasCard = true }: Event) => ({
    title,
    bgColor: artOf('event', name).color,
    mainImageUrl: hasCard ? to.art('event', name) : to.picture(`/upload/${name}`),
    copyrights: [],
    landingUrl: to.event(name),
  });

const eventCards =
  (layout: string) =>
  (title: string, names: readonly string[], hasMore = true): Section => ({
    layout,
    title,
    // The link opens the page named 'events' in view-homes.ts. That page's own event sections pass
    // false for hasMore, since they would otherwise link to the page they are on.
    build: scene => ({
      items: numbered(scene, named(names).map(eventCard(scene))),
      ...(hasMore ? { moreDetails: { path: scene.to.view('events', '이벤트') } } : {}),
    }),
  });

export const events = eventCards('EventHorizontal');
export const eventStack = eventCards('EventVertical');

/** A pill-shaped banner that opens a page. */
export const gradientBanner = (title: string, view: string, event: string): Section => ({
  layout: 'ImageGradientBanner',
  title,
  // The view must be the name of a page, while the event only selects the picture and colour and
  // need not match it: 'debut' with 'hello-webtoon' opens /views/debut under that event's art. One
  // colour serves both the band and the arrow on the white button.
  build: ({ to }) => {
    const { color } = artOf('gradient', event);
    return {
      items: [],
      contents: {
        landingPath: `/views/${view}`,
        bannerBgColor: color,
        bannerImageUrl: to.art('gradient', event),
        buttonArrowColor: color,
        buttonBgColor: '#ffffff',
      },
    };
  },
});
