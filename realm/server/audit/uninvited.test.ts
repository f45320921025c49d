/*
 * Lets a veteran play through the realm once, records which requests changed his character, and
 * sends these again where they ought to be refused. The `beforeAll` hook fills `requests` and
 * `answered` through wrapped handlers, and the tests depend on both. The first test looks for
 * kinds of request that changed something without a message, the second asks as a new player, the
 * third as the same veteran a day later. What they find is held against the tables of exceptions
 * at the top, so a handler that grants more than these allow fails by name.
 */
import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CS3_InitEyeShotSchema } from '#proto/common';
import { DAY } from '../../../src/core/timeUnits';
import { random } from '../../content/maps/random';
import { Player } from '../Player';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { developVeteran, holdEverything } from './develop';
import { doTheRest } from './doTheRest';
import { grantedTo } from './hindrances';

// Of all that a veteran asks for, and that changes something of his. A newcomer asks for it, too: his client would show
// him none of these windows yet.

/** Different requests of a kind that are tried. */
const SOME = 6;

/** What anybody may do from the first step on. */
const free: Record<string, string> = {
  CS1049_YeWaiBossClickRemind: 'a wish: nobody is reminded of a boss that he cannot enter',
  CS2150_SaveRecycleItemId: 'a setting',
  CS300_RecycleEquip: 'the recycler serves everybody who stands beside him',
  CS2626_FireBossActive: 'the keeper of the fires talks to everybody',
  CS326_BuyGoods: 'the mall is open from the start',
  CS3020_FastExchangeOpen: 'it comes up wherever a currency is short',
  CS3051_YaoShuiEat: 'a potion has no system',
  CS3061_PrivilegesReward: 'privileges are open from the start',
  CS3102_StopTargetGiftBag: 'so are target packs',
  CS367_SkillJueXueLevelUp: 'and skills',
  CS406_NpcExchange: 'the trader talks to everybody, too',
  CS508_SecretPutOn: 'a skill book is worn by who holds one',
};

/**
 * The client shows these by itself, before anybody else would notice that they never came. So a test of its own sees each
 * arrive.
 */
const unanswered: Record<string, string> = {
  CS2150_SaveRecycleItemId: 'no window sends it',
  CS3102_StopTargetGiftBag: 'TargetGiftBagProxy.test.ts',
  CS804_ReadMail: 'e2e/social.test.ts',
};

/** What his own client lets him do all the same, by what hinders him. */
const allowed: Record<string, Record<string, string> | undefined> = {
  'with a cart': {
    CS303_ItemsUse: 'the cart waits for who uses a scroll',
    CS46_UseHuiChengFu: 'so it does here',
    CS47_UseRandomFu: 'and here',
  },
  'with a full bag': {
    CS2606_ArenaFastChallenge: 'the prizes come by letter',
    CS3042_CertifyOneKeyAward: 'he is given what needs no room',
    CS406_NpcExchange: 'he is given coins',
  },
  'having done it all day': {
    CS2899_JingyanCopyBuyCount: 'he may use all tickets that he holds',
    CS683_LotteryDraw: 'he pays for each',
    CS881_FamilyTaskRefresh: 'so he does here',
  },
};

/** To this there is nothing to say. */
const speechless: Record<string, string | undefined> = {
  'CS1157_RideHorse { ride: false }': 'he has got off already',
};

/**
 * By schema, then by the JSON of the message, so that identical requests take up one place. The
 * message itself is what the later tests send again.
 */
const requests = new Map<DescMessage, Map<string, object>>();
let veteran: TestClient;
/**
 * One answered request is enough for its schema to get in here, even if others of the kind met
 * with silence or the answered one changed nothing.
 */
const answered = new Set<DescMessage>();

/** Requests that have changed something for who sent them. */
function collectRequests() {
  const answers = vi.spyOn(Player.prototype, 'send');
  for (const handler of allFeatures.flatMap(({ messages = [] }) => messages)) {
    // The original `handle` is taken out before the spy replaces it. The wrapper would call itself
    // without end if it went through `handler.handle`.
    const { schema, handle } = handler;
    vi.spyOn(handler, 'handle').mockImplementation((player, message) => {
      const before = JSON.stringify(player.character);
      // Forgets what was sent before, so that the count below is of this request alone. The spy
      // sits on the prototype: a message to any player counts as an answer.
      answers.mockClear();
      handle(player, message);
      if (answers.mock.calls.length) answered.add(schema);
      if (JSON.stringify(player.character) === before) return;
      const known = requests.get(schema) ?? new Map<string, object>();
      // With five known the sixth still gets in; from then on the kind stays as it is.
      if (known.size < SOME) requests.set(schema, known.set(JSON.stringify(message), message));
    });
  }
  veteran = developVeteran().hero;
  doTheRest(veteran);
}

beforeAll(() => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  collectRequests();
  // Puts the real handlers back. The wrappers would otherwise go on adding to `requests` while the
  // tests below walk through it.
  vi.restoreAllMocks();
});
afterEach(() => void vi.restoreAllMocks());

test('the realm answers whatever changes something, but for what the client shows by itself', () => {
  const silent = [...requests.keys()].filter((schema) => !answered.has(schema));
  // Only the left side is sorted, so the keys of `unanswered` must stand in string order
  // themselves: CS3102 comes before CS804.
  expect(silent.map(({ name }) => name).sort()).toEqual(Object.keys(unanswered));
});

test('the realm refuses a newcomer what his client does not show him yet', () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  const { keep } = Player.prototype;
  /** What is kept from the first question on, and means nothing yet. */
  const unused: Record<string, string> = {};
  // Notes each kept value as it is first made. Merely looking at something can create its record,
  // and that alone must not pass for a granted request.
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
    // A record made as `{"power":0}` is left out while it reads the same, and counts once it
    // differs.
    const used = Object.entries(kept).filter(([name, value]) => JSON.stringify(value) !== unused[name]);
    return JSON.stringify([told, used]);
  };
  const granted = new Set<string>();
  holdEverything(hero, () => {
    hero.ask(CS3_InitEyeShotSchema);
    for (const [schema, known] of requests)
      for (const request of known.values()) {
        // One success settles a kind, so its other requests need not be tried.
        if (granted.has(schema.name)) continue;
        const before = state();
        hero.ask(schema, request as MessageInitShape<DescMessage>);
        if (state() !== before) granted.add(schema.name);
        // A request may have put him offline; the next one needs him back.
        if (!hero.player.isOnline) hero.logIn();
      }
  });
  expect(requests.size).toBeGreaterThan(100);
  expect([...granted].sort()).toEqual(Object.keys(free).sort());
});

test('the realm refuses a veteran what his client would not ask for now', () => {
  vi.spyOn(Math, 'random').mockImplementation(random(1));
  veteran.logOut().realm.pass(DAY);
  const asked = new Map(Array.from(requests, ([schema, known]) => [schema, [...known.values()]]));
  const outcomes = Object.entries(grantedTo(veteran.logIn(), asked));
  // An exception holds for its own hindrance only: CS303_ItemsUse passes with a cart, but with a
  // full bag it would be listed as "CS303_ItemsUse with a full bag".
  const granted = outcomes.flatMap(([hindrance, all]) =>
    all.granted.filter((name) => !allowed[hindrance]?.[name]).map((name) => `${name} ${hindrance}`),
  );
  expect(granted).toEqual([]);
  const unheard = outcomes.flatMap(([hindrance, all]) =>
    all.unanswered.filter((wish) => !speechless[wish]).map((wish) => `${wish} ${hindrance}`),
  );
  expect(unheard, 'refused without a word').toEqual([]);
});
