// The game's balance, played: `JOB=2 npm test -- newcomer` follows the line with another job.
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { HOUR, MINUTE } from '../../../src/core/timeUnits';
import { dailyTables } from '../../../src/modules/daily/tables';
import { abyssBosses, personalBosses, rareBosses, welfareBosses, worldTypes } from '../../content/bosses';
import { chambers, FIRE_GROUND } from '../../content/fieldPlay';
import { EXP_COPY_MAP } from '../../content/maps/places/expCopy';
import { FENGMO_MAP } from '../../content/maps/places/familyActive';
import { random } from '../../content/maps/random';
import { laterLevels } from '../../content/tables/laterLevels';
import { materialCopies } from '../../content/tables/materialCopies';
import { RUNE_TOWER_MAP } from '../../content/tables/runeLayers';
import { story } from '../../content/tables/tasks/story';
import { TRIAL_MAP, trialBosses, vipFloors } from '../../content/tables/trials';
import { Monster } from '../combat/Monster';
import { startCopy } from '../copies/CopyRun';
import { isOpen } from '../rules/systems';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { arrive, arriveAt } from './arrive';
import { arena, copy, type Enter, fightItOut, follow, transfer } from './followTheLine';

const EVENING = 3 * HOUR;
const JOBS = [1, 2, 3];

// Each test starts the same row of numbers afresh, so its rolls don't depend on how many the tests
// before it have used.
beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

const systems = Object.values(rowsOf(sharedTables.tbSysOpenData));

test('who only follows the main line ends it in an evening, and all opens on the way but what waits for the next', () => {
  // Without JOB, `Number(undefined)` is NaN and the first job is taken.
  const hero = arrive(testRealm(), Number(process.env.JOB) || JOBS[0]);
  const start = hero.now;
  // Systems with a term of another kind are left out from the start, since this test follows only
  // levels and tasks.
  let closed = systems.filter(({ terms }) =>
    terms.every((term) => ['', 'checkLevel', 'checkTask'].includes(term)),
  );
  // One entry for each step of the story, timed by the hero's own clock. A system leaves `closed`
  // in the step that opens it, so it counts as a popup once at most, and what is left at the end
  // never opened.
  const diary = story.map((step) => {
    const began = hero.now;
    const hasRecycled = follow(hero, step);
    const opened = closed.filter(({ id }) => isOpen(hero.player, id));
    closed = closed.filter((system) => !opened.includes(system));
    const popups = opened.filter(({ openType }) => openType).length;
    return { title: step.title, minutes: (hero.now - began) / MINUTE, popups, hasRecycled };
  });
  const { lv } = hero.player.common;

  expect(hero.client.state.taskData?.status).toBe(TaskStatusEnum.SUBMIT);
  expect(hero.now - start).toBeLessThan(EVENING);
  // Compared in the order of the table's rows, and only for systems with an `openType`. The next
  // check covers the others too: whatever is still closed must ask for at least the level of the
  // dual blades.
  expect(closed.flatMap(({ openType, name }) => (openType ? name : []))).toEqual([
    '双刃',
    '圣物',
    '神剑',
    '神剑分解',
    '图鉴',
  ]);
  expect(closed.filter(({ level }) => level < laterLevels.dualBlades)).toEqual([]);
  expect(Object.values(rowsOf(dailyTables.huodongVos)).filter(({ openLv }) => Number(openLv) > lv)).toEqual(
    [],
  );
  // No task is a wall, none brings a flood of popups, and the bag sends him to town only now and then.
  expect(diary.filter(({ minutes, popups }) => minutes > 20 || popups > 4)).toEqual([]);
  expect(diary.filter(({ hasRecycled }) => hasRecycled).length).toBeLessThanOrEqual(3);
  expect(hero.deaths).toBeLessThan(10);
});

