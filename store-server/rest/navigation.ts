/*
 * Returns the navigation tree for one of four editions named in the path; another name gets 404
 * before anything is built.
 */
import { buildNavigation } from '../home/navigation.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const EDITIONS = ['ios', 'android', 'zelkan_on', 'zelkan_off'];

export const navigationRoutes: Routes = {
  'GET /v2/navigation/:edition': ({ params, place }) =>
    EDITIONS.includes(params.edition!)
      ? success({ navigation: { children: buildNavigation(place.domain, params.edition!) } })
      : failure(404, '없는 플랫폼입니다.'),
};
