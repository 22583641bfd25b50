import type { AnimationObject } from 'lottie-react-native';

/** This module builds vector-animation documents from SVG paths. */

type Point = [x: number, y: number];
type Value = number | number[];
/** A constant value, or values by frame with easing between them. */
type Motion = Value | { [frame: number]: Value };

const listed = (value: Value) => (typeof value === 'number' ? [value] : value);

function property(motion: Motion): object {
  if (typeof motion === 'number' || Array.isArray(motion)) return { a: 0, k: motion };
  const ease = { i: { x: [0.3], y: [1] }, o: { x: [0.3], y: [0] } };
  return { a: 1, k: Object.entries(motion).map(([frame, value]) => ({ t: Number(frame), s: listed(value), ...ease })) };
}

/** Parses an SVG outline of absolute M, L, C and Z commands. */
function outline(path: string): object {
  const points: Point[] = [];
  const arriving: Point[] = [];
  const leaving: Point[] = [];
  for (const [, command, numbers] of path.matchAll(/([MLCZ])([^MLCZ]*)/g)) {
    const values = numbers!
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    if (command === 'Z') continue;
    const end = values.slice(-2) as Point;
    const last = points.length - 1;
    const [leave, arrive]: Point[] =
      command === 'C'
        ? [
            [values[0]!, values[1]!],
            [values[2]!, values[3]!],
          ]
        : [points[last] ?? end, end];
    // Curve handles are stored relative to their points.
    if (last >= 0) leaving[last] = [leave![0] - points[last]![0], leave![1] - points[last]![1]];
    points.push(end);
    arriving.push([arrive![0] - end[0], arrive![1] - end[1]]);
    leaving.push([0, 0]);
  }
  const isClosed = path.endsWith('Z');
  const isRepeated = isClosed && points[0]!.every((value, axis) => value === points.at(-1)![axis]);
  if (isRepeated) {
    points.pop();
    leaving.pop();
    arriving[0] = arriving.pop()!;
  }
  return { ty: 'sh', ks: { a: 0, k: { c: isClosed, v: points, i: arriving, o: leaving } } };
}

const channels = (colour: string) => [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16) / 255).concat(1);

interface Shape {
  paths: string[];
  fill?: string;
  stroke?: string;
  /** Opacity in percent. */
  opacity?: Motion;
  /** Scale in percent and rotation in degrees, both about `pivot`. */
  scale?: Motion;
  rotation?: Motion;
  pivot?: Point;
  /** Where the pivot is placed. */
  position?: Motion;
}

const layer = (
  { paths, fill, stroke, opacity = 100, scale = [100, 100], rotation = 0, pivot = [12, 12], position = [...pivot, 0] }: Shape,
  index: number,
  frames: number,
) => ({
  ty: 4,
  ind: index + 1,
  ip: 0,
  op: frames + 1,
  st: 0,
  sr: 1,
  bm: 0,
  ks: { o: property(opacity), r: property(rotation), s: property(scale), p: property(position), a: property([...pivot, 0]) },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...paths.map(outline),
        ...(stroke ? [{ ty: 'st', c: property(channels(stroke)), o: property(100), w: property(1.6), lc: 2, lj: 2 }] : []),
        ...(fill ? [{ ty: 'fl', c: property(channels(fill)), o: property(100), r: 1 }] : []),
        { ty: 'tr', p: property([0, 0]), a: property([0, 0]), s: property([100, 100]), r: property(0), o: property(100) },
      ],
    },
  ],
});

/** The first shape lies on top. */
export const vectorAnimation = (width: number, frames: number, shapes: Shape[]): AnimationObject => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: frames,
  w: width,
  h: 24,
  assets: [],
  layers: shapes.map((shape, index) => layer(shape, index, frames)),
});
