import { beforeAll, expect, test } from 'vitest';
import { BaseStage3dSprite } from '../src/core/BaseStage3dSprite';
import { box, build } from '../src/kit/display/layout';
import { stage } from '../src/kit/stage/Stage';
import { pointer, testStage } from '../src/kit/testing/stage';
import { timer } from '../src/kit/time/Timer';
import { leftovers } from '../src/ui/testing/leftovers';
import { figureBox } from '../src/ui/widgets/FigureBox';
import { bringSamplePlayer } from './samplePlayer';

beforeAll(async () => {
  await testStage();
  bringSamplePlayer();
});

test('a figure follows its box, stays through a refresh, and goes and comes with the window', () => {
  const ui = build(
    box({ x: 100, y: 50, scale: 2 }, [figureBox({ name: 'hero', x: 10, width: 80, height: 100 })]),
  );
  const { timers } = leftovers();
  ui.hero.showMe();
  expect(ui.hero.figure).toBeUndefined();

  stage.addChild(ui);
  const { figure } = ui.hero;
  ui.hero.showMe();
  ui.x = 200;
  timer.update(1e7);
  const scene = ui.hero.children.find((child) => child instanceof BaseStage3dSprite)!;
  expect([scene.x, scene.y]).toEqual([300, 226]);
  expect(scene.tscene.displayRoleList[0]).toBe(figure);

  ui.removeSelf();
  expect([scene.tscene.displayRoleList.length, scene.destroyed, leftovers().timers]).toEqual([
    0,
    true,
    timers,
  ]);
  expect(stage.addChild(ui).hero.figure).toBeDefined();
  ui.destroy();
});

test('each part of a look makes another figure, and the same look keeps the one that stands', () => {
  const hero = stage.addChild(build(figureBox({ width: 80, height: 100 })));
  const look = { role: 'zs_nan_0', weapon: 500_001, wing: 70_001 };
  const figures = [
    look,
    { ...look },
    { ...look, weapon: 500_002 },
    { ...look, weapon: 500_002, wing: 70_002 },
    { role: 'shimo' },
  ].map((one) => {
    hero.show(one);
    return hero.figure;
  });
  expect(new Set(figures).size).toBe(4);
  expect(figures[1]).toBe(figures[0]);

  // Who comes next looks at the player, however he has turned the one before.
  pointer(stage).drag({ x: 40, y: 50 }, { x: 70, y: 50 });
  expect(hero['_dragged']).not.toBe(0);
  hero.show(look);
  expect(hero['_dragged']).toBe(0);
  hero.destroy();
});
