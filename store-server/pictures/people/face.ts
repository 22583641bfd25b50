/*
 * Draws a head around the origin: ears, face outline, shading, eyes, brows, nose, mouth and
 * glasses. The mood selects eyes, brows and mouth from three tables, while age and sex change
 * proportions. A turn moves the features sideways and narrows the eye on the side that the face
 * turns to. The outline is also stored as a clip path under the given id, which keeps shading and
 * beard inside the face and which the front hair uses later, so both must get the same id.
 */
import { blend } from '../colour.ts';
import { circle, line, oval, path, round } from '../shapes.ts';
import type { Mood, Person } from './person.ts';

const INK = '#2b1a24';

/** Outline of the face, with chin and cheeks by age and sex. */
function facePath({ isMan, age, turn }: Person) {
  // A turn from -1 to 1 moves the chin by up to 7. The cheeks follow at 0.6 of that: a man at turn
  // 1 has them at 38.2 and -29.8 instead of 34 and -34.
  const dx = round(turn * 7);
  if (age === 'child') return `M-54-20C-54-74 54-74 54-20 56 22 44 46 24 58Q${dx} 66-24 58C-44 46-56 22-54-20z`;
  const [jaw, chin, wide] = isMan ? [50, 76, 34] : [46, 72, 26];
  return `M-51-20C-51-76 51-76 51-20 52 14 46 34 ${wide + dx * 0.6} ${jaw}Q${12 + dx} ${chin} ${dx} ${chin}Q${-12 + dx} ${chin} ${-wide + dx * 0.6} ${jaw}C-46 34-52 14-51-20z`;
}

function openEye({ isMan, age, eyes, mood }: Person, far: number) {
  // Age, sex and mood multiply into the eye's height only: a stern old man gets 0.7 * 0.74 * 0.8,
  // about 0.41.
  const tall =
    { child: 1.18, young: 1, adult: 0.9, old: 0.7 }[age] * (isMan ? 0.74 : 1) * (mood === 'surprised' ? 1.12 : mood === 'stern' ? 0.8 : 1);
  const iris = 7.6;
  const eye =
    path('M-14 3Q-9-10 2-11 12-10 14 0 9 10-2 10-10 9-14 3z', '#fffaf5') +
    oval(0, 0, iris, 10.4, blend(eyes, '#1a0f1c', 0.45)) +
    oval(0, 4.2, iris - 2, 5.6, eyes) +
    oval(0, 0, 3.1, 4.6, '#1a0f1c') +
    circle(-2.8, -4.4, 2.7, '#ffffff') +
    circle(3, 4.6, 1.3, '#ffffff') +
    path('M-16 5Q-11-12 3-13.500 13-12.500 15-3L19-7Q16 2 14.500 2 12-8 2-9.500-9-8-16 5z', INK) +
    line('M-8 11.500Q-1 13 7 10.500', INK, 1, 'opacity=".5"');
  return `<g transform="scale(${round(far)} ${Math.round(tall * 100) / 100})">${eye}</g>`;
}

/**
 * A closed eye is a single stroke, so age and sex leave it alone and only the turn narrows it.
 */
const lid = (d: string, far: number) => `<g transform="scale(${far} 1)">${line(d, INK, 3.2)}</g>`;

/**
 * Three moods share openEye, which reads the mood again to set the height.
 */
const EYES: Record<Mood, (person: Person, far: number) => string> = {
  calm: openEye,
  stern: openEye,
  surprised: openEye,
  smiling: (_, far) => lid('M-14 5Q0-11 14 5', far),
  lowered: (_, far) => lid('M-14-1Q0 9 14-1M13 0l5 4M8 4l3 5', far),
};

/**
 * The entry for surprised is never read, as drawFace draws an open oval for that mood.
 */
const MOUTHS: Record<Mood, string> = {
  calm: 'M-7 50Q0 52.500 7 49.500',
  smiling: 'M-10 48Q0 58 10 48',
  lowered: 'M-5 51Q0 50 5 51',
  stern: 'M-8 51.500Q0 48.500 8 51',
  surprised: '',
};

/**
 * Positive x is the end near the nose, because drawFace mirrors brows the opposite way from eyes.
 * Stern therefore slopes down towards the nose, from -6 to 5.
 */
