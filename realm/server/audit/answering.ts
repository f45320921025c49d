// For tests: writes what the realm answers to somebody who has played for a day, and comes back and looks at everything.
import { asked } from '../../../gallery/asked';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { DAY, HOUR } from '../../../src/core/timeUnits';
import type { Frame } from '../../../tools/askRealm';
import { Store } from '../Store';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';
import { arrive } from './develop';
import { questions, questionsOfOne } from './questions';

/** The same realm each time. */
let luck = 1;
Math.random = () => (luck = (luck * 16_807) % 2_147_483_647) / 2_147_483_647;

const store = new Store(undefined, true);
store.kept.set('luck', { seed: 1 });

const AWAY = 1.5 * HOUR;
const noon = testRealm().game.now();
// At a level where many things begin: who takes "from" for "above" is seen.
const { realm, hero, follow } = arrive(
  { lv: 100, gold: 50_000, money: 5_000_000, bindMoney: 5_000_000 },
  { stoppedAt: noon - DAY, store },
);
// He has had the pages of later evenings since they opened earlier.
hero.state.openedSystems = Object.values(rowsOf(sharedTables.tbSysOpenData)).map(({ id }) => id);
for (const text of ['@vip 3', '@elf', '@pet', '@prestige 500', '@soul 100', '@guild 青云门', '@shenqi'])
  hero.command(text);
// He has done what his red dots ask for, once.
follow();
realm.pass(DAY - AWAY);
hero.logOut();
realm.pass(AWAY);
hero.logIn().forget();

/** What he has heard, for the page. */
const heard = (to?: string): Frame[] =>
  hero.frames.map(({ id, body }) => ({ id, body: Buffer.from(body).toString('base64'), to }));

for (const question of questions) hero.send(question);
const answers = [
  ...heard(),
  ...questionsOfOne.flatMap(({ schema, fields }) => {
    hero.ask(schema, fields);
    return heard(asked(schema, fields));
  }),
];
process.stdout.write(JSON.stringify(answers));
