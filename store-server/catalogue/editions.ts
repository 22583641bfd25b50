import { WORKS, type Work } from './works.ts';

const originOf = (work: Work) => work.editionOf ?? work.code;

/** Works that tell the same story. */
const editionsOf = (work: Work) => WORKS.filter(other => other !== work && originOf(other) === originOf(work));

/** New editions of the same book. A set with another number of volumes is a different book. */
export const sameBooks = (work: Work) => editionsOf(work).filter(({ genre, total }) => genre === work.genre && total === work.total);

/** The same story in other genres, for example as a webtoon. */
export const adaptationsOf = (work: Work) => editionsOf(work).filter(({ genre, isOpen }) => genre !== work.genre && isOpen);

/** Animations of some originals on the partner streaming service. */
export const animationsOf = ({ code, title, isOriginal, popularity }: Work) =>
  code === 2001 || (isOriginal && popularity > 0.75) ? [{ tuxeloId: 70_000 + code, title: `${title} 시즌 1` }] : [];
