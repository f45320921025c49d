/*
 * Draws landscape props as canvas paths. The pagoda, pavilion, pine, crane and swordsman are laid
 * out in fixed local units around an origin, and `at` moves, scales and if asked mirrors that
 * origin onto the sheet. The plum branch and the petals skip `at` and work in the caller's
 * coordinates. Paint order stands in for depth throughout, so later shapes cover earlier ones.
 * Where chance is used, the values come from one sequence per call, so adding or removing a
 * `next()` shifts the values after it.
 */
import type { Ctx } from '../paint/board';
import { random } from '../paint/noise';
import { fade, mix } from '../theme';

// Things that stand in a landscape, drawn with the brush: each in its own small measure, its foot at 0, 0.

function at(g: Ctx, x: number, y: number, scale: number, draw: () => void, flip = false) {
  // Styles set inside `draw` end with the matching restore, so a prop need not clean up fills,
  // line widths or caps for the next one.
  g.save();
  // Moving before scaling keeps x and y in the caller's units; the other way round, they would be
  // multiplied by the scale too.
  g.translate(x, y);
  // A negative x scale mirrors the drawing about its own origin, so a flipped prop keeps its foot
  // at the same x.
  g.scale(flip ? -scale : scale, scale);
  draw();
  g.restore();
}

/** A curved roof with rising corners; its ridge at y, its eaves below. */
function roof(g: Ctx, y: number, half: number, height: number, tone: string, rim: string) {
  g.beginPath();
  g.moveTo(-half * 0.3, y);
  // Each side sags to 0.72 of the height and then climbs to a corner at 0.34. With half 16 and
  // height 7.5, the slope bottoms out 5.4 below the ridge and the corner sits 2.55 below it, 20.48
  // out from the middle.
  g.quadraticCurveTo(-half * 0.5, y + height * 0.72, -half * 1.08, y + height * 0.72);
  g.quadraticCurveTo(-half * 1.2, y + height * 0.66, -half * 1.28, y + height * 0.34);
  g.quadraticCurveTo(-half * 1.22, y + height, -half * 0.9, y + height);
  g.lineTo(half * 0.9, y + height);
  g.quadraticCurveTo(half * 1.22, y + height, half * 1.28, y + height * 0.34);
  g.quadraticCurveTo(half * 1.2, y + height * 0.66, half * 1.08, y + height * 0.72);
  g.quadraticCurveTo(half * 0.5, y + height * 0.72, half * 0.3, y);
  g.closePath();
  g.fillStyle = tone;
  g.fill();
  g.strokeStyle = rim;
  g.lineWidth = 0.7;
  g.stroke();
  g.strokeStyle = fade('#000000', 0.25);
  g.lineWidth = 0.5;
  // Nine ribs fan out as i / 4 runs from -1 to 1. With half 16, the outermost starts 4.8 from the
  // middle, at the end of the ridge, and stops at 14.08, just inside the lower edge at 14.4.
  for (let i = -4; i <= 4; i++) {
    g.beginPath();
    g.moveTo((i / 4) * half * 0.3, y + 0.6);
    g.quadraticCurveTo((i / 4) * half * 0.5, y + height * 0.6, (i / 4) * half * 0.88, y + height * 0.95);
    g.stroke();
  }
}

