/*
 * Paints chat faces from a table of looks, each made of eyes, a mouth and a mood. The painter
 * scales the context to a grid of 100 units with the origin in the middle, draws the head, sets
 * the ink and line style, and then adds both eyes, the mouth and the mood on top. The part
 * painters rely on that grid and ink, so they make sense only after this setup.
 */
import type { Ctx } from '../paint/board';
import { stamp } from '../paint/ornaments';

// Chat faces: round little fellows of polished amber, put together from eyes, a mouth and a mood.

type Eyes =
  | 'dots'
  | 'arcs'
  | 'wink'
  | 'shut'
  | 'wide'
  | 'stars'
  | 'hearts'
  | 'crosses'
  | 'sly'
  | 'sad'
  | 'angry'
  | 'lines';
type Mouth =
  | 'smile'
  | 'grin'
  | 'laugh'
  | 'o'
  | 'flat'
  | 'frown'
  | 'tongue'
  | 'teeth'
  | 'kiss'
  | 'wave'
  | 'smirk'
  | 'cry';
type Mood = '' | 'blush' | 'tears' | 'sweat' | 'vein' | 'sleep' | 'mask' | 'cold' | 'glasses' | 'money';

/** In the order of the face picker. */
export const faceLooks: [Eyes, Mouth, Mood][] = [
  ['dots', 'smile', ''],
  ['arcs', 'grin', ''],
  ['arcs', 'laugh', 'tears'],
  ['hearts', 'grin', 'blush'],
  ['wink', 'tongue', ''],
  ['shut', 'smile', 'blush'],
  ['stars', 'laugh', ''],
  ['sly', 'smirk', ''],
  ['wide', 'o', ''],
  ['dots', 'flat', 'sweat'],
  ['sad', 'frown', ''],
  ['sad', 'cry', 'tears'],
  ['angry', 'teeth', ''],
  ['angry', 'frown', 'vein'],
  ['crosses', 'wave', ''],
  ['lines', 'o', 'sleep'],
  ['lines', 'flat', ''],
  ['wink', 'kiss', 'blush'],
  ['dots', 'smile', 'glasses'],
  ['arcs', 'smile', 'money'],
  ['wide', 'wave', 'cold'],
  ['sly', 'teeth', 'vein'],
  ['shut', 'frown', 'sweat'],
  ['wide', 'laugh', ''],
  ['lines', 'smirk', 'sweat'],
  ['dots', 'o', 'blush'],
  ['arcs', 'tongue', 'tears'],
  ['crosses', 'tongue', 'cold'],
  ['hearts', 'kiss', ''],
  ['stars', 'grin', 'money'],
  ['sad', 'wave', 'sweat'],
  ['angry', 'laugh', 'vein'],
  ['shut', 'kiss', ''],
  ['wide', 'teeth', 'sweat'],
  ['sly', 'grin', 'glasses'],
  ['dots', 'frown', 'cold'],
  ['lines', 'smile', 'blush'],
  ['wink', 'grin', ''],
  ['dots', 'flat', 'mask'],
  ['arcs', 'laugh', 'blush'],
];

/**
 * Draws one eye; side is -1 for the left and 1 for the right. Kinds that break leave a path for
 * the stroke at the end, the others paint themselves and return. Some change the fill, so the
 * caller wraps each call in save and restore.
 */
