import type { Random } from '../catalogue/random.ts';
import { circle, group, line, path, rect, round } from './shapes.ts';

/** Small people in one colour, 200 high, their feet at (0, 0). */
const WALKERS = {
  coat: 'M0-200a15 17 0 0 1 8 31l-1 9q20 3 26 18l10 66-10 4-12-46 10 72H-31l10-72-12 46-10-4 10-66q6-15 26-18l-1-9A15 17 0 0 1 0-200zM-19-52H-3L-5 0H-18zM3-52H19L18 0H5z',
  dress:
    'M0-198a14 16 0 0 1 14 17q10 34 3 48l-6 2q12 4 14 20l4 38-8 2-7-32q2 16 12 32L44 0H-44L-26-71q10-16 12-32l-7 32-8-2 4-38q2-16 14-20l-6-2q-7-14 3-48A14 16 0 0 1 0-198z',
  cloak: 'M0-204q20 2 20 26l-2 12q24 8 30 34L62-6Q40 4 0 2-40 4-62-6L-48-132q6-26 30-34l-2-12q0-24 20-26z',
  swordsman:
    'M0-196a14 15 0 0 1 9 27l0 8q22 4 26 20l12 46-10 5-14-34 6 50L50-8 34-4 20-48 12 0H-2L-4-58-22-4-40-6-24-78-20-118-40-92-62-56-70-62-48-106q8-48 40-55v-8A14 15 0 0 1 0-196zM40-96l54 78-5 4-56-76zM-40-186l40-26 40 26q-40 12-80 0z',
  child:
    'M0-130a17 18 0 0 1 9 33l0 6q16 3 20 16l8 32-8 3-9-24 6 34-6 2L18 0H4L2-32H-2L-4 0H-18l-2-28-6-2 6-34-9 24-8-3 8-32q4-13 20-16v-6A17 18 0 0 1 0-130z',
  seated: 'M-6-140a15 16 0 0 1 9 29v8q22 3 26 20l8 36 38 4q12 2 11 14L82 0H68L66-26 10-22H-34q-8-40 0-60 6-18 20-21v-8a15 16 0 0 1-2-29z',
};

type Walker = keyof typeof WALKERS;

export const drawWalker = (name: Walker, fill: string, x: number, y: number, high: number, flip = false) =>
  group(path(WALKERS[name], fill), { x, y, scale: high / 200, flip });

export const drawUmbrella = (fill: string, x: number, y: number, high: number) =>
  group(
    path('M-62-178Q-50-238 8-240 66-238 78-178 60-190 44-178 26-190 8-178-10-190-28-178-46-190-62-178z', fill) +
      line('M8-240V-110', fill, 4),
    { x, y, scale: high / 200 },
  );

export function drawTree(random: Random, fill: string, x: number, y: number, high: number, lean = 0) {
  const lines: Record<number, string> = {};
  const grow = (fromX: number, fromY: number, angle: number, long: number, depth: number) => {
    const [toX, toY] = [fromX + Math.sin(angle) * long, fromY - Math.cos(angle) * long];
    const bend = (random.next() - 0.5) * long * 0.3;
    lines[depth] =
      `${lines[depth] ?? ''}M${round(fromX)} ${round(fromY)}Q${round((fromX + toX) / 2 + bend)} ${round((fromY + toY) / 2)} ${round(toX)} ${round(toY)}`;
    if (depth === 6) return;
    const forks = depth === 0 ? 3 : 2;
    for (let fork = 0; fork < forks; fork += 1) {
      grow(
        toX,
        toY,
        angle + (fork - (forks - 1) / 2) * 0.75 + (random.next() - 0.5) * 0.5,
        long * (0.66 + random.next() * 0.16),
        depth + 1,
      );
    }
  };
  grow(x, y, lean, high * 0.27, 0);
  return Object.entries(lines)
    .map(([depth, d]) => line(d, fill, (high / 24) * 0.6 ** Number(depth) + 0.6))
    .join('');
}