/** A tower of several storeys with light in its windows, 100 high with five. */
export function pagoda(
  g: Ctx,
  x: number,
  y: number,
  scale: number,
  options: { storeys?: number; haze?: string; fog?: number } = {},
) {
  const { storeys = 5, haze = '#5f8791', fog = 0 } = options;
  // `fog` is the share of haze mixed into the dark parts. The rim takes only 0.6 of it and the
  // windows 0.4, so at fog 0.12 they get 0.072 and 0.048 and stand out longer than the walls.
  const tone = mix('#15161d', haze, fog);
  const wall = mix('#3a1c16', haze, fog);
  const rim = mix('#b8a678', haze, fog * 0.6);
  at(g, x, y, scale, () => {
    let foot = 0;
    for (let i = 0; i < storeys; i++) {
      // Each storey is narrower and lower than the one beneath: half goes 16, 13.9, 11.8, 9.7, 7.6
      // and tall goes 17, 15.7, 14.4, 13.1, 11.8. Half turns negative at i = 8, so eight storeys
      // is the most this taper carries.
      const half = 16 - i * 2.1;
      const tall = 17 - i * 1.3;
      g.fillStyle = wall;
      g.fillRect(-half * 0.72, foot - tall, half * 1.44, tall);
      g.fillStyle = mix('#ffc66b', haze, fog * 0.4);
      g.shadowColor = fade('#ff9d3c', 1 - fog * 0.5);
      // Canvas shadows ignore the current transform, so the blur has to be scaled by hand to keep
      // its proportion to the tower.
      g.shadowBlur = 8 * scale;
      const windows = 3;
      // The windows start at -0.5, -0.1 and 0.3 of half and are 0.2 wide, which centres the row
      // between -0.5 and 0.5.
      for (let k = 0; k < windows; k++)
        g.fillRect(-half * 0.5 + k * half * 0.4, foot - tall * 0.56, half * 0.2, tall * 0.5);
      // Without this reset the roof and the next wall would glow like the windows.
      g.shadowBlur = 0;
      // The ridge lies 3 above the wall and the roof is 7.5 deep, so the eaves hang 4.5 down over
      // the wall just painted.
      roof(g, foot - tall - 3, half, 7.5, tone, rim);
      // `foot` climbs as a negative y. After the first storey it is -18.6 while that roof's ridge
      // is at -20, so the next wall overlaps the ridge and leaves no gap. After five storeys it is
      // -80, where the spire begins.
      foot -= tall + 1.6;
    }
    g.strokeStyle = rim;
    g.lineWidth = 1.2;
    g.beginPath();
    g.moveTo(0, foot);
    g.lineTo(0, foot - 14);
    g.stroke();
    g.fillStyle = rim;
    for (let i = 0; i < 3; i++) {
      g.beginPath();
      // Three rings get smaller up the spire: radii 2.2, 1.7 and 1.2 at 4, 7.4 and 10.8 above its
      // base.
      g.ellipse(0, foot - 4 - i * 3.4, 2.2 - i * 0.5, 0.9, 0, 0, Math.PI * 2);
      g.fill();
    }
  });
}

/** An open pavilion on pillars, with a lantern in it. */
export function pavilion(
  g: Ctx,
  x: number,
  y: number,
  scale: number,
  options: { haze?: string; fog?: number } = {},
) {
  const { haze = '#5f8791', fog = 0 } = options;
  const tone = mix('#15161d', haze, fog);
  const rim = mix('#b8a678', haze, fog * 0.6);
  at(g, x, y, scale, () => {
    // The glow is laid down first so that the pillars stand dark against it. Its circle of radius
    // 22 fits inside the rectangle below and fades to zero alpha, so no square edge shows.
    const light = g.createRadialGradient(0, -12, 0, 0, -12, 22);
    light.addColorStop(0, fade('#ffb757', 0.85));
    light.addColorStop(1, fade('#ff9a3c', 0));
    g.fillStyle = light;
    g.fillRect(-24, -34, 48, 44);
    g.fillStyle = mix('#4a1d15', haze, fog);
    // The pillars reach up to -21, exactly where the lower roof ends (-34 + 13).
    for (const px of [-13, -5, 4, 12]) g.fillRect(px, -21, 1.6, 21);
    g.fillRect(-17, -3, 34, 1.4);
    g.fillRect(-19, 0, 38, 2.6);
    roof(g, -34, 16, 13, tone, rim);
    // The upper roof spans -43 to -34, so it rests on the ridge of the lower one.
    roof(g, -43, 8, 9, tone, rim);
    g.fillStyle = rim;
    g.beginPath();
    g.arc(0, -44.5, 1.6, 0, Math.PI * 2);
    g.fill();
  });
}

