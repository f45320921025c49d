import { GameEnum } from '../../../../src/core/GameEnum';
import { StrategyVo, strategyTables } from '../../../../src/modules/strategy/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import type { StrategySign } from '../../pictures/atlases/Strategy';
import { rows, texts } from '../rows';
import { shopSystems } from '../shelves';
import { system } from '../systems';
import { huntingGround } from '../tasks/branch';

interface Entry {
  name: string;
  words: string;
  sign?: StrategySign;
  /** The system whose level it needs. */
  needs?: number;
  link: readonly [word: string, ...params: (string | number)[]];
}

const opens = (window: string, ...page: number[]) => [GameEnum.OPEN, window, ...page] as const;
const travels = (to: string | number) => [GameEnum.TRANSFER, to] as const;

/** Systems that are nothing but a level: the places that are too dangerous before it. */
const [WOLVES, BANDITS, CAVE, DEPTHS] = [7151, 7152, 7153, 7154];
const levels = { [WOLVES]: 10, [BANDITS]: 18, [CAVE]: 24, [DEPTHS]: 32 };
const [ELDER, RECYCLER] = [1101, 1001];

const hunt = (prey: string, sign: StrategySign, needs: number | undefined, words: string): Entry => {
  const { id, level } = huntingGround(prey);
  return { name: `${prey}（${level}级）`, words, sign, needs, link: travels(id) };
};

const topics: Record<string, Entry[]> = {
  我要升级: [
    hunt('野猪', 'hunt', undefined, '主线任务的经验最多。等级不够时，可到镇外打些野猪练手。'),
    hunt('灰狼', 'hunt', WOLVES, '成群出没于青野的林中，会主动伤人，记得带上金创药。'),
    hunt('黑风山贼', 'bandit', BANDITS, '盘踞在青野东边的黑风寨，人多势众，适合群攻技能。'),
    hunt('晶背蛛', 'cave', CAVE, '藏身幽洞深处，经验丰厚，是挂机的好去处。'),
    hunt('封门石卫', 'cave', DEPTHS, '镇守石王的门户，皮糙肉厚，装备齐整再去。'),
  ],
  我要变强: [
    { name: '激活技能', sign: 'book', words: '研读技能书即可学会新招，8级、16级、26级各有一本。', link: opens(UIEnum.ROLE_SKILL, 1) },
    { name: '修炼技能', sign: 'skill', words: '每个技能各有三脉，以武学残页修炼，越练越强。', link: opens(UIEnum.ROLE_SKILL, 2) },
    { name: '更换装备', sign: 'armour', words: '背包里带绿色箭头的装备比身上的更好，记得换上。', link: opens(UIEnum.BAG) },
  ],
  我要装备: [
    hunt('黑风寨主', 'boss', BANDITS, '黑风寨的首领。击败首领，必有装备掉落。'),
    hunt('镇洞石王', 'boss', DEPTHS, '幽洞之主。脚下泛起红光时速速避开，切莫硬接。'),
    { name: '积分商店', sign: 'armour', needs: shopSystems.points, words: '在商城消费可得积分，积分能换到难得的宝物。', link: opens(UIEnum.SHOP, 3) },
  ],
  我要赚钱: [
    { name: '回收装备', sign: 'anvil', words: '用不上的装备交给西山镇的回收商人，换取铜钱和精炼石。', link: travels(RECYCLER) },
    { name: '野外寻财', sign: 'coins', words: '怪物会掉落铜钱和道具，自动战斗时会顺手拾取。', link: travels(huntingGround('野猪').id) },
  ],
  江湖须知: [
    { name: '认路', sign: 'map', words: '点右上角的小地图，再点想去的地方，便会自动寻路。', link: opens(UIEnum.LITTLE_MAP) },
    { name: '补给', sign: 'potion', words: '气血不足时会自动服药。药用完了，可在商城补充。', link: opens(UIEnum.SHOP, 1) },
    { name: '回镇', sign: 'town', words: '西山镇是安全区，仓库和回收商人都在镇上。', link: travels(ELDER) },
  ],
};

export default [
  ...system({
    id: GameEnum.ID_STRATEGY,
    name: '攻略',
    level: 7,
    icon: 'strategy',
    window: UIEnum.STRATEGY,
    menu: { place: 'top', lines: 2 },
  }),
  ...Object.entries(levels).flatMap(([id, level]) => system({ id: Number(id), name: '历练之地', level })),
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