/** A branch with blossoms, from one edge into the picture. */
export function drawBranch(random: Random, bark: string, petal: string, heart: string, x: number, y: number, long: number, flip: boolean) {
  let drawing = '';
  let blossoms = '';
  let [px, py, angle] = [0, 0, 0.35];
  const flower = (fx: number, fy: number, size: number) =>
    [0, 72, 144, 216, 288]
      .map(
        turn =>
          `<ellipse cx="0" cy="${round(-size * 0.62)}" rx="${round(size * 0.46)}" ry="${round(size * 0.56)}" fill="${petal}" transform="translate(${round(fx)} ${round(fy)}) rotate(${turn + random.int(0, 20)})"/>`,
      )
      .join('') + circle(fx, fy, size * 0.24, heart);
  for (let step = 0; step < 7; step += 1) {
    const far = (long / 7) * (0.8 + random.next() * 0.4);
    const [toX, toY] = [px + Math.cos(angle) * far, py + Math.sin(angle) * far];
    drawing += line(`M${round(px)} ${round(py)}L${round(toX)} ${round(toY)}`, bark, (8 - step) * (long / 240));
    const twig = angle + (step % 2 ? 1 : -1) * (0.6 + random.next() * 0.5);
    const [endX, endY] = [toX + Math.cos(twig) * far * 0.9, toY + Math.sin(twig) * far * 0.9];
    drawing += line(`M${round(toX)} ${round(toY)}L${round(endX)} ${round(endY)}`, bark, long / 160);
    blossoms += flower(endX, endY, long * (0.04 + random.next() * 0.025));
    if (random.chance(0.6)) blossoms += flower(toX, toY, long * (0.03 + random.next() * 0.03));
    [px, py] = [toX, toY];
    angle += (random.next() - 0.5) * 0.9 - (angle - 0.3) * 0.4;
  }
  return group(drawing + blossoms, { x, y, flip });
}

const SHAPES = {
  petals: (fill: string) => path('M0-14C12-14 16 4 0 16-16 4-12-14 0-14z', fill),
  leaves: (fill: string) => path('M0-20Q16-4 0 20-16-4 0-20z', fill),
  snow: (fill: string) => circle(0, 0, 9, fill),
  sparks: (fill: string) => path('M0-15L4-4 15 0 4 4 0 15-4 4-15 0-4-4z', fill),
  feathers: (fill: string) => path('M0-30Q16-8 2 26L0 34-2 26Q-14-8 0-30z', fill),
};

type Flake = keyof typeof SHAPES;

export const FLAKES = Object.keys(SHAPES) as Flake[];

/** Scatters flakes over the picture: many small ones far away, a few large ones in front. */
export const drift = (random: Random, name: Flake, fill: string, width: number, height: number, count = 26) =>
  Array.from({ length: count }, (_, index) =>
    group(SHAPES[name](fill), {
      x: random.next() * width,
      y: random.next() * height,
      turn: random.int(0, 359),
      scale: 0.35 + (index / count) ** 4 * 2.6,
      more: `opacity="${(0.9 - (index / count) ** 3 * 0.45).toFixed(2)}"`,
    }),
  ).join('');

export const drawBirds = (random: Random, fill: string, x: number, y: number, spread: number, count = 5) =>
  Array.from({ length: count }, () => {
    const size = spread * (0.06 + random.next() * 0.07);
    return line(
      `M${round(x + (random.next() - 0.5) * spread * 2)} ${round(y + (random.next() - 0.5) * spread)}q${round(size * 0.5)} ${round(-size * 0.7)} ${round(size)} 0q${round(size * 0.5)} ${round(-size * 0.7)} ${round(size)} 0`,
      fill,
      size / 7,
    );
  }).join('');

type Build = (fill: string, light: string) => string;

const tower = (x: number, top: number, wide: number, fill: string, light: string) =>
  path(`M${x - wide / 2} 0V${top}H${x + wide / 2}V0zM${x - wide * 0.7} ${top}L${x} ${top - wide * 1.7}L${x + wide * 0.7} ${top}z`, fill) +
  rect(x - wide * 0.09, top + wide * 0.5, wide * 0.18, wide * 0.4, light, 'rx="3"');