/** An old pine that leans out over the rock: a bent trunk and clouds of needles. */
export function pine(
  g: Ctx,
  x: number,
  y: number,
  scale: number,
  options: { flip?: boolean; seed?: number; light?: string; dark?: string } = {},
) {
  const { flip, seed = 3, light = '#6f8a74', dark = '#0c1a1d' } = options;
  // Limbs are fixed; only the needles draw from this sequence, so the seed changes the foliage and
  // not the shape of the tree.
  const next = random(seed);
  at(
    g,
    x,
    y,
    scale,
    () => {
      g.strokeStyle = '#0e1114';
      g.lineCap = 'round';
      // Each row holds a start point, a curve control point, an end point and a line width. The
      // second row starts where the first ends, which makes them one trunk that thins from 6 to 4.
      const limbs: [number, number, number, number, number, number, number][] = [
        [0, 2, 6, -26, 24, -44, 6],
        [24, -44, 38, -56, 40, -74, 4],
        [14, -34, 34, -36, 56, -44, 3],
        [28, -48, 14, -60, 2, -62, 2.6],
        [40, -70, 56, -76, 70, -72, 2.2],
      ];
      for (const [x0, y0, cx, cy, x1, y1, width] of limbs) {
        g.lineWidth = width;
        g.beginPath();
        g.moveTo(x0, y0);
        g.quadraticCurveTo(cx, cy, x1, y1);
        g.stroke();
      }
      // Each row is a centre and a radius. They are placed by hand to cover the limbs, so moving a
      // limb means moving its clouds too.
      const clouds: [number, number, number][] = [
        [60, -46, 22],
        [42, -82, 22],
        [0, -66, 18],
        [72, -74, 17],
        [22, -58, 14],
        [40, -48, 12],
      ];
      for (const [cx, cy, r] of clouds) {
        // Needles: fans of fine strokes, dark below and lit above.
        for (let pass = 0; pass < 2; pass++) {
          g.lineWidth = pass ? 0.5 : 0.9;
          // The stroke count grows with the radius: 242 strokes in each pass for r = 22, and 132
          // for r = 12.
          for (let i = 0; i < r * 11; i++) {
            const a = next() * Math.PI * 2;
            // The square root spreads the strokes evenly over the disc; a plain random distance
            // would crowd them in the middle. A draw of 0.25 gives half the radius.
            const d = Math.sqrt(next()) * r;
            // The disc is stretched sideways and flattened, so a cloud with r = 22 reaches 27.5 to
            // each side but only 7.92 up and down.
            const px = cx + Math.cos(a) * d * 1.25;
            const py = cy + Math.sin(a) * d * 0.36 - pass * 1.6;
            // Needles point upwards, since y grows downwards, and lean at most 1.2 radians to
            // either side.
            const fan = -Math.PI / 2 + (next() - 0.5) * 2.4;
            // The light pass takes one more random value per stroke than the dark one. It is also
            // finer and sits 1.6 higher, which leaves the dark strokes showing underneath.
            g.strokeStyle = pass ? fade(light, 0.25 + next() * 0.5) : dark;
            g.beginPath();
            g.moveTo(px, py);
            g.lineTo(px + Math.cos(fan) * 3.6, py + Math.sin(fan) * 3.2);
            g.stroke();
          }
        }
      }
    },
    flip,
  );
}

/** A crane in flight, heading right; 60 wide. */
export function crane(
  g: Ctx,
  x: number,
  y: number,
  scale: number,
  options: { lift?: number; flip?: boolean; tone?: string } = {},
) {
  const { lift = 1, flip, tone = '#e9efe9' } = options;
  at(
    g,
    x,
    y,
    scale,
    () => {
      const wing = (side: number, far: boolean) => {
        // `lift` scales only the heights of the wing. At 1 the near tip is at -25 and the far one
        // at -20; at 0 both wings would lie flat.
        const up = lift * (far ? 0.8 : 1);
        g.beginPath();
        g.moveTo(5, -1);
        // `side` shifts just the leading edge, by up to 5 units, so the two wings spread apart
        // while sharing the shoulder, the tip and the trailing edge.
        g.quadraticCurveTo(2 - side * 3, -13 * up, -8 - side * 5, -21 * up);
        g.quadraticCurveTo(-16 - side * 4, -26 * up, -25, -25 * up);
        g.quadraticCurveTo(-19, -19 * up, -16, -13 * up);
        g.quadraticCurveTo(-12, -5 * up, -7, 1);
        g.closePath();
        g.fillStyle = far ? mix(tone, '#5a7480', 0.45) : tone;
        g.fill();
        // Black flight feathers.
        g.beginPath();
        // This retraces the wing's trailing edge and comes back along a slightly different curve,
        // which leaves a thin dark sliver. Change both paths together or the sliver will part from
        // the wing.
        g.moveTo(-25, -25 * up);
        g.quadraticCurveTo(-19, -19 * up, -16, -13 * up);
        g.quadraticCurveTo(-12, -5 * up, -7, 1);
        g.quadraticCurveTo(-13, -6 * up, -17.5, -16 * up);
        g.closePath();
        g.fillStyle = '#1b2630';
        g.fill();
      };
      // The far wing goes under the body, and the near wing is painted last, over it.
      wing(1, true);
      g.fillStyle = tone;
      g.beginPath();
      g.moveTo(-11, 1);
      g.quadraticCurveTo(0, -5, 9, -2);
      g.quadraticCurveTo(17, -3, 25, -7);
      g.lineTo(26, -6);
      g.quadraticCurveTo(18, -0.5, 9, 2);
      g.quadraticCurveTo(0, 4.5, -11, 1);
      g.fill();
      g.strokeStyle = '#2a3138';
      g.lineWidth = 0.7;
      g.beginPath();
      // Legs and beak share one path; the second `moveTo` keeps them from being joined by a line.
      g.moveTo(-9, 1);
      g.lineTo(-25, 4);
      g.moveTo(25.5, -6.6);
      g.lineTo(32, -8);
      g.stroke();
      g.fillStyle = '#d0402c';
      g.beginPath();
      g.arc(25, -7.2, 1.1, 0, Math.PI * 2);
      g.fill();
      wing(-1, false);
    },
    flip,
  );
}

