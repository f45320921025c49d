import { expect, test, vi } from 'vitest';
import { TIP_REVIVE_FIRST } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { giveModels } from '../../core/testModels';
import { ArenaModel } from './ArenaModel';
import { askForMatch, enterArena, mayChallengeQuickly, offerChallenges } from './page/challenges';

/**
 * vi.mock is moved above the imports, so the function its factory uses must be created by
 * vi.hoisted to exist in time.
 */
const realSendSwitchMap = vi.hoisted(() => vi.fn());
vi.mock('../../world/scene/SceneProxy', () => ({ SceneProxy: { instance: { realSendSwitchMap } } }));

// 100 is the start of 1001 and would pass a plain substring search. Numbers and strings are both
// accepted.
test('the limited maps are whole ids', () => {
  giveModels({ tabBase: { tbArenaConfigData: { limitMap: { content: '1001,2002' } } } });
  expect([100, 1001, '2002'].map((id) => new ArenaModel().inLimitMap(id))).toEqual([false, true, true]);
});

test('who fights another player finds no opponent in the arena', () => {
  // Kept in a variable because the model holds this same object: the change to pkCombat below is
  // seen without giving the models again.
  const data = { pkCombat: true };
  const arenaMatch = vi.fn();
  giveModels({
    arena: { arenaInitInfo: { leftCount: 1 }, inLimitMap: () => false },
    arenaProxy: { arenaMatch },
    autoPlay: { stopMove: vi.fn() },
    scene: {},
    tips: { showTip: vi.fn() },
    user: { data },
  });
  expect(askForMatch()).toBe(false);
  data.pkCombat = false;
  expect(askForMatch()).toBe(true);
  // Once for two attempts: the refused one sent nothing.
  expect(arenaMatch).toHaveBeenCalledOnce();
});

// Agreeing to the tip moves the player, but the ask still returns false, so no match may be
// awaited.
test('who is on a map that keeps him from the arena is led to town', () => {
  giveModels({
    arena: { arenaInitInfo: { leftCount: 1 }, inLimitMap: () => true },
    scene: {},
    tips: { showTip: (_id: number, answer: (yes: boolean) => void) => answer(true) },
  });
  expect([askForMatch(), realSendSwitchMap.mock.calls]).toEqual([false, [['ZC_born']]]);
});

/** A player who may do everything, and what is written down of what he does. */
function rival(lacking: Record<string, unknown>) {
  const able = { left: 1, bought: 2, most: 5, mostOfAll: 8, gold: 100 };
  const state: typeof able & Record<string, unknown> = { ...able, ...lacking };
  const done: string[] = [];
  // Missing values join as nothing, which leaves the two spaces in 'offers  1'. The trim removes
  // the trailing space of a call whose only value is missing.
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void done.push([name, ...values].join(' ').trim());
  contributions.copies = { sendInCopyMap: note('enters') } as never;
  const arena = {
    arenaInitInfo: { leftCount: state.left, buyCount: state.bought },
    isClosed: state.isClosed,
    inLimitMap: () => state.isInDungeon,
    // Ten gold for each place in the order: with 2 bought, the next is the third and costs 30.
    getPriceByNum: (n: number) => n * 10,
    setting: (key: string) =>
      ({ mapId: '4001', buyNumber: '3', fastChallenge: 'checkLevel;90|consumGold;50' })[key],
  };
  giveModels({
    arena,
    arenaProxy: { arenaMatch: note('asks for a match'), arenaByCount: note('buys') },
    autoPlay: { stopMove: note('stands') },
    noble: {
      NobleLv: 2,
      MaxLv: 12,
      // Level 12 is MaxLv here, so mostOfAll stands for the highest allowance any noble level
      // gives, and most for that of the player's own level.
      getAllowance: (_column: string, lv = 2) => (lv === 12 ? state.mostOfAll : state.most),
      NobleConfigObj: { 2: { arenaCanQuick: !state.isPlain } },
    },
    scene: { isInYaBiao: state.hasCart },
    tips: {
      showTip(id: number, answer?: ((yes: boolean) => void) | null, ...values: unknown[]) {
        note('tip')(id, ...values);
        // Answers yes unless the case sets says, and does so at once, so its consequences follow
        // the tip in the list.
        answer?.(!state.says);
      },
      showBuyCount: note('offers'),
      hidehptips() {},
    },
    user: {
      userData: { gold: state.gold, playerData: { commonData: { lv: state.lv } } },
      data: { pkCombat: state.fights },
      death: state.isDead,
      diamondNotEnoughTip: note('is short'),
    },
  });
  return done;
}

// The whole list is compared, so an extra tip or a wrong order fails too. In the third row 2 of 5
// are bought, the price is 30 and one is bought; with 29 gold he is short. An allowance of 0 falls
// back to buyNumber, hence 2/3. At 5 bought, tip 858 appears while a higher noble level allows 8,
// and tip 502 once 8 is reached. For a quick fight level 90 or 50 gold is enough, either without
// the other.
test.each([
  ['a match', askForMatch, {}, ['stands', 'asks for a match']],
  ['a match', askForMatch, { isClosed: true, left: 0 }, ['tip 564']],
  ['a match', askForMatch, { left: 0 }, ['tip 492 30 2/5', 'buys 1']],
  ['a match', askForMatch, { left: 0, says: 'no' }, ['tip 492 30 2/5']],
  ['a match', askForMatch, { left: 0, gold: 29 }, ['tip 492 30 2/5', 'is short']],
  ['a match', askForMatch, { left: 0, bought: 5 }, ['tip 502']],
  ['a match', askForMatch, { left: 0, most: 0 }, ['tip 492 30 2/3', 'buys 1']],
  ['a match', askForMatch, { hasCart: true }, ['tip 533']],
  ['entries', offerChallenges, { bought: 4 }, ['offers  1']],
  ['entries', offerChallenges, { bought: 5 }, ['tip 858']],
  ['entries', offerChallenges, { bought: 8, most: 8 }, ['tip 502']],
  ['entries', offerChallenges, { isClosed: true }, ['tip 721']],
  ['a quick fight', mayChallengeQuickly, { gold: 50 }, []],
  ['a quick fight', mayChallengeQuickly, { gold: 0, lv: 90 }, []],
  ['a quick fight', mayChallengeQuickly, { gold: 49 }, ['tip 860']],
  ['a quick fight', mayChallengeQuickly, { left: 0 }, ['tip 865']],
  ['a quick fight', mayChallengeQuickly, { isPlain: true }, ['tip 920']],
  ['the way in', enterArena, {}, ['enters 4001']],
  ['the way in', enterArena, { isDead: true }, [`tip ${TIP_REVIVE_FIRST}`]],
  ['the way in', enterArena, { fights: true }, ['tip 428']],
  ['the way in', enterArena, { isInDungeon: true, says: 'no' }, ['tip 484']],
])('who wants %s: %#', (_what, act, lacking, does) => {
  const done = rival(lacking);
  act();
  expect(done).toEqual(does);
});
