// What the page of a fight lists, the victory gives.
import { expect, test } from 'vitest';
import { CS3_InitEyeShotSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { CS2103_ZsRecycleBossKillReceiveSchema } from '#proto/zsrecycle';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { idOf, readItemPair, readRewards } from '../../../src/core/helpers/goods';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { MINUTE } from '../../../src/core/timeUnits';
import { dailyTables } from '../../../src/modules/daily/tables';
import { familyActiveTables } from '../../../src/modules/familyActive/tables';
import { FAMILY_BOSS } from '../../../src/modules/familyActive/terms';
import { BossClaim, goldRecoveryTables } from '../../../src/modules/goldRecovery/tables';
import { materialCopyTables } from '../../../src/modules/materialCopy/tables';
import { runeTowerTables } from '../../../src/modules/runeTower/tables';
import { vipCopyTables } from '../../../src/modules/vipCopy/tables';
import { bossItems } from '../../content/bosses';
import { BUBBLE_MAP } from '../../content/fieldPlay';
import { GUILD_BOSS_MAP } from '../../content/maps/places/familyActive';
import { GOLD_GOD_MAP } from '../../content/maps/places/goldGod';
import { WORLD_BOSS_MAP } from '../../content/maps/places/worldBossAct';
import { demonStoreys } from '../../content/tables/demonStoreys';
import { RUNE_TOWER_MAP } from '../../content/tables/runeLayers';
import { BossFight } from '../bosses/BossFight';
import { fieldRows, mapOf, personalRows } from '../bosses/bossStates';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { hurtBoss } from '../combat/testBoss';
import { enterCopy, fellAll, fellEverything, minutesUntil } from '../copies/testRuns';
import { dropsOn } from '../drops/Drops';
import type { Feature } from '../feature';
import { goodsOf } from '../rules/goodsOf';
import { mailboxOf } from '../rules/post';
import { rowsOf } from '../tables';
import { type Seed, type TestClient, testRealm } from '../testRealm';

/**
 * Enough for one blow to stand for the whole fight.
 */
const DEADLY = 1e9;

/** Notes what comes to him, also by mail and on the ground. */
function play(seed: Seed, activity?: string) {
  // Sums by item, so that several small gains of one kind count together.
  const gained = new Map<string, number>();
  const note = (id: string, count: number) => gained.set(id, (gained.get(id) ?? 0) + count);
  const happened: Feature['happened'] = (_, deed) => {
    if (deed.kind === 'gain') note(deed.id, deed.count);
  };
  const realm = testRealm({ features: [{ happened }] });
  // The clock is moved to the activity's beginning before he comes in.
  if (activity) realm.pass(minutesUntil(realm.game, activity) * MINUTE);
  const hero = realm.play(seed);
  // What he was seeded with, such as gold or tickets, must not pass for spoils.
  gained.clear();
  return {
    hero,
    // To be called once, after the fight: it adds drops and letters to the same sums, so a second
    // call would count them twice. Only the ground of the map he stands on then is searched.
    gained() {
      for (const drop of dropsOn(fighterOf(hero.player).map).all) note(drop.itemId, drop.count);
      const letters = mailboxOf(hero.player).mails.flatMap(({ reward = [] }) => reward);
      // Rewards in letters count without being collected; a term that stands for no goods is
      // passed over.
      for (const goods of letters.flatMap((term) => goodsOf(term) ?? [])) note(idOf(goods), goods.count);
      return gained;
    },
  };
}

interface Fight {
  /** Items of its page, with their counts where that tells them. */
  listed: readonly string[];
  /**
   * Level, gold and items that let him in.
   */
  seed: Seed;
  activity?: string;
  fight: (hero: TestClient) => unknown;
}

/**
 * The level a map asks for, so that he comes with just enough.
 */
const levelOf = (mapId: string) => rowsOf(sharedTables.tbMapPublicData)[mapId].limitLevel;

const fights: Record<string, Fight> = {};
// The ticket and the gold are there for the entry; the level is the least the map allows.
for (const { id, rewardStr, getRewardStr } of personalRows())
  fights[`personal boss ${id}`] = {
    listed: [...rewardStr.split(';'), ...getRewardStr],
    seed: { lv: levelOf(id), gold: 1000, items: { [bossItems.ticket]: 9 } },
    fight: (hero) => fellAll(enterCopy(hero, id)),
  };
// A map with a limit of 0 still needs a hero of level 1, hence the `Math.max`.
for (const row of fieldRows())
  fights[`field boss ${row.id}`] = {
    listed: row.bestAward.split(';'),
    seed: { lv: Math.max(levelOf(mapOf(row)), 1) },
    fight(hero) {
      // Joining is called directly and not by a request, so it is given a turn of the game to run
      // in. The request after it comes before the blow, as he has to have arrived where the boss
      // is.
      hero.realm.game.turn.run(() => BossFight.join(hero.player, row));
      hero.ask(CS3_InitEyeShotSchema);
      hurtBoss(hero.player, DEADLY);
    },
  };
/**
 * Only every twentieth layer is fought: 20, 40, 60 and so on.
 */
const LAYERS = 20;
for (const layer of Object.values(rowsOf(runeTowerTables.runeinfo)).filter(
  (one) => one.skyCloseId % LAYERS === 0,
))
  fights[`rune tower ${layer.skyCloseId}`] = {
    listed: layer.showicon,
    seed: { lv: 500 },
    fight(hero) {
      // For layer 40 he is given 39 as his highest, so that the tower lets him in at 40.
      hero.state.fuwentaMaxIndex = layer.skyCloseId - 1;
      fellAll(enterCopy(hero, RUNE_TOWER_MAP));
    },
  };

/**
 * Brings rewards told as two parallel strings into the "id,count" form that `readItemPair` takes
 * apart in the test.
 */
const inPairs = (kinds: string, params: string) =>
  readRewards(kinds, params).map((goods) => `${idOf(goods)},${goods.count}`);

for (const boss of Object.values(rowsOf(goldRecoveryTables.fistKillAward)))
  fights[`first kill of ${boss.monsterID}`] = {
    listed: [
      ...inPairs(boss.awardMagic1, boss.awardMagicPar1),
      ...inPairs(boss.awardMagic2, boss.awardMagicPar2),
      ...inPairs(boss.awardMagic3, boss.awardMagicPar3),
    ],
    seed: { lv: 200 },
    // No dungeon is entered: the boss is set on the hero's own tile and felled there. The claims
    // follow the kill, one request for each kind.
    fight(hero) {
      const { map, tile } = fighterOf(hero.player).sprite;
      strike(fighterOf(hero.player), [map.spawn(boss.monsterID, tile)], { skillId: '', amount: DEADLY });
      for (const type of Object.values(BossClaim))
        hero.ask(CS2103_ZsRecycleBossKillReceiveSchema, { monsterId: boss.monsterID, type });
    },
  };

// Of rows that share a `childId`, only the one whose own id it is gets a fight.
for (const { id, childId, rewardArr } of Object.values(rowsOf(materialCopyTables.tbMaterialCopyData)))
  if (id === childId)
    fights[`material dungeon ${id}`] = {
      listed: rewardArr.map(String),
      seed: { lv: Math.max(levelOf(id), 1) },
      fight(hero) {
        fellAll(enterCopy(hero, id));
        // Asked for once the monsters have fallen, as the reward is taken by request.
        hero.ask(copymap.CS1994_MaterialCopyDoubleSchema, { mapId: id, type: 0 });
      },
    };

/**
 * The first stage stands for the trial.
 */
const [stage] = rowsOf(vipCopyTables.vipCopyStages);
fights['VIP trial'] = {
  listed: inPairs(stage.rewardMagic, stage.rewardParam),
  seed: { lv: 100 },
  fight: (hero) => fellAll(enterCopy(hero.command('@vip 1'), stage.mapId, String(stage.ceng))),
};

/** Felled by one alone, who is the first of both rankings. */
const fellGuildBoss = (hero: TestClient) => {
  // He joins a guild before he enters its map.
  enterCopy(hero.command('@guild 问剑山庄'), GUILD_BOSS_MAP);
  hurtBoss(hero.player, DEADLY);
};
/**
 * Both lists are expected of the one hero, as he leads the guild's ranking and his own.
 */
const { familyReward, personReward } = rowsOf(familyActiveTables.familyBosss)[FAMILY_BOSS];
fights['guild boss'] = {
  listed: [...familyReward, ...personReward],
  seed: { lv: 100 },
  activity: ActivityIds.GUILD_BOSS,
  fight: fellGuildBoss,
};

/** What an activity's card lists, without counts. */
const activities: Record<string, Fight['fight']> = {
  [ActivityIds.GOLD_GOD]: (hero) => fellAll(enterCopy(hero, GOLD_GOD_MAP)),
  // Only the first storey is entered from here. Each round fells what is on the present one, and
  // the two requests have to bring him to the next.
  [ActivityIds.DEMON_TOWER](hero) {
    enterCopy(hero, demonStoreys[0].mapId);
    for (const _ of demonStoreys) {
      fellEverything(hero.player);
      hero.ask(copymap.CS1312_NineTowerTakeSchema, { type: 2 }).ask(CS3_InitEyeShotSchema);
    }
  },
  // Nothing is felled here; he gains by staying for a minute.
  [ActivityIds.BUBBLE_POINT]: (hero) => enterCopy(hero, BUBBLE_MAP).realm.pass(MINUTE),
  [ActivityIds.GUILD_BOSS]: fellGuildBoss,
  [ActivityIds.WORLD_BOSS](hero) {
    enterCopy(hero, WORLD_BOSS_MAP);
    hurtBoss(hero.player, DEADLY);
  },
};
// The activity's id finds its row and later sets the clock, while its name becomes the title of
// the test.
for (const [id, fight] of Object.entries(activities)) {
  const { huodongName, fbInfoPanelItems: listed } = rowsOf(dailyTables.huodongVos)[id];
  fights[huodongName] = { listed, seed: { lv: 200, gold: 5000 }, activity: id, fight };
}

// The table is read when this line runs, so all fights have to be entered above it.
test.each(Object.entries(fights))('%s gives what its page lists', (_, { listed, seed, activity, fight }) => {
  // Each fight has a realm of its own, so no drops or letters of another are counted.
  const { hero, gained } = play(seed, activity);
  // An empty list would have nothing missing and pass unnoticed.
  expect(listed.length).toBeGreaterThan(0);
  fight(hero);
  const all = gained();
  // More than the page tells is fine, less is not: of a listed 3, a gain of 2 is missing and a
  // gain of 5 is not.
  const missing = listed.filter((pair) => {
    const goods = readItemPair(pair);
    return (all.get(idOf(goods)) ?? 0) < goods.count;
  });
  // On failure the message shows all that he did gain.
  expect(missing, JSON.stringify([...all])).toEqual([]);
});