function eye(g: Ctx, kind: Eyes, side: number) {
  const x = side * 17;
  g.beginPath();
  const left = side < 0;
  switch (kind) {
    case 'dots':
      g.ellipse(x, -8, 5.4, 7, 0, 0, Math.PI * 2);
      g.fill();
      g.fillStyle = '#ffffff';
      g.beginPath();
      // The glint sits to the right of the middle in both eyes, so the light seems to come from
      // one side.
      g.arc(x + 1.8, -10.6, 2, 0, Math.PI * 2);
      g.fill();
      return;
    case 'wide':
      g.fillStyle = '#fffdf6';
      g.arc(x, -9, 10, 0, Math.PI * 2);
      g.fill();
      g.stroke();
      g.fillStyle = '#3a1a08';
      g.beginPath();
      g.arc(x, -9, 4, 0, Math.PI * 2);
      g.fill();
      return;
    case 'arcs':
      // Canvas angles grow clockwise, so 1.12 to 1.88 pi is the top of the circle and gives an
      // arch; the shut eye below uses the bottom of it.
      g.arc(x, -4, 8, Math.PI * 1.12, Math.PI * 1.88);
      break;
    case 'shut':
      g.arc(x, -12, 8, Math.PI * 0.12, Math.PI * 0.88);
      break;
    case 'wink':
      // Only the left eye is handed on as a dot; the right one goes on to the arch.
      if (left) return eye(g, 'dots', side);
      g.arc(x, -4, 8, Math.PI * 1.12, Math.PI * 1.88);
      break;
    case 'lines':
      g.moveTo(x - 8, -8);
      g.lineTo(x + 8, -8);
      break;
    case 'crosses':
      g.moveTo(x - 6, -14);
      g.lineTo(x + 6, -2);
      g.moveTo(x + 6, -14);
      g.lineTo(x - 6, -2);
      break;
    case 'sly':
      g.moveTo(x - 9, -11);
      g.lineTo(x + 9, -11);
      g.stroke();
      g.beginPath();
      // From 0 to pi is the lower half of the circle, so the eye hangs under the lid line.
      g.arc(x + 3, -9, 4.6, 0, Math.PI);
      g.fill();
      return;
    case 'sad':
    case 'angry': {
      // Tilts the brow in mirrored ways. For a sad left eye it is -5: the outer end lies at y -15
      // and the inner at -25, so the brows rise to the middle. Angry turns the sign and they fall
      // to it.
      const tilt = (kind === 'sad' ? 1 : -1) * 5 * side;
      g.moveTo(x - 9, -20 - tilt);
      g.lineTo(x + 9, -20 + tilt);
      g.stroke();
      // The brow is already stroked here, because the dot starts a new path.
      return eye(g, 'dots', side);
    }
    case 'stars':
      g.fillStyle = '#c0301c';
      return stamp(g, 'round-star', x, -9, 25);
    case 'hearts':
      g.fillStyle = '#e0302c';
      return stamp(g, 'hearts', x, -8, 24);
  }
  g.stroke();
}

/**
 * The stroke at the end outlines whatever path a case leaves behind, so the fill colour and the
 * remaining path together decide the look.
 */
function mouthOf(g: Ctx, kind: Mouth) {
  g.beginPath();
  switch (kind) {
    case 'smile':
      g.arc(0, 8, 15, Math.PI * 0.15, Math.PI * 0.85);
      break;
    case 'smirk':
      g.moveTo(-10, 20);
      g.quadraticCurveTo(6, 24, 15, 11);
      break;
    case 'flat':
      g.moveTo(-12, 20);
      g.lineTo(12, 20);
      break;
    case 'frown':
      // The top of a circle centred low, at y 30, gives a mouth with its corners down.
      g.arc(0, 30, 13, Math.PI * 1.18, Math.PI * 1.82);
      break;
    case 'wave':
      g.moveTo(-16, 20);
      g.bezierCurveTo(-9, 10, -5, 28, 2, 19);
      g.bezierCurveTo(7, 12, 10, 26, 16, 18);
      break;
    case 'kiss':
      g.arc(2, 15, 4.4, -Math.PI * 0.6, Math.PI * 0.5);
      // Canvas joins the two bows with a line, but the first ends at y 19.4 and this one starts at
      // 18.6, so they read as one pair of lips.
      g.arc(2, 23, 4.4, -Math.PI * 0.5, Math.PI * 0.6);
      break;
    case 'o':
      g.fillStyle = '#7a1c10';
      g.ellipse(0, 20, 7, 9, 0, 0, Math.PI * 2);
      g.fill();
      break;
    case 'teeth':
      g.fillStyle = '#fffdf6';
      g.roundRect(-16, 11, 32, 15, 5);
      g.fill();
      // These lines join the path of the filled box, so a single stroke draws both its edge and
      // the gaps between the teeth.
      g.moveTo(-16, 18.5);
      g.lineTo(16, 18.5);
      for (const x of [-8, 0, 8]) {
        g.moveTo(x, 11);
        g.lineTo(x, 26);
      }
      break;
    case 'cry':
      g.fillStyle = '#7a1c10';
      g.arc(0, 30, 13, Math.PI, 0);
      // The arc runs over the top from left to right; closing it adds the flat lower lip.
      g.closePath();
      g.fill();
      break;
    default:
      // A wide open mouth; with teeth for a grin, with a tongue for the rest.
      g.fillStyle = '#7a1c10';
      g.moveTo(-19, 8);
      g.quadraticCurveTo(0, 13, 19, 8);
      // The mouth of a grin reaches down to y 29, the others to 36.
      g.quadraticCurveTo(16, kind === 'grin' ? 29 : 36, 0, kind === 'grin' ? 29 : 36);
      g.quadraticCurveTo(-16, kind === 'grin' ? 29 : 36, -19, 8);
      g.fill();
      g.save();
      g.clip();
      g.fillStyle = kind === 'grin' ? '#fffdf6' : '#ef6a5a';
      // The clip trims this plain box to the mouth. Teeth fill y 8 to 17; the tongue starts at 24
      // and is cut off at the lower lip.
      g.fillRect(-20, kind === 'grin' ? 8 : 24, 40, kind === 'grin' ? 9 : 14);
      g.restore();
      if (kind === 'tongue') {
        g.fillStyle = '#ef6a5a';
        g.beginPath();
        g.roundRect(-7, 24, 15, 19, 7);
        g.fill();
      }
      // Empties the path, so that the last stroke adds no outline to an open mouth.
      g.beginPath();
  }
  g.stroke();
}

