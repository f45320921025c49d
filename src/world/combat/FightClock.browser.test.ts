/*
 * Checks when `FightClock` counts the player as fighting, whom it names as his foe, and when it
 * sees a boss upon him. Blows go in through `result`, marked ground through `MarkedGround`, and
 * `run` lets time pass. The expected times follow from two spans in `FightClock`: 4 seconds of
 * calm after the last blow, and 12 while a foe lives, is an enemy and is near.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import type { TbSkill } from '../../core/tables/TbSkill';
import { BOSS_QUALITY } from '../entity/data/SceneMonsterData';
import { EntityType } from '../entity/EntityType';
import { FightClock } from './FightClock';
import { SkillConfigManager } from './skills/SkillConfigManager';
import { MarkedGround } from './targets/MarkedGround';
import { PKRelationManager } from './targets/PKRelationManager';
import { hit, player, result, run, SKILL, startFight, wolf } from './testFight';

beforeEach(startFight);

/** Whether it is still on after so many seconds. */
function isOnAfter(seconds: number): boolean {
  // Time adds up over calls: `[isOnAfter(10), isOnAfter(3)]` asks at 10 and at 13 seconds after
  // the blow.
  run(seconds * 1000);
  return FightClock.instance.isOn;
}

test('a fight outlasts a step back from the foe, but not his death, his leaving, or a long peace', () => {
  const foe = wolf('foe', 4);
  expect(isOnAfter(0)).toBe(false);
  result([hit('foe', 90)]);
  // At 10 seconds the 4 of calm are long over, and only the living foe nearby keeps the fight on;
  // at 13 his 12 are over too.
  expect([isOnAfter(10), isOnAfter(3)]).toEqual([true, false]);
  result([hit('me', 90)], { id: 'foe' });
  expect([isOnAfter(10), isOnAfter(3)]).toEqual([true, false]);

  result([hit('foe', 80)]);
  // 700 pixels is beyond the 600 that count as near, so only the calm is left: still on at 3
  // seconds, over at 5.
  foe.positionComponent.moveTo(player.positionComponent.x + 700, player.positionComponent.y);
  expect([isOnAfter(3), isOnAfter(2)]).toEqual([true, false]);
  // Brought back within reach, so that nothing but his death can cut the next fight short.
  foe.positionComponent.moveTo(player.positionComponent.x, player.positionComponent.y);
  result([hit('foe', 0, { death: true })]);
  expect([isOnAfter(3), isOnAfter(2)]).toEqual([true, false]);
});

test('of two foes the other one is left; that of somebody else, or a friend, is none', () => {
  for (const id of ['first', 'second', 'other']) wolf(id, 4);
  wolf('friend', 4, 0, 'friend');
  result([hit('second', 90), hit('friend', 90)]);
  // "first" took the last blow but is dead, so the search falls back on "second".
  result([hit('first', 0, { death: true })]);
  result([hit('other', 90)], { id: 'somebody' });
  expect(FightClock.instance.foe?.key).toBe('second');
  // The array is filled from left to right, so `foe` is read after the 5 seconds. It looks back
  // only 4, while `isOn` still finds the same wolf within 12.
  expect([isOnAfter(5), FightClock.instance.foe]).toEqual([true, undefined]);
});

test('a player who strikes him is a foe, but for one whom he may not strike back', () => {
  const stranger = wolf('stranger', 4);
  // `strike` passes over all but monsters; a player gets in only by hitting him, as `meet` does
  // not ask for the type.
  stranger.entityType = EntityType.PLAYER;
  const maySpare = vi.spyOn(PKRelationManager, 'checkPKState').mockReturnValue(false);
  const foeAfterBlow = () => {
    result([hit('me', 90)], { id: 'stranger' });
    return FightClock.instance.foe?.key;
  };
  expect(foeAfterBlow()).toBeUndefined();
  maySpare.mockReturnValue(true);
  expect(foeAfterBlow()).toBe('stranger');
  maySpare.mockRestore();
  // Longer than the 12 seconds for which a foe is remembered, so this fight is over before the
  // next test.
  run(13_000);
});

test('a blow that is about to fall on him counts, late though it may be; on others it does not', () => {
  vi.spyOn(SkillConfigManager, 'getSkillConfig').mockReturnValue({ chantTime: 2000 } as TbSkill);
  const rangePars = [[], ['circle'], ['150']];
  vi.spyOn(SkillConfigManager, 'getPropertyProxy').mockReturnValue({ rangePars } as never);
  MarkedGround.instance.mark(wolf('far', 20), SKILL);
  expect(isOnAfter(0)).toBe(false);
  MarkedGround.instance.mark(wolf('near', 4), SKILL);
  // The blow is due 2 seconds after the mark and the calm lasts 4 more, which makes 6: on at 5,
  // off at 7. Counted from the mark itself, it would be off at 5 already.
  expect([isOnAfter(5), isOnAfter(2)]).toEqual([true, false]);
});

test('a boss is fought from the first blow or circle until it falls, also while the player strikes at others', () => {
  vi.spyOn(SkillConfigManager, 'getSkillConfig').mockReturnValue({ chantTime: 2000 } as TbSkill);
  const rangePars = [[], ['circle'], ['150']];
  vi.spyOn(SkillConfigManager, 'getPropertyProxy').mockReturnValue({ rangePars } as never);
  const isWithBoss = () => FightClock.instance.isWithBoss;
  const boss = wolf('boss', 4);
  const idol = wolf('idol', 4);
  result([hit('idol', 90)]);
  expect(isWithBoss()).toBe(false);
  MarkedGround.instance.mark(boss, SKILL);
  // Marked ground beside him is enough, whoever marked it; the caster is no boss yet.
  expect(isWithBoss()).toBe(true);
  MarkedGround.instance.lift('boss');
  expect(isWithBoss()).toBe(false);

  const quality = vi.spyOn(boss.dataInfo!, 'templateId', 'get').mockReturnValue('boss');
  Global.model.scene.monsterTemps.boss = { quality: BOSS_QUALITY, buffVisible: [] } as never;
  result([hit('me', 90)], { id: 'boss' });
  result([hit('idol', 80)]);
  Global.model.selection.selectEntity = idol;
  // The idol was struck last and is selected, so only the filter for bosses can still find the
  // boss. 8 seconds is past the calm but within the 12.
  run(8000);
  expect(isWithBoss()).toBe(true);
  result([hit('boss', 0, { death: true })]);
  expect(isWithBoss()).toBe(false);
  MarkedGround.instance.lift('boss');
  // At once he is shown from whom he has to run, unless he has chosen somebody himself.
  MarkedGround.instance.mark(boss, SKILL);
  // With the idol chosen, the mark leaves the selection alone; once it is cleared, the next mark
  // selects the caster.
  const shown = [Global.model.selection.selectEntity];
  Global.model.scene.delSelObj();
  MarkedGround.instance.mark(boss, SKILL);
  shown.push(Global.model.selection.selectEntity);
  expect(shown).toEqual([idol, boss]);
  quality.mockRestore();
  delete Global.model.scene.monsterTemps.boss;
});
