// Whether the bosses of the main line are won by playing. Newcomers of each job meet them with the gear of their tasks: by
// hand (they leave the marked circles, and fell or break what helps the boss), by hand but only out of the circles or most of
// them, with all left to the automatic fight, and standing still. `FIGHTS=10` for more fights of each job, `BOSS=黑风寨主` for
// one of them.
import { random } from '../realm/content/maps/random';
import { huntingGround } from '../realm/content/tables/tasks/branch';
import { story } from '../realm/content/tables/tasks/story';
import { arriveAt } from '../realm/server/audit/arrive';
import type { Newcomer } from '../realm/server/audit/Newcomer';
import { Monster } from '../realm/server/combat/Monster';
import { tileOf } from '../realm/server/scene/places';
import { sceneOf } from '../realm/server/scene/Scene';
import { testRealm } from '../realm/server/testRealm';
import type { Figures } from './run.ts';

const JOBS = [1, 2, 3];
const manners: Record<string, (hero: Newcomer) => void> = {
  'by hand': (hero) => (hero.seesAll = true),
  'circles alone': (hero) => Object.assign(hero, { seesAll: true, heedsManners: false }),
  'three circles of four': (hero) =>
    Object.assign(hero, { seesAll: true, heedsManners: false, heeds: 3 / 4 }),
  'every other circle': (hero) => Object.assign(hero, { seesAll: true, heedsManners: false, heeds: 1 / 2 }),
  automatic() {},
  'standing still': (hero) => (hero.stepsAside = false),
};

const percent = (share: number) => `${(share * 100).toFixed(0)}%`;
const mean = (values: readonly number[]) => values.reduce((sum, one) => sum + one, 0) / (values.length || 1);

interface Outcome {
  isWon: boolean;
  seconds: number;
  /** Of his life, when it was at its lowest. */
  least: number;
}

export function run(): Promise<Figures> {
  const fights = Number(process.env.FIGHTS ?? 3);
  const figures: Figures = {};
  let least = 1;
  let fighting: Newcomer['player'] | undefined;
  const realm = testRealm({
    features: [
      {
        struck({ target }) {
          // Who has fallen before him still lies there.
          if (target.player === fighting) least = Math.min(least, target.hp / target.maxHp);
        },
      },
    ],
  });

  function fight(
    name: string,
    lv: number,
    job: number,
    seed: number,
    prepare: (hero: Newcomer) => void,
  ): Outcome {
    Math.random = random(seed);
    const hero = arriveAt(realm, job, lv, seed);
    prepare(hero);
    fighting = hero.player;
    const { id, mapId, at } = huntingGround(name);
    sceneOf(hero.player).switchMap(hero.player, mapId, tileOf(at));
    hero.wait(0);
    const { fighter } = hero;
    const { map } = fighter;
    for (const one of map.sprites.values()) if (one instanceof Monster && one.isBoss) map.remove(one);
    const boss = map.spawn(id, tileOf(at));
    const start = hero.now;
    least = 1;
    while (!boss.isDead && !fighter.isDead) hero.fight(id);
    const outcome = { isWon: boss.isDead, seconds: (hero.now - start) / 1000, least };
    hero.client.logOut();
    return outcome;
  }

  for (const { kill, lv } of story) {
    const [name, count] = kill ?? [];
    if (!name || count !== 1 || (process.env.BOSS ?? name) !== name) continue;
    for (const [manner, prepare] of Object.entries(manners)) {
      const outcomes = JOBS.map((job) =>
        Array.from({ length: fights }, (_, i) => fight(name, Math.floor(lv) - 1, job, i + 1, prepare)),
      );
      const won = outcomes.map((ofJob) => ofJob.filter(({ isWon }) => isWon));
      const seconds = mean(won.flat().map((one) => one.seconds)).toFixed(0);
      const lowest = percent(mean(outcomes.flat().map((one) => one.least)));
      figures[`${name}, ${manner}`] =
        `won ${won.map(({ length }) => length).join(', ')} of ${fights} by job, in ${seconds} s; lowest life ${lowest}`;
    }
  }
  return Promise.resolve(figures);
}
