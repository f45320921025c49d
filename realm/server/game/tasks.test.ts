/*
 * Plays the game's tasks through a test client: the main line with its chapters, the branches that
 * the town gives, and the gathering that both ask for. Most deeds are reported directly with `did`
 * or put into the kept state, so that no test has to fight, while travelling, gathering and
 * handing in go through the client's real requests. The realm's clock moves only by `pass`, which
 * makes evenings, days and time limits exact. Some tests alter the rows that the realm itself
 * reads, and put them back before they end.
 */
import { describe, expect, test } from 'vitest';
import { ResultTypeEnum } from '#proto/base';
import {
  CS651_CaijiStartSchema,
  CS652_CaijiEndSchema,
  CS653_CaijiBreakSchema,
  SC651_CaijiStartSchema,
  SC652_CaijiEndSchema,
  SC654_BroacastCaijiTargetSchema,
} from '#proto/caiji';
import { CS157_SwitchMapFreeSchema, CS3_InitEyeShotSchema, SC8_GameTipSchema } from '#proto/common';
import { CS303_ItemsUseSchema } from '#proto/item';
import {
  CS701_ClickTaskSchema,
  CS715_StartYabiaoSchema,
  CS726_ClickZhiXianMissionSchema,
  CS727_ZhiXianTaskPushSchema,
  SC701_ClickTaskSchema,
  SC727_ZhiXianTaskPushSchema,
  TaskStatusEnum,
} from '#proto/task';
import { GameEnum } from '../../../src/core/GameEnum';
import { readRewards } from '../../../src/core/helpers/goods';
import type { Place } from '../../../src/core/helpers/tiles';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { goalOf } from '../../../src/core/tasks/Goal';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { DAY, HOUR, MINUTE, SECOND } from '../../../src/core/timeUnits';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { EXP_COPY_MAP } from '../../content/maps/places/expCopy';
import { huntingGround } from '../../content/tables/tasks/branch';
import { TODAY } from '../../content/tables/tasks/errands';
import { GATHER_TIME, type Gatherable as Kind, gatherables } from '../../content/tables/tasks/gatherables';
import { HUNTER, KEEPER, LIU, LIU_IN_CAVE } from '../../content/tables/tasks/people';
import { armsBox, bookCase } from '../../content/tables/tasks/Step';
import type { Step } from '../../content/tables/tasks/Step';
import { chapterEnds, goneSteps, haste, mainTask, story } from '../../content/tables/tasks/story';
import { theSeven } from '../../content/tables/tasks/theSeven';
import { lordsMet, prime } from '../bosses/StoryFoe';
import { Monster } from '../combat/Monster';
import { fighterOf } from '../combat/PlayerFighter';
import { inventoryOf } from '../items/Inventory';
import { did } from '../rules/deeds';
import type { Task } from '../rules/tasks';
import { Ground } from '../scene/Ground';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';
import { Gatherable } from './gather';

const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;
const { SUCCESS, FAILURE } = ResultTypeEnum;
const TIP_BAG_FULL = 121;
const TIP_TOO_FAR = 17001;

/**
 * Asks for the map and then for what is in sight there, as two requests. The client comes back, so
 * that calls can be chained.
 */
const travel = (hero: TestClient, id: string | number) =>
  hero.ask(CS157_SwitchMapFreeSchema, { id: String(id) }).ask(CS3_InitEyeShotSchema);
/**
 * The default is read at the time of the call, so it means the main task that he has just then; he
 * must have one.
 */
const handIn = (hero: TestClient, taskId = hero.state.taskData!.id) =>
  hero.ask(CS701_ClickTaskSchema, { taskId });
const held = (id: string): Task => ({ id, status: ACCEPTED, completedCount: 0 });
const travellerOf = ({ player }: TestClient) => sceneOf(player).travellerOf(player)!;

/**
 * Only reports the deed, on the map where he stands. No monster loses its life by this, so a test
 * that needs a dead one must see to that itself.
 */
function kill({ player }: TestClient, monsterId: string, times = 1) {
  for (let i = 0; i < times; i++) did(player, { kind: 'kill', monsterId, mapId: player.common.mapId });
}

/**
 * An errand marked with TODAY goes into a list of that day, another into a lasting one, both
 * without the mark. Writing to a list tells nobody, so the login deed is what has the tasks looked
 * at again.
 */
function tryOut({ player }: TestClient, errand: string) {
  const isOfToday = errand.startsWith(TODAY);
  const tried = isOfToday
    ? player.daily('triedToday', (): string[] => [])
    : player.keep('tried', (): string[] => []);
  tried.push(errand.replace(TODAY, ''));
  did(player, { kind: 'login' });
}

/**
 * Looks on his present map, and just among the plants that are there for him. The result may be
 * undefined in spite of its type; some tests rely on that to see that a plant is gone.
 */
function plantOf(hero: TestClient, templateId: string): Gatherable {
  const sprites = [...travellerOf(hero).map.sprites.values()];
  return sprites
    .filter((one) => one instanceof Gatherable)
    .find((one) => one.template.id === templateId && one.isThereFor(hero.player))!;
}

/**
 * He has to be on the plant's map already. He is put on its very tile, so distance never spoils
 * the gathering, and exactly GATHER_TIME passes between start and end.
 */
function gather(hero: TestClient, templateId: string) {
  const { id, tile } = plantOf(hero, templateId);
  travellerOf(hero).stand(tile);
  hero.ask(CS651_CaijiStartSchema, { id }).realm.pass(GATHER_TIME);
  hero.ask(CS652_CaijiEndSchema, { id });
}

