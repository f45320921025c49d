import { board, type Canvas, type Ctx, reduce } from '../paint/board';
import { raise } from '../paint/relief';
import { rounded } from '../paint/ornaments';
import { turbulence } from '../parts/emblems';
import { loginScene } from './login';
import { logo } from './logo';
import { runeMaster, runeMistress } from './people';
import { createRoleScene, loadingScene } from './scenes';

function figure(paint: (g: Ctx) => void): Canvas {
  const g = board(400, 600);
  paint(g);
  return reduce(g.canvas, 400, 600);
}

/** Head and shoulders of a figure on a disc in the colour of the job. */
function portrait(paint: (g: Ctx) => void, tint: string): Canvas {
  const size = 100;
  const g = board(size, size);
  g.save();
  rounded(g, 1, 1, size - 2, size - 2, size / 2);
  g.clip();
  turbulence(g, size, size, tint, 5);
  g.scale(0.84, 0.84);
  g.translate(-142, 4);
  paint(g);
  g.restore();
  raise(g, { material: 'oldGold', bevel: 1.4, shadow: 0 }, (s) => {
    s.lineWidth = 3;
    rounded(s, 2, 2, size - 4, size - 4, size / 2);
    s.stroke();
  });
  return reduce(g.canvas, size, size);
}

/** Big pictures, each painted by a worker of its own; .jpg where nothing shines through. */
export const paintings: Record<string, () => Canvas> = {
  'bigImage/LoginGame/bg.jpg': loginScene,
  'bigImage/CreateRole/bg.jpg': createRoleScene,
  'bigImage/Loading/bg.jpg': loadingScene,
  'bigImage/LoginGame/logo.png': logo,
  'bigImage/CreateRole/fuwenshi1.png': () => figure(runeMaster),
  'bigImage/CreateRole/fuwenshi2.png': () => figure(runeMistress),
  // Heads by sex (0 male, 1 female) and job
  ...Object.fromEntries(
    ['#5a6a7a', '#2f6fd0', '#b8801c', '#8a2fa8'].flatMap((tint, job) => [
      [`assets/icon/head/Head0${job}.png`, () => portrait(runeMaster, tint)],
      [`assets/icon/head/Head1${job}.png`, () => portrait(runeMistress, tint)],
    ]),
  ),
};
