// For benchmarks: an evening of somebody who comes every day, follows the red dots, and pays nothing.
import { CS2607_ArenaChallengeReceiveSchema } from '#proto/arena';
import { ItemContainerTypeEnum } from '#proto/item';
import * as task from '#proto/task';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { arenaTables } from '../../../src/modules/arena/tables';
import { bountyTables } from '../../../src/modules/bountyTask/tables';
import { abyssBosses, personalBosses, rareBosses } from '../../content/bosses';
import { EXP_COPY_MAP } from '../../content/maps/places/expCopy';
import { WORLD_BOSS_MAP } from '../../content/maps/places/worldBossAct';
import { materialCopies } from '../../content/tables/materialCopies';
import { RUNE_TOWER_MAP } from '../../content/tables/runeLayers';
import { huntingGrounds } from '../../content/tables/tasks/branch';
import type { Step } from '../../content/tables/tasks/Step';
import { mainTask, story } from '../../content/tables/tasks/story';
import { theSeven } from '../../content/tables/tasks/theSeven';
import { TRIAL_MAP, trialBosses } from '../../content/tables/trials';
import { bountiesFor } from '../game/bountyTask';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Task } from '../rules/tasks';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { arena, copy, type Enter, fightItOut, follow, hunt, transfer } from './followTheLine';
import type { Newcomer } from './Newcomer';
import { claimEvents, type Remedy, remedies } from './remedies';

const { BACKPACK } = ItemContainerTypeEnum;

const EVENING = 60 * MINUTE;

/** Milliseconds between two presses. */
const PRESS = 300;
/** How often he presses what one dot leads to. */
const MOST_PRESSES = 60;
/** With fewer cells free he goes to the recycler. */
const FEW_CELLS = 12;
/** For so long he plays on before he looks at his dots again. */
const PAUSE = 20 * MINUTE;
/** Runes would be changed for others again and again, and stars tried with everything in the bag. */
const pressedOnce = ['Rune_slots', 'Forging_2'];

/** What these dots call for he fights out himself, below. */
const fought = [
  'BattleBoss_1',
  'BattleBoss_2',
  'BattleBoss_3',
  'BattleBoss_4',
  'CopyHall_0',
  'CopyHall_1',
  'RuneTower_start',
  'VIP_trial',
];

const own: Record<string, Remedy | undefined> = {
  Daily_2: (client) => {
    for (const { conts } of Object.values(rowsOf(arenaTables.tbArenaChallengeData)))
      client.ask(CS2607_ArenaChallengeReceiveSchema, { count: conts });
  },
};

/** What the recycler doesn't take he gives away: the market would hold more than this week needs. */
function makeRoom(hero: Newcomer) {
  hero.recycle();
  if (hero.freeCells >= FEW_CELLS) return;
  const inventory = inventoryOf(hero.player);
  inventory.transaction(() =>
    inventory
      .cells(BACKPACK)
      .filter(([, { id }]) => equipTemplate(id))
      .every(([at, { count }]) => inventory.take(BACKPACK, at, count)),
  );
}

const lookedAt = new WeakMap<Newcomer, number>();

/** Branch tasks that are done shine in his list. */
function handInBranches({ client }: Newcomer) {
  const { taskList = [] } =
    client.ask(task.CS727_ZhiXianTaskPushSchema).last(task.SC727_ZhiXianTaskPushSchema) ?? {};
  for (const { id, status } of taskList)
    if (status === task.TaskStatusEnum.COMPLETED)
      client.ask(task.CS726_ClickZhiXianMissionSchema, { taskId: id });
}

/** Takes what is offered, and now and then raises what can be raised. */
function followDots(hero: Newcomer) {
  const { client, now } = hero;
  hero.takeOffers();
  // What counts only once it is handed in can't wait.
  if (client.redDots.ZhuanSheng) remedies.ZhuanSheng!(client);
  if (now < (lookedAt.get(hero) ?? 0) + PAUSE) return;
  lookedAt.set(hero, now);
  handInBranches(hero);
  const state = () => JSON.stringify(client.player.character);
  for (const key of Object.keys(client.redDots)) {
    if (fought.includes(key)) continue;
    const remedy = own[key] ?? remedies[key] ?? claimEvents();
    for (
      let press = 0;
      client.redDots[key] && press < (pressedOnce.includes(key) ? 1 : MOST_PRESSES);
      press++
    ) {
      const before = state();
      remedy(client);
      hero.wait(PRESS);
      if (state() === before) break;
    }
  }
  hero.takeOffers();
  if (hero.freeCells < FEW_CELLS) makeRoom(hero);
}