describe('the main line', () => {
  /** Does what a step asks for, and hands it in to whom it names. */
  function play(hero: TestClient, step: Step) {
    const row = rowsOf(userTables.taskVos)[mainTask(step.title)];
    // The goal is read from the row and not from the step, so the test follows what the realm will
    // ask for.
    const { type, subject, target } = goalOf(row.conditiontype, row.conditionpars);
    // A talk has nothing to be done before it, so it is completed from the start.
    expect(hero.state.taskData).toMatchObject({
      id: row.id,
      status: type === TaskConditionType.TALK ? COMPLETED : ACCEPTED,
    });
    if (step.kill) kill(hero, subject, target);
    if (step.errand) tryOut(hero, subject);
    if (step.reach) hero.command(`@level ${target}`);
    if (step.gather) travel(hero, subject);
    for (let i = 0; step.gather && i < target; i++) gather(hero, subject);
    // A comma parts the things to find, a bar the choices for one of them. "a|b,c" means a or b,
    // then c, and this hero gathers a and c.
    for (const some of step.find ? subject.split(',') : []) {
      const [plant] = some.split('|');
      gather(travel(hero, plant), plant);
    }
    // A step without such a person is rewarded as soon as it is done, so there is nobody to visit
    // and nothing to hand in.
    if (row.npc) {
      travel(hero, row.npc);
      // Near enough for the client to talk on arrival.
      const { x, y } = rowsOf(sceneTables.npcVos)[row.npc].commonData.point;
      const { tile } = travellerOf(hero);
      // The larger of the two distances counts: 2 across and 1 down is 2, which is still near
      // enough. The title is passed along to name the step that fails.
      expect(Math.max(Math.abs(tile.x - x), Math.abs(tile.y - y)), step.title).toBeLessThan(3);
      expect(handIn(hero).tips, step.title).toEqual([]);
    }
  }

  test('can be played to its end, and its rewards alone bring each level that it promises', () => {
    const hero = testRealm().play({ packIndex: 200 });
    for (const step of story) {
      play(hero, step);
      // A step's level may have a fraction, and only the whole part is compared: 12.7 stands for
      // level 12.
      expect(hero.player.common.lv, step.title).toBe(Math.floor(step.lv));
    }
    expect(hero.last(SC701_ClickTaskSchema)?.status).toBe(SUBMIT);
    const { currentExp } = hero.state;
    // The last task has been paid already. Handing it in again sends nothing and adds no
    // experience.
    expect([handIn(hero).order, hero.state.currentExp]).toEqual([[], currentExp]);
  });

  test('has a chapter for each evening after that, whatever his level, and one is enough for it', () => {
    const hero = testRealm().play({ packIndex: 200 });
    // The hours pass while he is logged out, so what he finds is decided by his login.
    const comeBack = (hours: number) => {
      hero.logOut().realm.pass(hours * HOUR);
      return hero.logIn().state.taskData;
    };
    // Handing in the first step of the story and then its last one stands for having played it.
    for (const { id, to } of [story[0], story.at(-1)!]) handIn(travel(hero.command(`@task ${id}`), to!));
    // He has begun at noon: the evening lasts beyond midnight.
    const isResting = () => expect(comeBack(14)?.status).toBe(SUBMIT);
    isResting();
    for (const { steps } of theSeven) {
      comeBack(10);
      for (const step of steps) play(hero, step);
      // The 10 hours before a chapter and the 14 after it make one full day, so each round begins
      // again at noon.
      isResting();
    }
    // His level is still below that of the second of the seven chapters, yet he could play them to
    // the end.
    expect(hero.player.common.lv).toBeLessThan(theSeven[1].level);
    // After the last chapter another day brings nothing new.
    expect(comeBack(24)?.status).toBe(SUBMIT);
  });

  test('opens the next chapter also to who is there in the morning', () => {
    const { steps } = theSeven[0];
    // The command puts him at the first step, which he hands in to begin the chapter; a second
    // command then skips to its last step.
    const hero = testRealm().play({ lv: 90 }).command(`@task ${steps[0].id}`);
    handIn(travel(hero, steps[0].to!)).command(`@task ${steps.at(-1)!.id}`);
    handIn(travel(hero, KEEPER));
    expect(hero.state.taskData?.status).toBe(SUBMIT);
    hero.realm.pass(DAY);
    // He has stayed logged in, so it is the passing of the day itself that brings the next
    // chapter.
    expect(hero.state.taskData?.id).toBe(mainTask(theSeven[1].steps[0].title));
  });

  test('tells nobody to wait who ends a chapter a day after its beginning', () => {
    const [{ steps }, { steps: later }] = theSeven;
    const hero = testRealm().play({ lv: 90 }).command(`@task ${steps[0].id}`);
    handIn(travel(hero, steps[0].to!)).realm.pass(DAY);
    // `keep` returns the record itself, so the assignment changes what the realm knows about him.
    // The empty record is for the case that nothing was kept yet.
    hero.command(`@task ${steps.at(-1)!.id}`).player.keep('mainTask', () => ({ after: '' })).after = String(
      steps[0].id,
    );
    handIn(travel(hero, KEEPER));
    // The list holds a single message, with the first task of the next chapter: he is not told
    // first that he has reached an end.
    expect(hero.heard(SC701_ClickTaskSchema).map(({ id }) => id)).toEqual([mainTask(later[0].title)]);
  });

  test('fits the foes of a chapter to the power of whom it sends there', () => {
    const hero = testRealm().play({ lv: 95 });
    const { id, level } = huntingGround('太虚门神');
    travel(hero, LIU);
    const foe = [...travellerOf(hero).map.sprites.values()].find(
      (one): one is Monster => one instanceof Monster && one.template.id === id,
    )!;
    // Sets his power and asks the same foe for the level at which it would meet him.
    const levelAt = (power: number) => {
      hero.state.power = power;
      return foe.metBy(hero).lv;
    };
    expect(levelAt(8000)).toBe(level);
    hero.command(`@task ${mainTask('太虚门开')}`);
    // 7500 gives 74, 15,000 gives 91 and 25,000 gives 113, whereas 60,000 gives the foe's own
    // level, which is the ceiling. The last value is used again below.
    expect([7500, 15_000, 60_000, 25_000].map(levelAt)).toEqual([74, 91, level, 113]);
    // Who undresses has had his power all the same.
    did(hero.player, { kind: 'power', power: 25_000 });
    // The greatest power reported so far counts, not the present one.
    expect(levelAt(1000)).toBe(113);
    // Who has lost to it, grows and comes back another time finds it as it was, until he has felled it.
    foe.meet(fighterOf(hero.player));
    // It was met at 113. Neither the new login nor four times his former power changes that.
    hero.logOut().logIn();
    expect(levelAt(60_000)).toBe(113);
    // Nor does one that was met when other powers were asked for stay too strong.
    lordsMet(hero.player)[id] = level;
    // Of the level that was kept and the one that fits him now, the lower holds.
    expect(levelAt(1000)).toBe(113);
    kill(hero, id);
    // Once it is felled, the level kept for him is gone, and the foe stands at its own level
    // again.
    expect(levelAt(8000)).toBe(level);
  });

  // Each row gives the hero a task from another source and returns the very object that the realm
  // keeps, because the test later completes it by setting its status.
  test.for<[string, (hero: TestClient) => Task]>([
    [
      'the main line',
      (hero) => {
        const { id } = theSeven.flatMap(({ steps }) => steps).find(({ kill }) => kill?.[0] === '太虚石卫')!;
        return hero.command(`@task ${id}`).state.taskData!;
      },
    ],
    [
      'a bounty',
      ({ player }) => (player.keep<{ task?: Task }>('bountyTask', () => ({})).task = held('TD905')),
    ],
    [
      'the town',
      ({ player }) => {
        const task = held('ZX4116');
        player.keep<{ held: Task[] }>('branchTasks', () => ({ held: [] })).held.push(task);
        return task;
      },
    ],
    [
      'the guild',
      ({ player }) => (player.keep<{ task?: Task }>('guildTasks', () => ({})).task = held('19641')),
    ],
  ])(
    '%s sends him to foes that fit him until their fight is over, whatever it asks meanwhile',
    ([, send]) => {
      const hero = testRealm().play({ lv: 200 });
      const { id, level } = huntingGround('太虚石卫');
      const map = sceneOf(hero.realm.game).map(huntingGround('太虚石卫').mapId)!;
      // Two foes of the same kind are needed: he will meet one and leave the other alone.
      const [foe, other] = [...map.sprites.values()].filter(
        (one): one is Monster => one instanceof Monster && one.template.id === id,
      );
      const levels = () => [foe, other].map((one) => one.metBy(hero).lv);
      expect(levels()).toEqual([level, level]);
      const task = send(hero);
      // Both values are set: the power kept for choosing foes and the one in his state.
      prime(hero.player).power = hero.state.power = 15_000;
      expect(levels()).toEqual([91, 91]);
      foe.meet(fighterOf(hero.player));
      task.status = COMPLETED;
      hero.state.power = 60_000;
      hero.logOut().logIn();
      // The one he has met stays at 91 although the task is done and his power has grown; the
      // other no longer has a reason to fit him and is back at its own level.
      expect(levels()).toEqual([91, level]);
      foe.forget();
      expect(levels()).toEqual([level, level]);
    },
  );

  test('has a lord whom it told of stay away, until somebody needs him again', () => {
    const hero = testRealm()
      .play({ lv: 95 })
      .command(`@task ${mainTask('鬼王吞灯')}`);
    const { id } = huntingGround('吞灯鬼王');
    travel(hero, LIU_IN_CAVE);
    // Asked anew each time, since the lord that comes back need not be the same object as the one
    // that fell.
    const lords = () =>
      [...travellerOf(hero).map.sprites.values()].filter(
        (one): one is Monster => one instanceof Monster && one.template.id === id && !one.isDead,
      );
    const [lord] = lords();
    // The monster is put to death by hand, as `kill` below merely reports the deed to the hero.
    Object.assign(lord, { hp: 0, diedAt: hero.realm.game.now() });
    kill(hero, id);
    hero.realm.pass(3 * MINUTE);
    // With the task done nobody needs the lord, so even three minutes do not bring him back.
    expect(lords()).toHaveLength(0);
    // The task is set back to its beginning, and ten seconds are then enough for the lord to
    // appear.
    Object.assign(hero.state.taskData!, { status: ACCEPTED, completedCount: 0 });
    hero.realm.pass(10 * SECOND);
    expect(lords()).toHaveLength(1);
  });

  test('goes on for who had come to its end when there is more', () => {
    const [last, added] = story.slice(5).map(({ title }) => mainTask(title));
    const hero = testRealm().play().command(`@task ${last}`);
    // Makes this step look like the end of the line, as if there had been no next one when he
    // reached it.
    hero.state.taskData!.status = SUBMIT;
    expect(hero.logOut().logIn().state.taskData?.id).toBe(added);
  });

  test('follows a line that has changed: past a task that is gone, and with the experience of a new one', () => {
    const rows = rowsOf(userTables.taskVos);
    const [row, changed, next] = story.slice(5, 8).map(({ title }) => rows[mainTask(title)]);
    // Takes only the experience out of a row's rewards; the row must have some.
    const expOf = ({ rewardIF, rewardPars }: typeof row) =>
      readRewards(rewardIF, rewardPars).find(({ of }) => of === 'exp')!.count;
    const hero = testRealm().play({ lv: 60 }).command(`@task ${row.id}`);
    // Completes the present task without playing it, and travels only if somebody is to take it
    // in.
    const finish = () => {
      const task = hero.state.taskData!;
      task.status = COMPLETED;
      if (rows[task.id].npc) travel(hero, rows[task.id].npc);
      handIn(hero);
    };
    finish();
    expect(hero.logOut().state.taskData?.id).toBe(changed.id);
    // The row goes while he is logged out and holding it, and the step before is linked past it;
    // his login must then find the way to the next.
    delete rows[changed.id];
    row.next = next.id;
    expect(hero.logIn().state.taskData?.id).toBe(next.id);

    // Now the row is back, so the line has a step that he never finished. This also restores the
    // table for the tests after this one.
    rows[changed.id] = changed;
    row.next = changed.id;
    const { currentExp } = hero.state;
    finish();
    // He finishes one task and is paid for two: his own and the one that was put in before it.
    expect(hero.state.currentExp - currentExp).toBe(expOf(changed) + expOf(next));
  });

  test('pays who stands at the beginning of a chapter for a new first task, and keeps its evening', () => {
    const rows = rowsOf(userTables.taskVos);
    // The first step of the second chapter plays the new one, as if the chapter had once begun
    // with the step after it.
    const [added, old, second] = theSeven[1].steps.map(({ id }) => rows[id]);
    const last = rows[theSeven[0].steps.at(-1)!.id];
    // The two runs differ in what he had ended last: the added step itself, or the last step of
    // the chapter before.
    const gains = [added, last].map((before) => {
      const hero = testRealm().play({ lv: 120 }).command(`@task ${before.id}`);
      Object.assign(hero.state.taskData!, { id: before.id, status: SUBMIT });
      // Cleared, so that a time above 0 at the end proves that the chapter began during this run.
      hero.player.keep('chapter', () => ({ begunAt: 0 })).begunAt = 0;
      hero.logOut().logIn();
      // The new one wasn't there yet.
      const task = hero.state.taskData!;
      Object.assign(task, { id: old.id, status: COMPLETED });
      const { currentExp } = hero.state;
      handIn(travel(hero, old.npc));
      expect(hero.state.taskData?.id).toBe(second.id);
      return [
        hero.state.currentExp - currentExp,
        hero.player.keep('chapter', () => ({ begunAt: 0 })).begunAt > 0,
      ];
    });
    const expOf = ({ rewardIF, rewardPars }: typeof old) =>
      readRewards(rewardIF, rewardPars).find(({ of }) => of === 'exp')!.count;
    // Who has already done the added step gets the old one's pay and starts no evening. Who comes
    // from the chapter before gets both, and his evening begins.
    expect(gains).toEqual([
      [expOf(old), false],
      [expOf(added) + expOf(old), true],
    ]);
  });

  test.for([
    ['10032', '矿洞寻石'],
    ['10036', '登塔问符'],
    ['10051', '邪首授命'],
  ])('leads who comes back to the old step %s to "%s", after whatever time', ([gone, title]) => {
    const hero = testRealm().play({ lv: 43 }).logOut();
    // The old step may have been left undone or done. Either way he gets the new one from its
    // beginning, with nothing of his former progress.
    for (const status of [ACCEPTED, COMPLETED]) {
      Object.assign(hero.state.taskData!, { id: gone, status });
      expect(hero.logIn().state.taskData).toMatchObject({ id: mainTask(title), status: ACCEPTED });
      hero.logOut();
    }
  });

  test('goes on for who was on his way to somebody who no longer takes in what he has done', () => {
    const hero = testRealm()
      .play({ lv: 100 })
      .command(`@task ${mainTask('桥那头的灯')}`);
    // Completed, he would now have to go to somebody. The next login takes him to the following
    // step instead.
    hero.state.taskData!.status = COMPLETED;
    expect(hero.logOut().logIn().state.taskData?.id).toBe(mainTask('捧着灯跑'));
  });

  test('leaves who stood at the end of a chapter there, when that end is gone', () => {
    const rows = rowsOf(userTables.taskVos);
    const [left, ...gone] = theSeven[1].steps.slice(-3).map(({ id }) => rows[id]);
    const hero = testRealm().play({ lv: 200 }).command(`@task ${gone[1].id}`).logOut();
    for (const { id } of gone) delete rows[id];
    // Two hops are needed: from the last step to the one before it, also gone, and from there to
    // the one that is left.
    Object.assign(goneSteps, { [gone[1].id]: gone[0].id, [gone[0].id]: left.id });
    // He gets the status of somebody who has finished that step, so he isn't asked to do it over.
    expect(hero.logIn().state.taskData).toMatchObject({ id: left.id, status: SUBMIT });
    for (const row of gone) rows[row.id] = row;
  });

  test('counts only its own monsters, and is handed in only when done, on the spot, and with room in the bag', () => {
    const id = mainTask('赤瞳夜哨');
    const hero = testRealm().play().command(`@task ${id}`);
    // Another kind of wolf, which must add nothing: five of the right kind later make exactly 5.
    kill(hero, huntingGround('灰狼').id);
    kill(hero, huntingGround('赤瞳狼').id, 5);
    expect(hero.last(SC701_ClickTaskSchema)).toMatchObject({ status: ACCEPTED, completedCount: 5 });
    // Handing in at 5 of 6 changes nothing, although he stands beside the right person.
    expect(handIn(travel(hero, 1205)).state.taskData?.id).toBe(id);
    kill(hero, huntingGround('赤瞳狼').id, 2);
    // The task is done by now, but he is on another person's map.
    expect(handIn(travel(hero, 1101)).tips).toEqual([TIP_TOO_FAR]);
    // `give` fails once there is no room, which ends the loop with a full bag.
    while (inventoryOf(hero.player).give({ id: 'E0020000', count: 1 }));
    expect(handIn(travel(hero, 1205)).tips).toEqual([TIP_BAG_FULL]);
    // Seven were killed in all, but the count stops at the 6 that were asked for. The refusals
    // have cost him nothing.
    expect(hero.logOut().logIn().state.taskData).toMatchObject({ id, status: COMPLETED, completedCount: 6 });
  });

  test('takes the head of a boss whom he has felled just before it asks for that', () => {
    const hero = testRealm().play({ lv: 30 });
    // Each call gives him the task anew, so the status shows what the realm remembers and not what
    // the task itself has counted.
    const status = () => hero.command(`@task ${mainTask('寨主伏诛')}`).state.taskData?.status;
    expect(status()).toBe(ACCEPTED);
    kill(hero, huntingGround('黑风寨主').id);
    expect(status()).toBe(COMPLETED);
    // Also if his line has broken since.
    hero.logOut().logIn();
    expect(status()).toBe(COMPLETED);
    // Eleven minutes are more than the kill is remembered for.
    hero.realm.pass(11 * MINUTE);
    expect(status()).toBe(ACCEPTED);
  });

  test('never asks for a foe that stays away for long once it has fallen', () => {
    // Names and not ids, since a step names its prey; the spawns are matched through the monster's
    // name as well.
    const prey = new Set(story.flatMap(({ kill }) => kill?.[0] ?? []));
    const spawns = Object.values(rowsOf(sceneTables.mosterresPawn)).filter(({ monstermodelid }) =>
      prey.has(rowsOf(sceneTables.monsterTemps)[monstermodelid]!.name),
    );
    // Without this an empty list would pass the next check and prove nothing.
    expect(spawns.length).toBeGreaterThanOrEqual(prey.size);
    expect(spawns.filter(({ revivetime }) => Number(revivetime) > 60_000)).toEqual([]);
  });

  test('counts what he finds only in its order, and begins anew with the first after a wrong one', () => {
    const [far, mid, near] = ['farDrum', 'midDrum', 'nearDrum'] as const;
    const hero = testRealm()
      .play({ lv: 120 })
      .command(`@task ${mainTask('收兵鼓')}`);
    const answers: unknown[] = [];
    // Goes to a drum, beats it and returns the count after that. The id in the answer is noted
    // too, even if there is none.
    const beat = (drum: keyof typeof gatherables) => {
      const { id } = gatherables[drum];
      gather(travel(hero, id), id);
      answers.push(hero.last(SC652_CaijiEndSchema)?.templateId);
      // It can be beaten again, before the guards have beaten him.
      hero.realm.pass(6 * SECOND);
      return hero.state.taskData!.completedCount;
    };
    // The near drum comes too early and gives 0. A second beat on the far one is wrong, but is
    // itself a new beginning, so it stays at 1; after far and mid, another far one leads from 2
    // back to 1.
    expect([near, far, far, mid, far, mid, near].map(beat)).toEqual([0, 1, 1, 2, 1, 2, 3]);
    // Out of its turn a drum calls nobody back.
    const told = [far, mid, mid, near].map((drum) => gatherables[drum].id);
    // Of seven beats just four carry an id: those that moved the count forward. Beginning anew
    // with the far drum carries none.
    expect(answers.filter(Boolean)).toEqual(told);
    expect(hero.state.taskData?.status).toBe(COMPLETED);
  });

  test('has him find each search on another day as he has left it', () => {
    const realm = testRealm();
    const hero = realm.play({ lv: 200 });
    const searches = Object.values(rowsOf(userTables.taskVos)).flatMap(
      ({ id, npc, conditiontype: type, conditionpars }) => {
        if (type !== TaskConditionType.FIND) return [];
        const all = goalOf(type, conditionpars).subject.split(',');
        // The first of several; and all for which he has not been thanked yet.
        const counts = [...(all.length > 1 && !haste[id] ? [1] : []), ...(npc ? [all.length] : [])];
        return counts.map((count) => ({ id, all, count }));
      },
    );
    const changed = searches.filter(({ id: task, all, count }) => {
      // Lists what is still there for him, with all choices of each place. `travel` returns the
      // client, which counts as true, so the plant decides.
      const left = () =>
        all.flatMap((some) => some.split('|')).filter((id) => travel(hero, id) && plantOf(hero, id));
      hero.command(`@task ${task}`);
      for (const some of all.slice(0, count)) {
        const [one] = some.split('|');
        gather(travel(hero, one), one);
      }
      const before = left();
      realm.pass(DAY);
      // As strings the two lists can be compared by content, order included.
      return String(left()) !== String(before);
    });
    // Makes sure that enough searches were tried for the empty list below to mean something.
    expect(searches.length).toBeGreaterThan(15);
    expect(changed).toEqual([]);
  });

  test('leaves what he has found as he has left it, for him alone and for the day', () => {
    const realm = testRealm();
    const [hero, friend] = [realm.play({ lv: 120 }), realm.play({ lv: 120 })];
    // Answers for two things by their names: the bare post, and the lamp that he has hung. What is
    // described depends on who looks.
    const sees = (who: TestClient) => {
      travel(who, gatherables.hallHook.id);
      const names = [...travellerOf(who).seen].map((one) => one.describe(travellerOf(who)).monsterData);
      return ['大殿里的木桩', '你挂的灯'].map((name) => names.some((one) => one?.commonData?.name === name));
    };
    const hang = () => hero.command(`@task ${mainTask('给晚来的人')}`);
    // The parts run from left to right: first what he sees without the task, then what he sees
    // with it.
    const before = [sees(hero), hang() && sees(hero)];
    gather(hero, gatherables.hallHook.id);
    // Without the task there is neither; with it the post, and after his work the lamp in its
    // place. The friend sees neither, though he is in the same hall.
    expect([...before, sees(hero), sees(friend)]).toEqual([
      [false, false],
      [true, false],
      [false, true],
      [false, false],
    ]);
    // Who is sent there once more finds it as it was, and so does everybody on another day.
    expect(hang() && sees(hero)).toEqual([true, false]);
    gather(hero.command(`@task ${mainTask('给晚来的人')}`), gatherables.hallHook.id);
    realm.pass(DAY);
    expect(sees(hero)).toEqual([false, false]);
  });

  test('has him begin anew who is too slow with a light', () => {
    const hero = testRealm()
      .play({ lv: 120 })
      .command(`@task ${mainTask('捧着灯跑')}`);
    const fill = (lamp: keyof typeof gatherables) => {
      const { id } = gatherables[lamp];
      gather(travel(hero, id), id);
      return hero.state.taskData!.completedCount;
    };
    // Counts the tips that tell him that his light has gone out.
    const lost = () => hero.heard(SC8_GameTipSchema).filter(({ msg }) => msg.startsWith('灯灭了')).length;
    // Who has begun anew because he took the last one first has no light to lose.
    expect([fill('eastOil'), fill('passageOil')]).toEqual([1, 0]);
    hero.realm.pass(MINUTE);
    expect(lost()).toBe(0);
    expect([fill('eastOil'), fill('faceOil')]).toEqual([1, 2]);
    // His line is dead meanwhile: he has the whole time again.
    hero.realm.pass(MINUTE);
    hero.logOut().logIn();
    // The relogin has kept both lamps.
    expect(hero.state.taskData?.completedCount).toBe(2);
    hero.realm.pass(MINUTE);
    // Now the time has run out in earnest: the count falls to 0, and he is told of it once.
    expect([hero.state.taskData?.completedCount, lost()]).toEqual([0, 1]);
    expect(['eastOil', 'faceOil', 'passageOil'].map((one) => fill(one as 'eastOil'))).toEqual([1, 2, 3]);
    hero.realm.pass(MINUTE);
    // With all three lit no time runs any more, so another minute takes nothing away.
    expect(hero.state.taskData?.status).toBe(COMPLETED);
  });

  test.for([
    ['cubs', '10124', '10085'],
    ['islet', '10125', '10127'],
  ] as const)('remembers that he has given the moon to the %s', ([choice, next, last]) => {
    const hero = testRealm()
      .play({ lv: 170 })
      .command(`@task ${mainTask('一小角月亮')}`);
    // The choice is made by gathering at one of two places; the rest of the test never names it
    // again.
    const { id } = gatherables[choice];
    gather(travel(hero, id), id);
    // Nobody speaks of it before he has done something else.
    hero
      .logOut()
      .logIn()
      .command(`@task ${mainTask('它回来了')}`);
    hero.state.taskData!.status = COMPLETED;
    // The first effect of the choice: the same step leads to a different one for each.
    expect(handIn(hero).state.taskData?.id).toBe(next);
    hero.command(`@task ${mainTask('还箭')}`);
    hero.state.taskData!.status = COMPLETED;
    handIn(travel(hero, HUNTER));
    // The second effect comes later in the chapter, so the choice has to outlast the tasks
    // between.
    expect(hero.state.taskData?.id).toBe(last);
    handIn(travel(hero, KEEPER)).realm.pass(DAY);
    // Both ways join again, and the next chapter begins with the same task for either.
    expect(hero.state.taskData?.id).toBe(mainTask('无风起浪'));
  });

  test('rewards on the spot what nobody takes in, or with a full bag by a click on it', () => {
    const [id, next] = [mainTask('横冲直撞'), mainTask('北坡药香')];
    // Four kills are what the task asks for. The returned task shows whether the line has moved on
    // by itself.
    const hunt = (hero: TestClient) => {
      hero.command(`@task ${id}`);
      kill(hero, huntingGround('野猪').id, 4);
      return hero.state.taskData;
    };
    expect(hunt(testRealm().play())).toMatchObject({ id: next });
    const laden = testRealm().play();
    const inventory = inventoryOf(laden.player);
    while (inventory.give({ id: 'E0020000', count: 1 }));
    // The kills have counted, but the reward finds no room, so he keeps the task as completed.
    expect(hunt(laden)).toMatchObject({ id, status: COMPLETED });
    inventory.transaction(() => inventory.remove('E0020000', 2));
    // With two things less in the bag one click is enough, and he needs to travel nowhere.
    expect(handIn(laden).state.taskData).toMatchObject({ id: next });
  });
});

