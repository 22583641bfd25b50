/**
 * Gives TypeScript the types for a part of opentype.js; nothing here runs, so a wrong signature
 * shows only when the library is called. `parse` yields a `Font`, whose glyphs and text become a
 * `Path`, and a path can be read as commands or written as SVG data. Which coordinates a command
 * carries depends on its `type`: curves add control points, and `Z` has none.
 */
declare module 'opentype.js' {
  export interface Command {
    type: 'M' | 'L' | 'C' | 'Q' | 'Z';
    x?: number;
    y?: number;
    x1?: number;
    y1?: number;
    x2?: number;
    y2?: number;
  }

  export class Path {
    static fromSVG(path: string, options: { flipY: boolean }): Path;
    commands: Command[];
    getBoundingBox(): { x1: number; y1: number; x2: number; y2: number };
    toPathData(decimals: number): string;
  }

  export class Glyph {
    constructor(options: { name: string; unicode?: number; advanceWidth: number; path: Path });
    index: number;
    advanceWidth?: number;
    getPath(x: number, y: number, size: number): Path;
  }

  interface Metrics {
    unitsPerEm: number;
    ascender: number;
    descender: number;
  }
  export class Font implements Metrics {
    unitsPerEm: number;
    ascender: number;
    descender: number;
    constructor(options: Metrics & { familyName: string; styleName: string; createdTimestamp: number; glyphs: Glyph[] });
    charToGlyph(character: string): Glyph;
    getPath(text: string, x: number, y: number, size: number): Path;
    toArrayBuffer(): ArrayBuffer;
  }
  export function parse(buffer: ArrayBuffer, options?: { lowMemory?: boolean }): Font;
}
