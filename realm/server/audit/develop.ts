// For tests: a character who has done a little of everything.

import { CS837_InvestActiveSchema } from '#proto/activity';
import { CS2606_ArenaFastChallengeSchema } from '#proto/arena';
import * as family from '#proto/family';
import { ItemContainerTypeEnum } from '#proto/item';
import { CS729_BountyTaskAcceptSchema, CS742_RecycleTaskAcceptSchema } from '#proto/task';
import { CS2633_BuyWeekMonthCardSchema } from '#proto/vip';
import { GameEnum } from '../../../src/core/GameEnum';
import { readItemPair, standsFor, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { groupBy } from '../../../src/core/helpers/groupBy';
import { DAY } from '../../../src/core/timeUnits';
import { propsTables } from '../../../src/modules/bag/tables';
import { dragonTables } from '../../../src/modules/dragonEquip/tables';
import { familyTables } from '../../../src/modules/family/tables';
import { APPLY } from '../../../src/modules/family/terms';
import { takesStars } from '../../../src/modules/forging/terms';
import { goldRewardTables } from '../../../src/modules/goldReward/tables';
import { isRecyclable } from '../../../src/modules/recycle/terms';
import { LAYERS_PER_DRAW } from '../../../src/modules/runeTower/tables';
import { fragments, fragmentGain } from '../../../src/modules/shengwu/tables';
import { swordPositions, baseSwords } from '../../../src/modules/sword/tables';
import { userTables } from '../../../src/modules/user/tables';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { mainTask, story } from '../../content/tables/tasks/story';
import { vipFloors } from '../../content/tables/trials';
import { mainRows } from '../activities/schedule';
import { setAmounts } from '../amounts';
import { mourn } from '../combat/deaths';
import { fighterOf } from '../combat/PlayerFighter';
import type { Feature } from '../feature';
import { bountiesFor, recyclingFor } from '../game/bountyTask';
import { castleOf } from '../game/shobak/castle';
import { topUp } from '../game/topUp';
import { inventoryOf } from '../items/Inventory';
import { seedDraws } from '../rules/draws';
import { guildOf } from '../rules/guilds';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { type Seed, type TestClient, type TestOptions, testRealm } from '../testRealm';
import { Newcomer } from './Newcomer';
import { claimEvents, remedies, win } from './remedies';

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
/** How often a dot is followed in one test: `TIMES=99 npm test -- audit/redDots` searches further. */
const TIMES = Number(process.env.TIMES ?? 2);
/**
 * From pass 201 on, `followDots` throws if the dot is still lit. This stops a remedy that alters
 * something on each pass, and so gets by the comparison of states, from looping forever.
 */
const MOST_PASSES = 200;
const VETERAN = ALL_OPEN;
const OFFICIAL_KILLS = 30;
const BAG_CELLS = 250;
/** Kinds of things that he holds at a time, and how many of each item. */
const [HANDFUL, STACK] = [60, 10];

const lastTask = mainTask(story.at(-1)!.title);
/**
 * Rows without an `otherparam` add nothing, because `|| []` gives `flatMap` an empty list. Two
 * rows may name the same key, and the duplicates stay in.
 */
export const eventKeys = mainRows().flatMap(({ otherparam }) => otherparam || []);

/** Of all dots that the realm may light. */
export function dotKeys(): string[] {
  // The hooks need a player to report on, so a fresh one is played. Just the names of the keys are
  // kept, not whether they are lit at the moment. A key that two features return appears twice,
  // which `dotRows.test.ts` relies on to find shared dots.
  const { player } = testRealm().play();
  const own = player.game.hooks('redDots').flatMap((redDots) => Object.keys(redDots(player)));
  return [...own, ...eventKeys];
}

/** What has happened since the last press. */
const dealings = new Set<string>();
/**
 * It ignores whose dealing it was. The set belongs to the module, not to a realm, so `followDots`
 * clears it before a remedy starts and after each press that is reported.
 */
const bookkeeper: Feature = { happened: (_player, { kind }) => void dealings.add(kind) };

/** The most that each dot has said, and those that stood still while a reward was taken and another waited. */
export class Counts {
  /**
   * Filled from claims alone, with the value that the dot had before the claim. A dot that read 3
   * and then 2 keeps 3.
   */
  readonly most = new Map<string, number>();
  readonly still = new Set<string>();

  /** Whoever has seen such a dot isn't told of a second reward. */
  get onlyYes(): string[] {
    // A key qualifies when its value was the same before and after a claim and was never above 1
    // at one. A dot that went from 2 to 2 is in `still` too, but its `most` is 2, so it is left
    // out.
    return [...this.still].filter((key) => this.most.get(key) === 1);
  }
}

/** Does what each lit dot asks for until it is out, and fails on one that asks in vain. `times` counts how often. */
function followDots(hero: TestClient, times: Map<string, number>, counts: Counts, isPoor: boolean) {
  // Keys that have had their `TIMES` turns drop out here even while lit, which is what lets the
  // outer loop end. With the default of 2, a dot that comes on a third time is left alone.
  const lit = () =>
    Object.keys(hero.redDots).filter((key) => hero.redDots[key] && (times.get(key) ?? 0) < TIMES);
  // The measure of whether a remedy did something: a pass that changes neither the character nor
  // his guild leaves this text equal, and the dot counts as asking in vain.
  const state = () => JSON.stringify([hero.player.character, guildOf(hero.player)]);
  // The list is read anew after each round, since putting out one dot may light another. Within a
  // round it is fixed: a key that an earlier remedy has already put out still uses up one of its
  // turns, but its passes are skipped.
  for (let keys; (keys = lit()).length;) {
    for (const key of keys) {
      const remedy = remedies[key] ?? (eventKeys.includes(key) ? claimEvents(key) : undefined);
      if (!remedy) throw new Error(`remedies.ts does not know the dot ${key}`);
      if (isPoor)
        hero.player.game.turn.run(() => setAmounts(hero.player, { gold: 0, bindMoney: 0, money: 0 }));
      // Counted before the remedy runs and once per turn, however many passes the turn takes.
      times.set(key, (times.get(key) ?? 0) + 1);
      for (let passes = 1; hero.redDots[key]; passes++) {
        const before = state();
        // Read before the press, because `pressed` has to record what the dot said while the
        // reward was still waiting.
        let said = hero.redDots[key];
        dealings.clear();
        // A remedy calls this after a press, and may do so several times in one pass. A press is a
        // claim if something was gained or a task moved and nothing was spent. For a dot at 3 that
        // still says 3 after a claim, `most` becomes at least 3 and the key goes into `still`.
        // Then `said` moves on to the new value, ready for the next press.
        const pressed = () => {
          const isClaim = (dealings.has('gain') || dealings.has('task')) && !dealings.has('spend');
          dealings.clear();
          if (!isClaim) return;
          counts.most.set(key, Math.max(said, counts.most.get(key) ?? 0));
          if (said && hero.redDots[key] === said) counts.still.add(key);
          said = hero.redDots[key];
        };
        // A truthy answer ends this key's turn even if the dot is still lit, and skips the check
        // below.
        if (remedy(hero, pressed)) break;
        if (hero.redDots[key] && (state() === before || passes > MOST_PASSES))
          throw new Error(`${key} stays lit at level ${hero.player.common.lv}: tip ${hero.tips.join()}`);
      }
    }
  }
}

function emptyBag({ player }: TestClient) {
  const inventory = inventoryOf(player);
  // `every` stops at the first `take` that returns false, and that false becomes the transaction's
  // result.
  inventory.transaction(() =>
    inventory.cells(BACKPACK).every(([at, { count }]) => inventory.take(BACKPACK, at, count)),
  );
}

/** Every item in turn, and the equipment of the first life, or so many pieces of each kind. */
export function holdEverything(hero: TestClient, follow: () => void, pieces = Infinity) {
  const inventory = inventoryOf(hero.player);
  const gear = Object.values(rowsOf(propsTables.equipVos)).filter(({ rct }) => !rct);
  // With `pieces` at `Infinity` the slice keeps whole groups; with 1 it keeps one piece for each
  // `subType`. Other items aren't thinned out. Ids for which `standsFor` returns something are
  // dropped at the end.
  const gifts = [
    ...[...groupBy(gear, ({ subType }) => subType).values()]
      .flatMap((kind) => kind.slice(0, pieces))
      .map(({ id }) => ({ id, count: 2 })),
    ...Object.keys(rowsOf(propsTables.itemVos)).map((id) => ({ id, count: STACK })),
  ].filter(({ id }) => !standsFor(id));
  // `splice` shortens the list, so the loop ends by itself: 130 gifts go out as 60, 60 and 10. The
  // bag is emptied after each batch, the last included, so whoever calls this gets the hero back
  // without what he carried in his backpack.
  while (gifts.length) {
    inventory.give(...gifts.splice(0, HANDFUL));
    follow();
    emptyBag(hero);
  }
}

/** He beats monsters of these kinds. */
export function hunt(hero: TestClient, kinds: string[]) {
  // No fight takes place. The monster appears on the hero's own tile, one entry in its ledger
  // credits him, and `mourn` plays the death inside a turn. Repeating a kind in the list means
  // repeating the kill.
  const fighter = fighterOf(hero.player);
  for (const kind of kinds) {
    const monster = fighter.map.spawn(kind, fighter.sprite.tile, 0);
    monster.ledger.add(hero.player, 1);
    hero.player.game.turn.run(() => mourn(monster, fighter));
    fighter.map.remove(monster);
  }
}

export function topUpEverything(hero: TestClient) {
  for (const [giftId, { id: price }] of Object.entries(rowsOf(userTables.topUpVo))) {
    // The argument is evaluated first, so the command has handed out the top-up item in the amount
    // of the price before `topUp` runs.
    topUp(hero.command(`@item ${TOPUP_ITEM} ${price}`).player, giftId);
    emptyBag(hero);
  }
}

/**
 * Sets up the realm and hero that the audits share. `times` and `counts` live as long as the hero,
 * so a dot that has used up its turns in one `follow` isn't followed again in a later one. `seed`
 * is spread last and may override the bag size. The bookkeeper must be among the features, or
 * `pressed` would never see a claim.
 */
export function arrive(seed: Seed, options?: TestOptions) {
  const realm = testRealm({ ...options, features: [bookkeeper, ...(options?.features ?? [])] });
  seedDraws(realm.game, 1);
  const hero = realm.play({ packIndex: BAG_CELLS, ...seed });
  const times = new Map<string, number>();
  const counts = new Counts();
  const follow = (isPoor = false) => followDots(hero, times, counts, isPoor);
  const sleep = () => {
    hero.logOut();
    realm.pass(DAY);
    hero.logIn();
  };
  follow();
  return { realm, hero, times, counts, follow, sleep };
}

/**
 * Somebody who has lit every dot of the realm, and put it out. `times` counts how often each was lit; `first` comes before
 * all that. He holds all pieces of equipment, or so many of each kind.
 */
export function developVeteran(first?: (hero: TestClient) => void, options?: TestOptions, pieces?: number) {
  const wealth = { gold: 50_000, bindMoney: 5_000_000, money: 5_000_000 };
  const { realm, hero, times, counts, follow, sleep } = arrive({ lv: VETERAN, ...wealth }, options);
  first?.(hero);
  const { player } = hero;
  const { game } = realm;
  const commands = ['@merge', '@vip 10', '@elf', '@pet', '@prestige 500', '@soul 100', `@task ${lastTask}`];
  for (const text of [
    ...commands,
    '@guild 问剑阁',
    '@guildFunds 100000',
    '@guildPacket 50',
    '@guildShare 100',
  ])
    hero.command(text);
  realm
    .play({ lv: VETERAN })
    .ask(family.CS852_FamilyApplyOrCancelSchema, { id: guildOf(player)?.id, type: APPLY })
    .logOut();
  topUpEverything(hero);
  hero.ask(CS837_InvestActiveSchema).ask(CS2633_BuyWeekMonthCardSchema, { id: 1 });
  hero.ask(CS2606_ArenaFastChallengeSchema, { count: 3 });
  castleOf(game).rewards[player.id] = 1;
  player.state.fuwentaMaxIndex = 2 * LAYERS_PER_DRAW;
  // `trade` takes what is paid and then what is gained; the empty list makes this a gift. The keys
  // of `fragments` are one lower than the number that `fragmentGain` expects, hence `type + 1`.
  for (const type of fragments.keys()) trade(player, [], [{ kind: fragmentGain(type + 1), parts: ['100'] }]);
  trade(
    player,
    [],
    [
      { of: 'familyMoney', count: 500 },
      { of: 'activity', count: 200 },
    ],
  );
  // A first-life piece that can take stars. One is worn below and three more go into the bag.
  const fine = Object.values(rowsOf(propsTables.equipVos)).find(
    (piece) => !piece.rct && takesStars(piece) && piece.subType === GameEnum.NOMAL_EQUIP,
  )!;
  const inventory = inventoryOf(player);
  inventory.transaction(() => {
    inventory.wear(HeroEquip1, swordPositions[0], baseSwords[0]);
    inventory.wear(HeroEquip1, fine.poss[0], fine.id);
    return true;
  });
  inventory.give(
    { id: fine.id, count: 3 },
    readItemPair(
      Object.values(rowsOf(dragonTables.dragonexchangvos)).find(({ costValue }) => costValue)!.costValue,
    ),
  );
  follow();

  const [bounty] = bountiesFor(player);
  const [recycling] = recyclingFor(player);
  hero
    .ask(CS729_BountyTaskAcceptSchema, { taskId: bounty.id })
    .ask(CS742_RecycleTaskAcceptSchema, { taskId: recycling.id });
  hero.ask(family.CS872_FamilyTaskInfoSchema).ask(family.CS876_FamilyTaskAcceptSchema);
  // The reply to the first of the two requests above; it names the guild task whose row tells what
  // to hunt.
  const guildTask = hero.last(family.SC872_FamilyTaskInfoSchema)!.taskData!;
  // The condition is a kind and a number: a kind with 3 becomes a list of that kind three times,
  // and so three kills. Both tasks must be accepted before this.
  for (const {
    conditionpars: [kind, count],
  } of [bounty, rowsOf(familyTables.familyTask)[guildTask.id]])
    hunt(hero, Array<string>(Number(count)).fill(String(kind)));
  hunt(
    hero,
    Object.values(rowsOf(goldRewardTables.bounties)).flatMap(({ bossid }) => bossid),
  );
  hunt(hero, Array<string>(OFFICIAL_KILLS).fill(String(bounty.conditionpars[0])));
  hero.command('@shenqi');
  const scrap = Object.values(rowsOf(propsTables.equipVos)).find((piece) => isRecyclable(piece))!;
  // The last parameter of the recycling task is the number of pieces, so he gets just as many as
  // it asks for before he recycles.
  inventoryOf(player).give({ id: scrap.id, count: Number(recycling.conditionpars.at(-1)) });
  new Newcomer(hero).recycle();
  win(() => Array.from({ length: 5 }, () => ({ mapId: vipFloors[0].mapId, param: '1' })))(hero);
  follow();

  holdEverything(hero, follow, pieces);
  return { realm, hero, times, counts, follow, sleep };
}
