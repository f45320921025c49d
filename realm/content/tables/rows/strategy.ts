/*
 * Fills the strategy window with advice by topic, each piece with a link that takes the player
 * there. Hunts are derived from the hunting grounds, so their level, place and target follow
 * those; other advice is written out by `tell`. A link is a word and its parameters, which the
 * export splits into two columns. Some entries also name a system as their gate, and for monsters
 * those systems are made here.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { ID_RARE_BOSS } from '../../../../src/modules/battleBoss/terms';
import { ID_MARKET, MARKET } from '../../../../src/modules/market/terms';
import { ROLE_SKILL } from '../../../../src/modules/skill/terms';
import { StrategyVo, strategyTables } from '../../../../src/modules/strategy/tables';
import { ID_STRATEGY, STRATEGY } from '../../../../src/modules/strategy/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import type { StrategySign } from '../../pictures/atlases/Strategy';
import { levelWords } from '../rebirths';
import { rows, texts } from '../rows';
import { shopSystems } from '../shelves';
import { system } from '../systems';
import { huntingGround } from '../tasks/branch';

/**
 * One line of advice, before it becomes a row. Without `needs` it has no gate.
 */
interface Entry {
  name: string;
  words: string;
  sign?: StrategySign;
  /** The system whose level it needs. */
  needs?: number;
  /**
   * The parameters are joined with commas in the table, so none may contain one.
   */
  link: readonly [word: string, ...params: (string | number)[]];
}

/**
 * With no page given, only the window follows the word.
 */
const opens = (window: string, ...page: number[]) => [GameEnum.OPEN, window, ...page] as const;
const travels = (to: string) => [GameEnum.TRANSFER, to] as const;
/**
 * The person appears twice: first as where to go, then as whom to use on arrival.
 */
const visits = (person: number) => [GameEnum.TRANSFER, person, GameEnum.AUTO_MOVE_USE, person] as const;

/** Systems that are nothing but a level: that of a monster, to which nobody below it is sent. */
const dangers = [
  '灰狼',
  '黑风山贼',
  '黑风寨主',
  '遗迹石卫',
  '晶背蛛',
  '封门石卫',
  '镇洞石王',
  '赤焰狼',
  '蚀光蝠',
  '织梦妖蛛',
  '迷梦悍匪',
  '吞月妖狼',
  '裂空妖蝠',
  '太虚石卫',
];
/**
 * The place in the list makes the id: 灰狼 gets 7151, 太虚石卫 7164. New monsters belong at the end, or
 * the later ids shift. 野猪 is not listed, so its hunt has no gate.
 */
const gateOf = (prey: string) => (dangers.includes(prey) ? 7151 + dangers.indexOf(prey) : undefined);

const [ELDER, RECYCLER] = [1101, 1001];

/**
 * Takes the level shown in the name from the same hunting ground that sets the gate's level below,
 * so the words and the gate agree.
 */
const hunt = (prey: string, sign: StrategySign, words: string): Entry => {
  const { id, level, does } = huntingGround(prey);
  // With the monster: a boss is left alone by whom nothing leads to him.
  const [, mapId, x, y] = does;
  // Travel to the ground comes first, then the kill order with its map and coordinates.
  const link = [GameEnum.TRANSFER, id, GameEnum.AUTO_MOVE_KILL, mapId, x, y] as const;
  return { name: `${prey}（${levelWords(level)}）`, words, sign, needs: gateOf(prey), link };
};

/**
 * Sets no gate; entries that need one spread the result and add `needs`.
 */
const tell = (name: string, sign: StrategySign, words: string, link: Entry['link']): Entry => ({
  name,
  sign,
  words,
  link,
});

/**
 * The keys are written to the table as `mainType`, and both topics and entries keep the order they
 * have here.
 */
