/*
 * Paints figures out of SVG paths, piece by piece from back to front, so that later pieces cover
 * the ends of earlier ones. cloth, hair and skin turn an outline into a shaded shape, with bounds
 * supplying the height for the gradients; face and runes add strokes of their own, and
 * runeMistress sets everything in its place. The canvas is the shared state: helpers wrap clips,
 * filters and transforms in save and restore, while fill and stroke styles may be left changed.
 */
import { Path2D } from '@napi-rs/canvas';
import { type Ctx, fine } from '../paint/board';
import { random } from '../paint/noise';
import { cloud, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { glow } from '../parts/surfaces';
import { fade, mix } from '../theme';

// The heroes of the create-role screen: 400 x 600, feet at the lower edge. Shapes are SVG paths.

interface Cloth {
  /** Outline of the piece. */
  d: string;
  /** Colours from its upper to its lower end. */
  tones: string[];
  /** Where the folds run; each is painted as a shadow with a light beside it. */
  folds?: string[];
  foldWidth?: number;
  trim?: string;
  trimWidth?: number;
  /** Colour of clouds embroidered along the lower half. */
  clouds?: string;
}

/**
 * Takes the second number of each pair as a y, so outlines must use absolute commands made of x y
 * pairs: H, V or relative ones would give a wrong range. Control points count too, so the range
 * can reach past the visible shape. 'M150 180 C90 150 60 200 34 170' gives 150 to 200.
 */
function bounds(d: string): [number, number] {
  const ys = [...d.matchAll(/(-?[\d.]+)[ ,]+(-?[\d.]+)/g)].map((pair) => Number(pair[2]));
  return [Math.min(...ys), Math.max(...ys)];
}

/**
 * Lays the body with its shadow first, then folds, clouds and shade inside a clip, then the trim,
 * and last a thin outline that isn't clipped. The tones must hold at least one colour, since the
 * first and last are mixed into light and dark.
 */
function cloth(g: Ctx, { d, tones, folds = [], foldWidth = 7, trim, trimWidth = 2.4, clouds }: Cloth) {
  const path = new Path2D(d);
  const [top, bottom] = bounds(d);
  const body = g.createLinearGradient(0, top, 24, bottom);
  // Three tones stop at 0, 0.5 and 1; the 1 in max keeps a single tone from dividing by zero.
  tones.forEach((tone, i) => body.addColorStop(i / Math.max(tones.length - 1, 1), tone));
  g.save();
  g.shadowColor = 'rgba(0,0,0,0.55)';
  // Canvas shadows and blur filters ignore the current scale, so their sizes are multiplied by
  // fine.
  g.shadowBlur = 7 * fine;
  g.shadowOffsetY = 2 * fine;
  g.fillStyle = body;
  g.fill(path);
  g.restore();
  g.save();
  g.clip(path);
  const dark = mix(tones[tones.length - 1], '#000000', 0.55);
  const light = mix(tones[0], '#ffffff', 0.4);
  g.lineCap = 'round';
  for (const fold of folds) {
    const line = new Path2D(fold);
    // A fold of 7 gets a blurred shadow 7 wide, a light 2.1 wide that lies 4.34 to the left and 1
    // up, and a sharp crease of 0.8.
    g.filter = `blur(${foldWidth * 0.42 * fine}px)`;
    g.strokeStyle = fade(dark, 0.75);
    g.lineWidth = foldWidth;
    g.stroke(line);
    g.filter = `blur(${foldWidth * 0.2 * fine}px)`;
    g.strokeStyle = fade(light, 0.5);
    g.lineWidth = foldWidth * 0.3;
    g.translate(-foldWidth * 0.62, -1);
    g.stroke(line);
    // Undoes the shift exactly, or each further fold would creep to the left and up.
    g.translate(foldWidth * 0.62, 1);
    g.filter = 'none';
    g.strokeStyle = fade(dark, 0.55);
    g.lineWidth = 0.8;
    g.stroke(line);
  }
  if (clouds) {
    // The seed is the length of the path's text: the same outline gets the same clouds each time,
    // and an edit that changes its length deals them anew.
    const next = random(d.length);
    g.fillStyle = clouds;
    // Rows climb from the hem by 22 and stop at 45% of the height from the top. The outer skirt,
    // from 232 to 592, has its rows at 586 up to 410, nine in all. The limit also keeps the base
    // of the power below above zero; a negative one would give NaN.
    for (let y = bottom - 6, row = 0; y > top + (bottom - top) * 0.45; y -= 22, row++) {
      g.globalAlpha = 0.75 * Math.pow(1 - (bottom - y) / ((bottom - top) * 0.55), 0.7);
      for (let x = (row % 2) * 26; x < 400; x += 52)
        cloud(g, x + next() * 8, y + next() * 6, 13 + next() * 5, row % 2 === 1);
    }
    g.globalAlpha = 1;
  }
  // Light from above and the left, shade at the other side.
  g.filter = `blur(${5 * fine}px)`;
  g.lineWidth = 10;
  g.strokeStyle = fade(dark, 0.6);
  g.translate(3, 2);
  g.stroke(path);
  g.filter = 'none';
  g.restore();
  if (trim) {
    g.save();
    g.clip(path);
    g.strokeStyle = mix(trim, '#2a1406', 0.5);
    // The clip hides the outer half of each stroke: with a trimWidth of 2.4, 3.12 of dark and over
    // it 1.92 of colour stay inside, which leaves a dark line of 1.2.
    g.lineWidth = trimWidth * 2.6;
    g.stroke(path);
    g.strokeStyle = trim;
    g.lineWidth = trimWidth * 1.6;
    g.stroke(path);
    g.restore();
  }
  g.strokeStyle = fade('#0a0608', 0.75);
  g.lineWidth = 0.9;
  g.stroke(path);
}

/**
 * Strands may run past the outline; the clip trims them.
 */
function hair(g: Ctx, d: string, strands: string[] = [], tone = '#14121a') {
  const path = new Path2D(d);
  g.fillStyle = tone;
  g.fill(path);
  g.save();
  g.clip(path);
  for (const strand of strands) {
    g.strokeStyle = 'rgba(120,132,160,0.5)';
    g.lineWidth = 1;
    g.stroke(new Path2D(strand));
  }
  g.restore();
}

function skin(g: Ctx, d: string, top = '#fbe3cf', bottom = '#e0af90') {
  const [y0, y1] = bounds(d);
  const tone = g.createLinearGradient(0, y0, 10, y1);
  tone.addColorStop(0, top);
  tone.addColorStop(1, bottom);
  g.fillStyle = tone;
  const path = new Path2D(d);
  g.fill(path);
  g.strokeStyle = fade('#7a4030', 0.6);
  g.lineWidth = 0.7;
  g.stroke(path);
}

/** A face of 44 x 56 around x, y; a few strokes do more than many. */
export function face(g: Ctx, x: number, y: number, size: number, woman: boolean) {
  g.save();
  // From here on the face is drawn around 0, 0 in its own units; line widths grow with size as
  // well.
  g.translate(x, y);
  g.scale(size, size);
  skin(
    g,
    woman
      ? 'M-20 -8 C-21 8 -15 20 -6 27 C-2 30 2 30 6 27 C15 20 21 8 20 -8 C20 -30 -20 -30 -20 -8 Z'
      : 'M-21 -8 C-22 8 -18 19 -8 27 C-3 31 3 31 8 27 C18 19 22 8 21 -8 C21 -30 -21 -30 -21 -8 Z',
    woman ? '#fff0e4' : '#f7dcc4',
    woman ? '#f0c2a8' : '#dca888',
  );
  // Cheeks and the shade of the hair on the forehead.
  for (const side of [-1, 1]) {
    const blush = g.createRadialGradient(side * 12, 8, 0, side * 12, 8, 8);
    blush.addColorStop(0, fade('#e0604a', woman ? 0.34 : 0.14));
    blush.addColorStop(1, fade('#e0604a', 0));
    g.fillStyle = blush;
    g.fillRect(side * 12 - 8, 0, 16, 16);
  }
  g.lineCap = 'round';
  for (const side of [-1, 1]) {
    g.save();
    // Brow and eye are written once, for the positive side, and mirrored for the other.
    g.scale(side, 1);
    // Brow
    g.strokeStyle = '#2a1a1c';
    g.lineWidth = woman ? 1.1 : 2;
    g.beginPath();
    if (woman) {
      g.moveTo(4.5, -7.6);
      g.quadraticCurveTo(10, -11.4, 17, -8);
    } else {
      g.moveTo(3.6, -6.6);
      g.quadraticCurveTo(10, -10.4, 17.6, -10.4);
    }
    g.stroke();
    // Eye
    g.fillStyle = '#fffaf4';
    g.beginPath();
    g.moveTo(4.6, 0.8);
    g.quadraticCurveTo(9.6, woman ? -4.8 : -3.4, 16, -1.6);
    g.quadraticCurveTo(11, woman ? 4 : 3, 4.6, 0.8);
    g.fill();
    const iris = woman ? '#4a3426' : '#3a2c28';
    g.fillStyle = iris;
    g.beginPath();
    g.ellipse(10, -0.5, woman ? 2.9 : 2.4, woman ? 3 : 2.4, 0, 0, Math.PI * 2);
    g.fill();
    g.fillStyle = '#0c0808';
    g.beginPath();
    g.arc(10, -0.5, 1.3, 0, Math.PI * 2);
    g.fill();
    g.fillStyle = '#ffffff';
    g.beginPath();
    // Takes the mirroring back, so that the light comes from the same side in both eyes: the
    // glints land at 9.1 and -10.9, each 0.9 left of its pupil.
    g.arc(10 - side * 0.9, -1.7, 0.8, 0, Math.PI * 2);
    g.fill();
    g.strokeStyle = '#170d10';
    g.lineWidth = woman ? 1.7 : 1.4;
    g.beginPath();
    g.moveTo(4, 0.6);
    g.quadraticCurveTo(9.6, woman ? -5.6 : -4, 17.4, -2.6);
    g.stroke();
    if (woman) {
      g.strokeStyle = fade('#d0483a', 0.75);
      g.lineWidth = 1.2;
      g.beginPath();
      g.moveTo(14.6, -4.4);
      g.quadraticCurveTo(17.6, -5, 19, -6.6);
      g.stroke();
    }
    g.restore();
  }
  // Nose
  g.strokeStyle = fade('#b06a50', 0.75);
  g.lineWidth = 0.9;
  g.beginPath();
  g.moveTo(1.6, 2);
  g.quadraticCurveTo(3.2, 8, 1.8, 9.6);
  g.quadraticCurveTo(0, 10.8, -1.6, 9.6);
  g.stroke();
  // Mouth
  g.fillStyle = woman ? '#d23c3c' : '#b8685a';
  g.beginPath();
  const half = woman ? 4.4 : 5.4;
  g.moveTo(-half, 16);
  g.quadraticCurveTo(-1.6, 13.8, 0, 15);
  g.quadraticCurveTo(1.6, 13.8, half, 16);
  g.quadraticCurveTo(0, woman ? 20 : 18.4, -half, 16);
  g.fill();
  g.strokeStyle = fade('#5a1a1a', 0.8);
  g.lineWidth = 0.7;
  g.beginPath();
  g.moveTo(-half, 16);
  g.quadraticCurveTo(0, 17, half, 16);
  g.stroke();
  if (woman) {
    // A painted flower between the brows.
    g.fillStyle = '#d8382c';
    for (const [px, py, r] of [
      [0, -13.4, 1.5],
      [-1.7, -11, 1.1],
      [1.7, -11, 1.1],
    ]) {
      g.beginPath();
      g.arc(px, py, r, 0, Math.PI * 2);
      g.fill();
    }
  }
  g.restore();
}

/** Glowing signs that circle a hand. */
function runes(g: Ctx, x: number, y: number, radius: number, tint: string, heart = '') {
  // Seeded by the radius, so equal circles get equal signs; the random draws below share this one
  // row, and a call added in between changes everything after it.
  const next = random(radius);
  glow(g, x, y, radius * 1.5, tint, heart ? 0.8 : 0.4);
  g.save();
  g.globalCompositeOperation = 'lighter';
  g.strokeStyle = fade(tint, 0.9);
  g.shadowColor = tint;
  g.shadowBlur = 8 * fine;
  for (const [r, width] of [
    [radius, 1.4],
    [radius * 0.74, 0.8],
  ]) {
    g.lineWidth = width;
    g.beginPath();
    g.ellipse(x, y, r, r * 0.92, -0.2, 0, Math.PI * 2);
    g.stroke();
  }
  // The eight trigrams between the rings.
  for (let i = 0; i < 8; i++) {
    g.save();
    g.translate(x, y);
    g.rotate((i * Math.PI) / 4 - 0.2);
    for (let k = 0; k < 3; k++) {
      // The bars lie at 0.8, 0.86 and 0.92 of the radius, between the inner ring at 0.74 and the
      // outer one.
      const py = -radius * (0.8 + k * 0.06);
      g.lineWidth = 1.3;
      g.beginPath();
      // Chance decides between a whole bar and a broken one, so signs can repeat. At a radius of
      // 36 the whole bar is 7.92 long and the gap 2.16.
      if (next() < 0.5) {
        g.moveTo(-radius * 0.11, py);
        g.lineTo(radius * 0.11, py);
      } else {
        g.moveTo(-radius * 0.11, py);
        g.lineTo(-radius * 0.03, py);
        g.moveTo(radius * 0.03, py);
        g.lineTo(radius * 0.11, py);
      }
      g.stroke();
    }
    g.restore();
  }
  g.fillStyle = '#ffffff';
  if (heart) stamp(g, heart, x, y, radius * 0.8, 0.4);
  for (let i = 0; i < 26; i++) {
    g.globalAlpha = 0.3 + next() * 0.7;
    const a = next() * Math.PI * 2;
    // Sparks lie from 0.7 to 1.9 radii out, so they spill well past the outer ring.
    const r = radius * (0.7 + next() * 1.2);
    g.beginPath();
    g.arc(x + Math.cos(a) * r, y + Math.sin(a) * r, 0.6 + next() * 1.4, 0, Math.PI * 2);
    g.fill();
  }
  g.restore();
}

/** Colours in place of a dress's own: light, middle and dark. */
export type Silks = [string, string, string];

/** The rune mistress: white and vermilion silk, gold in her hair, ribbons on the wind, a lotus of light. */
export function runeMistress(g: Ctx, silks?: Silks) {
  // Of the silks only the first two reach the sleeves; their top stays near white either way.
  const gauze = silks
    ? ['#fffdf8', '#f6f0f0', silks[0], silks[1]]
    : ['#fffdf8', '#f3ddd2', '#dc8f7c', '#c04c3a'];
  // Without silks each piece falls back on its own colours; pieces with fixed tones, such as the
  // bodice and the inner skirt, keep their white.
  const ribbon = (d: string) =>
    cloth(g, {
      d,
      tones: silks ?? ['#ff9c7c', '#d8503c', '#a82a22'],
      foldWidth: 3,
      trim: '#ffd9a0',
      trimWidth: 0.6,
    });
  // Ribbons and the long hair come first, so that the dress covers where they start.
  ribbon(
    'M150 180 C90 150 60 200 34 170 C24 158 18 150 12 156 C20 184 44 210 74 200 C104 190 126 186 150 204 Z',
  );
  ribbon(
    'M250 190 C310 170 330 230 362 214 C376 206 384 196 390 202 C384 232 350 250 324 240 C296 230 276 210 250 212 Z',
  );
  hair(
    g,
    'M176 60 C156 100 158 170 150 230 C146 262 136 280 126 292 C150 290 166 270 172 240 L230 240 C236 270 252 290 276 292 C262 278 256 262 252 230 C246 170 246 100 226 60 Z',
    [
      'M172 80 C162 140 166 200 150 270',
      'M230 80 C240 140 238 200 256 270',
      'M180 90 C172 150 174 200 164 260',
    ],
    '#17121a',
  );
  // Outer skirt
  cloth(g, {
    d: 'M166 232 C140 320 96 450 52 562 C80 558 100 576 130 580 C156 572 178 590 204 592 C232 588 254 574 280 582 C306 576 326 562 352 560 C306 450 260 320 236 232 Z',
    tones: silks ?? ['#e8604a', '#c03a2c', '#7d1a16'],
    clouds: '#f0bf6a',
    folds: [
      'M170 250 C146 350 112 470 84 566',
      'M180 250 C164 360 146 480 128 578',
      'M222 250 C240 360 262 480 282 580',
      'M232 250 C258 350 292 470 322 564',
    ],
    foldWidth: 9,
    trim: '#e6b85e',
  });
  // White fall of the inner skirt
  cloth(g, {
    d: 'M178 236 C166 340 150 470 142 578 C164 570 184 584 204 590 C224 584 244 572 266 580 C256 470 240 340 224 236 Z',
    tones: ['#fffaf2', '#f1e4da', '#c9a9a2'],
    folds: [
      'M188 250 C180 370 172 480 166 576',
      'M196 250 C194 370 192 480 190 584',
      'M206 250 C210 370 216 480 220 584',
      'M214 250 C224 370 236 480 244 574',
    ],
    foldWidth: 5,
  });
  cloth(g, {
    d: 'M192 256 C188 330 182 400 176 452 C190 462 212 462 226 452 C222 400 214 330 210 256 Z',
    tones: silks ?? ['#e05a44', '#b5352a', '#8a2018'],
    folds: ['M201 262 C200 330 200 400 201 456'],
    foldWidth: 4,
    trim: '#e6b85e',
    trimWidth: 1.2,
  });
  // Bodice
  cloth(g, {
    d: 'M168 134 C180 126 190 124 201 124 C212 124 222 126 234 134 C240 160 234 200 226 236 C210 244 192 244 176 236 C168 200 162 160 168 134 Z',
    tones: ['#fffaf4', '#efdfd4', '#d8bfb4'],
    folds: ['M182 160 C178 190 182 214 186 234', 'M220 160 C224 190 220 214 216 234'],
    foldWidth: 5,
  });
  skin(g, 'M184 120 C190 134 196 144 201 150 C206 144 212 134 218 120 Z', '#fff0e4', '#f4d0b8');
  cloth(g, {
    d: 'M214 118 L230 124 C224 144 214 164 206 180 L197 162 C206 148 211 132 214 118 Z',
    tones: silks ?? ['#f08a6c', '#c8402f'],
    trim: '#ffd98f',
    trimWidth: 0.9,
  });
  // Comes second, so it crosses over the other collar.
  cloth(g, {
    d: 'M188 118 L172 124 C180 152 196 182 212 212 L226 208 C208 178 194 148 188 118 Z',
    tones: silks ?? ['#f08a6c', '#c8402f'],
    trim: '#ffd98f',
    trimWidth: 0.9,
  });
  // Covers the waist, where bodice and skirts meet between 232 and 244.
  cloth(g, {
    d: 'M174 206 C192 214 212 214 230 206 L232 256 C212 266 192 266 172 256 Z',
    tones: silks ?? ['#d4523e', '#a52c20', '#7a1a14'],
    folds: ['M174 222 C192 230 212 230 230 222', 'M174 238 C192 246 212 246 230 238'],
    foldWidth: 3,
    trim: '#e6b85e',
    trimWidth: 1.4,
  });
  raise(g, { material: 'gold', bevel: 2, shadow: 1.6 }, (s) => stamp(s, 'lotus', 202, 233, 28));
  // Sleeves: gauze that falls from both arms
  cloth(g, {
    d: 'M232 132 C250 138 262 160 272 186 C284 210 296 220 310 224 C314 236 314 246 308 256 C318 310 312 366 292 408 C272 396 258 360 250 320 C244 280 238 230 234 196 C232 170 230 150 232 132 Z',
    tones: gauze,
    folds: [
      'M246 156 C262 210 284 270 288 396',
      'M242 190 C254 250 268 310 276 380',
      'M276 200 C296 240 306 300 300 380',
    ],
    foldWidth: 7,
    trim: '#e6b85e',
    trimWidth: 1.6,
  });
  cloth(g, {
    d: 'M170 132 C152 138 142 160 134 188 C128 206 122 212 114 210 C108 218 108 228 112 236 C98 290 98 350 114 396 C136 386 150 350 158 310 C166 270 170 230 172 196 C174 170 172 150 170 132 Z',
    tones: gauze,
    folds: [
      'M156 156 C144 210 124 270 122 386',
      'M160 190 C150 250 140 310 132 376',
      'M130 206 C114 240 106 300 110 370',
    ],
    foldWidth: 7,
    trim: '#e6b85e',
    trimWidth: 1.6,
  });
  // Hands follow the sleeves, so they lie over the cuffs.
  skin(
    g,
    'M112 212 C104 206 98 196 96 186 C96 180 101 180 103 185 C104 178 109 178 110 184 C113 179 117 181 117 187 C122 194 124 204 124 212 C120 217 116 216 112 212 Z',
    '#fff0e4',
    '#f0c2a8',
  );
  skin(
    g,
    'M306 226 C314 222 324 220 332 222 C336 224 334 229 328 229 C334 231 333 236 327 235 C330 239 326 242 321 239 C314 242 308 242 304 238 Z',
    '#fff0e4',
    '#f0c2a8',
  );
  // The lotus of light over her hand
  glow(g, 108, 138, 62, '#ff9cc4', 0.5);
  raise(
    g,
    {
      material: {
        tones: ['#7a1c4a', '#c8467a', '#f08ab0', '#ffc4d8', '#ffffff'],
        shine: 0.6,
        gloss: 16,
        rough: 0.05,
      },
      bevel: 4,
      tone: 0.25,
      shadow: 0,
    },
    (s) => stamp(s, 'lotus-flower', 108, 140, 46),
  );
  // Laid over the lotus, with no sign for its heart, as the flower already fills the middle.
  runes(g, 108, 138, 36, '#ffc2dc');
  // Neck, face, hair
  g.save();
  // Moves the base of the neck to the origin, scales and moves back: the head grows by 1.13 while
  // 201, 122 stays put. The face's centre rises from 78 to about 72.
  g.translate(201, 122);
  g.scale(1.13, 1.13);
  g.translate(-201, -122);
  skin(g, 'M193 96 L193 122 C198 130 206 130 211 122 L211 96 Z', '#f0c4aa', '#e0ac90');
  face(g, 202, 78, 0.96, true);
  // Comes after the face, so that the hair covers its edge and frames it.
  hair(
    g,
    'M181 84 C174 52 186 36 202 36 C218 36 230 52 223 84 C222 68 212 58 202 50 C192 58 182 68 181 84 Z',
    ['M202 38 C190 46 184 58 182 76', 'M202 38 C214 46 220 58 222 76'],
    '#17121a',
  );
  hair(g, 'M181 78 C175 104 180 140 172 170 C184 146 187 112 184 84 Z', [], '#17121a');
  hair(g, 'M223 78 C229 104 224 140 232 170 C220 146 217 112 220 84 Z', [], '#17121a');
  // Two high loops and a bun
  for (const side of [-1, 1]) {
    g.save();
    // Moves the axis of the head to 0, so that the scale mirrors around 202: the loops stand at
    // 185 and 219.
    g.translate(202, 0);
    g.scale(side, 1);
    g.strokeStyle = '#17121a';
    g.lineWidth = 9;
    g.beginPath();
    g.ellipse(17, 32, 11, 12, 0.45, 0, Math.PI * 2);
    g.stroke();
    g.strokeStyle = 'rgba(130,120,150,0.5)';
    g.lineWidth = 1;
    g.beginPath();
    g.ellipse(17, 32, 12, 13, 0.45, 3.4, 5.4);
    g.stroke();
    g.restore();
  }
  // Covers part of both loops, so the bun sits in front.
  hair(g, 'M190 40 C186 26 194 18 202 18 C210 18 218 26 214 40 Z', [], '#17121a');
  raise(g, { material: 'gold', bevel: 1.4, shadow: 1.4 }, (s) => {
    stamp(s, 'lotus-flower', 202, 32, 26);
    for (const side of [-1, 1]) {
      s.lineWidth = 1.8;
      s.beginPath();
      s.moveTo(202 + side * 14, 38);
      s.lineTo(202 + side * 44, 28);
      s.stroke();
      // Four beads hang 6 apart, from 33 to 51, just inside the pin's tip at 44.
      for (let i = 0; i < 4; i++) {
        s.beginPath();
        s.arc(202 + side * 42, 33 + i * 6, 1.9, 0, Math.PI * 2);
        s.fill();
      }
    }
  });
  raise(g, { material: 'ruby', bevel: 2, shadow: 0 }, (s) => {
    s.beginPath();
    s.arc(202, 33, 3, 0, Math.PI * 2);
    s.fill();
  });
  g.restore();
}
