/*
 * Joins hair, neck, clothes and head into a whole figure and moves it to its place in a picture.
 * Parts are drawn around the middle of the face and stacked from back to front, and the outer
 * group applies position and scale once for all. One function shows the person from the front, the
 * other from behind without face or garment details.
 */
import { createRandom } from '../../catalogue/random.ts';
import { blend } from '../colour.ts';
import { group, line, path } from '../shapes.ts';
import { drawClothes, drawTorso } from './clothes.ts';
import { drawFace } from './face.ts';
import { drawBackHair, drawHair } from './hair.ts';
import type { Person } from './person.ts';

export interface Place {
  x: number;
  y: number;
  /** At a scale of 1, the head is about 160 high. */
  scale: number;
  /**
   * Turns the head but not the body; 0 if left out.
   */
  lean?: number;
}

/** A person down to the waist; (x, y) is the middle of the face. */
export function drawPerson(person: Person, { x, y, scale, lean = 0 }: Place) {
  const { skin, isMan, age, hair } = person;
  // Names the clip path of the face, for example skull360_520. People in one picture must differ
  // in rounded position, or they would share an id.
  const id = `skull${Math.round(x)}_${Math.round(y)}`;
  // The seed depends on hair colour and turn and not on the place, so a person keeps the same
  // locks from picture to picture. A hair string under six characters would make it NaN.
  const random = createRandom(hair.length + person.turn * 100 + hair.charCodeAt(3) * 7 + hair.charCodeAt(5));
  const neck = age === 'child' ? 17 : isMan ? 27 : 19;
  const shade = blend(skin, '#a8433f', 0.34);
  // The face comes first because the hair lies over it and is clipped by the path it defines.
  const head = drawFace(person, id) + drawHair(person, random, id);
  return group(
    group(drawBackHair(person), { turn: lean * 0.6 }) +
      path(`M${-neck} 40H${neck}V100Q${neck + 4} 116 ${neck + 22} 122 0 160-${neck + 22} 122-${neck + 4} 116-${neck} 100z`, skin) +
      path(`M${-neck} 56Q0 92 ${neck} 56V84Q4 112-${neck} 80z`, shade, 'opacity=".5"') +
      drawClothes(person) +
      group(head, { turn: lean }),
    { x, y, scale },
  );
}

export function drawFromBehind(person: Person, { x, y, scale, lean = 0 }: Place) {
  const { hair, skin, cloth, back } = person;
  const [shade, fold] = [blend(hair, '#140c1c', 0.34), blend(cloth, '#120c1e', 0.3)];
  const isLong = ['long', 'waves', 'bob', 'braid', 'topknot'].includes(back);
  const strands = [-38, -20, 0, 20, 38].map(at => `M${at * 0.3}-88Q${at * 1.3} -30 ${at} ${isLong ? 150 : 30}`).join('');
  const cap = path('M-55 6C-62-60-36-99 0-99S62-60 55 6Q52 50 30 62H-30Q-52 50-55 6z', hair);
  // Seen from behind, long hair falls over the clothes, so it is drawn after the torso, while
  // drawPerson puts it first. A bun is added separately on top of the cap.
  const tail = back === 'bun' || back === 'short' || back === 'none' ? '' : drawBackHair(person, 0);
  return group(
    path('M-22 40H22V116H-22z', skin) +
      drawTorso(person) +
      path('M-44 108Q0 92 44 108L50 128Q0 114-50 128z', fold) +
      line('M0 126V900M-70 170Q-60 300-76 900M70 170Q60 300 76 900', fold, 4, 'opacity=".6"') +
      group(
        tail +
          cap +
          line(strands, shade, 2, 'opacity=".6"') +
          (back === 'bun' ? path('M-28-60C-44-104 44-104 28-60 14-44-14-44-28-60z', shade) : ''),
        { turn: lean },
      ),
    { x, y, scale },
  );
}
