import { WORKS, type Work } from './works.ts';

const originOf = (work: Work) => work.editionOf ?? work.code;

/** Works that tell the same story. */
const editionsOf = (work: Work) => WORKS.filter(other => other !== work && originOf(other) === originOf(work));

/** The same book, published again; a set of other volumes is another one. */
export const sameBooks = (work: Work) => editionsOf(work).filter(({ genre, total }) => genre === work.genre && total === work.total);

/** The same story drawn or written for another shelf. */
export const adaptationsOf = (work: Work) => editionsOf(work).filter(({ genre, isOpen }) => genre !== work.genre && isOpen);

/** The streaming service next door shows some of the originals as animations. */
export const animationsOf = ({ code, title, isOriginal, popularity }: Work) =>
  code === 2001 || (isOriginal && popularity > 0.75) ? [{ tuxeloId: 70_000 + code, title: `${title} 시즌 1` }] : [];
