/*
 * Plays the season pass through its messages on a test realm, moving the clock to cross days and
 * seasons. The first test follows a player who claims and buys; the second follows one whose
 * finished tasks are credited without his asking. Both end with a season change and look into the
 * mailbox.
 */
import { expect, test } from 'vitest';
import * as orderwar from '#proto/orderwar';
import { DAY } from '../../../src/core/timeUnits';
import { OrderWarTip } from '../../../src/modules/orderWar/terms';
import { did } from '../rules/deeds';
import { mailboxOf } from '../rules/post';
import { testRealm } from '../testRealm';

const SPENDING_TASK = '107';
const LEVEL_TASK = '108';

test('a task counts once, each reward is paid once, and a new season begins with nothing but a letter', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 90, gold: 2000 });
  const pass = () =>
    hero.ask(orderwar.CS1400_OpenOrderWarPanelSchema).last(orderwar.SC1400_OpenOrderWarPanelSchema);
  // Level 0 stands for claiming everything at once.
  const claim = (level: number) =>
    hero.ask(orderwar.CS1402_GetOrderWarRewardSchema, { level, isOneKey: !level });

  for (const taskId of [LEVEL_TASK, LEVEL_TASK, '101', '208'])
    hero.ask(orderwar.CS1405_ReceiveOrderWarTaskSchema, { taskId });
  expect(pass()).toMatchObject({ season: 1, curLv: 3, curExp: 140, highStatus: [] });

  claim(2);
  // Level 2 is already claimed and level 4 isn't reached yet; both get the same tip.
  for (const level of [2, 4]) expect(claim(level).tips).toEqual([OrderWarTip.NOTHING_TO_CLAIM]);
  hero.ask(orderwar.CS1401_BuyOrderWarHighSchema).ask(orderwar.CS1401_BuyOrderWarHighSchema);
  // 2000 less 980: the second purchase costs nothing more.
  expect(hero.player.state.gold).toBe(1020);
  expect(pass()).toMatchObject({ status: [1], highStatus: [1, 1, 1] });
  claim(0);
  // `status` lists claimed positions in the order of claiming: level 2 first, as position 1, then
  // 0 and 2. `highStatus` has one state for each level reached.
  expect(pass()).toMatchObject({ status: [1, 0, 2], highStatus: [2, 2, 2] });

  hero.ask(orderwar.CS1405_ReceiveOrderWarTaskSchema, { taskId: SPENDING_TASK });
  // Levels 4 to 6 come after the last claim, so their rewards are left for the letter.
  expect(pass()).toMatchObject({ curLv: 6, curExp: 0 });
  hero.logOut();
  realm.pass(28 * DAY);
  hero.logIn();
  expect(pass()).toMatchObject({ season: 2, curLv: 0, highWarBuyState: false, status: [] });
  const letters = mailboxOf(hero.player).mails.filter(({ title }) => title === '侠义录奖励');
  expect(letters.map(({ reward }) => !!reward?.length)).toEqual([true]);
});

test('what is done counts when its day or its season ends, though nobody has claimed it', () => {
  const realm = testRealm();
  const hero = realm.play({ lv: 90 });
  const pass = () =>
    hero.ask(orderwar.CS1400_OpenOrderWarPanelSchema).last(orderwar.SC1400_OpenOrderWarPanelSchema);
  realm.game.turn.run(() => did(hero.player, { kind: 'purchase', shopId: '', count: 1 }));
  expect(pass()).toMatchObject({ curLv: 0, curExp: 0 });
  realm.pass(DAY);
  // Asked twice, to show that the day's task is credited once.
  expect([pass(), pass()]).toMatchObject([{ curLv: 1, curExp: 0 }, { curLv: 1 }]);
  hero.ask(orderwar.CS1402_GetOrderWarRewardSchema, { level: 1 }).logOut();
  realm.pass(28 * DAY);
  hero.logIn();
  expect(pass()).toMatchObject({ season: 2, curLv: 0, curExp: 0 });
  // That of his level, which the season asks for.
  expect(mailboxOf(hero.player).mails.filter(({ title }) => title === '侠义录奖励')).toHaveLength(1);
});
