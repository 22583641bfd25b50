/** The toolkit's own colour parser; it ships without types. */
declare module '@react-native/normalize-colors' {
  /** A colour as 0xRRGGBBAA, or null when it can't be read. */
  export default function normalizeColor(color?: string | number | null): number | null;
}
