// How hard the main line is: for each hunt, what a newcomer brings with the gear of his tasks, how long a foe lives, and
// what he takes. `JOB=2` to 3 plays another job, `STILL=1` somebody who never runs out of a boss's circle.
import { random } from '../realm/content/maps/random';
import { story } from '../realm/content/tables/tasks/story';
import { arrive } from '../realm/server/audit/arrive';
import { follow } from '../realm/server/audit/followTheLine';
import type { Hit } from '../realm/server/combat/hooks';
import { Monster } from '../realm/server/combat/Monster';
import { testRealm } from '../realm/server/testRealm';
import { MINUTE } from '../src/core/timeUnits';
import type { Figures } from './run.ts';

const percent = (share: number) => `${(share * 100).toFixed(1)}%`;
const mean = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

/** What one task has seen: when each foe was first hit, and what the blows of its foes took of his whole life. */
class Diary {
  readonly met = new Map<Monster, number>();
  readonly lives: number[] = [];
  readonly bossLives: number[] = [];
  readonly blows: number[] = [];
  readonly circles: number[] = [];
  least = 1;

  note({ caster, target, skillId, amount }: Hit) {
    const now = target.map.game.now();
    if (target instanceof Monster) {
      if (!this.met.has(target)) this.met.set(target, now);
      if (target.isDead)
        (target.isBoss ? this.bossLives : this.lives).push((now - this.met.get(target)!) / 1000);
    } else if (caster instanceof Monster && amount > 0) {
      const list = caster.skill(skillId)?.row.chantTime ? this.circles : this.blows;
      list.push(amount / target.maxHp);
      this.least = Math.min(this.least, target.hp / target.maxHp);
    }
  }

  toString() {
    const seconds = (name: string, list: number[]) =>
      list.length ? [`${name} ${mean(list).toFixed(1)} s`] : [];
    return [
      ...seconds('a foe lives', this.lives),
      ...seconds('a boss', this.bossLives),
      `a blow takes ${percent(mean(this.blows))}`,
      ...(this.circles.length ? [`${this.circles.length} circles ${percent(mean(this.circles))} each`] : []),
      `least life ${percent(this.least)}`,
    ].join(', ');
  }
}

export function run(): Promise<Figures> {
  const { JOB = 1, STILL } = process.env;
  Math.random = random(1);
  let diary = new Diary();
  const realm = testRealm({ features: [{ struck: (hit) => diary.note(hit) }] });
  const hero = arrive(realm, Number(JOB));
  hero.stepsAside = !STILL;
  const start = hero.now;
  const figures: Figures = {};
  for (const step of story) {
    const { lv } = hero.player.common;
    const { maxHp } = hero.fighter;
    const { minAttack, maxAttack, minDefense, maxDefense } = hero.fighter.statsAgainst(hero.fighter);
    const [began, deaths] = [hero.now, hero.deaths];
    diary = new Diary();
    follow(hero, step);
    if (!diary.met.size) continue;
    const brings = `level ${lv}, life ${maxHp}, attack ${(minAttack + maxAttack) / 2}, defence ${(minDefense + maxDefense) / 2}`;
    const died = hero.deaths > deaths ? `, deaths ${hero.deaths - deaths}` : '';
    figures[`${((began - start) / MINUTE).toFixed(1)} min ${step.title}`] = `${brings}; ${diary}${died}`;
  }
  figures['the whole line (min)'] = ((hero.now - start) / MINUTE).toFixed(1);
  return Promise.resolve(figures);
}
