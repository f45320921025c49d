// What nobody has asked for: the realm's own people and all that begins anew at midnight.
import { test, vi } from 'vitest';
import { CS671_AuctionSellSchema } from '#proto/auction';
import { ItemContainerTypeEnum } from '#proto/item';
import { groupBy } from '../../../../src/core/helpers/groupBy';
import { DAY } from '../../../../src/core/timeUnits';
import { random } from '../../../content/maps/random';
import { setAmounts } from '../../amounts';
import { inventoryOf } from '../../items/Inventory';
import { seedDraws } from '../../rules/draws';
import { trade } from '../../rules/trade';
import { testRealm } from '../../testRealm';
import { questions } from '../questions';
import { effectsOn, expectNoted, FIGHT, heardBy, SOME } from './takeNotes';

/** One of the realm's own people leads it. */
const GUILD = '凌霄阁';
/** It differs with each new number of the balance. */
const POWER = /,(power|zhandouli):\d+/g;
const SWORD = 'E0020003';
/** What each login begins with. */
const LOGIN = /^SC(1|2|40)_/;
/** The day from which it counts is a new one for whatever is counted each day. */
const SINCE = /(^|, )(day|week):[^,]*\.since: -?\d+ min from now -> -?\d+ min from now/g;

/** What is told again and again is told once, as it was at the end. */
function inShort(news: readonly string[]): string[] {
  const kinds = groupBy(news, (one) => (one.startsWith('SC') ? one.replace(/ .*/, '') : one));
  return [...kinds].flatMap(([kind, some]) =>
    FIGHT.test(kind) || LOGIN.test(kind) ? [] : some.slice(some.length > SOME ? -1 : 0),
  );
}

test('night after night the realm goes on by itself as it did, and who comes back finds the same news', async () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const realm = testRealm();
  const { game } = realm;
  seedDraws(game, 1);
  const hero = realm.play({ lv: 75, gold: 1000 }).command(`@guild ${GUILD}`);
  // At night the guild rises, he rises in it, and somebody buys his sword.
  game.turn.run(() => trade(hero.player, [], [{ of: 'familyMoney', count: 9000 }]));
  hero.command('@guildFunds 9000');
  inventoryOf(hero.player).give({ id: SWORD, count: 1, bind: false });
  const { container, position } = inventoryOf(hero.player)
    .all([ItemContainerTypeEnum.BACKPACK])
    .find(({ id }) => id === SWORD)!;
  hero.ask(CS671_AuctionSellSchema, { indexX: container, indexY: position, count: 1, price: 10 });
  // He has dug for treasure today.
  setAmounts(hero.player, { cangBaoTuUseCount: 3, cangBaoTuExtCount: 2 });
  const notes: string[] = [];
  const known = new Map<string, string>();
  const look = () => {
    const lit = Object.keys(hero.redDots).filter((key) => hero.redDots[key]);
    notes.push(`lit: ${lit.sort().join(', ')}\n`);
    for (const question of questions) {
      hero.ask(question);
      const text = [...heardBy(hero.frames, game.now())].join('\n  ').replace(POWER, '');
      if (known.has(question.name) && known.get(question.name) !== text)
        notes.push(`${question.name}\n  ${text}\n`);
      known.set(question.name, text);
    }
  };
  look();
  for (const [name, days, stays] of [
    ['the first night, while he plays', 1, true],
    ['the next', 1, false],
    ['the weekend', 3, false],
  ] as const) {
    const news = effectsOn(hero, () => {
      if (!stays) hero.logOut();
      realm.pass(days * DAY);
      if (!stays) hero.logIn();
    });
    const told = inShort(news).map((one) => one.replace(SINCE, '').replace(/^, /, '').replace(POWER, ''));
    notes.push(`${name}\n`, ...told.filter(Boolean).map((one) => `  ${one}\n`));
    look();
  }
  await expectNoted('overnight', notes);
});
