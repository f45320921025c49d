// How long each evening's chapter lasts: minutes for somebody who walks straight to everything and reads a talk in five seconds,
// how many things he is asked to do in it, and which take longest. `EVENINGS=3` ends sooner.
import { random } from '../realm/content/maps/random';
import { theSeven } from '../realm/content/tables/tasks/theSeven';
import { arrive } from '../realm/server/audit/arrive';
import { playEvening, sleepUntilNext } from '../realm/server/audit/playEvening';
import { testRealm } from '../realm/server/testRealm';
import { MINUTE } from '../src/core/timeUnits';
import type { Figures } from './run.ts';

export const isLong = true;

const FROM = new Date(2027, 0, 6, 19, 40).getTime();
const LONGEST = 5;

export function run(): Promise<Figures> {
  const evenings = Number(process.env.EVENINGS ?? theSeven.length + 1);
  Math.random = random(1);
  const realm = testRealm({ stoppedAt: FROM });
  const hero = arrive(realm, 1);
  const figures: Figures = {};
  for (let evening = 1; evening <= evenings; evening++) {
    const begin = hero.now;
    let before = begin;
    const steps: [title: string, minutes: number][] = [];
    playEvening(hero, evening === 1, {
      afterStep({ title }) {
        steps.push([title, (hero.now - before) / MINUTE]);
        before = hero.now;
      },
    });
    const longest = steps.toSorted(([, one], [, other]) => other - one).slice(0, LONGEST);
    const words = longest.map(([title, minutes]) => `${title} ${minutes.toFixed(1)}`).join(', ');
    figures[`evening ${evening} (minutes)`] =
      `${((before - begin) / MINUTE).toFixed(1)} with ${steps.length} steps; ${words}`;
    console.log(`  evening ${evening}: ${figures[`evening ${evening} (minutes)`]}`);
    sleepUntilNext(hero, begin);
  }
  return Promise.resolve(figures);
}
