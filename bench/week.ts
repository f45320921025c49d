// A week of somebody who comes every evening for an hour, follows what the game shows him, and pays nothing: where he
// stands after each, who is ahead of him, which fights he can lose, and what his list of tasks names. `JOB=2` to 3 plays
// another job, `EVENINGS=3` ends sooner. It takes some minutes.
import { RankingTypeEnum as Kind } from '#proto/base';
import * as task from '#proto/task';
import { random } from '../realm/content/maps/random';
import { arrive } from '../realm/server/audit/arrive';
import type { Newcomer } from '../realm/server/audit/Newcomer';
import { playEvening } from '../realm/server/audit/playEvening';
import { rankingOf } from '../realm/server/rules/rankings';
import { rowsOf } from '../realm/server/tables';
import { testRealm } from '../realm/server/testRealm';
import { sharedTables } from '../src/core/tables/TabBaseModel';
import { DAY } from '../src/core/timeUnits';
import type { Figures } from './run.ts';
import { proveBouts } from './weekBouts';

export const isLong = true;

/** A Wednesday evening, as most people come. */
const FROM = new Date(2027, 0, 6, 19, 40).getTime();
const lists = { power: Kind.PLAYERPOWER, level: Kind.PLAYERLV, tower: Kind.TIANGUAN, arena: Kind.ARENARANK };

/** "3rd (+12%)": his place, and how much more the next has than he. */
function placeIn({ player }: Newcomer, kind: Kind): string {
  const ranking = rankingOf(player.game, kind);
  const place = ranking.findIndex((one) => one.player === player);
  if (place < 1) return place < 0 ? 'none' : '1';
  const [next, own] = [ranking[place - 1], ranking[place]].map(({ counter, value }) =>
    kind === Kind.ARENARANK ? value : counter,
  );
  return `${place + 1} (+${Math.round((next / own - 1) * 100)}%)`;
}

/** The first three rows of the panel. */
function listed({ client }: Newcomer): string {
  const rows = rowsOf(sharedTables.tbZhiXianTaskData);
  const { taskList = [] } =
    client.ask(task.CS727_ZhiXianTaskPushSchema).last(task.SC727_ZhiXianTaskPushSchema) ?? {};
  return taskList
    .filter(({ id }) => rows[id])
    .sort((a, b) => b.status - a.status || rows[a.id].sort - rows[b.id].sort)
    .slice(0, 3)
    .map(({ id }) => `${rows[id].accept} (${rows[id].accepttask})`)
    .join(', ');
}

export function run(): Promise<Figures> {
  const { JOB = 1, EVENINGS = 7 } = process.env;
  Math.random = random(1);
  const realm = testRealm({ stoppedAt: FROM });
  const hero = arrive(realm, Number(JOB));
  const bouts: Record<string, string>[] = [];

  const tell = (when: string) => {
    const { common, state } = hero.player;
    const places = Object.entries(lists).map(([name, kind]) => `${name} ${placeIn(hero, kind)}`);
    console.log(
      `  ${when}: level ${common.lv}, power ${state.power}, deaths ${hero.deaths}; ${places.join(', ')}; list: ${listed(hero)}`,
    );
  };
  for (let evening = 1; evening <= Number(EVENINGS); evening++) {
    playEvening(hero, evening === 1, () => {
      if (evening === 1) tell('the story');
    });
    tell(`evening ${evening}`);
    const draws = Math.random;
    bouts.push(proveBouts(hero, bouts.at(-1) ?? {}));
    Math.random = draws;
    hero.client.logOut();
    realm.pass(FROM + evening * DAY - hero.now);
    hero.client.logIn();
  }
  console.log('  fights by evening: · shut, x lost, h won by hand, a automatically, t standing still');
  return Promise.resolve(
    Object.fromEntries(Object.keys(bouts[0]).map((name) => [name, bouts.map((one) => one[name]).join('')])),
  );
}