test('an errand that was run before somebody asks for it is done, but not by a dungeon of another kind', () => {
  const hero = testRealm().play({ lv: 90 });
  const statusAt = (title: string) => hero.command(`@task ${mainTask(title)}`).state.taskData?.status;
  did(hero.player, { kind: 'dungeon', mapId: 'F400' });
  // The one dungeon settles the first step and leaves the second open, though both ask for a
  // dungeon.
  expect([statusAt('矿洞寻石'), statusAt('登塔问符')]).toEqual([COMPLETED, ACCEPTED]);

  // The town has errands of its own once the story is told; each is done as soon as he has tried it.
  const held = () =>
    hero
      .ask(CS727_ZhiXianTaskPushSchema)
      .last(SC727_ZhiXianTaskPushSchema)!
      .taskList.flatMap(({ id, status }) => (id.startsWith('ZX53') ? [[id, status]] : []));
  did(hero.player, { kind: 'raise', ladder: 'wing', step: 1 });
  // The story isn't over for him yet, so the town asks for no such errand.
  expect(held()).toEqual([]);
  const { id, to } = story.at(-1)!;
  handIn(travel(hero.command(`@task ${id}`), to!));
  expect(held()).toEqual([['ZX5301', ACCEPTED]]);
  did(hero.player, { kind: 'dungeon', mapId: EXP_COPY_MAP });
  expect(held()).toEqual([['ZX5301', COMPLETED]]);
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX5301' });
  // The next one asked for is ZX5303; number ZX5302 is passed over.
  expect(held()).toEqual([['ZX5303', ACCEPTED]]);
});

