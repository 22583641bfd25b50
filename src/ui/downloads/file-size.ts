const UNITS = ['B', 'KB', 'MB', 'GB', 'TB'];

/** Converts in steps of 1000, as phones do for storage. */
export function getFileSizeMB(value: number, unit: string, decimals: number): number {
  const position = UNITS.indexOf(unit.toUpperCase());
  if (position < 0) throw new Error('Invalid input unit');
  return Number((value * 1000 ** (position - UNITS.indexOf('MB'))).toFixed(decimals));
}
