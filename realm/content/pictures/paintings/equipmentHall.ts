/*
 * Paints the backdrop of the equipment panel from back to front: wall, gate, floor, pillars, eaves
 * and dais, then glints and a frame. The helpers share the canvas and the measurements taken from
 * the panel's own module, so a change there moves the picture too. Later steps cover ends that
 * earlier ones leave open, which makes the order of the calls part of the drawing.
 */
import { hall } from '../../../../src/modules/equipment/panel/hall';
import { banner } from '../banners/banner';
import type { Ctx } from '../paint/board';
import { cloud, notched, rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { glints, lantern, rays, roof } from '../parts/hall';
import { damask, glow, vignette } from '../parts/surfaces';
import { picture } from '../Picture';
import { colour, fade, mix } from '../theme';

const { width: W, height: H, gate, board, dais } = hall;
const MIDDLE = W / 2;
/**
 * Where the wall meets the floor; it must be less than dais, or the floor has no height.
 */
const FLOOR = 420;
const PILLAR = 84;
const TURN = Math.PI * 2;
const WALL = '#7a1c14';
const LIGHT = '#ffc65a';
const DAWN = { dark: '#2c4a52', main: '#d9a95c', light: '#fff0c4' };

const circle = (g: Ctx, radius: number) => {
  g.beginPath();
  g.arc(MIDDLE, gate.y, radius, 0, TURN);
};

/** The hall in which the character stands: behind him a round gate opens on the mountains at dawn. */
export const equipmentHall = picture(W, H, (g) => {
  g.save();
  rounded(g, 1, 1, W - 2, H - 2, 6);
  g.clip();
  paintWall(g);
  paintGate(g);
  paintFloor(g);
  for (const side of [-1, 1]) paintPillar(g, MIDDLE + side * hall.pillar);
  paintEaves(g);
  paintDais(g);
  glints(g, { x: 190, y: 120, w: W - 380, h: 320 }, 16);
  g.restore();
  // Comes after the restore, or the clip would cut it: the stroke covers 0.25 to 2.75 from the
  // edge, while the clip begins at 1.
  raise(g, { material: 'oldGold', bevel: 1.3 }, (s) => {
    s.lineWidth = 2.5;
    rounded(s, 1.5, 1.5, W - 3, H - 3, 6);
    s.stroke();
  });
});

function paintWall(g: Ctx) {
  g.fillStyle = mix(WALL, colour.ink, 0.7);
  g.fillRect(0, 0, W, H);
  glow(g, MIDDLE, gate.y, 420, WALL);
  damask(g, W, H, fade(LIGHT, 0.08), 34);
  vignette(g, W, H, 0.7);
  rays(g, MIDDLE, gate.y, 290, LIGHT);
}

function paintGate(g: Ctx) {
  const size = gate.radius * 2;
  g.save();
  circle(g, gate.radius);
  g.clip();
  // The clip stays where it was set; only the origin moves, to the corner of the gate's square, so
  // that the banner can paint from 0 to size.
  g.translate(MIDDLE - gate.radius, gate.y - gate.radius);
  // Pale, so that robes of any colour stand out against it.
  banner(size, size, { colours: DAWN, motif: ['rays', 'peaks'], edge: 'none' }).paint(g, size, size, 0);
  glow(g, gate.radius, gate.radius * 0.8, gate.radius * 1.15, colour.goldPale, 0.7);
  g.restore();
  for (const [material, offset, width] of [
    ['lacquer', 6, 14],
    ['gold', 0, 4],
    ['gold', 13, 2.5],
  ] as const)
    raise(g, { material, bevel: width / 2, shadow: 2 }, (s) => {
      // The rings overlap: lacquer spans radius - 1 to radius + 13, and the gold ones, at -2 to 2
      // and 11.75 to 14.25, hide both its edges.
      s.lineWidth = width;
      circle(s, gate.radius + offset);
      s.stroke();
    });
}

function paintFloor(g: Ctx) {
  const polish = g.createLinearGradient(0, FLOOR, 0, dais);
  polish.addColorStop(0, colour.ink);
  polish.addColorStop(1, colour.lacquerLight);
  g.fillStyle = polish;
  g.fillRect(0, FLOOR, W, dais - FLOOR);
  g.strokeStyle = fade(colour.gold, 0.16);
  g.lineWidth = 1;
  g.beginPath();
  // Joints 44 apart at the wall and 74 at the dais make the floor run towards the viewer.
  for (let tile = -8; tile <= 8; tile++) {
    g.moveTo(MIDDLE + tile * 44, FLOOR);
    g.lineTo(MIDDLE + tile * 74, dais);
  }
  for (const depth of [0, 16, 39]) g.rect(0, FLOOR + depth, W, 0.1);
  g.stroke();
  g.save();
  g.translate(MIDDLE, FLOOR + 28);
  // Flattens the round glow to a pool of light with half-axes of 230 and 46.
  g.scale(1, 0.2);
  glow(g, 0, 0, 230, LIGHT, 0.5);
  g.restore();
}

function paintPillar(g: Ctx, x: number) {
  const left = x - PILLAR / 2;
  // The shaft starts at 40 and is as high as dais, so it ends 40 below the dais's edge; the beam
  // and the dais, painted later, hide both ends.
  raise(g, { material: 'cinnabar', bevel: 22, tone: -0.3, shadow: 8 }, (s) =>
    s.fillRect(left, 40, PILLAR, dais),
  );
  raise(g, { material: 'oldGold', bevel: 2, shadow: 2 }, (s) => {
    for (const y of [86, dais - 10]) s.fillRect(left - 3, y, PILLAR + 6, 7);
  });
}

function paintEaves(g: Ctx) {
  raise(g, { material: 'cinnabar', bevel: 3, tone: -0.25, shadow: 5 }, (s) => s.fillRect(0, 36, W, 48));
  raise(g, { material: 'oldGold', bevel: 1 }, (s) => {
    s.fillRect(0, 80, W, 2);
    for (const side of [-1, 1]) for (const x of [216, 300]) cloud(s, MIDDLE + side * x, 68, 18, side < 0);
  });
  for (const side of [-1, 1]) lantern(g, MIDDLE + side * 152, 84, { radius: 15, cord: 16 });
  roof(g, MIDDLE, -2, { w: W + 50, h: 54, tiles: 'amber' });
  const outline = (s: Ctx) => notched(s, MIDDLE - board.width / 2, board.y, board.width, board.height, 8);
  raise(g, { material: 'night', bevel: 3, tone: -0.3, shadow: 5 }, (s) => {
    outline(s);
    s.fill();
  });
  raise(g, { material: 'gold', bevel: 1.6 }, (s) => {
    s.lineWidth = 3;
    outline(s);
    s.stroke();
  });
}

function paintDais(g: Ctx) {
  raise(g, { material: 'lacquer', bevel: 2, tone: -0.25, shadow: 8 }, (s) =>
    s.fillRect(0, dais, W, H - dais),
  );
  raise(g, { material: 'oldGold', bevel: 1.4 }, (s) => s.fillRect(0, dais - 1, W, 4));
}
