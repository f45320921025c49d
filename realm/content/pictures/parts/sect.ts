// What the guild's windows show: its gate, its cards, and its red packets.
import { banner, type BannerLook } from '../banners/banner';
import { type Ctx, withState } from '../paint/board';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { cloud, notched, rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { landscape, moods } from '../paintings/landscape';
import { type Picture, picture } from '../Picture';
import { colour, fade, mix } from '../theme';
import { emblem } from './emblems';
import { glints, lantern, rays, roof } from './hall';
import { damask, glow, vignette } from './surfaces';

/** Darkens from `from` down to the foot, for what is written or stands there. */
function shadeFoot(g: Ctx, w: number, h: number, from: number, alpha = 0.85) {
  // The shade is full after 40 percent of the way down, and the gradient's last colour holds below
  // that. For a card, from 120 to 290, that point is 188.
  const shade = g.createLinearGradient(0, from, 0, from + (h - from) * 0.4);
  shade.addColorStop(0, fade(colour.ink, 0));
  shade.addColorStop(1, fade(colour.ink, alpha));
  g.fillStyle = shade;
  g.fillRect(3, from, w - 6, h - from - 3);
}

/**
 * Each entry of the list is x, y, width and height; one call gives them the same material and
 * tone.
 */
const blocks = (g: Ctx, material: MaterialName, tone: number, list: number[][]) =>
  raise(g, { material, bevel: 3, tone, shadow: 4 }, (s) =>
    list.forEach(([x, y, w, h]) => s.fillRect(x, y, w, h)),
  );

/** A gate of three arches in the mountains. The board under its roof, 250 by 60 around y 172, is left blank. */
export function sectGate(g: Ctx, w: number, h: number) {
  // Only x follows the picture's size. Heights are fixed pixels down to the lowest step's foot at
  // 449, and the side roofs reach 310 to either side of the middle, so a smaller picture cuts the
  // gate.
  const x = w / 2;
  const sides = [-1, 1];
  landscape(g, w, h, { mood: moods.dusk, seed: 19, moon: { x: x / h, y: 0.56, r: 0.11 } });
  rays(g, x, 300, 300, colour.goldLight);
  for (let step = 0; step < 5; step++)
    blocks(g, 'steel', -0.5 - step * 0.04, [[60 - step * 16, 388 + step * 12, w - 120 + step * 32, 13]]);
  blocks(
    g,
    'cinnabar',
    -0.25,
    sides.flatMap((side) => [
      [x + side * 140 - 12, 130, 24, 250],
      [x + side * 252 - 10, 220, 20, 160],
    ]),
  );
  blocks(g, 'cinnabar', -0.35, [
    [x - 164, 124, 328, 18],
    [x - 152, 204, 304, 14],
    ...sides.map((side) => [x + side * 200 - 68, 226, 136, 16]),
  ]);
  // The pillars end at 380. These footings, from 356 to 390, hide their ends and overlap the top
  // step, which begins at 388.
  blocks(
    g,
    'steel',
    -0.3,
    sides.flatMap((side) => [140, 252].map((far) => [x + side * far - 19, 356, 38, 34])),
  );
  for (const side of sides) roof(g, x + side * 212, 180, { w: 196, h: 52, tiles: 'jade' });
  roof(g, x, 50, { w: 470, h: 86, tiles: 'jade' });
  raise(g, { material: 'night', bevel: 2, tone: -0.3, shadow: 4 }, (s) => s.fillRect(x - 125, 142, 250, 60));
  raise(g, { material: 'gold', bevel: 1.6 }, (s) => {
    s.lineWidth = 4;
    notched(s, x - 125, 142, 250, 60, 7);
    s.stroke();
    for (const side of sides) cloud(s, x + side * 128, 240, 20, side > 0);
  });
  for (const side of sides) lantern(g, x + side * 197, 242, { radius: 20, cord: 14 });
  emblem(g, { shape: 'crossed-swords', of: ['silver', 'gold'], aura: colour.goldLight }, x, 300, 120);
  glints(g, { x: 40, y: 220, w: w - 80, h: 160 }, 12);
  shadeFoot(g, w, h, 400, 0.8);
  vignette(g, w, h, 0.45);
}

/** A painted card whose lower part is dark, for lines of text. */
export function sectCard(look: BannerLook, name = ''): Picture {
  const [width, height, painted] = [250, 290, 170];
  // The edge comes after the spread, so it overrides one in the look; the card draws its own rim
  // around the whole.
  const head = banner(width, painted, { ...look, edge: 'none' });
  return picture(width, height, (g, w, h) => {
    g.fillStyle = colour.lacquer;
    g.fillRect(0, 0, w, h);
    withState(g, () => head.paint(g, width, painted, 0));
    shadeFoot(g, w, h, painted - 50, 0.95);
    // The name sits right on the line where the painting ends, which the shade has already
    // darkened.
    if (name) engrave(g, { text: name, x: w / 2, y: painted, size: 30, spacing: 3 });
    raise(g, { material: 'oldGold', bevel: 1 }, (s) => {
      s.lineWidth = 2.5;
      s.strokeRect(1.25, 1.25, w - 2.5, h - 2.5);
    });
  });
}

/** An envelope with a gilded seam at the height `flap`, and a coin on that. */
export function redPacket(
  g: Ctx,
  w: number,
  h: number,
  { flap, tint, coin }: { flap: number; tint: string; coin: MaterialName },
) {
  const outline = (s: Ctx) => rounded(s, 2, 2, w - 4, h - 4, w * 0.07);
  const seam = (s: Ctx) => {
    s.beginPath();
    s.moveTo(2, flap - w * 0.14);
    // The curve's ends lie as far above flap as its control point lies below, so its middle passes
    // exactly through flap, where the coin sits. At a width of 200 the ends are 28 higher.
    s.quadraticCurveTo(w / 2, flap + w * 0.14, w - 2, flap - w * 0.14);
  };
  withState(g, () => {
    outline(g);
    g.clip();
    g.fillStyle = mix(tint, colour.ink, 0.28);
    g.fillRect(0, 0, w, h);
    damask(g, w, h, fade(colour.goldLight, 0.1), w * 0.25);
    seam(g);
    // Going on along the top edge turns the open seam into the area of the flap; the clip rounds
    // its corners.
    g.lineTo(w, 0);
    g.lineTo(0, 0);
    g.fillStyle = tint;
    g.fill();
    glow(g, w / 2, flap, w * 0.5, colour.goldLight, 0.25);
    vignette(g, w, h, 0.35);
  });
  // The rims are stroked after the clipped painting, so that the clip does not cut off the outer
  // half of the line.
  raise(g, { material: coin, bevel: 1, shadow: 2 }, (s) => {
    s.lineWidth = 2;
    outline(s);
    s.stroke();
    // The seam begins a new path, so the outline must be stroked before it or it would be lost.
    seam(s);
    s.stroke();
  });
  // The coin grows with the packet up to a width of 212.5, then stays at a radius of 34.
  const radius = Math.min(w * 0.16, 34);
  raise(g, { material: coin, bevel: 2.5, shadow: 3 }, (s) => {
    s.beginPath();
    s.arc(w / 2, flap, radius, 0, 2 * Math.PI);
    s.fill();
  });
  engrave(g, { text: '福', x: w / 2, y: flap, size: radius * 1.3, material: 'cinnabar' });
}