describe.each(JOBS)('job %i, with only what the line has given him', (job) => {
  // Shared by the tests of one job that use `atLevel`, which is why the winner below logs out when
  // he is done.
  const realm = testRealm();

  const atLevel = (lv: number) => arriveAt(realm, job, lv);
  // Terms and their values stand at the same index: with `checkLevel` second among the terms, the
  // level is the second value. A system without that term would give NaN.
  const opening = (name: string) => {
    const { terms, termValues } = systems.find((system) => system.name === name)!;
    return Number(termValues[terms.indexOf('checkLevel')]);
  };
  // Wraps an entrance so that a command runs first, in the hero's own session, for places that
  // need more than a level.
  const after =
    (command: string, enter: Enter): Enter =>
    (hero) => {
      hero.client.command(command);
      enter(hero);
    };
  /** Past a door that asks for a key. */
  const waves =
    (mapId: string): Enter =>
    ({ player }) =>
      startCopy(player, mapId, { lasts: 5 * MINUTE, ended() {} });

  // The levels come from the content itself, so a place that is made to open earlier is at once
  // tried with a weaker hero.
  test.each<[name: string, lv: number, enter: Enter]>([
    ['经验副本', opening('经验副本'), copy(EXP_COPY_MAP)],
    ...materialCopies.map(({ id, name, level }): [string, number, Enter] => [name, level, copy(id)]),
    ['个人首领', opening('个人首领'), copy(personalBosses[0].mapId)],
    ['福利首领', opening('福利首领'), copy(welfareBosses[0].mapId)],
    [
      '世界首领',
      opening('世界首领'),
      ({ player }) => {
        // The cave is opened before he is sent there, so that one monster can be taken out first
        // and he meets only the other.
        const cave = sceneOf(player).open(worldTypes[0].bosses[0].mapId);
        // The open map keeps its two apart.
        cave.remove([...cave.sprites.values()].find((one) => one instanceof Monster)!);
        sceneOf(player).send(player, cave);
      },
    ],
    ['符文塔', opening('符文塔'), copy(RUNE_TOWER_MAP)],
    ['首领试炼', trialBosses[0].boss.level, after('@soul 10', copy(TRIAL_MAP, '1'))],
    ['宗门封魔', opening('宗门'), after('@guild 问剑山庄', copy(FENGMO_MAP))],
    ['侠名试炼', opening('侠名试炼'), after('@vip 1', copy(vipFloors[0].mapId, '1'))],
    ['竞技场', opening('竞技场'), arena],
    ['藏宝图', opening('藏宝图'), waves(chambers[0].mapId)],
    ['圣火禁地', FIRE_GROUND.level, waves(FIRE_GROUND.mapId)],
  ])('wins the first of %s at level %i', (_name, lv, enter) => {
    const hero = atLevel(lv);
    enter(hero);
    // Losing is an answer here, not an error: `fightItOut` gives false, which the tests below
    // count on.
    expect(fightItOut(hero)).toBe(true);
    hero.client.logOut();
  });

  test.each([
    ['稀有首领', rareBosses[0]],
    ['深渊首领', abyssBosses[0]],
  ])(
    'wins the first of %s by his own hand, and not without it but for the last job, which may',
    (name, { id }) => {
      const wins = (seesAll: boolean) => {
        // A new realm for each try, so that the second hero finds nothing changed by the first.
        const hero = arriveAt(testRealm(), job, opening(name));
        hero.seesAll = seesAll;
        transfer(id)(hero);
        return fightItOut(hero);
      };
      // For jobs 1 and 2 both fights are played, and the first must be lost. For job 3 `job <
      // JOBS.length` is already false, so that fight is skipped and only the one by his own hand
      // counts.
      expect([job < JOBS.length && wins(false), wins(true)]).toEqual([false, true]);
    },
  );

  test('falls to a boss from whose circles he does not run', () => {
    const hero = atLevel(personalBosses[0].level);
    // Set before he enters, as the fight is played with it. The table above has the same boss
    // beaten by a hero who is left as he arrives, so this shows that stepping aside decides it.
    hero.stepsAside = false;
    copy(personalBosses[0].mapId)(hero);
    expect(fightItOut(hero)).toBe(false);
  });
});
