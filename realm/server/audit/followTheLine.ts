// For tests: what a newcomer does for each kind of task of the main line.
import { CS2611_ArenaMatchSchema } from '#proto/arena';
import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema, CS157_SwitchMapFreeSchema } from '#proto/common';
import { CS1237_StrengthenSchema } from '#proto/equippos';
import { CS1171_HorseActivateSchema } from '#proto/horse';
import { CS2341_GetWeaponCutUpSchema, CS2361_ShenWeiLvUpSchema } from '#proto/shenbing';
import * as task from '#proto/task';
import { CS1681_WingsAdvanceSchema } from '#proto/wings';
import { HOUR, MINUTE } from '../../../src/core/timeUnits';
import { userTables } from '../../../src/modules/user/tables';
import { personalBosses, rareBosses } from '../../content/bosses';
import { EXP_COPY_MAP } from '../../content/maps/places/expCopy';
import { ARENA_MAP } from '../../content/tables/arenaTiers';
import { RUNE_TOWER_MAP } from '../../content/tables/runeLayers';
import { huntingGround, huntingGrounds } from '../../content/tables/tasks/branch';
import type { errands } from '../../content/tables/tasks/errands';
import { gatherables } from '../../content/tables/tasks/gatherables';
import type { Step } from '../../content/tables/tasks/Step';
import { mainTask } from '../../content/tables/tasks/story';
import { Monster } from '../combat/Monster';
import { runOf } from '../copies/CopyRun';
import { bountiesFor } from '../game/bountyTask';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import type { Newcomer } from './Newcomer';

const { COMPLETED } = task.TaskStatusEnum;

/** Milliseconds for which a dialogue waits, and that he looks at a new window. */
const TALK = 5000;
const LOOK = 20_000;
/** With fewer cells free, the client's red dot sends him to the recycler. */
const FEW_CELLS = 6;

export function hunt(
  hero: Newcomer,
  { id, mapId, at }: (typeof huntingGrounds)[number],
  isDone: () => boolean,
) {
  while (!isDone()) {
    hero.goTo(mapId, tileOf(at));
    while (!isDone() && !hero.fighter.isDead) hero.fight(id);
    hero.standUp();
  }
}

/** With so many he wins the story's shared boss, which keeps its wounds. */
const MOST_LIVES = 8;

/**
 * Fights out the instance that he has asked to enter, and leaves it. Answers whether he has won it with one life; where
 * the dead stand up again beside their foe, he has as many as he is given.
 */
export function fightItOut(hero: Newcomer, lives = 1): boolean {
  const { player, fighter, client } = hero;
  const cave = sceneOf(player).instanceOf(player);
  if (!cave) throw new Error(`He was not let in: tip ${client.tips.join()}`);
  hero.wait(0);
  const run = runOf(player);
  const isEmpty = () => ![...cave.sprites.values()].some((one) => one instanceof Monster && !one.isDead);
  const isWon = () => (run ? run.outcome === 'won' : isEmpty());
  const end = hero.now + 10 * MINUTE;
  const { deaths } = hero;
  const isOver = () => isWon() || !!run?.outcome || fighter.isDead || fighter.map !== cave || hero.now > end;
  while (!isOver()) {
    hero.fight();
    if (!run && hero.deaths < deaths + lives - 1) hero.standUp();
  }
  const [hasWon, hasFallen] = [isWon() && hero.deaths === deaths, fighter.isDead];
  hero.wait(TALK);
  client.ask(CS161_OutCopyMapSchema);
  hero.wait(0);
  // Whoever leaves stands again.
  if (fighter.isDead) hero.standUp();
  else if (hasFallen) hero.deaths++;
  return hasWon;
}

/** A way into an instance. */
export type Enter = (hero: Newcomer) => unknown;

export const copy =
  (mapId: string, param = ''): Enter =>
  ({ client }) =>
    client.ask(CS160_InCopyMapSchema, { mapId, param });
export const transfer =
  (id: string): Enter =>
  ({ client }) =>
    client.ask(CS157_SwitchMapFreeSchema, { id });