/** Times as much power as at his defeat. */
const STRONGER = 1.08;

/** What he does of an evening, the dearest first. Of bosses he tries the strongest that lets him in. */
const outings: Enter[] = [
  copy(EXP_COPY_MAP),
  // A few minutes, and gone with the day.
  arena,
  ...[...rareBosses, ...abyssBosses].toReversed().map(({ id }) => transfer(id)),
  ...personalBosses.toReversed().map(({ mapId }) => copy(mapId)),
  copy(WORLD_BOSS_MAP),
  ...trialBosses.map(({ id }) => copy(TRIAL_MAP, String(id))),
  copy(RUNE_TOWER_MAP),
  ...materialCopies.map(({ id }) => copy(id)),
];

/** By the place that he enters, the power that he had when he last lost there. */
const lostAt = new WeakMap<Enter, number>();

/** Again and again while he is let in and wins. Where he has lost he comes back when he is stronger. */
function goOut(hero: Newcomer, enter: Enter, end: number) {
  while (hero.now < end && hero.player.state.power > (lostAt.get(enter) ?? 0) * STRONGER) {
    enter(hero);
    if (!sceneOf(hero.player).instanceOf(hero.player)) return;
    const hasWon = fightItOut(hero);
    followDots(hero);
    if (!hasWon) return void lostAt.set(enter, hero.player.state.power);
  }
}

/** Answers whether there was one left. */
function bounty(hero: Newcomer): boolean {
  const { client } = hero;
  // Asked at each of his moves: a request would have the realm look at all that he has.
  const held = () => hero.player.keep<{ task?: Task }>('bountyTask', () => ({})).task;
  const offer = bountiesFor(hero.player).at(-1)!;
  if (!held()?.id) client.ask(task.CS729_BountyTaskAcceptSchema, { taskId: offer.id });
  const id = held()?.id;
  if (!id) return false;
  const [prey] = rowsOf(bountyTables.bountyIdTask)[id].conditionpars;
  const ground = huntingGrounds.find((one) => one.id === prey)!;
  hunt(hero, ground, () => held()?.status === task.TaskStatusEnum.COMPLETED);
  client.ask(task.CS730_BountyTaskSubmitSchema);
  return true;
}

/** Where the strongest common monsters live that a player of a level fights with ease. */
const groundFor = (level: number) =>
  huntingGrounds.findLast(
    (ground) => ground.count > 1 && ground.level <= Math.max(level, huntingGrounds[0].level),
  )!;

/** He doesn't leave with a dot still lit. */
function tidyUp(hero: Newcomer) {
  lookedAt.delete(hero);
  followDots(hero);
}

/** The chapter that a new day has brought. */
function chapterOf({ client }: Newcomer): Step[] {
  const chapter = theSeven.find(({ steps }) => mainTask(steps[0].title) === client.state.taskData?.id);
  return chapter?.steps ?? [];
}

interface Onlooker {
  afterStep?(step: Step): void;
  afterStory?(): void;
  /** Between two of the things that he does. */
  goesOn?(): void;
}

/** Leaves for tonight, and comes back a day after this evening has begun. `asleep` runs once nobody waits for him any more. */
export function sleepUntilNext(hero: Newcomer, began: number, asleep?: () => void) {
  const { realm } = hero.client.logOut();
  realm.pass(MINUTE);
  asleep?.();
  realm.pass(began + DAY - hero.now);
  hero.client.logIn();
}

/** The first evening begins with the story. */
export function playEvening(
  hero: Newcomer,
  isFirst: boolean,
  { afterStep, afterStory, goesOn }: Onlooker = {},
) {
  const end = hero.now + EVENING;
  for (const step of isFirst ? story : chapterOf(hero)) {
    follow(hero, step);
    afterStep?.(step);
    if (isFirst) goesOn?.();
  }
  if (isFirst) afterStory?.();
  hero.deadline = Infinity;
  tidyUp(hero);
  for (const outing of outings) {
    goOut(hero, outing, end);
    goesOn?.();
  }
  while (hero.now < end && bounty(hero)) {
    followDots(hero);
    goesOn?.();
  }
  while (hero.now < end) {
    const until = hero.now + PAUSE;
    hunt(hero, groundFor(hero.player.common.lv), () => hero.now >= until);
    followDots(hero);
    goesOn?.();
  }
  tidyUp(hero);
}
