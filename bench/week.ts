// A week of somebody who comes every evening for an hour, follows what the game shows him, and pays nothing: where he
// stands after each, who is ahead of him, which fights he can lose, and what his list of tasks names. `JOB=2` to 3 plays
// another job, `EVENINGS=3` ends sooner. It takes some minutes.
import { RankingTypeEnum as Kind } from '#proto/base';
import * as task from '#proto/task';
import { random } from '../realm/content/maps/random';
import { arrive } from '../realm/server/audit/arrive';
import type { Newcomer } from '../realm/server/audit/Newcomer';
import { playEvening, sleepUntilNext } from '../realm/server/audit/playEvening';
import { rankingOf } from '../realm/server/rules/rankings';
import { rowsOf } from '../realm/server/tables';
import { testRealm } from '../realm/server/testRealm';
import { sharedTables } from '../src/core/tables/TabBaseModel';
import { DAY } from '../src/core/timeUnits';
import { userTables } from '../src/modules/user/tables';
import type { Figures } from './run.ts';
import { countFights, type Outcomes, proveAll, proveChapter, proveNew } from './weekBouts';

export const isLong = true;

/** A Wednesday evening, as most people come. */
const FROM = new Date(2027, 0, 6, 19, 40).getTime();
/** Times as much as he has. */
const PLAINLY = 1.05;
const lists = { power: Kind.PLAYERPOWER, level: Kind.PLAYERLV, tower: Kind.TIANGUAN, arena: Kind.ARENARANK };

/** "3 (+12%)": his place, and how much more than he the next has who is plainly ahead. */
function placeIn({ player }: Newcomer, kind: Kind): string {
  const ranking = rankingOf(player.game, kind);
  const place = ranking.findIndex((one) => one.player === player);
  if (place < 0) return 'none';
  const [own, ...ahead] = ranking
    .slice(0, place + 1)
    .map(({ counter, value }) => (kind === Kind.ARENARANK ? value : counter))
    .reverse();
  const next = ahead.find((one) => one >= own * PLAINLY);
  return `${place + 1} (${next ? `+${Math.round((next / own - 1) * 100)}%` : 'nobody ahead'})`;
}

/** The first rows of the panel, much as `taskObj` orders them. */
function listed({ client }: Newcomer): string {
  const { COMPLETED, SUBMIT } = task.TaskStatusEnum;
  const rows = rowsOf(sharedTables.tbZhiXianTaskData);
  const { taskList = [] } =
    client.ask(task.CS727_ZhiXianTaskPushSchema).last(task.SC727_ZhiXianTaskPushSchema) ?? {};
  const [next, ...others] = taskList
    .filter(({ id, status }) => rows[id] && status !== SUBMIT)
    .sort((a, b) => rows[a.id].sort - rows[b.id].sort);
  const branches = next ? [next, ...others.sort((a, b) => b.status - a.status)] : [];
  const { taskData } = client.state;
  const chapter = taskData?.status === SUBMIT ? undefined : rowsOf(userTables.taskVos)[taskData?.id ?? ''];
  const lines = [
    ...(chapter ? [`${chapter.title} (main line)`] : []),
    ...branches.map(
      ({ id, status }) => `${rows[id].accept} (${status === COMPLETED ? 'to hand in' : rows[id].accepttask})`,
    ),
  ];
  return lines.slice(0, 3).join(', ') || 'nothing';
}

/** Where he stands at a moment, in a line. */
function placeAll(hero: Newcomer, when: string): string {
  const { common, state } = hero.player;
  const places = Object.entries(lists).map(([name, kind]) => `${name} ${placeIn(hero, kind)}`);
  return `${when}: level ${common.lv}, power ${state.power}, deaths ${hero.deaths}; ${places.join(', ')}; list: ${listed(hero)}`;
}

export function run(): Promise<Figures> {
  const { JOB = 1, EVENINGS = 7 } = process.env;
  Math.random = random(1);
  const realm = testRealm({ stoppedAt: FROM });
  const hero = arrive(realm, Number(JOB));
  const atFirst: Outcomes = {};
  const bouts: Outcomes[] = [];

  const tell = (when: string) => console.log(`  ${placeAll(hero, when)}`);
  for (let evening = 1; evening <= Number(EVENINGS); evening++) {
    if (evening > 1) {
      tell(`evening ${evening} begins`);
      console.log(`    ${proveChapter(hero, evening)}`);
    }
    playEvening(hero, evening === 1, {
      afterStory: () => tell('the story'),
      goesOn: () => Object.assign(atFirst, proveNew(hero, atFirst)),
    });
    tell(`evening ${evening}`);
    bouts.push(proveAll(hero, bouts.at(-1) ?? {}));
    console.log(`    ${countFights(bouts.at(-1)!)}`);
    sleepUntilNext(hero, FROM + (evening - 1) * DAY);
  }
  console.log('  fights when their level is reached, and at the end of each evening:');
  console.log('  · shut, x lost, h won by hand, a automatically, t standing still');
  const letters = (name: string) => `${atFirst[name] ?? '·'} ${bouts.map((one) => one[name]).join('')}`;
  return Promise.resolve(Object.fromEntries(Object.keys(bouts[0]).map((name) => [name, letters(name)])));
}