/**
 * Paints one flower of radius about r. Five petals sit 72 degrees apart with centres 0.55 r out
 * and radii of 0.52 r, so neighbours overlap and the tips reach 1.07 r. The petals go round from
 * `turn`, each over the one before, and the yellow dots come last to cover the point where they
 * meet.
 */
function blossom(g: Ctx, x: number, y: number, r: number, turn: number, tint: string) {
  for (let i = 0; i < 5; i++) {
    const a = turn + (i * Math.PI * 2) / 5;
    const [px, py] = [x + Math.cos(a) * r * 0.55, y + Math.sin(a) * r * 0.55];
    // The gradient starts at the flower's centre, not the petal's, so every petal darkens towards
    // the middle. That start point, 0.55 r away, lies inside the 0.75 r outer circle, which keeps
    // the colour defined all over the petal.
    const petal = g.createRadialGradient(x, y, 0, px, py, r * 0.75);
    petal.addColorStop(0, mix(tint, '#5a0d12', 0.5));
    petal.addColorStop(0.5, tint);
    petal.addColorStop(1, mix(tint, '#ffe8dc', 0.55));
    g.fillStyle = petal;
    g.beginPath();
    g.arc(px, py, r * 0.52, 0, Math.PI * 2);
    g.fill();
  }
  g.fillStyle = '#ffe08a';
  for (let i = 0; i < 6; i++) {
    // Six steps of 1.05 radians come to 6.3, almost exactly a full turn, so the dots are evenly
    // spaced.
    const a = turn + i * 1.05;
    g.beginPath();
    g.arc(x + Math.cos(a) * r * 0.3, y + Math.sin(a) * r * 0.3, r * 0.08, 0, Math.PI * 2);
    g.fill();
  }
}

/** A branch of plum in bloom, growing from x, y in the direction `angle`. */
export function plumBranch(
  g: Ctx,
  x: number,
  y: number,
  length: number,
  angle: number,
  options: { seed?: number; tint?: string } = {},
) {
  const { seed = 5, tint = '#d8433c' } = options;
  const next = random(seed);
  // Flowers are collected while the wood grows and painted afterwards; painted on the spot, they
  // would be crossed by later twigs.
  const flowers: [number, number, number][] = [];
  // Walks five short segments from the start point and may call itself at each joint for a side
  // twig. Depth runs from 0 to 3, which bounds the recursion.
  const grow = (x0: number, y0: number, long: number, a: number, width: number, depth: number) => {
    let [px, py, turn] = [x0, y0, a];
    const joints = 5;
    for (let i = 0; i < joints; i++) {
      // The bend adds up along the branch, by at most 0.31 radians per joint, so it wanders
      // instead of jittering around a straight line.
      turn += (next() - 0.5) * 0.62;
      const [qx, qy] = [px + (Math.cos(turn) * long) / joints, py + (Math.sin(turn) * long) / joints];
      g.strokeStyle = '#0f0b0e';
      g.lineCap = 'round';
      // The width tapers from full at the first segment to 0.52 of it at the fifth.
      g.lineWidth = width * (1 - (i / joints) * 0.6);
      g.beginPath();
      g.moveTo(px, py);
      g.lineTo(qx, qy);
      g.stroke();
      g.strokeStyle = 'rgba(196,180,150,0.35)';
      g.lineWidth = width * 0.2;
      g.beginPath();
      g.moveTo(px, py - width * 0.3);
      g.lineTo(qx, qy - width * 0.2);
      g.stroke();
      [px, py] = [qx, qy];
      // A twig gets 0.42 to 0.64 of its parent's length and half its width. A 400 long branch is
      // 13.6 wide, so its first twigs are 168 to 256 long and 6.8 wide.
      if (depth < 3 && next() < 0.72)
        grow(
          px,
          py,
          long * (0.42 + next() * 0.22),
          turn + (next() < 0.5 ? -1 : 1) * (0.5 + next() * 0.5),
          width * 0.5,
          depth + 1,
        );
      // Some are still buds.
      const size = next() < 0.4 ? 0.006 + next() * 0.004 : 0.014 + next() * 0.013;
      // The main stem bears no flowers. Their size follows the length of the whole branch, not of
      // the twig: for 400, buds have a radius of 2.4 to 4 and open flowers 5.6 to 10.8.
      if (depth > 0 && next() < 0.6)
        flowers.push([px + (next() - 0.5) * 10, py + (next() - 0.5) * 10, length * size]);
    }
  };
  grow(x, y, length, angle, length * 0.034, 0);
  for (const [fx, fy, r] of flowers) blossom(g, fx, fy, r, next() * 6, mix(tint, '#5c1420', next() * 0.55));
}

