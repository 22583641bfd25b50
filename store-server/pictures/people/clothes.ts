/*
 * Builds the SVG of a person's body and garment below the neck, with x = 0 at the body's middle
 * and y growing downwards. drawClothes paints the torso in the cloth colour and then lays the
 * details of one garment over it, picked from a table by the person's dress. The torso widens with
 * age and sex, while the garments use fixed coordinates, except for the robe's sash. drawTorso is
 * also used on its own for a figure seen from behind, where no garment details are drawn.
 */
import { blend } from '../colour.ts';
import { circle, line, path, rect } from '../shapes.ts';
import type { Dress, Person } from './person.ts';

/** Half the width of the shoulders. */
const shoulders = ({ isMan, age }: Person) => (age === 'child' ? 96 : isMan ? 158 : 122);

/** Distance from the body's middle to the arms. */
const waistOf = (person: Person) => shoulders(person) * 0.76;

/** Draws the body from the shoulders down. The neck ends at y = 112. */
export function drawTorso(person: Person) {
  // The outline leaves the neck at 26 to each side and is widest at wide + 20, which is 178 for a
  // grown man with 158. A minus sign stands in the path text before many of these values, so each
  // must stay positive.
  const wide = shoulders(person);
  // The same mix as in drawClothes, so the torso's folds match the garment's shaded parts.
  const shade = blend(person.cloth, '#120c1e', 0.28);
  const arm = waistOf(person);
  // Later shapes cover earlier ones: first the body, then a faint shadow on the side of positive
  // x, then the two lines that part the arms from the body.
  return (
    path(
      `M-26 102C-40 122-${wide * 0.72} 122-${wide - 16} 142-${wide + 6} 156-${wide + 12} 230-${wide + 20} 430V900H${wide + 20}V430C${wide + 12} 230 ${wide + 6} 156 ${wide - 16} 142 ${wide * 0.72} 122 40 122 26 102z`,
      person.cloth,
    ) +
    path(
      `M${wide * 0.3} 124Q${wide * 0.8} 126 ${wide - 14} 144 ${wide + 6} 200 ${wide + 18} 430V900H${wide * 0.45}V430Q${wide * 0.4} 260 ${wide * 0.3} 124z`,
      shade,
      'opacity=".3"',
    ) +
    line(`M-${arm} 900V430q-10-120 2-200M${arm} 900V430q10-120-2-200`, shade, 4, 'opacity=".55"')
  );
}

/**
 * Here waist is a distance and not a colour: half the width between the arms, which only the robe
 * reads.
 */
type Colours = { cloth: string; trim: string; shade: string; light: string; skin: string; waist: number };

/**
 * The shirt and tie go first, so that the lapels cover their outer edges. The lapels meet at y =
 * 268, and the two buttons follow below at 300 and 340.
 */
const lapels = ({ shade, light }: Colours, shirt: string, tie: string) =>
  path('M-27 106L0 250 27 106 14 98H-14z', shirt) +
  path('M-8 134H8L12 150 6 158 12 236 0 252-12 236-6 158-12 150z', tie) +
  path('M-28 102L-46 132-62 176-36 180-44 196 0 268 0 250zM28 102L46 132 62 176 36 180 44 196 0 268 0 250z', shade) +
  line('M-28 104L0 250 28 104', light, 1.5, 'opacity=".5"') +
  circle(3, 300, 4, light) +
  circle(3, 340, 4, light);

/**
 * One strip runs the whole way from the neck's right to y = 268. The other stops where it meets
 * that strip: at y = 172 the strip's inner edge is near x = -8 and the short one ends at -6, so
 * the first seems to lie on top.
 */
const crossed = ({ trim, shade }: Colours, collar: string) =>
  path('M-30 100L30 262 8 276-44 116zM30 100L-22 262-2 276 44 116z', shade) +
  path('M30 100L-26 268-40 262 16 104z', collar) +
  path('M-30 100L-6 172-16 200-44 112z', collar) +
  line('M30 100L-26 268', trim, 3);