export const arena: Enter = (hero) => {
  hero.client.ask(CS2611_ArenaMatchSchema);
  copy(ARENA_MAP)(hero);
};

const fightIn = (enter: Enter) => (hero: Newcomer) => {
  enter(hero);
  fightItOut(hero, MOST_LIVES);
};

function bounty(hero: Newcomer) {
  const { client } = hero;
  const [{ id, conditionpars }] = bountiesFor(hero.player);
  const status = () =>
    client.ask(task.CS728_BountyTaskShowSchema).last(task.SC728_BountyTaskShowSchema)?.taskData?.status;
  client.ask(task.CS729_BountyTaskAcceptSchema, { taskId: id });
  hunt(
    hero,
    huntingGrounds.find((ground) => ground.id === conditionpars[0])!,
    () => status() === COMPLETED,
  );
  client.ask(task.CS730_BountyTaskSubmitSchema);
}

/** Each is tried once, with what the line has given him. */
const ways: Record<keyof typeof errands, (hero: Newcomer) => unknown> = {
  forge: ({ client }) => client.ask(CS1237_StrengthenSchema, { pos: 1 }),
  mount: ({ client }) => client.ask(CS1171_HorseActivateSchema, { horseId: 100 }),
  bounty,
  expCopy: fightIn(copy(EXP_COPY_MAP)),
  mine: fightIn(copy('F400')),
  wing: ({ client }) => client.ask(CS1681_WingsAdvanceSchema),
  personalBoss: fightIn(copy(personalBosses[0].mapId)),
  weaponCut: ({ client }) => client.ask(CS2341_GetWeaponCutUpSchema),
  runeTower: fightIn(copy(RUNE_TOWER_MAP)),
  arena: fightIn(arena),
  rareBoss: fightIn(transfer(rareBosses[0].id)),
  godPower: ({ client }) => client.ask(CS2361_ShenWeiLvUpSchema),
  library: fightIn(copy('F404')),
  furnace: fightIn(copy('F402')),
  vault: fightIn(copy('F403')),
  starAltar: fightIn(copy('F401')),
  mineAgain: fightIn(copy('F400')),
  libraryAgain: fightIn(copy('F404')),
  bountyAgain: bounty,
  arenaAgain: fightIn(arena),
  moonAltar: fightIn(copy(EXP_COPY_MAP)),
};

/** Does a task and hands it in. Answers whether he had to make room in his bag for it. */
export function follow(
  hero: Newcomer,
  { title, to, kill, gather, find, reach, errand, isFar }: Step,
): boolean {
  const { client } = hero;
  const taskId = mainTask(title);
  hero.deadline = hero.now + HOUR;
  const isDone = () => client.state.taskData?.id !== taskId || client.state.taskData.status >= COMPLETED;
  const prey = kill?.[0] ?? reach?.[1];
  // The lords want his own hand.
  hero.seesAll = kill?.[1] === 1;
  if (prey) hunt(hero, huntingGround(prey), isDone);
  hero.seesAll = false;
  while (gather && !isDone()) hero.gather(gatherables[gather[0]].id);
  while (find && !isDone()) for (const one of find.what) hero.gather(gatherables[[one].flat()[0]].id);
  if (errand && !isDone()) {
    hero.wait(LOOK);
    ways[errand](hero);
    if (!isDone()) throw new Error(`He has failed at "${title}": tip ${client.tips.join()}`);
  }
  const isFull = hero.freeCells < Math.max(FEW_CELLS, rowsOf(userTables.taskVos)[taskId].rewards.length);
  if (isFull) hero.recycle();
  if (to) {
    if (isFar) transfer(String(to))(hero);
    hero.visit(to);
    hero.wait(TALK);
  }
  if (client.state.taskData?.id === taskId && client.state.taskData.status === COMPLETED) {
    const { tips } = client.ask(task.CS701_ClickTaskSchema, { taskId });
    if (tips.length) throw new Error(`"${title}" was not taken in: tip ${tips.join()}`);
  }
  hero.takeOffers();
  return isFull;
}
