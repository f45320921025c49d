/*
 * Sets up what people in the field offer: the courier's journeys, the bubble event, the trader's
 * exchange and the three holy fires with their boss. The entry rows describe the dialogs and point
 * by id to transfers or exchanges defined further on. Links lead the hero to each person, while
 * the fires and the healing have links that open their windows directly.
 */
import { POTION } from '../../../../src/core/commonItems';
import { GameEnum } from '../../../../src/core/GameEnum';
import { standIns } from '../../../../src/core/helpers/goods';
import { EntryKind, npcEnterTables, npcEnterTabBase } from '../../../../src/modules/npcEnter/tables';
import { FIRE_BOSS, BLOOD_RETURN, TIP_EXCHANGE } from '../../../../src/modules/npcEnter/terms';
import { sceneTables } from '../../../../src/world/scene/tables';
import {
  ADVENCED_TREASURE_MAP,
  BUBBLE_MAP,
  entries,
  fieldLinks,
  FIRE_GROUND,
  FIRE_SEED,
  people,
} from '../../fieldPlay';
import { IRON, MANA_POWDER, STAR_STONE, STONE } from '../../items';
import { maps } from '../../maps';
import { copySpots } from '../../maps/copyMaps';
import { commonLoot, drops } from '../drops';
import { material } from '../ladders';
import { marked, rows, spendings, texts, tips } from '../rows';
import { type Link, links } from '../systems';
import { tile } from './maps';

/**
 * Dropped by the fire boss with chance 1, three to five at a time, which the rules promise as a
 * certain drop.
 */
const ATTACK_DIE = 'I0500021';
/**
 * Names the transfer row into the fire ground, and the `transferId` setting points to it, so both
 * must use this one id.
 */
const FIRE_TRANSFER = `to${FIRE_GROUND.mapId}`;
/**
 * Id of the exchange row. The trader's buttons refer to it as `1,1` for the single and `1,2` for
 * the double exchange.
 */
const EXCHANGE = 1;

/** The open country: the painted maps behind the town. */
const country = maps.slice(1, 3);

/**
 * First transfers the hero, then has him walk up and use the target. One id serves both steps, so
 * a person needs a transfer under his own id.
 */
const visit = (name: string, id: number, icon?: string): Link => ({
  name,
  icon,
  does: [GameEnum.TRANSFER, id, GameEnum.AUTO_MOVE_USE, id],
});

/**
 * Button names and transfers are parted by ';' and matched by position, so both lists of the
 * courier come from `country` in the same order. Types and values of the double exchange pair up
 * likewise: 2 iron and 5 gold for 2 seeds. Places are tiles, not pixels: a spawn at 260, 130
 * becomes 10, 5. The three fires have rates of 100, 70 and 50 percent and take 1, 2 and 3 seeds,
 * so lighting them needs at least six.
 */
