import { dyed } from '../../models/core/dye';
import type { Figure } from '../../models/core/Figure';
import { sockets } from '../../models/core/measures';
import { carried, nodding, posed, turned } from '../../models/core/posing';
import type { Shell } from '../../models/core/Shell';
import { project, still, type StillView } from '../../models/core/Still';
import { type Ctx, withState } from '../paint/board';

export interface Sitting {
  figure: Figure;
  /** Clothes in other colours: a filter as in CSS. */
  dye?: string;
  /** In the right hand; its crystal, which shines, comes last. */
  staff?: Shell[];
  /** There, in place of a staff. */
  blade?: Shell[];
  /** Pixels for a centimetre. */
  scale: number;
  /** Where the feet stand; below the picture if it shows less. */
  feet: [x: number, y: number];
  /** Degrees to the left; at 0 the face looks out of the picture. */
  turn?: number;
  /** The side from which the moon lights the edges: 1 is the right. */
  moon?: 1 | -1;
  /** Side of the texture that is painted for it. */
  texture?: number;
}

/** In the game people look up to who sees them from above: degrees. */
const NOD = 13;
/** Centimetres by which a staff slides through the hand, until it rests on the ground. */
const SLIDE = 38;
/** Dots for a pixel of the stage, each way. */
const SAMPLES = 3;

/** Paints somebody of the game's world, taken of the model. */
export function portrait(
  g: Ctx,
  w: number,
  h: number,
  { figure, dye, staff = [], blade = [], turn = 0, ...look }: Sitting,
) {
  const pose = nodding(figure, figure.clips.stand.poses[0], NOD);
  const clad = dye ? { ...figure, shells: dyed(figure.shells, dye) } : figure;
  const held = [
    ...carried(figure, pose, sockets.weapon, blade),
    ...carried(figure, pose, sockets.weapon, staff, SLIDE),
  ];
  const shells = turned([...posed(clad, pose), ...held], turn);
  const [x, y] = look.feet;
  const view: StillView = { ...look, width: w, height: h, x, y };
  withState(g, () => {
    g.drawImage(still(shells, view, SAMPLES), 0, 0, w, h);
    if (!staff.length) return;
    sink(g, view);
    gleam(g, project(shells.at(-1)!.at(0.5, 0.5), view), view.scale);
  });
}

/** Night lies on the ground, and the eye goes to the face. */
function sink(g: Ctx, { width, height, y, scale }: StillView) {
  const night = g.createLinearGradient(0, y - 110 * scale, 0, y);
  night.addColorStop(0, 'rgba(10, 16, 34, 0)');
  night.addColorStop(1, 'rgba(10, 16, 34, 0.5)');
  g.globalCompositeOperation = 'source-atop';
  g.fillStyle = night;
  g.fillRect(0, 0, width, height);
}

function gleam(g: Ctx, { x, y }: { x: number; y: number }, scale: number) {
  const radius = 19 * scale;
  const light = g.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, 'rgba(190, 240, 255, 0.75)');
  light.addColorStop(0.25, 'rgba(110, 200, 255, 0.32)');
  light.addColorStop(1, 'rgba(60, 150, 255, 0)');
  g.globalCompositeOperation = 'lighter';
  g.fillStyle = light;
  g.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}