test('what is there to be found and picked stands in full view', () => {
  const hidden = Object.entries<Kind>(gatherables).flatMap(([name, { mapId, spots }]) => {
    const { grid } = Ground.of(maps.find(({ id }) => id === mapId)!);
    const isHidden = ({ x, y }: Place) => grid.isSolid(x, y) || grid.isTransparent(x, y);
    // One hidden spot is enough to list the name, so a failure shows at once which things to move.
    return spots.map(tileOf).some(isHidden) ? name : [];
  });
  expect(hidden).toEqual([]);
});

test('a dungeon that a chapter asks for has to be won on the same day', () => {
  const hero = testRealm().play({ lv: 95 });
  const status = () => hero.command(`@task ${mainTask('名册末一页')}`).state.taskData?.status;
  const win = (mapId: string) => did(hero.player, { kind: 'dungeon', mapId });
  // Another dungeon than the one asked for, to show that it does not count.
  win('F400');
  expect(status()).toBe(ACCEPTED);
  win('F404');
  // Of who has no entry left for today, nobody asks it again.
  expect(status()).toBe(COMPLETED);
  hero.realm.pass(DAY);
  expect(status()).toBe(ACCEPTED);
  win('F404');
  // This time he holds the task while he wins, so it completes without being given anew.
  expect(hero.state.taskData?.status).toBe(COMPLETED);
});

