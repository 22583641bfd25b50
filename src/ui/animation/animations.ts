import { VizeDezoz } from '#/ui/theme/colours';
import { vectorAnimation } from './vector-animation';

const HEART =
  'M12 20 C9 17.6 3 13.5 3 8.8 C3 6 5.1 4 7.6 4 C9.4 4 11 5 12 6.6 C13 5 14.6 4 16.4 4 C18.9 4 21 6 21 8.8 C21 13.5 15 17.6 12 20 Z';
const BELL =
  'M15 3.5 C11.7 3.5 9.5 5.9 9.5 9 C9.5 12.5 8.5 14 7.5 15.5 C7.2 16 7.5 16.6 8 16.6 L22 16.6 C22.5 16.6 22.8 16 22.5 15.5 C21.5 14 20.5 12.5 20.5 9 C20.5 5.9 18.3 3.5 15 3.5 Z';
const CLAPPER = 'M13 19.6 C13.6 20.8 16.4 20.8 17 19.6';
const COIN = 'M12 2 C17.5 2 22 6.5 22 12 C22 17.5 17.5 22 12 22 C6.5 22 2 17.5 2 12 C2 6.5 6.5 2 12 2 Z';
const BOLT = 'M13.2 5.5 L7.6 13 L11.4 13 L10.8 18.5 L16.4 11 L12.6 11 Z';

/** An empty heart that fills and moves aside for the bell. */
const follow = (empty: string, full: string) => {
  const position = { 0: [28, 12, 0], 18: [12, 12, 0] };
  return vectorAnimation(54, 18, [
    {
      paths: [HEART],
      fill: full,
      stroke: full,
      opacity: { 0: 0, 10: 100 },
      scale: { 0: [40, 40], 12: [112, 112], 18: [100, 100] },
      position,
    },
    { paths: [HEART], stroke: empty, opacity: { 0: 100, 10: 0 }, position },
  ]);
};

/** A bell that rings and comes to rest. */
const ring = (colour: string) =>
  vectorAnimation(30, 48, [
    { paths: [BELL], fill: colour, stroke: colour, pivot: [15, 3.5], rotation: { 0: 0, 8: 18, 18: -14, 28: 9, 38: -4, 48: 0 } },
    { paths: [CLAPPER], stroke: colour, pivot: [15, 3.5], rotation: { 0: 0, 10: 26, 20: -20, 30: 12, 40: -5, 48: 0 } },
  ]);

const { blue, fillPrimary, gold, white } = VizeDezoz;

/** Documents for the vector-animation player, 24 points high. */
export const Animations = {
  freeChargingStation: vectorAnimation(24, 90, [
    { paths: [BOLT], fill: white.light, scale: { 0: [100, 100], 20: [100, 100], 34: [128, 128], 50: [100, 100] } },
    {
      paths: [COIN],
      fill: gold.light,
      scale: { 0: [100, 100], 16: [84, 84], 32: [106, 106], 46: [100, 100], 62: [92, 92], 76: [100, 100] },
    },
  ]),
  interestContentsAlarmOnBlue: ring(blue.light),
  interestContentsAlarmOnWhite: ring(white.light),
  interestContentsInterestBlueDark: follow(fillPrimary.dark, blue.dark),
  interestContentsInterestBlueWhite: follow(fillPrimary.light, blue.light),
  interestContentsInterestWhite: follow(white.light, white.light),
};
