/*
 * Runs AutoModeSign on a stage with faked models, content and skills, and checks which of its
 * pictures can be seen. The first test follows the warnings of marked ground, the second the call
 * to fell an idol. Time moves by hand: each timer step of 200 is longer than the 100 ms between
 * two looks of the sign. The second test sets up no stage, layers or content and so builds on the
 * first.
 */
import { expect, test, vi } from 'vitest';
import { BuffType } from '../../core/BuffType';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbSkill } from '../../core/tables/TbSkill';
import { giveModels } from '../../core/testModels';
import { loader } from '../../kit/load/Loader';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { SkillConfigManager } from '../../world/combat/skills/SkillConfigManager';
import { MarkedGround } from '../../world/combat/targets/MarkedGround';
import type { GameEntity } from '../../world/entity/GameEntity';
import { AutoModeSign } from './AutoModeSign';

/** The addresses of the pictures that are to be seen. */
function seen(sign: AutoModeSign): string[] {
  const effects = sign.getView().children as unknown as { visible: boolean; skin: string }[];
  // A visible effect counts only once its picture is loaded, so a warning that still waits for its
  // download is not taken as seen.
  return effects.filter(({ visible, skin }) => visible && loader.picture(skin)).map(({ skin }) => skin);
}

test('the warning stands with its picture as soon as the ground is marked, and gives way when the blow has fallen', async () => {
  await testStage();
  addLayers();
  const requests = await fakeContent();
  // One object is the place of both hero and boss, so he stands in the middle of the marked
  // ground.
  const place = { x: 100, y: 100 };
  const boss = { key: 'boss', getCurrent2DPoint: () => place } as GameEntity;
  const bosses: GameEntity[] = [];
  giveModels({
    autoPlay: { myState: 0 },
    entityMgr: { getMainChar: () => ({ positionComponent: place }), bosses },
    scene: { monsterTemps: {} },
  });
  vi.spyOn(SkillConfigManager, 'getSkillConfig').mockReturnValue({ chantTime: 2000 } as TbSkill);
  // The mock hands out this very array, so a later push changes the skill's range.
  const rangePars = [[], ['circle'], ['150']];
  vi.spyOn(SkillConfigManager, 'getPropertyProxy').mockReturnValue({ rangePars } as never);
  const sign = new AutoModeSign();
  sign.show();
  // No boss has come, so no picture may have been asked for.
  expect(requests).toEqual([]);
  // The boss must be in the list before the event, since expectBoss looks there and goes on
  // waiting if it is empty.
  bosses.push(boss);
  MessageManager.event(EventEnum.MONSTER_CAME, boss.key);
  MarkedGround.instance.mark(boss, '200200');
  MarkedGround.instance.lift('boss');
  timer.update(timer.currTimer + 200);
  await vi.waitFor(() => expect(loader.picture('danger/any.png')).toBeDefined());
  // The picture is loaded, but the mark has been lifted and nothing is shown.
  expect(seen(sign)).toEqual([]);

  // Whatever nobody shows has long gone from memory.
  const { pictures } = await import('../../kit/load/Pictures');
  // With no room for idle pictures, the next call drops those that nobody uses. The sign's own
  // must survive it.
  pictures.idleBytes = 0;
  loader.releaseUnused();
  const asked = requests.length;
  // No timer step and no wait follow: the warning has to stand at once, and the unchanged number
  // of requests proves that its picture came from memory.
  MarkedGround.instance.mark(boss, '200200');
  expect(seen(sign)).toEqual(['danger/any.png']);
  expect(requests).toHaveLength(asked);

  MarkedGround.instance.lift('boss');
  timer.update(timer.currTimer + 200);
  expect(seen(sign)).toEqual([]);

  // The rocks spare who stands beside him.
  rangePars[2].push('0', '40');
  // The hero goes to x = 200 and the boss gets a place of his own at 100. The distance of 100 lies
  // within 150 but beyond 40.
  place.x += 100;
  MarkedGround.instance.mark(
    Object.assign(boss, { getCurrent2DPoint: () => ({ x: 100, y: 100 }) }),
    '200200',
  );
  expect(seen(sign)).toEqual(['dangerRing/any.png']);
  // He gets out by himself.
  Object.assign(Global.model.autoPlay, { myState: GameEnum.AUTO_FIGHT });
  // The changed state sends no event, so only the sign's next look finds it. The picture for
  // dodging is not among those loaded ahead, hence the wait.
  timer.update(timer.currTimer + 200);
  await vi.waitFor(() => expect(seen(sign)).toEqual(['auto_dodge/any.png']));
  // The marked ground is one instance for both tests and must not stay marked for the next.
  MarkedGround.instance.lift('boss');
});

test('to fell the idol is said while he strikes at the boss whom it heals', async () => {
  // Stands for the boss's buff: idol[0] is an object until pop() empties the list, and undefined
  // afterwards.
  const idol: object[] = [{}];
  const boss = { isBoss: true, getComponent: () => ({ getBuffByResId: () => idol[0] }) };
  const selection = { selectEntity: undefined as unknown };
  giveModels({
    autoPlay: { myState: 0 },
    entityMgr: { getMainChar: () => ({ positionComponent: { x: 0, y: 0 } }), bosses: [] },
    scene: { monsterTemps: {} },
    selection,
  });
  const sign = new AutoModeSign();
  sign.show();
  const later = () => {
    timer.update(timer.currTimer + 200);
    return seen(sign);
  };
  const buff = { id: BuffType.MONSTER_BUFF.IDOL };
  // The sign now remembers the boss and keeps looking, but says nothing while he is not selected.
  MessageManager.event(EventEnum.BUFF_EVENT_UPDATE, { cm: boss, buff } as never);
  expect(later()).toEqual([]);
  // Selecting him sends no event here either; the running loop notices it.
  selection.selectEntity = boss;
  await vi.waitFor(() => expect(later()).toEqual(['idol/any.png']));
  // With the buff gone the next look takes the words away, although he is still selected.
  idol.pop();
  expect(later()).toEqual([]);
});