test.for([
  { lv: 1, books: 1, skills: [] },
  { lv: 8, books: 0, skills: ['120200'] },
])('at level $lv a box gives what fits the job, and its book is read by who can', ({ lv, books, skills }) => {
  const boxes = [armsBox(1), bookCase(2)];
  const hero = testRealm().play({ lv, items: Object.fromEntries(boxes.map((id) => [id, 1])) });
  // The job is set before the boxes are opened, as their contents depend on it.
  hero.player.data.vocation = 2;
  const known = hero.state.learnedSkillData.length;
  for (const id of boxes) {
    // The cell is looked up for each box, because opening the first may change what lies where.
    // The request must name container, place and realId together.
    const { container, position, realId } = inventoryOf(hero.player)
      .all()
      .find((cell) => cell.id === id)!;
    hero.ask(CS303_ItemsUseSchema, { itemContainerType: container, position, realId });
  }
  // The book is still in the bag at level 1; at level 8 it has been read and is gone. The last
  // piece must not come out of the boxes in either case.
  expect(['E2010001', 'E2030001', 'I0410202', 'E3010001'].map((id) => hero.count(id))).toEqual([
    1,
    1,
    books,
    0,
  ]);
  // Skills that he knew before are cut off, so only what the book has taught remains.
  expect(hero.state.learnedSkillData.slice(known).map(({ id }) => id)).toEqual(skills);
});

