/*
 * Plays two of the client's event windows as one character and checks the results both on screen
 * and in the realm's own state. `playAs` gives a browser `player` and the realm-side `inRealm` for
 * the same character: clicks go through the first, item counts are read from the second. The steps
 * build on each other, since a contest title is reached only after the special above it has been
 * bought, and the dragon event comes last.
 */
import { expect, test } from 'vitest';
import { pieceId } from '../realm/content/tables/rows/equipmentSets';
import { raiseWorn } from '../realm/server/items/raiseWorn';
import { countOf } from '../realm/server/rules/conditions';
import { EquipPosEnum } from '../src/core/EquipPosEnum';
import { openMenu } from './openMenu';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('a contest pays its target and leads to the siege; the dragon event ranks and pays', async () => {
  const { player, inRealm } = await playAs(realm, {
    lv: 150,
    gold: 5000,
    // Puts a piece into three neighbouring slots, counted up from `LZ_WUQI`. The `+ 1` and `+ 2`
    // rely on the enum's values following one another without a gap.
    prepare(one) {
      for (const slot of [EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_WUQI + 1, EquipPosEnum.LZ_WUQI + 2])
        raiseWorn(one, slot, pieceId(slot, 3), []);
    },
  });
  await openMenu(player, 'btn31020', 2);
  // It opens on the first title with a red dot: the free special, and once that is taken, the contest below it.
  await player.click('MeiritehuiMediator > list_activity["免费领取"] > btn_buy');
  await player.see('MeiritehuiMediator > list_activity["免费领取"] > lb_limit', '0/1');
  await player.click('NewAtRank > btn_close');
  await openMenu(player, 'btn31020', 2);
  await player.see('NewAtRank > list_title["等级竞技"] > hongdian');
  await player.see('NewAtRank > lb_myranknum', /^\d+$/);
  await player.shot('contest-level');
  // Read before the claim, because the reward is checked as a difference of 5 and not as a total.
  const stones = countOf(inRealm, 'I0200001');
  await player.click('list_allaward[0] > btn_claim');
  await expect.poll(() => countOf(inRealm, 'I0200001')).toBe(stones + 5);
  await player.click('NewAtRank > list_title["限时折扣"]');
  const special = 'MeiritehuiMediator > list_activity[1]';
  const [limit] = await player.read(`${special} > lb_limit`);
  // `parseInt` stops at the slash, and `left--` tests the old value while the body sees the
  // lowered one. A limit that starts with `3/` therefore buys three times and expects 2, 1 and 0
  // left.
  for (let left = parseInt(limit); left--;) {
    await player.click(`${special} > btn_buy`, 'img_y');
    // Waiting for the new count keeps the next purchase from starting before this one shows. The
    // slash in the pattern stops a 1 from matching 10 or more.
    await player.see(`${special} > lb_limit`, new RegExp(`^${left}/`));
  }
  await player.shot('contest-specials');
  await player.click(
    'NewAtRank > list_title["攻城战"]',
    'ShobakActiveMediator > enter_btn',
    'ShobakShow > btn_close',
  );

  await player.show('LongZhuangActivity');
  await player.click('LongZhuangActivity > box_tabs[1]');
  await player.see('list_dragon[0] > btn_claim', '领取');
  await player.shot('dragon-targets');
  await player.click('list_dragon[0] > btn_claim');
  // A total this time, so it holds only while nothing before this claim gives the character any of
  // the item.
  await expect.poll(() => countOf(inRealm, 'I1600001')).toBe(30);
  await player.click('LongZhuangActivity > box_tabs[0]');
  await player.see('LongZhuangCompetitionMediator > lb_name', inRealm.common.name);
  await player.shot('dragon-leader');
  await player.click('LongZhuangActivity > box_tabs[2]');
  await player.see('LongZhuangTreasureMediator > btn_go');
  await player.shot('dragon-treasure');
  await player.click('LongZhuangActivity > box_tabs[3]');
  await player.see('LongZhuangBossRankMediator > btn_rank', '查看排行');
  await player.shot('dragon-bosses');
  await player.click('LongZhuangBossRankMediator > btn_rank');
  await player.see('LongZhuangBossRankMediator > btn_rank', '查看奖励');
});
