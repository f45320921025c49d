/*
 * Builds the table rows for the nine-storey tower, along with its token, its entry window, two
 * links and its player texts. The storey list is the shared source: each storey becomes one row
 * whose rewards and costs grow with its `id`, and the first storey's map is the one the entry row
 * points to. The tower link opens the map entry window and hands it the entry row's id, so link,
 * ticket and entry row have to agree.
 */
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { standIns } from '../../../../src/core/helpers/goods';
import { propsTables } from '../../../../src/modules/bag/tables';
import { demonTowerTables } from '../../../../src/modules/demonTower/tables';
import { TIP_BOSS_LIVES, TIP_DOUBLE, DEMON_TOWER } from '../../../../src/modules/demonTower/terms';
import { mapEnterTables } from '../../../../src/modules/mapEnter/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { STAR_STONE, STONE } from '../../items';
import { KEEPER_LINK } from '../../maps/places/demonTower';
import { DEMON_TOKEN, demonStoreys } from '../demonStoreys';
import { entryTicket } from '../entryTicket';
import { rows, scrollingTips, spendings, texts, tips } from '../rows';
import { links } from '../systems';
import { spawnOf } from './maps';

export const DEMON_TOWER_LINK = 20201;
/**
 * Key of the entry row, passed to the window through the link's `extras`. It equals the link's
 * number, but the two are used as separate keys.
 */
const ENTRY = 20201;

/**
 * Rewards are pairs joined with semicolons, so storey 3 gives 18000 experience, 4 `STONE` and 1
 * `STAR_STONE`, for 7 tokens or 20 gold. The star stone comes on multiples of three, which keeps
 * `id / 3` whole. A storey without a keeper gets an empty `npcId`.
 */
export default [
  rows(
    demonTowerTables.tbDemonTowerData,
    demonStoreys.map(({ id, mapId, name, npcId, guard, boss }) => ({
      id,
      mapId,
      mapName: name,
      npcId: String(npcId ?? ''),
      rewardMagicAtt: [
        [standIns.exp, 6000 * id],
        [STONE, 1 + id],
        ...(id % 3 ? [] : [[STAR_STONE, id / 3]]),
      ].join(';'),
      needToken: `${DEMON_TOKEN},${4 + id}`,
      needGold: 5 + id * 5,
      bossIda: spawnOf(boss.id),
      bossIdb: spawnOf(guard.id),
    })),
  ),
  rows(propsTables.itemVos, [
    {
      ...entryTicket(DEMON_TOKEN, '镇妖', 'demonToken'),
      des: '九层妖塔中的妖物所携，可向守塔道人换取奖励。',
      way: [String(DEMON_TOWER_LINK)],
    },
  ]),
  rows(mapEnterTables.mapEnterLgfVos, [
    { id: ENTRY, mapId: demonStoreys[0].mapId, titlePar: 'yaota', countDown: 5 },
  ]),
  links({
    [DEMON_TOWER_LINK]: {
      name: '九层妖塔',
      icon: 'demonTower',
      activity: ActivityIds.DEMON_TOWER,
      opens: [UIEnum.MAP_ENTER_LGF],
      extras: [ENTRY],
    },
    [KEEPER_LINK]: { name: '守塔道人', opens: [DEMON_TOWER] },
  }),
  texts({
    3280: '击败本层妖将后，交出{needed}枚镇妖令（现有{held}枚），可领{count}经验等奖励并进入下一层；也可花{gold}元宝领取双倍。',
  }),
  spendings({ [TIP_DOUBLE]: '领取双倍奖励' }),
  tips({
    389: '需要{num}枚镇妖令，击杀塔中妖物可得',
    390: [
      '1. 击杀塔中妖物可得镇妖令。妖将伏诛、令牌凑齐后，余下的妖物便会散去。',
      '2. 击败本层妖将后，找守塔道人领取奖励，并进入下一层。',
      '3. 单倍领取消耗镇妖令，双倍领取消耗元宝。',
      '4. 第九层击败妖皇即得奖励。中途离开，本场内可回到所在层。',
    ].join('\\n'),
    [TIP_BOSS_LIVES]: '请先击败本层妖将',
    20200: '你已登顶妖塔，请等待下一场',
    20201: '活动已结束',
  }),
  // In the middle of a fight, or on the way out, a line would be missed.
  scrollingTips({
    20202: '妖皇伏诛，恭喜你登顶九层妖塔！登顶奖励已发放，请在{seconds}秒内拾取掉落',
    20204: '九层妖塔本场结束，你登至{storey}，下一场再来登顶！',
  }),
];