test('a lord who was beaten before somebody asks for it need not be waited for', () => {
  const hero = testRealm().play({ lv: 90 });
  const hall = () =>
    hero
      .ask(CS727_ZhiXianTaskPushSchema)
      .last(SC727_ZhiXianTaskPushSchema)!
      .taskList.find(({ id }) => id.startsWith('ZX51'));
  // For these tasks the first parameter of the condition is the lord's id.
  const lordOf = (id: string) => rowsOf(sharedTables.tbZhiXianTaskData)[id].conditionpars[0];
  const first = hall()!;
  expect(first.status).toBe(ACCEPTED);
  kill(hero, lordOf('ZX5102'));
  // The lord of the second task falls first, and the task that he holds must not take that for its
  // own.
  expect(hall()).toEqual(first);
  kill(hero, lordOf(first.id));
  expect(hall()).toMatchObject({ id: first.id, status: COMPLETED });
  // The next is done, too, and one press is enough for both.
  hero.command('@level 100').ask(CS726_ClickZhiXianMissionSchema, { taskId: first.id });
  expect(['ZX5101', 'ZX5102']).not.toContain(hall()?.id);
});

test('a branch gives one task at a time, from its level on, and rewards each once', () => {
  const hero = testRealm().play();
  // Reads what was sent in answer to the last request or command, as pairs of id and status in
  // their order.
  const pushed = () =>
    hero
      .heard(SC727_ZhiXianTaskPushSchema)
      .flatMap(({ taskList }) => taskList.map(({ id, status }) => [id, status]));
  hero.ask(CS727_ZhiXianTaskPushSchema);
  expect(pushed()).toEqual([]);
  hero.command('@level 18');
  expect(pushed()).toEqual(
    expect.arrayContaining([
      ['ZX4101', ACCEPTED],
      ['ZX4201', COMPLETED],
    ]),
  );
  // Pressing on an unfinished task sends nothing at all.
  expect(hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4101' }).order).toEqual([]);
  kill(hero, huntingGround('灰狼').id, 6);
  const before = hero.count('I0200001');
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4101' });
  // The finished task is reported as handed in before the next one of its branch appears.
  expect(pushed().slice(0, 2)).toEqual([
    ['ZX4101', SUBMIT],
    ['ZX4102', ACCEPTED],
  ]);
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4101' });
  // The second press on the same task has added nothing to the 3 from the first.
  expect(hero.count('I0200001') - before).toBe(3);
});

test('nobody is sent back to prey far below him, and beyond the story the next rebirth and hall are named', () => {
  const hero = testRealm().play({ lv: 100 });
  const held = () =>
    hero
      .ask(CS727_ZhiXianTaskPushSchema)
      .last(SC727_ZhiXianTaskPushSchema)!
      .taskList.map(({ id, status }) => [id, status]);
  // He has killed nothing, yet the first hunt is done, since its prey is far below his level. The
  // tasks of the other two branches still have to be done.
  expect(held()).toEqual(
    expect.arrayContaining([
      ['ZX4101', COMPLETED],
      ['ZX5101', ACCEPTED],
      ['ZX5201', ACCEPTED],
    ]),
  );
  // One press takes what all seven below him give.
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4101' });
  // The seven are ZX4101 to ZX4107, so the eighth is the first that still asks something of him.
  expect(held()).toContainEqual(['ZX4108', ACCEPTED]);
  // Behind a chapter it is somebody in the town who sends him.
  handIn(travel(hero.command(`@task ${mainTask('第一碗茶')}`), KEEPER));
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX4108' });
  expect(held()).toContainEqual(['ZX4109', ACCEPTED]);
  // Whoever asks wants it done, also by who has outgrown the prey, and when more has been told.
  handIn(travel(hero.command('@level 130').command(`@task ${mainTask('第二碗茶')}`), KEEPER));
  // Level 130 would have outgrown this prey as well, but what a person asks for is not waived like
  // the first hunts.
  expect(held()).toContainEqual(['ZX4109', ACCEPTED]);
});

test("an errand that can't be run now lets the next one go first, and comes again; who is on his way with it has it", () => {
  const hero = testRealm().play({ lv: 95 });
  const early = Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
    .filter(({ conditionParams }) => conditionParams[0] === chapterEnds[0])
    .map(({ id }) => id);
  // The errands behind the first chapter's end are marked as done, so that they do not come before
  // the ones in question.
  hero.player.keep('branchTasks', () => ({ held: [], done: [''] })).done.push(...early);
  const errand = () =>
    hero
      .ask(CS727_ZhiXianTaskPushSchema)
      .last(SC727_ZhiXianTaskPushSchema)!
      .taskList.find(({ id }) => id.startsWith('ZX53'))?.id;
  const later = (time: number) => {
    hero.realm.pass(time);
    return errand();
  };
  handIn(travel(hero.command(`@task ${mainTask('第一碗茶')}`), KEEPER));
  // At the start ZX5308 can be run; three hours later it can't, and ZX5309 steps in.
  expect([errand(), later(3 * HOUR)]).toEqual(['ZX5308', 'ZX5309']);
  tryOut(hero, `${TODAY}dungeon:${GameEnum.MAP_COPY_TYPE_PERSONAL_BOSS}`);
  // Six hours after the start the errand has been tried and can be handed in, but it stays until
  // he does so.
  expect(later(3 * HOUR)).toBe('ZX5309');
  hero.ask(CS726_ClickZhiXianMissionSchema, { taskId: 'ZX5309' });
  // Another chapter is told meanwhile, and he sets out just before the last cart.
  Object.assign(hero.state.taskData!, { id: chapterEnds[2], status: SUBMIT });
  // One minute short of eleven hours after the start, ZX5308 can be run once more and comes back,
  // though a later chapter has been told.
  expect(later(5 * HOUR - MINUTE)).toBe('ZX5308');
  hero.ask(CS715_StartYabiaoSchema);
  // The two minutes carry him past the end of its time. He has already set out, so the errand
  // remains his.
  expect(later(2 * MINUTE)).toBe('ZX5308');
});

test('who was asked for nothing before the next chapter was told hears only what that has left to do', () => {
  const hero = testRealm().play({ lv: 120 });
  // The ids of the town's tasks that wait for the end of the given chapter, counted from 0.
  const behind = (chapter: number) =>
    Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
      .filter(({ conditionParams }) => conditionParams[0] === chapterEnds[chapter])
      .map(({ id }) => id);
  hero.player.keep('branchTasks', () => ({ held: [], done: [''] })).done.push(...behind(0));
  // Puts him at the end of the third chapter without the town having asked him anything behind the
  // second.
  Object.assign(hero.state.taskData!, { id: chapterEnds[2], status: SUBMIT });
  const { taskList } = hero.ask(CS727_ZhiXianTaskPushSchema).last(SC727_ZhiXianTaskPushSchema)!;
  const asked = taskList.map(({ id }) => id);
  expect(asked.filter((id) => behind(1).includes(id))).toEqual([]);
  // The check before would also hold for an empty list; this one shows that the town does ask for
  // something.
  expect(asked.filter((id) => behind(2).includes(id)).length).toBeGreaterThan(0);
});

test('behind the end of a chapter the town asks for the same, whether or not one day more is told there', () => {
  const tasks = rowsOf(userTables.taskVos);
  const early = Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
    .filter(({ conditionParams }) => !chapterEnds.slice(1).includes(conditionParams[0]))
    .map(({ id }) => id);
  for (const end of chapterEnds.slice(0, 3).map((id) => tasks[id])) {
    // The new row inherits its fields from the end of the chapter, except for its own id and
    // place. Half a step behind, 40 becomes 40.5, which sorts it before the next whole number.
    tasks.more = Object.assign(Object.create(end), { id: 'more', sortID: end.sortID + 0.5 });
    // One hero has finished the chapter's end, the other has already gone on to the added task. To
    // the town both must look alike.
    const asked = [
      { id: end.id, status: SUBMIT },
      { id: 'more', status: ACCEPTED },
    ].map((task) => {
      const hero = testRealm().play({ lv: 120 });
      Object.assign(hero.state.taskData!, task);
      hero.player.keep('branchTasks', () => ({ held: [], done: [''] })).done.push(...early);
      const { taskList } = hero.ask(CS727_ZhiXianTaskPushSchema).last(SC727_ZhiXianTaskPushSchema)!;
      return taskList.map(({ id, status }) => [id, status]);
    });
    expect(asked[1]).toEqual(asked[0]);
    // The table is shared by the rounds of this loop, so the added row must go before the next end
    // is tried.
    delete tasks.more;
  }
});

test('nobody falls upon who stands at what his task has him gather', () => {
  const hero = travel(testRealm().play({ lv: 75 }), gatherables.soulSilk.id);
  const { map } = travellerOf(hero);
  const { tile } = plantOf(hero, gatherables.soulSilk.id);
  const spider = map.spawn(huntingGround('缚魂蛛').id, { x: tile.x + 2, y: tile.y });
  // Puts him back on the tile and clears the spider's foe first, so that the second trial does not
  // inherit the result of the first.
  const isNoticed = () => {
    travellerOf(hero).stand(tile);
    spider.foe = undefined;
    hero.realm.pass(400);
    return !!spider.foe;
  };
  // The first trial runs before the task is given: there the spider, two tiles away, falls upon
  // him. With the task it leaves him alone at the same spot.
  expect([isNoticed(), hero.command(`@task ${mainTask('斩断魂丝')}`) && isNoticed()]).toEqual([true, false]);
});

test('a gather needs its time, unbroken and near; each has his own, and there is always more', () => {
  const realm = testRealm();
  const [hero, rival] = [realm.play(), realm.play()];
  const { id } = plantOf(hero, gatherables.armoury.id);
  const start = (who: TestClient) =>
    who.ask(CS651_CaijiStartSchema, { id }).last(SC651_CaijiStartSchema)?.result;
  const end = (who: TestClient) => who.ask(CS652_CaijiEndSchema, { id }).last(SC652_CaijiEndSchema)?.result;
  // The plant is on his map, but he hasn't gone to it yet.
  expect(start(hero)).toBe(FAILURE);
  for (const who of [hero, rival]) travel(who, gatherables.armoury.id);
  // Starting works now, but an end without any time between is refused.
  expect([start(hero), end(hero)]).toEqual([SUCCESS, FAILURE]);
  // Who stands by is told who gathers what.
  expect(rival.last(SC654_BroacastCaijiTargetSchema)).toMatchObject({ id, targetId: hero.player.id });
  start(hero);
  hero.ask(CS653_CaijiBreakSchema).realm.pass(GATHER_TIME);
  // The full time has passed since the start, so it is the break that spoils it.
  expect(end(hero)).toBe(FAILURE);

  for (const who of [hero, rival]) start(who);
  realm.pass(GATHER_TIME);
  // Two may gather the same thing at once and both get it. For the hero it is gone afterwards, so
  // he can't start on it again.
  expect([end(hero), end(rival), start(hero)]).toEqual([SUCCESS, SUCCESS, FAILURE]);
  const isThere = () => plantOf(hero, gatherables.armoury.id)?.id;
  const other = isThere();
  gather(hero, gatherables.armoury.id);
  // After the first he is shown another of its kind, and once that is taken too, the first is
  // there again.
  expect([other === id, isThere()]).toEqual([false, id]);
});