/** Petals on the wind. */
export function petals(g: Ctx, w: number, h: number, count: number, seed = 9, tint = '#e0564a') {
  const next = random(seed);
  for (let i = 0; i < count; i++) {
    // Multiplying two random values favours small petals, within 2.4 to 11.4.
    const size = 2.4 + next() * next() * 9;
    g.save();
    g.translate(next() * w, next() * h);
    g.rotate(next() * 6);
    // The squeeze comes after the rotation, so it narrows the petal across its own axis, as if it
    // were tilted away.
    g.scale(1, 0.4 + next() * 0.4);
    g.globalAlpha = 0.4 + next() * 0.5;
    // The nearest ones are out of focus.
    if (size > 8) g.filter = 'blur(2px)';
    g.fillStyle = mix(tint, '#ffc9b4', next() * 0.6);
    g.beginPath();
    g.moveTo(-size, 0);
    g.quadraticCurveTo(0, -size * 0.9, size, -size * 0.12);
    g.quadraticCurveTo(size * 0.8, size * 0.1, size, size * 0.2);
    g.quadraticCurveTo(0, size * 0.9, -size, 0);
    g.fill();
    g.restore();
  }
}

/** A swordsman seen from behind on a height, his red cloak on the wind; 100 high. */
export function swordsman(g: Ctx, x: number, y: number, scale: number, rim = '#fff0c8') {
  at(g, x, y, scale, () => {
    // Fills whatever path is current, so the outline has to be built just before the call.
    const fillWith = (top: string, bottom: string, y0: number, y1: number) => {
      const tone = g.createLinearGradient(0, y0, 6, y1);
      tone.addColorStop(0, top);
      tone.addColorStop(1, bottom);
      g.fillStyle = tone;
      g.fill();
    };
    // The sword, held low behind him.
    g.strokeStyle = '#dfe8ea';
    g.lineWidth = 1.1;
    g.beginPath();
    g.moveTo(11, -47);
    g.lineTo(27, -8);
    g.stroke();
    g.strokeStyle = '#caa052';
    g.lineWidth = 1.8;
    g.beginPath();
    g.moveTo(8.6, -53);
    g.lineTo(11, -47);
    g.moveTo(8.4, -46);
    g.lineTo(13.4, -48);
    g.stroke();
    // The robe.
    g.beginPath();
    g.moveTo(-7, -75);
    g.quadraticCurveTo(-8, -62, -5.5, -53);
    g.quadraticCurveTo(-12, -30, -25, -7);
    g.quadraticCurveTo(-17, -6, -13, -1);
    g.quadraticCurveTo(-8, -5, -4, 0);
    g.quadraticCurveTo(1, -3, 5, 0);
    g.quadraticCurveTo(8, -2, 10, -1);
    g.quadraticCurveTo(9, -30, 6, -53);
    g.quadraticCurveTo(9, -64, 8, -75);
    g.closePath();
    fillWith('#2b3440', '#0c1117', -75, 0);
    g.strokeStyle = 'rgba(150,175,185,0.3)';
    g.lineWidth = 0.6;
    // Each pair gives the x of a fold at the waist and at the hem, where the folds spread out.
    for (const [tx, bx] of [
      [-3, -16],
      [-1, -8],
      [2, -1],
      [4, 5],
    ]) {
      g.beginPath();
      g.moveTo(tx, -50);
      g.quadraticCurveTo(tx, -28, bx, -3);
      g.stroke();
    }
    // The sleeve on the sword's side.
    g.beginPath();
    g.moveTo(6, -75);
    g.quadraticCurveTo(14, -68, 14, -56);
    g.quadraticCurveTo(15, -48, 17, -42);
    g.quadraticCurveTo(10, -42, 6, -48);
    g.quadraticCurveTo(5, -60, 4, -70);
    g.closePath();
    fillWith('#36424f', '#141b22', -75, -42);
    // The cloak, in three waves.
    const cloak = () => {
      g.beginPath();
      g.moveTo(7, -77);
      g.quadraticCurveTo(-8, -79, -22, -70);
      g.quadraticCurveTo(-40, -58, -56, -62);
      g.quadraticCurveTo(-66, -65, -76, -58);
      g.quadraticCurveTo(-64, -55, -60, -47);
      g.quadraticCurveTo(-52, -36, -40, -36);
      g.quadraticCurveTo(-36, -26, -27, -22);
      g.quadraticCurveTo(-14, -22, -6, -38);
      g.quadraticCurveTo(3, -56, 7, -77);
      g.closePath();
    };
    cloak();
    // Light and dark stops alternate along a line from the shoulder to the trailing end, so one
    // fill already reads as waves.
    const silk = g.createLinearGradient(6, -78, -66, -34);
    silk.addColorStop(0, '#e2553a');
    silk.addColorStop(0.3, '#a82a1e');
    silk.addColorStop(0.5, '#cf4230');
    silk.addColorStop(0.72, '#7c1814');
    silk.addColorStop(1, '#c23a2a');
    g.fillStyle = silk;
    g.fill();
    g.save();
    // Filling leaves the path in place, so the clip takes the cloak's outline. Only the
    // surrounding save and restore can lift it again before the head is drawn.
    g.clip();
    // Each row is a curve followed by the opacity of its shadow. A thin light line runs 2 to 2.4
    // above each dark one and turns the pair into a crease.
    for (const [x0, y0, cx, cy, x1, y1, dark] of [
      [2, -74, -22, -56, -58, -44, 0.5],
      [4, -70, -12, -46, -38, -34, 0.55],
      [0, -76, -30, -66, -74, -58, 0.4],
      [4, -64, -6, -40, -26, -20, 0.5],
    ]) {
      g.lineWidth = 2.6;
      g.strokeStyle = `rgba(60,6,8,${dark})`;
      g.beginPath();
      g.moveTo(x0, y0);
      g.quadraticCurveTo(cx, cy, x1, y1);
      g.stroke();
      g.lineWidth = 0.9;
      g.strokeStyle = 'rgba(255,170,120,0.5)';
      g.beginPath();
      g.moveTo(x0, y0 - 2);
      g.quadraticCurveTo(cx, cy - 2.4, x1, y1 - 2.4);
      g.stroke();
    }
    g.restore();
    // Neck, head and the long hair, tied high.
    g.fillStyle = '#c9a58a';
    g.fillRect(-0.6, -81, 4, 5);
    g.fillStyle = '#11151b';
    g.beginPath();
    g.ellipse(1.6, -85.5, 5, 6, 0.1, 0, Math.PI * 2);
    g.fill();
    g.beginPath();
    g.ellipse(-0.4, -93, 2.8, 2.6, 0, 0, Math.PI * 2);
    g.fill();
    g.beginPath();
    g.moveTo(0, -93);
    g.quadraticCurveTo(-14, -95, -22, -88);
    g.quadraticCurveTo(-32, -80, -44, -84);
    g.quadraticCurveTo(-32, -76, -20, -82);
    g.quadraticCurveTo(-10, -86, -3, -84);
    g.closePath();
    g.fill();
    g.strokeStyle = '#d8493a';
    g.lineWidth = 1;
    g.beginPath();
    g.moveTo(-1, -92);
    g.quadraticCurveTo(-18, -102, -30, -95);
    g.quadraticCurveTo(-38, -91, -46, -95);
    g.stroke();
    // The moon draws a thin edge of light on him.
    g.strokeStyle = fade(rim, 0.9);
    g.lineWidth = 0.8;
    g.beginPath();
    // The edge follows the right-hand outlines of the head, the sleeve and the robe as three
    // separate strokes, so it has to be adjusted when those outlines change.
    g.moveTo(4.6, -91);
    g.quadraticCurveTo(8.4, -86, 5.4, -80);
    g.moveTo(7, -76);
    g.quadraticCurveTo(14.6, -68, 14.5, -56);
    g.quadraticCurveTo(15.4, -48, 17, -42);
    g.moveTo(8.6, -38);
    g.quadraticCurveTo(10, -18, 10, -1);
    g.stroke();
  });
}
