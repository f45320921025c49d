// What a page lists for a place, whoever ends there is paid.
import { expect, test } from 'vitest';
import { CS327_DragonEquipUpSchema, CS328_DragonChangeSchema } from '#proto/item';
import {
  CS694_SandCityRewardInfoSchema,
  CS695_SandCityRewardInfoSchema,
  SC694_SandCityRewardInfoSchema,
} from '#proto/sandcity';
import { CS2105_ZsRecycleHongbaoRecycleSchema } from '#proto/zsrecycle';
import { type Goods, idOf, mergeGoods, readItemPair, readRewards } from '../../../src/core/helpers/goods';
import { mailTables } from '../../../src/core/tables/EmailVo';
import { DAY, MINUTE } from '../../../src/core/timeUnits';
import { arenaTables } from '../../../src/modules/arena/tables';
import { DRAGON_SOUL } from '../../../src/modules/dragonEquip/tables';
import { empyrealTables } from '../../../src/modules/empyreal/tables';
import { rewardOfPlace } from '../../../src/modules/empyreal/terms';
import { goldRecoveryTables } from '../../../src/modules/goldRecovery/tables';
import { atRankPlace } from '../../../src/modules/newAtRank/terms';
import { shobakTables } from '../../../src/modules/shobak/tables';
import { SiegeReward } from '../../../src/modules/shobak/terms';
import { welfareBosses } from '../../content/bosses';
import { redPackets } from '../../content/tables/redPackets';
import { mainRows, subRows } from '../activities/schedule';
import { standingOf } from '../game/arena/standing';
import { beginRound, climberOf } from '../game/empyreal/tower';
import { castleOf, gain, runSiege } from '../game/shobak/castle';
import { did } from '../rules/deeds';
import { goodsOf } from '../rules/goodsOf';
import { foundGuild, joinGuild } from '../rules/guilds';
import { mailboxOf } from '../rules/post';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { type TestClient, testRealm } from '../testRealm';

/** One more than the longest list of places has. */
const HEROES = 12;
/** All have reached this one of the arena. */
const STAGE = 20;
/** Raises and bosses without which nobody is ranked. */
const ENOUGH = 20;

/**
 * Sorted texts, so that two lists are equal whatever order their goods came in.
 */
const inWords = (goods: readonly Goods[]) =>
  mergeGoods(goods)
    .map((one) => `${idOf(one)},${one.count}`)
    .sort();
/**
 * Without pairs, or with an empty text, the list is empty. Empty parts are dropped, so a semicolon
 * at the end does no harm.
 */
const inPairs = (pairs = '') => inWords(pairs.split(';').filter(Boolean).map(readItemPair));

/** Of all letters with a title. */
const paid = ({ player }: TestClient, title: string) =>
  mailboxOf(player)
    .mails.filter((mail) => mail.title === title)
    .map(({ reward = [] }) => inWords(reward.flatMap((term) => goodsOf(term) ?? [])));

/** "4-10" or "4,10" */
function holds(range: string, place: number): boolean {
  // A single number is a range of its own: "7" gives first and last 7. An empty text becomes 0,
  // which no place from 1 on meets.
  const [first, last = first] = range.split(/[-,]/).map(Number);
  return first <= place && place <= last;
}

/** By the titles of the letters, what the page lists for a place. */
const contests: Record<string, (place: number) => string[]> = {
  竞技场排名奖励(place) {
    // The row's key is the place itself. A place beyond the table has no row, and so an empty
    // list.
    const row = rowsOf(arenaTables.tbArenaRankData)[place];
    return inPairs(row && rowsOf(mailTables.emailVo)[row.email].reward);
  },
  // The place does not matter here, as all heroes stand at the same STAGE. The reward is read from
  // the first stage that has the same level as theirs.
  竞技场赛季奖励() {
    const stages = rowsOf(arenaTables.tbArenaLevelData);
    const tier = Object.values(stages).find(({ level }) => level === stages[STAGE].level);
    return inPairs(tier?.awardParam);
  },
  元宝排行奖励(place) {
    const rows = Object.values(rowsOf(goldRecoveryTables.recoveryRank));
    const row = rows.find(({ type }) => holds(type, place));
    return row ? inWords(readRewards(row.awardMagic, row.awardMagicPar)) : [];
  },
};
// Both kinds read the same list. They can expect the same place for a hero because each of them
// founds a guild of his own.
for (const kind of ['个人', '宗门'])
  contests[`至尊塔${kind}排名奖励`] = (place) =>
    inPairs(rewardOfPlace(rowsOf(empyrealTables.tbEmpyrealRewardList), place)?.reward);
