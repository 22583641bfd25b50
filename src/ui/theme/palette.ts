/** The design system's fixed colours: families of eleven steps, from light to dark. */
const STEPS = [5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100] as const;

/**
 * A colour's place in its array decides its step, so each family needs exactly eleven entries in
 * the order of `STEPS`. A twelfth would end up under a name ending in `undefined`, and the cast on
 * `ColorPalette` keeps the compiler from noticing a wrong length.
 */
const families = {
  dodgerBlue: ['#EBF6FF', '#CCE8FF', '#99D1FF', '#66BAFF', '#339CF2', '#1F8CE6', '#0077D9', '#0062B3', '#005499', '#004680', '#003866'],
  slateGray: ['#F2F4F5', '#E6E8EB', '#D1D5D9', '#B8BFC4', '#9EA7AD', '#808991', '#636C73', '#525A61', '#40474D', '#303538', '#212529'],
  blueGray: ['#F2F6FC', '#D6DEEB', '#94A2B8', '#738096', '#59667A', '#475161', '#384252', '#2E3847', '#212B3B', '#17202E', '#0F1724'],
  lightSteelBlue: ['#F7FAFC', '#F0F5FA', '#E3EDF7', '#D6E3F0', '#CCD9E6', '#C4D1DE', '#B3C2D1', '#9EAFBF', '#8C9DAD', '#7D8E9E', '#70808F'],
  gray: ['#F2F2F2', '#E6E6E6', '#CCCCCC', '#B3B3B3', '#999999', '#808080', '#666666', '#4D4D4D', '#333333', '#191A1A', '#000000'],
  red: ['#FCE8E6', '#FABAB3', '#F5948A', '#ED6D5E', '#EB5847', '#E64938', '#D93826', '#C93221', '#BA2C1C', '#AB2617', '#942114'],
  orange: ['#FFEEE6', '#FFCCB3', '#FFAA80', '#FF884D', '#FA722E', '#FA5300', '#E64D00', '#CC4400', '#B33B00', '#993300', '#802B00'],
  green: ['#F1FAEB', '#DDF2CC', '#B2E08F', '#7BCF3B', '#5ABF0D', '#4FB303', '#469E03', '#409103', '#398003', '#2C6600', '#214D00'],
  brown: ['#FFF9F0', '#F5E8D4', '#E6CFAD', '#D1AA70', '#C29757', '#B0874A', '#A37A3D', '#8F6930', '#805B24', '#6B4A1A', '#5C3F14'],
} as const;

/**
 * Each family name joined with each step, 9 × 11 = 99 names, which works because `as const` keeps
 * the keys and steps literal. `slateGray20` is the third entry of its family, `#D1D5D9`, as 20 is
 * the third step.
 */
type ColourName = `${keyof typeof families}${(typeof STEPS)[number]}`;

/** Every colour under its family's name and its step: `slateGray20`. */
export const ColorPalette = Object.fromEntries(
  Object.entries(families).flatMap(([family, colours]) => colours.map((colour, index) => [`${family}${STEPS[index]}`, colour])),
) as Record<ColourName, string>;
