// For tests: writes what the realm answers to somebody who comes back after a while and looks at everything.
import { asked } from '../../../src/app/gallery/asked';
import { HOUR } from '../../../src/core/timeUnits';
import type { Frame } from '../../../tools/askRealm';
import { seedDraws } from '../rules/draws';
import { testRealm } from '../testRealm';
import { questions, questionsOfOne } from './questions';

/** The same realm each time. */
let luck = 1;
Math.random = () => (luck = (luck * 16_807) % 2_147_483_647) / 2_147_483_647;

const AWAY = 1.5 * HOUR;
const noon = testRealm().game.now();
const realm = testRealm({ stoppedAt: noon - AWAY });
seedDraws(realm.game, 1);
const hero = realm.play({ lv: 86, gold: 2680 }).command('@guild 青云门').logOut();
realm.pass(AWAY);
hero.logIn().forget();

/** What he has heard since, for the page. */
function heard(to?: string): Frame[] {
  const frames = hero.frames.map(({ id, body }) => ({ id, body: Buffer.from(body).toString('base64'), to }));
  hero.forget();
  return frames;
}
for (const question of questions) hero.send(question);
const answers = [
  ...heard(),
  ...questionsOfOne.flatMap(({ schema, fields }) => {
    hero.send(schema, fields);
    return heard(asked(schema, fields));
  }),
];
process.stdout.write(JSON.stringify(answers));
