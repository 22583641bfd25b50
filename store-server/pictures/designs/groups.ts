/*
 * Composes covers from two or three people taken from the work's cast. People at the back are
 * drawn first, then the nearer ones, then a shade at the foot and the title over it, so the order
 * of the strings decides who overlaps whom. Where the picture is divided, clip paths hold each
 * person to an area, and each clip needs an id of its own within the cover. Changes to a person
 * are made on a copy, leaving the cast as it was.
 */
import { blend, lightness, nightOf } from '../colour.ts';
import { drawTitle, footShade, type Design } from '../cover.ts';
import { drawSomeGround } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawPerson } from '../people/figure.ts';
import type { Person } from '../people/person.ts';
import { line, path, rect } from '../shapes.ts';

const WHITE = '#ffffff';

/** Covers on which several people meet. */
export const GROUP_DESIGNS = {
  // The second person stands higher and is drawn first, so the first overlaps them. The opposite
  // leans, -6 and 7, tip the two in different directions. The title borrows `main` only if that is
  // light enough to show on the shaded foot.
  pair: cover => {
    const { width, height, cast, palette } = cover;
    const night = nightOf(palette);
    return (
      drawSomeGround(cover, ['sky', 'lights', 'dunes', 'paint'], ['rose', 'dawn', 'noon', 'violet', 'sand']) +
      drawPerson(cast[1], { x: width * 0.67, y: height * 0.27, scale: 1.72, lean: -6 }) +
      drawPerson(cast[0], { x: width * 0.33, y: height * 0.37, scale: 1.72, lean: 7 }) +
      footShade(cover, night, 0.48) +
      drawTitle(cover, {
        face: 'serif',
        anchor: 'bottom',
        top: height * 0.6,
        align: 'center',
        fill: lightness(palette.main) > 0.6 ? palette.main : WHITE,
      })
    );
  },
  split: cover => {
    const { width, height, cast, palette } = cover;
    // Fill and person are both cut to the same shape, so a person at scale 2.5 can't spill into
    // the other half.
    const half = (id: string, d: string, fill: string, person: Person, x: number, y: number) =>
      `<clipPath id="${id}">${path(d, '#000')}</clipPath><g clip-path="url(#${id})">${rect(0, 0, width, height, fill)}${drawPerson(person, { x, y, scale: 2.5 })}</g>`;
    // Ends of the slanting cut: on a cover of 900 it falls from 216 at the right to 360 at the
    // left. Both halves use these same points and so meet exactly. The white line covers the seam
    // and runs 10 past each side to hide its ends.
    const [high, low] = [height * 0.24, height * 0.4];
    const night = nightOf(palette);
    return (
      half('upper', `M0 0H${width}V${high}L0 ${low}z`, palette.accent, { ...cast[1], turn: 0.8 }, width * 0.6, height * 0.13) +
      half('lower', `M0 ${low}L${width} ${high}V${height}H0z`, palette.deep, { ...cast[0], turn: -0.8 }, width * 0.4, height * 0.5) +
      line(`M-10 ${low + 3}L${width + 10} ${high - 3}`, WHITE, 12) +
      footShade(cover, night, 0.5) +
      drawTitle(cover, {
        face: 'heavy',
        anchor: 'bottom',
        top: height * 0.59,
        fill: WHITE,
        edge: { colour: night, width: 8 },
        isPoster: true,
        largest: 130,
      })
    );
  },
  panels: cover => {
    const { width, height, cast, palette, random, icon } = cover;
    const ink = '#1a1620';
    // The outline is used twice, as clip and as frame. The frame is drawn outside the clipped
    // group, since inside it half of the line's width would be cut away.
    const panel = (id: string, d: string, content: string) =>
      `<clipPath id="${id}">${path(d, '#000')}</clipPath><g clip-path="url(#${id})">${content}</g>${line(d, ink, 7)}`;
    // At height 900 these are 324, 504, 336 and 880. The corner offsets leave a gutter of 18:
    // panel one ends at b + 20 on the left and b - 14 on the right, while those below start at b +
    // 38 and b + 4. The upright gap, from c - 10 to c + 8, is 18 as well.
    const [a, b, c, low] = [height * 0.36, height * 0.56, width * 0.56, height - 20];
    // Speed lines start anywhere across the cover and are trimmed by the clip of panel two.
    const speed = Array.from({ length: 30 }, () => `M${random.int(0, width)} ${b}l${random.int(-60, 60)} ${height * 0.5}`).join('');
    return (
      rect(0, 0, width, height, '#fffdf8') +
      panel(
        'one',
        `M20 ${a}H${width - 20}V${b - 14}L20 ${b + 20}z`,
        rect(0, 0, width, height, palette.deep) +
          drawPerson({ ...cast[1], mood: 'stern' }, { x: width * 0.52, y: a + height * 0.1, scale: 3.1 }),
      ) +
      panel(
        'two',
        `M20 ${b + 38}L${c - 10} ${b + 20}V${low}H20z`,
        rect(0, 0, width, height, palette.accent) +
          line(speed, '#fffdf8', 3, 'opacity=".5"') +
          drawPerson(cast[0], { x: c * 0.48, y: b + height * 0.2, scale: 1.5, lean: 6 }),
      ) +
      panel(
        'three',
        `M${c + 8} ${b + 19}L${width - 20} ${b + 4}V${low}H${c + 8}z`,
        rect(0, 0, width, height, palette.ground) +
          drawIcon(icon ?? 'star', { ...palette, ground: '#fffdf8' }, (c + width) / 2 - 4, b + height * 0.2, 200, 8),
      ) +
      drawTitle(cover, {
        face: 'heavy',
        anchor: 'middle',
        bottom: a - 6,
        isPoster: true,
        largest: 130,
        left: 24,
        right: width - 24,
        fill: ink,
      })
    );
  },
  company: cover => {
    const { width, height, cast, palette, random } = cover;
    const night = nightOf(palette);
    // A third person is made out of the second: the other sex, hair mixed with the accent,
    // different back hair, clothes and mood, so that the two don't look like twins.
    const third: Person = {
      ...cast[1],
      isMan: !cast[1].isMan,
      hair: blend(cast[1].hair, palette.accent, 0.7),
      back: cast[1].isMan ? 'pony' : 'short',
      fringe: 'messy',
      cloth: palette.ground,
      mood: 'smiling',
    };
    // The title is skewed by -4 degrees, which lifts a point by about 0.07 of its x. The shift of
    // 0.035 of the width, 21 at 600, cancels that at the centre, so the left end sinks by 21 and
    // the right end rises as much. Ending the title 18 above the foot makes room for the lower
    // end.
    return (
      drawSomeGround(cover, ['sky', 'smoke', 'mountains'], ['ember', 'dusk', 'teal', 'noon', 'violet']) +
      drawPerson({ ...third, turn: 0.6 }, { x: width * 0.2, y: height * 0.25, scale: 1.25, lean: -6 }) +
      drawPerson({ ...cast[1], turn: -0.6 }, { x: width * 0.8, y: height * 0.22, scale: 1.3, lean: 6 }) +
      drawPerson(cast[0], { x: width * 0.5, y: height * 0.37, scale: 1.85 }) +
      footShade(cover, night, 0.5) +
      `<g transform="skewY(-4) translate(0 ${Math.round(width * 0.035)})">${drawTitle(cover, { face: 'heavy', anchor: 'bottom', top: height * 0.58, bottom: cover.foot - 18, align: 'center', fill: '#fff4cf', edge: { colour: random.pick(['#7a1420', night, '#14284f']), width: 16 }, isPoster: true, largest: 120 })}</g>`
    );
  },
} satisfies Record<string, Design>;
