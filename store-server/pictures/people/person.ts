/**
 * Describes one person as a set of plain choices and colours that the drawing code turns into
 * shapes. It looks up most choices in tables keyed by these unions, so a new member needs an entry
 * there.
 */
export type Age = 'child' | 'young' | 'adult' | 'old';
export type Fringe = 'full' | 'curtain' | 'side' | 'swept' | 'up' | 'messy' | 'none';
export type Back = 'short' | 'bob' | 'long' | 'waves' | 'pony' | 'bun' | 'twins' | 'braid' | 'topknot' | 'none';
export type Dress =
  | 'suit'
  | 'hoodie'
  | 'uniform'
  | 'hanbok'
  | 'robe'
  | 'officer'
  | 'gown'
  | 'armour'
  | 'knit'
  | 'apron'
  | 'cloak'
  | 'shirt';
export type Mood = 'calm' | 'smiling' | 'lowered' | 'stern' | 'surprised';

export interface Person {
  isMan: boolean;
  age: Age;
  skin: string;
  /**
   * Needs at least six characters, as drawPerson reads the fourth and sixth for its seed.
   */
  hair: string;
  eyes: string;
  fringe: Fringe;
  back: Back;
  dress: Dress;
  cloth: string;
  trim: string;
  mood: Mood;
  /** Direction of the face, from -1 (left) to 1 (right). */
  turn: number;
  glasses: boolean;
  beard: boolean;
}

export const SKINS = ['#fbe4d5', '#f8d9c3', '#f3cdb2', '#e8b693', '#c98d66'] as const;