/**
 * Runs after the eyes and the mouth, so that glasses and mask can cover them. A look has one mood,
 * so at most one of these branches paints, although the fill colour changes in between.
 */
function moodOf(g: Ctx, mood: Mood) {
  if (mood === 'blush')
    for (const side of [-1, 1]) {
      const red = g.createRadialGradient(side * 28, 8, 0, side * 28, 8, 11);
      red.addColorStop(0, 'rgba(240,70,60,0.75)');
      red.addColorStop(1, 'rgba(240,70,60,0)');
      g.fillStyle = red;
      g.fillRect(side * 28 - 11, -3, 22, 22);
    }
  g.fillStyle = '#6fc8ff';
  if (mood === 'tears') for (const side of [-1, 1]) stamp(g, 'drop', side * 27, 12, 26);
  if (mood === 'sweat') stamp(g, 'drop', 33, -22, 26);
  if (mood === 'cold') stamp(g, 'snowflake-2', 30, -30, 30);
  g.fillStyle = '#d0241c';
  if (mood === 'vein') stamp(g, 'crossed-slashes', 29, -28, 28);
  g.fillStyle = '#f7e2a0';
  if (mood === 'money') stamp(g, 'two-coins', 30, 30, 32);
  g.fillStyle = '#dfe9ff';
  if (mood === 'sleep') stamp(g, 'sleepy', 30, -28, 34);
  if (mood === 'glasses') {
    g.fillStyle = '#15151c';
    for (const side of [-1, 1]) {
      g.beginPath();
      g.roundRect(side * 18 - 13, -18, 26, 19, 7);
      g.fill();
    }
    // The lenses start 5 from the middle and the bridge reaches 8 to each side, so they overlap
    // and show no gap.
    g.fillRect(-8, -14, 16, 4);
  }
  if (mood === 'mask') {
    g.fillStyle = '#eef4f4';
    g.beginPath();
    g.roundRect(-24, 4, 48, 32, 12);
    g.fill();
    g.stroke();
  }
}

/**
 * Shifts and scales g without undoing it, so the caller must not expect its old coordinates
 * afterwards.
 */
export function chatFace(g: Ctx, w: number, h: number, look: (typeof faceLooks)[number]) {
  const [eyes, mouth, mood] = look;
  g.translate(w / 2, h / 2 + 1);
  // From here on the head has radius 44 in a field of 100, at whatever size; unequal w and h
  // stretch it.
  g.scale(w / 100, h / 100);
  const body = g.createRadialGradient(-14, -20, 4, 0, 0, 46);
  body.addColorStop(0, '#fff0a8');
  body.addColorStop(0.5, '#ffc53d');
  body.addColorStop(1, '#d9780f');
  // Keeps the shadow to the head; without the restore each later part would throw one too.
  g.save();
  g.shadowColor = 'rgba(0,0,0,0.7)';
  g.shadowBlur = 5;
  g.shadowOffsetY = 2;
  g.fillStyle = body;
  g.beginPath();
  g.arc(0, 0, 44, 0, Math.PI * 2);
  g.fill();
  g.restore();
  // A knot of hair, as every young hero wears it.
  g.fillStyle = '#2a1512';
  g.beginPath();
  g.ellipse(0, -45, 9, 5.4, 0, 0, Math.PI * 2);
  g.fill();
  // The eyes, the mouth and the edge of the mask take this ink and line style as their default.
  g.strokeStyle = g.fillStyle = '#4a1d08';
  g.lineWidth = 4.4;
  g.lineCap = g.lineJoin = 'round';
  for (const side of [-1, 1]) {
    g.save();
    eye(g, eyes, side);
    g.restore();
  }
  g.save();
  mouthOf(g, mouth);
  g.restore();
  moodOf(g, mood);
}