const BROWS: Record<Mood, string> = {
  calm: 'M-15 2Q-3-6 14-1',
  smiling: 'M-14 0Q0-8 14 0',
  lowered: 'M-14 3Q0-4 13-3',
  stern: 'M-15-6Q0-4 14 5',
  surprised: 'M-14-3Q0-10 14-4',
};

export function drawFace(person: Person, id: string) {
  const { isMan, age, skin, hair, mood, turn, glasses, beard } = person;
  const shade = blend(skin, '#b04a44', 0.26);
  // Features shift by 9 where the chin shifts by 7, which gives the turned head some depth.
  const dx = turn * 9;
  const child = age === 'child';
  const [eyeY, apart] = child ? [16, 24] : [8, 22.5];
  const brow = blend(hair, INK, 0.5);
  const both = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);
  const eye = (side: 1 | -1) => {
    // At turn 0 the sign matches neither side, so both eyes keep their full width. At turn 0.5 the
    // right eye shrinks to 0.9, and the eyes of an adult sit at about 26.3 and -17.3.
    const far = Math.sign(turn) === side ? 1 - Math.abs(turn) * 0.2 : 1;
    const x = round(side * apart * (1 - Math.abs(turn) * 0.06) + dx);
    return (
      `<g transform="translate(${x} ${eyeY})"><g transform="scale(${side} 1)">${EYES[mood](person, far)}</g></g>` +
      `<g transform="translate(${x} ${eyeY - (isMan ? 17 : 23)}) scale(${-side} 1)">${line(BROWS[mood], brow, isMan ? 4 : 2.6)}</g>`
    );
  };
  const wrinkles = line(`M-34 30q6 6 10 4M34 30q-6 6-10 4M-16 40q-4 6-3 12M16 40q4 6 3 12`, shade, 1.8);
  const ear = (side: number) => oval(side * 52, 12, 8, 13, skin) + line(`M${side * 54} 6q${-side * 5} 4 0 11`, shade, 1.6);
  // Lenses are 36 wide, so an adult's eyes at 22.5 to each side leave a bridge of 45 - 36 = 9.
  const frames = both(
    side =>
      `<rect x="${round(side * apart + dx - 18)}" y="${eyeY - 13}" width="36" height="28" rx="13" fill="#ffffff" fill-opacity=".14" stroke="${INK}" stroke-width="2.4"/>`,
  );
  // The face covers the inner halves of the ears. The beard is cut to the face and gets a patch of
  // skin, over which the mouth is drawn afterwards.
  return (
    ear(-1) +
    ear(1) +
    `<clipPath id="${id}">${path(facePath(person), '#000')}</clipPath>` +
    path(facePath(person), skin) +
    `<g clip-path="url(#${id})">${path('M26-90H70V90H-6Q40 50 34 0z', shade, 'opacity=".32"')}</g>` +
    (isMan && !child ? '' : oval(-32 + dx, 30, 11, 6, '#ee6f68', 'opacity=".22"') + oval(32 + dx, 30, 11, 6, '#ee6f68', 'opacity=".22"')) +
    (beard
      ? `<g clip-path="url(#${id})">${path(`M-54 16Q-40 42-18 40 0 34 18 40 40 42 54 16V90H-54z`, hair)}</g>` + oval(dx, 51, 12, 5, skin)
      : '') +
    both(eye) +
    line(`M${round(dx * 1.5 + 1)} 28l${turn < 0 ? -4 : 4} 6q-2 3-6 2`, shade, 2.2) +
    (mood === 'surprised'
      ? oval(dx * 1.2, 50, 5, 6, '#9c3b40')
      : line(MOUTHS[mood], '#a2434a', isMan ? 2.6 : 3.2, `transform="translate(${round(dx * 1.2)} ${child ? 1 : 0})"`)) +
    (isMan ? '' : path(`M-4 55q4 3 8 0z`, '#c4626a', `opacity=".5" transform="translate(${round(dx * 1.2)} 0)"`)) +
    (age === 'old' ? wrinkles : '') +
    (glasses ? frames + line(`M${round(-apart + dx + 18)} ${eyeY}h${apart * 2 - 36}`, INK, 2.4) : '')
  );
}