export default [
  rows(npcEnterTabBase.npcEnterVos, [
    {
      id: entries.transfer,
      type: EntryKind.TRANSFER,
      describe: `客官要出镇么？驿站快马，${marked('分文不取')}。野外妖物横行，斩妖除魔可得装备与材料，只是莫忘了带足伤药。`,
      drops: `${STONE};${POTION};${MANA_POWDER}`,
      btn_names: country.map(({ name }) => name).join(';'),
      transfers: country.map(({ id }) => `post${id}`).join(';'),
    },
    {
      id: entries.bubbles,
      type: EntryKind.COPY,
      describe: `${marked('每日 15:00-15:20')}，聚灵台灵气汇聚。身在台上，每10秒获得威望值与铜钱；站在${marked('法阵中央')}收益加倍，击败其他侠客另得威望值。`,
      drops: `${standIns.prestige};${standIns.bindMoney}`,
      transfers: BUBBLE_MAP,
      conditions: '0;name7',
    },
    {
      id: entries.exchange,
      type: EntryKind.EXCHANGE,
      describe: `我从西域带来些圣火种，只换不卖：${marked('2块玄铁')}换${marked('1颗圣火种')}；肯再添${marked('5元宝')}，便给你双份。`,
      drops: FIRE_SEED,
      btn_names: '兑换;双倍兑换',
      transfers: `${EXCHANGE},1;${EXCHANGE},2`,
    },
  ]),
  rows(npcEnterTabBase.npcExchangeVos, [
    {
      id: EXCHANGE,
      costType: 'consumItem',
      costValue: `${IRON},2`,
      rewardType: 'e_AddItem',
      rewardValue: `${FIRE_SEED},1`,
      doubleCostType: 'consumItem;consumGold',
      doubleCostValue: `${IRON},2;5`,
      doubleRewardType: 'e_AddItem',
      doubleRewardValue: `${FIRE_SEED},2`,
      dayLimit: 5,
    },
  ]),
  rows(sceneTables.transferData, [
    ...country.map(({ id, spawn }) => ({ id: `post${id}`, mapID: id, places: tile(spawn).join() })),
    { id: FIRE_TRANSFER, mapID: FIRE_GROUND.mapId, places: tile(copySpots.entrance).join() },
  ]),

  rows(
    npcEnterTables.fireBossVos,
    [100, 70, 50].map((rate, i) => ({ id: i + 1, rate, consume: `${FIRE_SEED},${i + 1}` })),
  ),
  rows(npcEnterTables.fireBossRows, [{ id: 'transferId', value: FIRE_TRANSFER }]),
  ...material({
    id: FIRE_SEED,
    name: '圣火种',
    icon: 'fireSeed',
    quality: 3,
    des: '不灭的火种。点亮三盏圣火，便可挑战圣火禁地。',
    price: 8,
    usedAt: fieldLinks.fires,
    ways: [people.trader, fieldLinks.treasure],
  }),
  drops(FIRE_GROUND.bossId, [
    [ATTACK_DIE, 1, [3, 5]],
    [STAR_STONE, 1, 2],
    [ADVENCED_TREASURE_MAP, 0.5],
    ...commonLoot(FIRE_GROUND.level),
  ]),

  links({
    [people.courier]: visit('驿站', people.courier),
    [people.bubbleHost]: visit('灵台聚气', people.bubbleHost, 'bubbles'),
    [people.trader]: visit('以物易物', people.trader, 'shop'),
    [people.healer]: visit('郎中疗伤', people.healer),
    [people.fireKeeper]: visit('圣火禁地', people.fireKeeper, 'holyFire'),
    [fieldLinks.healing]: { name: '疗伤', opens: [BLOOD_RETURN] },
    [fieldLinks.fires]: { name: '圣火禁地', opens: [FIRE_BOSS] },
  }),
  texts({
    3338: '今日剩余兑换次数：',
    3423: `第{n}盏圣火<br/>${marked('{rate}%几率')}点亮<br/>需要${marked('{count}颗')}{name}`,
  }),
  spendings({ [TIP_EXCHANGE]: '双倍兑换' }),
  tips({
    129: '今日兑换次数已用完',
    414: '威望值 +{count}',
    541: '圣火已点亮',
    542: '火种熄灭了，再试一次吧',
    543: '圣火种不足',
    547: [
      '1. 消耗圣火种，依次点亮三盏圣火；点燃失败不会熄灭已亮的圣火。',
      `2. 三盏全亮且达到${FIRE_GROUND.level}级，即可挑战圣火禁地；战胜魔王后圣火熄灭，未能取胜可再次挑战。`,
      '3. 圣火魔王必定掉落攻击骰子。',
    ].join('\\n'),
    21_205: '请到郎中身边疗伤',
    21_206: '请在{minutes}分钟内击败圣火魔王',
    21_207: '圣火魔王已被击败，请在{seconds}秒内拾取掉落',
    21_208: '时间已到，挑战失败，即将离开',
  }),
];