/** Buildings in one colour with lit windows, standing on (0, 0) and about 200 wide. */
const BUILDINGS = {
  castle: (fill, light) =>
    tower(-72, -120, 30, fill, light) +
    tower(-34, -176, 34, fill, light) +
    tower(20, -240, 42, fill, light) +
    tower(66, -150, 30, fill, light) +
    rect(-90, -90, 180, 90, fill) +
    path('M-16 0V-34Q0-58 16-34V0z', light),
  keep: (fill, light) =>
    path('M-62 0V-170H-74V-204H-54V-190H-36V-204H-14V-190H14V-204H36V-190H54V-204H74V-170H62V0z', fill) +
    rect(-7, -150, 14, 26, light) +
    rect(-40, -100, 10, 20, light) +
    rect(28, -100, 10, 20, light) +
    line('M0-204V-262', fill, 4) +
    path('M0-262L40-250 0-236z', light),
  pagoda: (fill, light) =>
    [0, 1, 2, 3]
      .map(
        level =>
          path(
            `M${-92 + level * 17} ${-44 - level * 52}Q${-60 + level * 12} ${-58 - level * 52} ${-48 + level * 10} ${-78 - level * 52}H${48 - level * 10}Q${60 - level * 12} ${-58 - level * 52} ${92 - level * 17} ${-44 - level * 52}z`,
            fill,
          ) +
          rect(-54 + level * 11, -46 - level * 52, 108 - level * 22, 46, fill) +
          rect(-12, -36 - level * 52, 24, 22, light),
      )
      .join('') + line('M0-234V-280', fill, 5),
  gate: (fill, light) =>
    path('M-90 0V-150H-60V0zM60 0V-150H90V0zM-120-150Q-90-166-84-196H84Q90-166 120-150zM-92-196Q0-230 92-196z', fill) +
    rect(-60, -150, 120, 20, fill) +
    circle(0, -140, 7, light),
  houses: (fill, light) =>
    path('M-110 0V-60L-82-88-54-60V0zM-54 0V-92H-8V0zM-60-92L-31-118-2-92zM-8 0V-70L26-104 60-70V0zM60 0V-110H104V0z', fill) +
    [
      [-88, -44],
      [-36, -70],
      [-24, -40],
      [18, -56],
      [74, -90],
      [84, -60],
      [74, -34],
    ]
      .map(([x, y]) => rect(x!, y!, 11, 14, light))
      .join(''),
  lighthouse: (fill, light) =>
    path('M-26 0L-16-190H16L26 0zM-22-190H22V-200H-22zM-18-232L0-252 18-232zM-60 0Q0-24 60 0z', fill) + rect(-13, -232, 26, 32, light),
  ruin: (fill, light) =>
    path('M-100 0V-150H-120L-112-164H-60L-54-150H-70V0zM54 0V-104L62-116 74-100 86-108V0zM-20 0V-60L-8-70 8-58 12 0z', fill) +
    path('M96 0l30-40 14 40z', fill) +
    circle(-4, -210, 5, light),
  city: (fill, light) => {
    const blocks = [
      [-120, 90, 34],
      [-84, 150, 30],
      [-50, 120, 38],
      [-8, 210, 36],
      [32, 140, 34],
      [70, 176, 28],
      [102, 100, 32],
    ] as const;
    return blocks
      .map(
        ([x, high, wide]) =>
          rect(x, -high, wide, high, fill) +
          Array.from({ length: Math.floor(high / 24) }, (_, row) =>
            (row * 7 + x) % 3 ? rect(x + 6 + ((row * 5) % 3) * 7, -high + 10 + row * 22, 6, 9, light) : '',
          ).join(''),
      )
      .join('');
  },
} satisfies Record<string, Build>;

export type Building = keyof typeof BUILDINGS;

export const drawBuilding = (name: Building, fill: string, light: string, x: number, y: number, wide: number) =>
  group(BUILDINGS[name](fill, light), { x, y, scale: wide / 200 });