const topics: Record<string, Entry[]> = {
  我要升级: [
    hunt('野猪', 'boar', '镇外的野猪性子虽躁，正好拿来练手。'),
    hunt('灰狼', 'hunt', '成群出没于青野林中，记得带上金创药。'),
    hunt('黑风山贼', 'bandit', '盘踞在黑风寨，人多势众，适合群攻。'),
    hunt('晶背蛛', 'spider', '藏身幽洞深处，是自动战斗的好去处。'),
    hunt('封门石卫', 'golem', '镇守石王的门户，装备齐整再去。'),
    hunt('赤焰狼', 'fireWolf', '在灯中旧梦里放火，经验远胜幽洞。'),
    hunt('蚀光蝠', 'bat', '盘踞旧梦幽洞，转生之前的好去处。'),
    hunt('织梦妖蛛', 'spider', '它的丝专缠旧人，转生之后再去扯断。'),
    hunt('迷梦悍匪', 'bandit', '占着旧梦里的山头，不肯醒来。'),
    hunt('吞月妖狼', 'hunt', '成群望月，经验丰厚，别落了单。'),
    hunt('裂空妖蝠', 'bat', '来去如风，群攻最省力气。'),
    hunt('太虚石卫', 'golem', '守着太虚之门，旧梦里数它们最硬。'),
  ],
  我要变强: [
    tell('激活技能', 'book', '8级、16级、26级各可研读一本技能书。', opens(ROLE_SKILL, 1)),
    tell('修炼技能', 'skill', '多数技能各有三脉，以武学残页修炼。', opens(ROLE_SKILL, 2)),
    tell('更换装备', 'armour', '背包里若有更好的装备，记得换上。', opens(UIEnum.BAG)),
    tell('开通特权', 'coins', '充值券可开通特权：随处回收、自动回收、一键扫荡。', opens(UIEnum.PRIVILEGE)),
    tell('备足丹药', 'potion', '丹药与武学残页，商城里都有。', opens(UIEnum.SHOP, 1)),
    {
      ...tell('积分兑宝', 'coins', '商城积分能换到难得的宝物。', opens(UIEnum.SHOP, 3)),
      needs: shopSystems.points,
    },
  ],
  我要装备: [
    hunt('遗迹石卫', 'armour', '守着青野的遗迹，时有装备掉落。'),
    hunt('黑风寨主', 'boss', '黑风寨的首领，家底比喽啰厚得多。'),
    hunt('镇洞石王', 'boss', '幽洞之主。脚下泛起红光时，速速避开。'),
    {
      ...tell('世界首领', 'boss', '各级首领都有，挑与自己相当的，掉落最好。', opens(UIEnum.BATTLE_BOSS, 1)),
      needs: GameEnum.ID_BOSS,
    },
    {
      ...tell('稀有首领', 'armour', '夺得归属，必得一件装备和两件生肖。', opens(UIEnum.BATTLE_BOSS, 3)),
      needs: ID_RARE_BOSS,
    },
  ],
  我要赚钱: [
    tell('回收装备', 'anvil', '旧装备交给收甲人老钱，换铜钱和精炼石。', visits(RECYCLER)),
    tell('野外寻财', 'coins', '怪物掉落的财物，自动战斗时顺手拾取。', travels(huntingGround('野猪').id)),
    {
      ...tell('聚宝密库', 'coins', '材料副本之一，每日免费两次，专出铜钱袋。', opens(UIEnum.COPY_HALL, 2)),
      needs: GameEnum.ID_CAILIAOFUBEN,
    },
    {
      ...tell('市场寄售', 'coins', '用不上的装备和材料，挂到市场卖给别人。', opens(MARKET)),
      needs: ID_MARKET,
    },
  ],
  江湖须知: [
    tell('认路', 'map', '打开地图，点想去的地方便会自动寻路。', opens(UIEnum.LITTLE_MAP)),
    tell('设置', 'potion', '自动服药与自动拾取，都在设置里调整。', opens(UIEnum.SET)),
    tell('回镇', 'town', '仓库和收甲人老钱都在西山镇上。', visits(ELDER)),
  ],
};

/**
 * Each danger gets a system of its own, with the level of its hunting ground; `gateOf` cannot fail
 * there, since the names come from the list itself. In the rows, `id` only tells whether there is
 * a picture, so many rows share one.
 */
export default [
  ...system({
    id: ID_STRATEGY,
    name: '攻略',
    level: 3,
    icon: 'strategy',
    window: STRATEGY,
    menu: { place: 'top', lines: 2 },
  }),
  ...dangers.flatMap((name) => system({ id: gateOf(name)!, name, level: huntingGround(name).level })),
  rows(
    strategyTables.entries,
    Object.entries(topics).flatMap(([mainType, entries]) =>
      entries.map(({ name, words, sign, needs, link: [word, ...params] }) => ({
        id: sign ? StrategyVo.WITH_PICTURE : 0,
        mainType,
        name,
        imgsrc: sign,
        termType: needs?.toString(),
        task_word: words,
        task_trace: word,
        task_trace_param: params.join(),
      })),
    ),
  ),
  texts({ 3168: '未上榜' }),
];
