/*
 * Paints a tall, narrow hall front as one picture, layer upon layer from the wall forwards.
 * Everything hangs on a few shared constants: the gate, its rays and the emblem share a centre
 * line and height, and the table's parts are measured from TABLE_Y. The order of the calls decides
 * what covers what, so the table hides the feet of the pillars and the lower reach of the rays,
 * and the eaves come in front of both. All but the outer rim is drawn inside a rounded clip, which
 * lets parts run past the page's edge.
 */
import type { Ctx } from '../paint/board';
import { engrave } from '../paint/lettering';
import type { MaterialName } from '../paint/materials';
import { cloud, notched, rounded } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { type Picture, picture } from '../Picture';
import { colour, fade, mix } from '../theme';
import { type Emblem, emblem } from './emblems';
import { glints, lantern, moonGate, rays, roof } from './hall';
import { damask, glow, vignette } from './surfaces';

export interface HallFront {
  /** On the board under the roof: up to four characters. */
  name: string;
  /** Two short lines at the foot. */
  motto: readonly [string, string];
  /** What stands in the round window. */
  emblem: Emblem;
  /** Colour of the wall, and of the light behind the emblem. */
  wall: string;
  light: string;
  tiles: MaterialName;
  /** Paints what lies on the table, whose top is centred at x, y. */
  wares?: (g: Ctx, x: number, y: number) => void;
}

const WIDTH = 264;
const HEIGHT = 580;
const MIDDLE = WIDTH / 2;
const GATE_Y = 282;
const TABLE_Y = 438;

/** A hall's front as high as a page: the eye-catcher at the side of a window that has no figure to show. */
export function hallFront(look: HallFront): Picture {
  return picture(WIDTH, HEIGHT, (g) => {
    g.save();
    rounded(g, 1, 1, WIDTH - 2, HEIGHT - 2, 6);
    g.clip();
    paintWall(g, look);
    moonGate(g, MIDDLE, GATE_Y, 102, look.light);
    // The rays reach 190 where the gate has a radius of 102, so they cross its rings and spill
    // onto the wall.
    rays(g, MIDDLE, GATE_Y, 190, look.light);
    paintTable(g, look);
    // The wall's light is only a default here: an aura in the emblem itself comes later in the
    // spread and wins.
    emblem(g, { aura: look.light, ...look.emblem }, MIDDLE, GATE_Y + 6, 164);
    look.wares?.(g, MIDDLE, TABLE_Y);
    paintEaves(g, look);
    glints(g, { x: 24, y: 180, w: WIDTH - 48, h: 240 }, 22);
    // Lifts the clip first, since it starts at 1 and would shave the outer edge of the rim's
    // stroke.
    g.restore();
    raise(g, { material: 'oldGold', bevel: 1.3 }, (s) => {
      s.lineWidth = 2.5;
      rounded(s, 1.5, 1.5, WIDTH - 3, HEIGHT - 3, 6);
      s.stroke();
    });
  });
}

function paintWall(g: Ctx, { wall, light }: HallFront) {
  g.fillStyle = mix(wall, colour.ink, 0.45);
  g.fillRect(0, 0, WIDTH, HEIGHT);
  glow(g, MIDDLE, GATE_Y, 330, wall);
  damask(g, WIDTH, HEIGHT, fade(light, 0.08), 34);
  vignette(g, WIDTH, HEIGHT, 0.7);
  raise(g, { material: 'cinnabar', bevel: 8, tone: -0.08, shadow: 5 }, (s) => {
    // The pillars run past the foot of the page, where the clip cuts them. Their tops at 40 vanish
    // under the roof.
    s.fillRect(2, 40, 15, HEIGHT);
    s.fillRect(WIDTH - 17, 40, 15, HEIGHT);
  });
}

function paintEaves(g: Ctx, { name, tiles }: HallFront) {
  raise(g, { material: 'cinnabar', bevel: 3, tone: -0.2, shadow: 5 }, (s) => s.fillRect(0, 48, WIDTH, 30));
  // Hung from 76, inside the beam that ends at 78, so no gap shows above the cords. With radius 19
  // they end at 51, clear of the name board at 56.
  for (const x of [32, WIDTH - 32]) lantern(g, x, 76, { radius: 19, cord: 42 });
  // Wider than the page by 18 on each side, so the clip cuts off the upturned tips.
  roof(g, MIDDLE, 12, { w: WIDTH + 36, h: 54, tiles });
  const board = (s: Ctx) => notched(s, 56, 74, WIDTH - 112, 60, 8);
  raise(g, { material: 'night', bevel: 3, tone: -0.2, shadow: 5 }, (s) => {
    board(s);
    s.fill();
  });
  raise(g, { material: 'gold', bevel: 2 }, (s) => {
    s.lineWidth = 4;
    board(s);
    s.stroke();
  });
  engrave(g, { text: name, x: MIDDLE, y: 103, size: 40, spacing: 2, maxWidth: WIDTH - 134 });
}

function paintTable(g: Ctx, { motto, wall, light }: HallFront) {
  // The lower edge of the table top, which spans 420 to 458; wares are placed at 438, its middle.
  const front = TABLE_Y + 20;
  raise(g, { material: 'lacquer', bevel: 2, tone: -0.2, shadow: 8 }, (s) =>
    s.fillRect(0, TABLE_Y - 18, WIDTH, HEIGHT),
  );
  raise(g, { material: 'wood', bevel: 3, shadow: 4 }, (s) => s.fillRect(-4, TABLE_Y - 18, WIDTH + 8, 38));
  glow(g, MIDDLE, TABLE_Y - 10, 130, light, 0.3);
  const cloth = (s: Ctx) => notched(s, 22, front + 14, WIDTH - 44, HEIGHT - front - 30, 10);
  cloth(g);
  g.fillStyle = mix(wall, colour.ink, 0.5);
  g.fill();
  raise(g, { material: 'oldGold', bevel: 1.2 }, (s) => {
    s.fillRect(0, front - 2, WIDTH, 3);
    s.lineWidth = 1.8;
    cloth(s);
    s.stroke();
    cloud(s, 42, front + 86, 15);
    cloud(s, WIDTH - 42, front + 46, 15, true);
  });
  // The two lines are staggered: the second sits 44 further right and 36 lower.
  engrave(g, { text: motto[0], x: MIDDLE - 22, y: front + 42, size: 27, spacing: 3 });
  engrave(g, { text: motto[1], x: MIDDLE + 22, y: front + 78, size: 27, spacing: 3 });
}
