import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { afterEach, expect, test, vi } from 'vitest';
import { CS3_InitEyeShotSchema } from '#proto/common';
import { random } from '../../content/maps/random';
import { Player } from '../Player';
import { allFeatures, testRealm } from '../testRealm';
import { developVeteran, holdEverything } from './develop';
import { doTheRest } from './doTheRest';

// What a veteran has asked for, a newcomer asks for too: his client would show him none of these windows yet.

/** Different requests of a kind that are tried. */
const SOME = 6;

/** What anybody may do from the first step on. */
const free: Record<string, string> = {
  CS1049_YeWaiBossClickRemind: 'a wish: nobody is reminded of a boss that he cannot enter',
  CS2150_SaveRecycleItemId: 'a setting',
  CS2626_FireBossActive: 'the keeper of the fires talks to everybody',
  CS326_BuyGoods: 'the mall is open from the start',
  CS3020_FastExchangeOpen: 'it comes up wherever a currency is short',
  CS3051_YaoShuiEat: 'a potion has no system',
  CS3061_PrivilegesReward: 'privileges are open from the start',
  CS3102_StopTargetGiftBag: 'so are target packs',
  CS367_SkillJueXueLevelUp: 'and skills',
  CS406_NpcExchange: 'the trader talks to everybody, too',
};

afterEach(() => void vi.restoreAllMocks());

/** Requests that have changed something for who sent them. */
function collectRequests() {
  const requests = new Map<DescMessage, Map<string, object>>();
  for (const handler of allFeatures.flatMap(({ messages = [] }) => messages)) {
    const { schema, handle } = handler;
    vi.spyOn(handler, 'handle').mockImplementation((player, message) => {
      const before = JSON.stringify(player.character);
      handle(player, message);
      if (JSON.stringify(player.character) === before) return;
      const known = requests.get(schema) ?? new Map<string, object>();
      if (known.size < SOME) requests.set(schema, known.set(JSON.stringify(message), message));
    });
  }
  doTheRest(developVeteran().hero);
  vi.restoreAllMocks();
  return requests;
}

test('the realm refuses a newcomer what his client does not show him yet', () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const requests = collectRequests();
  const { keep } = Player.prototype;
  /** What is kept from the first question on, and means nothing yet. */
  const unused: Record<string, string> = {};
  vi.spyOn(Player.prototype, 'keep').mockImplementation(function (this: Player, name, make) {
    return keep.call(this, name, () => {
      const made = make();
      unused[name] = JSON.stringify(made);
      return made;
    }) as never;
  });
  const hero = testRealm().play({ gold: 1e6, bindMoney: 1e7, money: 1e7, packIndex: 250 });
  const state = () => {
    const { kept, state: told } = hero.player.character;
    const used = Object.entries(kept).filter(([name, value]) => JSON.stringify(value) !== unused[name]);
    return JSON.stringify([told, used]);
  };
  const granted = new Set<string>();
  holdEverything(hero, () => {
    hero.ask(CS3_InitEyeShotSchema);
    for (const [schema, known] of requests)
      for (const request of known.values()) {
        if (granted.has(schema.name)) continue;
        const before = state();
        hero.ask(schema, request as MessageInitShape<DescMessage>);
        if (state() !== before) granted.add(schema.name);
        if (!hero.player.isOnline) hero.logIn();
      }
  });
  expect(requests.size).toBeGreaterThan(100);
  expect([...granted].sort()).toEqual(Object.keys(free).sort());
});
