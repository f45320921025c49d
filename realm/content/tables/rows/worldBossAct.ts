/*
 * Sets up the world boss event: the entry to its map, the link that leads there, the settings for
 * inspiring and for shares, the drops, and the rules shown to players. The rules are plain words,
 * so a change to the event's timing or rewards has to be made in them as well.
 */
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { mapEnterTables } from '../../../../src/modules/mapEnter/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { INSPIRE_SETTING, SHARES_SETTING, TIP_INSPIRE } from '../../../../src/modules/worldBossAct/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { STAR_STONE, STONE } from '../../items';
import { WORLD_BOSS_MAP } from '../../maps/places/worldBossAct';
import { drops } from '../drops';
import { rows, spendings, tips } from '../rows';
import { type Link, links } from '../systems';

/**
 * The id of the map entry row, also passed along by the link; both must match for the link to
 * point at this entry.
 */
const ENTRY = 31;

export const WORLD_BOSS_LINK = 1795;
/**
 * Bound to an activity, not to a system as most feature links are.
 */
const toWorldBoss: Link = {
  name: '全民屠魔',
  icon: 'demonKing',
  activity: ActivityIds.WORLD_BOSS,
  opens: [UIEnum.MAP_ENTER_LGF],
  extras: [ENTRY],
};

export default [
  rows(mapEnterTables.mapEnterLgfVos, [
    { id: ENTRY, mapId: WORLD_BOSS_MAP, titlePar: 'fengmotai', countDown: 5 },
  ]),
  links({ [WORLD_BOSS_LINK]: toWorldBoss }),
  rows(userTables.gameSet, [
    { id: INSPIRE_SETTING, value: '2000,5,10;10,5,10' },
    { id: SHARES_SETTING, value: '5,3,2' },
  ]),
  drops('31011', [
    [STAR_STONE, 1, 2],
    [STONE, 1, [2, 4]],
  ]),
  spendings({ [TIP_INSPIRE]: '鼓舞' }),
  tips({
    17801: [
      '1. 每逢整点与半点，赤焰魔王降临屠魔台，持续15分钟。',
      '2. 花费铜钱或元宝鼓舞，可提高本场对魔王的伤害。',
      '3. 魔王伏诛，或时间已到，便按伤害排名发放奖励，出过手的人都有一份。',
      '4. 所有人都离开后，魔王将恢复如初。',
    ].join('\\n'),
    17802: '本场的这种鼓舞已达上限',
    17803: '魔王已伏诛，请等待下一场',
    17804: '激战已毕！你的伤害排在第{rank}名',
  }),
];