/**
 * Holds only what is added to the torso, so no entry reads cloth. The Record type makes a new
 * Dress fail to compile until it has an entry here.
 */
const DRESSES: Record<Dress, (colours: Colours) => string> = {
  suit: colours => lapels(colours, '#fbfaf6', colours.trim),
  shirt: ({ light, shade }) =>
    path('M-20 104L0 150 20 104 6 120H-6z', light) +
    path('M-28 98L-50 126-24 156 0 142zM28 98L50 126 24 156 0 142z', light) +
    line('M0 146V900', shade, 2.5) +
    [176, 226, 276, 326].map(y => circle(7, y, 3.6, shade)).join(''),
  // The hood's cords differ in length, 82 and 66, and the pocket is see-through, so the cloth
  // tints it.
  hoodie: ({ shade, light }) =>
    path('M-56 122C-58 98-32 92-26 104-20 138 20 138 26 104 32 92 58 98 56 122 44 172-44 172-56 122z', shade) +
    line('M-18 150V232M18 150V216', light, 5) +
    path('M-70 330H70L88 430H-88z', shade, 'opacity=".6"'),
  // The knot comes after the collar because it has to cover the collar's tip at y = 186. Its red
  // is mixed with trim, so it still varies with the person.
  uniform: ({ trim, shade }) =>
    path('M-28 100L0 170 28 100 10 96H-10z', '#fdfcf8') +
    path('M-30 98L-66 126-52 176 0 186 52 176 66 126 30 98 0 172z', trim) +
    line('M-56 128L-44 168 0 178 44 168 56 128', '#fdfcf8', 3) +
    path('M0 176L-34 162-38 204 0 186 38 204 34 162zM-6 184L-18 246 0 232 18 246 6 184z', blend(trim, '#d33c44', 0.7)) +
    line('M0 250V900', shade, 2),
  hanbok: colours =>
    crossed(colours, '#fdfbf4') +
    path(
      'M-16 214Q-62 196-78 222-60 252-14 228zM-12 214Q30 190 44 210 34 240-8 228zM-18 226Q-40 320-30 400L-8 396Q-16 310-4 228zM-6 226Q16 300 8 372L28 368Q32 296 8 226z',
      colours.trim,
    ),
  // The sash reaches 4 past the arm lines on both sides: a man's waist of about 120 gives a width
  // of about 248. The folds on the chest end at y = 330, where the sash begins.
  robe: colours =>
    crossed(colours, colours.trim) +
    rect(-colours.waist - 4, 330, 2 * colours.waist + 8, 46, colours.shade) +
    line('M-96 150Q-60 260-76 330M96 150Q60 260 76 330', colours.shade, 4, 'opacity=".6"'),
  // Five bars lie 44 apart with a button at both ends. The shoulder piece is written once for
  // positive x, and a scale of -1 mirrors it to the other side.
  officer: ({ trim, shade, light }) =>
    path('M-30 86H30L36 124Q0 142-36 124z', shade) +
    line('M-30 90H30M-36 122Q0 140 36 122M0 132V900', trim, 5) +
    [172, 216, 260, 304, 348].map(y => line(`M-52 ${y}H52`, trim, 5) + circle(-52, y, 7, trim) + circle(52, y, 7, trim)).join('') +
    [-1, 1]
      .map(
        side =>
          `<g transform="scale(${side} 1)">${path('M62 122Q118 116 148 148L140 172Q104 146 66 152z', trim)}${line('M78 152v22M92 152v24M106 154v24M120 158v24M134 166v20', trim, 5)}</g>`,
      )
      .join('') +
    line('M-60 170Q-90 240-34 250', trim, 4) +
    circle(-78, 206, 11, light),
  // Bare skin is painted over the cloth first, then the light band hides its lower edge. This is
  // the one garment that needs the skin colour.
  gown: ({ trim, shade, skin, light }) =>
    path('M-28 98C-50 122-96 122-106 146-60 196-20 186 0 204 20 186 60 196 106 146 96 122 50 122 28 98z', skin) +
    line('M-44 138Q-20 146-8 142M44 138Q20 146 8 142', blend(skin, '#b04a44', 0.35), 2) +
    path('M-112 146Q-60 200-20 186 0 194 0 206 0 194 20 186 60 200 112 146L118 184Q60 232 0 226-60 232-118 184z', light) +
    line('M-112 176q14 18 28 6 14 22 30 8 14 18 28 4 14 16 26 4 14 12 26-4 14 14 30-4 14 8 26-12', trim, 3) +
    line('M-24 106Q0 124 24 106', trim, 5) +
    path('M0 116L-9 130 0 148 9 130z', trim) +
    line('M-60 236Q-30 330-46 430M60 236Q30 330 46 430M0 226V900', shade, 3),
  // The shoulder plates follow the breastplate so that they overlap it, and are mirrored like the
  // officer's shoulder pieces.
  armour: ({ trim, shade, light }) =>
    path('M-42 96Q0 116 42 96L52 138Q0 166-52 138z', light) +
    line('M-52 138Q0 166 52 138', trim, 6) +
    path('M-52 138Q-104 210-80 330L0 360 80 330Q104 210 52 138 0 172-52 138z', shade) +
    line('M0 160V356M-84 300Q0 344 84 300', light, 3) +
    [-1, 1]
      .map(
        side =>
          `<g transform="scale(${side} 1)">${path('M54 122Q140 104 176 178L156 216Q112 164 66 176z', light)}${path('M70 168Q130 160 164 214L152 250Q110 206 76 212z', shade)}${line('M54 122Q140 104 176 178', trim, 6)}</g>`,
      )
      .join('') +
    path('M0 200L-16 226 0 260 16 226z', trim),
  // A row is ten waves of 22, which run from -110 to 110 and so stay centred. A change to the
  // start or to the number of waves has to keep that balance.
  knit: ({ shade, light }) =>
    path('M-34 80Q0 96 34 80L42 122Q0 146-42 122z', light) +
    line('M-24 92v34M-12 96v36M0 98v36M12 96v36M24 92v34', shade, 2.5, 'opacity=".6"') +
    [170, 206, 242, 278, 314, 350]
      .map(y =>
        line(
          `M-110 ${y}q11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0 11 12 22 0`,
          shade,
          2.5,
          'opacity=".5"',
        ),
      )
      .join(''),
  // The dashed line is a seam 12 below the upper edge of the bib.
  apron: ({ trim, light, shade }) =>
    path('M-28 98L-50 126-24 156 0 142 24 156 50 126 28 98 0 136z', light) +
    path('M-58 190H58L84 430H-84zM-58 190L-52 120-42 122-44 190zM58 190L52 120 42 122 44 190z', trim) +
    path('M-40 290H40V350Q0 372-40 350z', shade, 'opacity=".35"') +
    line('M-58 202H58', light, 2.5, 'stroke-dasharray="9 7"'),
  // The torso itself serves as the cloak's outside. A darker panel down the middle, shaded a
  // second time, makes it look open.
  cloak: ({ trim, shade, light }) =>
    path('M-74 110C-84 74-40 70-30 98-18 132 18 132 30 98 40 70 84 74 74 110 66 172-66 172-74 110z', shade) +
    path('M-28 142L-70 430V900H70V430L28 142Q0 156-28 142z', blend(shade, '#0c0814', 0.4)) +
    line('M-28 142L-70 430M28 142L70 430', trim, 5) +
    circle(-30, 152, 10, trim) +
    circle(30, 152, 10, trim) +
    line('M-30 152Q0 176 30 152', trim, 4) +
    line('M-110 180Q-90 300-120 430M110 180Q90 300 120 430', light, 3, 'opacity=".4"'),
};

export function drawClothes(person: Person) {
  const { cloth, trim, dress, skin } = person;
  const colours = { cloth, trim, skin, waist: waistOf(person), shade: blend(cloth, '#120c1e', 0.28), light: blend(cloth, '#fffaf0', 0.45) };
  return drawTorso(person) + DRESSES[dress](colours);
}