for (const { id, titleName, panelType, completeCondition } of mainRows()) {
  if (!/(Contest|Rank)$/.test(completeCondition)) continue;
  // This page numbers the rows itself.
  const isNumbered = panelType === atRankPlace.panel;
  // Where rows are numbered, the third one is for place 3, whatever its `clientParam` says.
  // Elsewhere `clientParam` holds the place or the range. A place that no row holds gets an empty
  // list.
  contests[titleName] = (place) => {
    const sub = subRows(id).find(({ clientParam }, i) => holds(isNumbered ? `${i + 1}` : clientParam, place));
    return sub ? inWords(readRewards(sub.award, sub.awardPar)) : [];
  };
}

/** The stronger somebody is, the more he does for each contest. */
function compete(hero: TestClient, strength: number) {
  const { player } = hero;
  hero.ask(CS328_DragonChangeSchema, { itemId: 'E9150' });
  // The weakest does this 21 times and the strongest 32 times, so all pass ENOUGH and no two are
  // equal.
  for (let i = 0; i < ENOUGH + strength; i++) {
    hero.ask(CS327_DragonEquipUpSchema, { pos: 150 });
    did(player, { kind: 'kill', monsterId: welfareBosses[0].id, mapId: '' });
  }
  // The strongest pays 60,000, which the 90,000 that each hero starts with must cover.
  trade(player, [{ of: 'gold', count: 5000 * strength }]);
  hero.ask(CS2105_ZsRecycleHongbaoRecycleSchema, { itemId: redPackets.at(-1)!.id });
  foundGuild(player, `第${strength}派`);
  // Scores and wins are written straight into the records, without a climb or a fight.
  climberOf(player).score = strength;
  Object.assign(standingOf(player), { id: STAGE, winCount: strength, seasonAllCount: strength });
}

/**
 * Built once, when the file is loaded. The contests below only read its mailboxes, so their order
 * does not matter.
 */
const realm = testRealm();
const heroes = Array.from({ length: HEROES }, (_, i) => {
  // Strength falls from 12 to 1, so the hero at index i must end at place i + 1. The comparison
  // below rests on this order.
  const strength = HEROES - i;
  const items = { [DRAGON_SOUL]: 5000, [redPackets.at(-1)!.id]: 10 * strength };
  return { hero: realm.play({ lv: 400 + strength, gold: 90_000, items }), strength };
});
heroes[0].hero.command('@merge');
realm.game.turn.run(() => beginRound(realm.game, realm.game.now() + MINUTE));
for (const { hero, strength } of heroes) realm.game.turn.run(() => compete(hero, strength));
// All are away while the days pass, so what they win has to wait for them in the mailbox.
for (const { hero } of heroes) hero.logOut();
realm.pass(15 * DAY);

test.each(Object.entries(contests))('%s: every place wins what its page lists', (title, listed) => {
  const promised = heroes.map((_, i) => listed(i + 1));
  // Else a title without any list would match empty mailboxes, and the test would pass without
  // having seen a prize.
  expect(promised[0]).not.toEqual([]);
  // A listed place must have exactly one letter with this title, and one without a reward none at
  // all. A second letter fails as a missing one does.
  expect(heroes.map(({ hero }) => paid(hero, title))).toEqual(
    promised.map((rewards) => (rewards.length ? [rewards] : [])),
  );
});

test('the siege pays its lord, his guild and all others what its page lists', () => {
  const { LORD, HOLDERS, FIGHTERS } = SiegeReward;
  const siege = testRealm();
  const { game } = siege;
  // The order counts: the first two are taken out below as lord and holder, and the third joins no
  // guild.
  const besiegers = [LORD, HOLDERS, FIGHTERS].map((type) => ({ type, hero: siege.play({ lv: 90 }) }));
  const [lord, holder] = besiegers.map(({ hero }) => hero.player);
  game.turn.run(() => {
    const guild = foundGuild(lord, '赤');
    joinGuild(holder, guild);
    // The lord's guild holds the castle before the siege runs. Each of the three gains 1, so that
    // the last also has a part in it.
    castleOf(game).holderId = guild.id;
    for (const { hero } of besiegers) gain(hero.player, 1);
    runSiege(game, game.now() + MINUTE);
  });
  siege.pass(MINUTE);
  for (const { hero, type } of besiegers) {
    const told = hero.ask(CS694_SandCityRewardInfoSchema).last(SC694_SandCityRewardInfoSchema)!;
    // The page must see by itself what he is, as the request names no type. Its `id` then leads to
    // the row that is compared.
    expect(told.type).toBe(type);
    const { rewardPar1, rewardPar2, rewardPar3 } = rowsOf(shobakTables.tbSandCityRewardData)[told.id];
    // Types count from 1 and the array from 0: type 2 reads `rewardPar2`, at index 1.
    const promised = [rewardPar1, rewardPar2, rewardPar3][type - 1].split(';').map(readItemPair);
    // A function, as it is counted before and after the claim. Only the difference is compared, so
    // what he already had does not matter.
    const held = () => promised.map(({ id }) => hero.count(id));
    const before = held();
    hero.ask(CS695_SandCityRewardInfoSchema, { type });
    expect(held().map((count, i) => count - before[i])).toEqual(promised.map(({ count }) => count));
  }
});
