import { GENRE_TITLES } from '../catalogue/categories.ts';
import { hostOf } from '../hosts.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const EDITIONS = ['ios', 'android', 'zelkan_on', 'zelkan_off'];

/** Genre → its tabs → their pages, each with the name of its view. */
const GENRES: { title: string; tabs: { title: string; pages: [title: string, view: string, layout: string][] }[] }[] = [
  {
    title: GENRE_TITLES.webtoon,
    tabs: [
      {
        title: '웹툰',
        pages: [
          ['추천', 'webtoon', 'Recommendation'],
          ['오리지널', 'webtoon-original', 'Original'],
          ['요일별', 'webtoon-daily', 'Daily'],
          ['로맨스', 'webtoon-romance', 'General'],
        ],
      },
    ],
  },
  {
    title: GENRE_TITLES.webnovel,
    tabs: [
      {
        title: '로맨스',
        pages: [
          ['추천', 'webnovel-romance', 'Recommendation'],
          ['신작', 'webnovel-romance-new', 'General'],
        ],
      },
      {
        title: '판타지',
        pages: [
          ['추천', 'webnovel-fantasy', 'Recommendation'],
          ['신작', 'webnovel-fantasy-new', 'General'],
        ],
      },
      { title: 'BL', pages: [['추천', 'webnovel-bl', 'Recommendation']] },
    ],
  },
  {
    title: GENRE_TITLES.comic,
    tabs: [
      {
        title: '만화',
        pages: [
          ['추천', 'comic', 'Recommendation'],
          ['신간', 'comic-new', 'General'],
        ],
      },
    ],
  },
  {
    title: GENRE_TITLES.general,
    tabs: [
      {
        title: '일반',
        pages: [
          ['추천', 'books', 'Recommendation'],
          ['베스트', 'books-best', 'General'],
          ['신간', 'books-new', 'General'],
        ],
      },
      { title: '로맨스 e북', pages: [['추천', 'books-romance', 'General']] },
      { title: '판타지 e북', pages: [['추천', 'books-fantasy', 'General']] },
    ],
  },
  { title: '셀렉트', tabs: [] },
];

function buildTree(domain: string, edition: string) {
  let lastId = 0;
  const node = (title: string, children: object[] = [], view?: string, viewLayout: string | null = null) => ({
    id: (lastId += 1),
    title,
    children,
    resourceUrl: view ? `https://${hostOf('api', domain)}/v2/views/${view}?platform=${edition}` : null,
    viewId: view ? lastId : null,
    viewLayout,
    sectionLayouts: null,
    imageUrl: null,
  });
  return GENRES.map(genre =>
    node(
      genre.title,
      genre.tabs.map(tab =>
        node(
          tab.title,
          tab.pages.map(([title, view, layout]) => node(title, [], view, layout)),
        ),
      ),
    ),
  );
}

export const navigationRoutes: Routes = {
  'GET /v2/navigation/:edition': ({ params, place }) =>
    EDITIONS.includes(params.edition!)
      ? success({ navigation: { children: buildTree(place.domain, params.edition!) } })
      : failure(404, '없는 플랫폼입니다.'),
};
