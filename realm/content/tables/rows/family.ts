/*
 * Supplies the guild feature with its data: window, dots and links, positions and their rights,
 * guild levels, tasks, the skills called 心法, sharing rewards, two items and the texts. The tasks
 * take the most work: bands of levels, each with its prey, are crossed with the errands and the
 * multiples to give one row for each combination. Shared constants such as FAMILY_LEVEL,
 * TOKEN_WORTH and `config` feed both the tables and the sentences that explain them, so rules and
 * texts move together.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { PropTypeEnum } from '../../../../src/core/PropTypeEnum';
import { TaskConditionType } from '../../../../src/core/tasks/TaskConditionType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { familyTables } from '../../../../src/modules/family/tables';
import {
  FamilyDot,
  FamilyQuanxian,
  FamilyTip as Tip,
  GAMEENUM_TIP_ID783,
  GUIDE_ONE_KEY,
  LINK_FAMILY_SHOP,
  MdrEnum,
  NOTICE_BUTTON_20,
  NOTICE_BUTTON_22,
  PENALTY_MINUTES,
  ShareValue,
  TASKS_PER_LEVEL,
} from '../../../../src/modules/family/terms';
import { GuideEnum } from '../../../../src/modules/guide/GuideEnum';
import { guideTables } from '../../../../src/modules/guide/tables';
import { color } from '../../../../src/ui/theme';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { worldTypes } from '../../bosses';
import { BRONZE_BOX, GOLD_BOX, LUCK_STONE, SKILL_PAGE, STAR_STONE, STONE } from '../../items';
import { worth } from '../ladders';
import { noticeButtons } from '../noticeButtons';
import { marked, questions, rows, settingRows, spendings, texts, tips } from '../rows';
import { sell, shopSystems } from '../shelves';
import { links, redDots, system } from '../systems';
import { preysFor } from '../tasks/aims';
import { huntingGround } from '../tasks/branch';
import { usableItem } from '../usableItem';
import { laterBands as bountyBands } from './bountyTask';
import { HIGHEST_LEVEL, needExp } from './levels';

/**
 * Also the lowest choice in applyLevel, the first band of tasks and the base of the 心法 conditions.
 * It has to stay below 40 for the list of choices to keep rising.
 */
export const FAMILY_LEVEL = 30;
const TOP_LEVEL = 10;
/**
 * The table has 101 rows, as level 0 gets one too.
 */
const XINFA_LEVELS = 100;
const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF } = PropertyType;
const XINFA_RATES = { [HP]: 60, [MIN_ATK]: 2, [MAX_ATK]: 4, [MIN_DEF]: 1, [MAX_DEF]: 2 };

const [TOKEN, RENAME_CARD] = ['I1910001', 'I1910002'];
const TOKEN_WORTH = 100;

/**
 * The tabs of the window use 19_101 to 19_104 as well, with other meanings: 19_102 is the link to
 * the tasks here, but the tab of 心法 there.
 */
export const familyLinks = {
  shop: LINK_FAMILY_SHOP,
  welcome: 19_100,
  notice: 19_101,
  tasks: 19_102,
  xinfa: 19_103,
  salary: 19_104,
  packets: 19_105,
} as const;

const { UPGRADE, SAW_APPLY, KICK_MEMBER, EDIT_NOTICE, EDIT_POSITION } = FamilyQuanxian;
/**
 * The place in this list gives a position its id, from 1 for 宗主 to 6 for 弟子, so a new one in
 * between would renumber those below. The head takes his rights from FamilyQuanxian itself and so
 * gains whatever is added there.
 */
const positions: [name: string, rights: number[]][] = [
  ['宗主', Object.values(FamilyQuanxian)],
  ['副宗主', [UPGRADE, SAW_APPLY, KICK_MEMBER, EDIT_NOTICE, EDIT_POSITION]],
  ['长老', [SAW_APPLY, KICK_MEMBER]],
  ['堂主', [SAW_APPLY]],
  ['精英', []],
  ['弟子', []],
];

/**
 * Becomes one setting row for each key. applyLevel and applyZhandouli offer six choices each. The
 * two ways to create a guild cost 100 gold from VIP level 0, or 500 from VIP level 2. The task
 * count and the free refreshes are also quoted in the task rules.
 */
const config = {
  applyLevel: `${FAMILY_LEVEL},40,60,80,100,150`,
  applyZhandouli: '0,5000,20000,50000,100000,500000',
  create: '1,consumGold#100,checkVipLv#0;2,consumGold#500,checkVipLv#2',
  dayHongbaoMax: 100,
  defaultNotice: '同门一心，其利断金。完成宗门任务、击败世界首领，都能为宗门积攒资金。',
  familyModifyName: 'consumGold#300',
  familyTaskCount: 10,
  familyTaskFreeRefreshCount: 3,
  familyTaskRefreshCost: 'consumGold;1,2;4,5;8,10',
  fengMoMapId: 'F1910',
  hongbaoExtraRechargeCondition: 60,
  hongbaoMoneyType: 1,
  salaryHuoyuedu: 20,
  xinfaConsume: TOKEN,
};

/**
 * No level may stand in two of the three lists of bands, because the ids of tasks are built from
 * it. Taking only bounty bands above 100 keeps them clear of these.
 */
const plainBands = [FAMILY_LEVEL, 45, 60, 80, 100].map((level) => ({ level, preys: preysFor(level) }));
/** The prey of these is far below whoever has that level: they are for who holds one. */
const oldBands = [150, 200, 300, 400, 500, 600].map((level) => ({ level, preys: preysFor(level) }));
/** One goes there alone: no lords. */
const laterBands = bountyBands
  .filter(([level]) => level > 100)
  .map(([level, ...names]) => ({
    level,
    preys: names.map(huntingGround).filter(({ count }) => count > 1),
  }));

/** The levels from which on others are offered. */
export const taskBands = [...plainBands, ...laterBands].map(({ level }) => level);
/** By quality. */
const errands = [
  { title: '巡山', kills: 6, why: '山门附近时有妖物出没' },
  { title: '护送粮草', kills: 8, why: '宗门的粮道遭到袭扰' },
  { title: '清剿妖巢', kills: 10, why: '探子寻到了一处妖巢' },
  { title: '驰援同门', kills: 12, why: '外出历练的同门被困' },
  { title: '扬我宗威', kills: 15, why: '宗主有令，要让群妖闻名丧胆' },
];
/**
 * The multiple is the last digit of a task's id, so it must stay below 10.
 */
const multiples = [1, 2, 3];
/** So many kills for the guild are worth a level. */
const KILLS_PER_LEVEL = 120;

/**
 * Each band yields 15 rows, five errands by three multiples. The old bands get rows too but are
 * left out of taskBands, so a task that is still held can be looked up though it is no longer
 * offered.
 */
const tasks = [...plainBands, ...oldBands, ...laterBands].flatMap(({ level, preys }) =>
  errands.flatMap(({ title, kills, why }, i) => {
    // Wraps around when a band has fewer prey than errands: with three, the errands take prey 0,
    // 1, 2, 0, 1. A band needs at least one, otherwise `prey` is undefined and reading its id
    // throws while the module loads.
    const prey = preys[i % preys.length];
    // Follows from the errand's place in the list and enters the id, so the order of the errands
    // is fixed.
    const quality = i + 1;
    // In the order of `reward`: experience, contribution, guild funds. Quality 1 has 6 kills and
    // gives 6/120, a twentieth, of what the level needs, with 30 and 20; quality 5 has 15 kills
    // and gives an eighth, with 70 and 60.
    const plain = [
      Math.round((needExp(level) * kills) / KILLS_PER_LEVEL),
      20 + 10 * quality,
      10 + 10 * quality,
    ];
    // Behind the level's share the id runs from 11 to 53, so TASKS_PER_LEVEL has to be above 53
    // for level, quality and multiple to be read back from it. The amounts are rounded before they
    // are multiplied, which makes a triple reward exactly three single ones: quality 2 gives 40
    // contribution, or 120 at multiple 3. The number of kills stays the same.
    return multiples.map((multiple) => ({
      id: String(level * TASKS_PER_LEVEL + quality * 10 + multiple),
      task_type: TaskConditionType.KILL,
      task_condition: `${prey.id},${kills}`,
      describe: `${why}，请前往击败${kills}只${prey.name}。`,
      MagicParam: String(prey.link),
      reward: 'e_TaskExp;e_AddFamilyContribute;e_FamilyAddMoney',
      r_EwardParam: plain.map((amount) => amount * multiple).join(';'),
      title,
      quality,
      multiple,
    }));
  }),
);

/** The id is for good: players keep by it which they have taken today. */
const shareRewards: [id: number, value: number, contribution: number, item: string, count: number][] = [
  [1, 10, 30, STONE, 3],
  [2, 30, 50, SKILL_PAGE, 2],
  [3, 60, 80, BRONZE_BOX, 1],
  [4, 100, 120, LUCK_STONE, 1],
  [5, 160, 160, STAR_STONE, 2],
  [6, 240, 200, GOLD_BOX, 1],
];

const date = marked('{time}', color.faint);
/**
 * Puts a backslash and an n between the lines, two characters and not a line break.
 */
const lines = (...list: string[]) => list.join('\\n');
const dot = (id: string, BtnInfo: string, x: number, y: number) => ({
  id,
  MdrName: 'FamilyInfoMediator',
  BtnInfo,
  pos: [String(x), String(y)],
});
/**
 * `number` follows the order of the tabs given to `system`: 1 宗门, 2 心法, 4 任务. Moving a tab means
 * changing the calls.
 */
const page = (name: string, number: number) => ({
  name,
  icon: 'family',
  system: GameEnum.ID_ZHONGMEN,
  opens: [UIEnum.FAMILY, number] satisfies [string, number],
});

/**
 * The seats of a guild grow with its level and always leave room for 弟子, who have no column of
 * their own. Level 1 has 13 seats for officers and elite out of 20 members, level 10 has 44 out of
 * 65. The funds needed rise with the square, from 1,000 to 100,000. In rewardPars and rewardValues
 * the same index belongs together. The levels of the sharing rule are cut to HIGHEST_LEVEL, so a
 * boss range that is open above ends there.
 */
export default [
  ...system({
    id: GameEnum.ID_ZHONGMEN,
    name: '宗门',
    level: FAMILY_LEVEL,
    icon: 'family',
    window: UIEnum.FAMILY,
    tabs: [
      {
        id: 19_101,
        name: '宗门',
        dots: [
          FamilyDot.APPLICATIONS,
          FamilyDot.UPGRADE,
          FamilyDot.SALARY,
          FamilyDot.PACKETS,
          FamilyDot.SHARE,
        ],
      },
      { id: 19_102, name: '心法', dots: [FamilyDot.XINFA] },
      { id: 19_103, name: '活动' },
      { id: 19_104, name: '任务', dots: [FamilyDot.TASK] },
    ],
  }),
  redDots([
    {
      id: 'Family_Button',
      children: [UIEnum.FAMILY],
      MdrName: 'MainChatPhoneMediator',
      BtnInfo: 'btn_zhanmeng',
    },
    dot(FamilyDot.APPLICATIONS, 'btn_applyList', 138, -4),
    dot(FamilyDot.UPGRADE, 'btn_upgrade', 138, -4),
    dot(FamilyDot.SALARY, 'btn_salary', 84, 4),
    dot(FamilyDot.PACKETS, 'btn_hongbao', 84, 4),
    dot(FamilyDot.SHARE, 'btn_share', 84, 4),
    { id: FamilyDot.XINFA },
    { id: FamilyDot.TASK },
  ]),
  links({
    [familyLinks.shop]: {
      name: '宗门商店',
      icon: 'familyShop',
      system: shopSystems.family,
      opens: [UIEnum.SHOP, 2],
    },
    [familyLinks.welcome]: { name: '入宗', opens: ['FamilyWelcome'] },
    [familyLinks.notice]: { name: '宗门公告', opens: ['FamilyNotice', 1] },
    [familyLinks.tasks]: page('宗门任务', 4),
    [familyLinks.xinfa]: page('宗门心法', 2),
    [familyLinks.salary]: { ...page('宗门俸禄', 1), extras: [1, 'salary'] },
    [familyLinks.packets]: {
      name: '宗门红包',
      icon: 'family',
      system: GameEnum.ID_ZHONGMEN,
      does: [GameEnum.OPEN_MDR, MdrEnum.FamilyHongbaoMediator],
    },
  }),
  rows(guideTables.tbGuideData, [
    {
      id: GUIDE_ONE_KEY,
      mdrName: 'FamilyNoInModule',
      openTerm: `${GuideEnum.GUIDE_OPEN_CUSTOM_MDR},${FAMILY_LEVEL}`,
      pos: `${GuideEnum.DIR_TOP},513,548`,
      effectInfo: '1,1,56',
      closeTerm: ['btn_onkeyApply', 'btn_apply', 'btn_create']
        .map((name) => `${GuideEnum.GUIDE_CLOSE_TYPE_CLICK},${name},1`)
        .join(';'),
      info: '一键加入宗门',
    },
  ]),
  noticeButtons({
    [NOTICE_BUTTON_20]: {
      icon: 'familyWelcome',
      mark: 'glow',
      clickHide: 1,
      linkID: familyLinks.welcome,
    },
    [NOTICE_BUTTON_22]: {
      icon: 'familyNotice',
      mark: 'dot',
      clickHide: 1,
      linkID: familyLinks.notice,
    },
  }),

  rows(
    familyTables.familyPosition,
    positions.map(([name, rights], i) => ({ id: i + 1, name, content: rights.join(';') })),
  ),
  rows(
    familyTables.familyLvs,
    Array.from({ length: TOP_LEVEL }, (_, i) => i + 1).map((lv) => ({
      lv,
      needzijin: String(1000 * lv * lv),
      presidentNum: 1,
      vicePresidentNum: lv < 5 ? 1 : 2,
      eldersNum: 2 + Math.floor(lv / 3),
      tangzhuNum: 2 + lv,
      eliteNum: 4 + 2 * lv,
      totalNum: 15 + 5 * lv,
      fengmoLimit: 5 * lv,
      rewardPars: ['e_AddFamilyContribute', 'e_AddMoney', 'e_AddItem'],
      rewardValues: [[String(80 + 20 * lv)], [String(10_000 * lv)], [STONE, String(1 + lv)]],
    })),
  ),
  rows(familyTables.configRows, settingRows(config)),
  rows(familyTables.familyTask, tasks),
  rows(
    familyTables.familyXinfas,
    Array.from({ length: XINFA_LEVELS + 1 }, (_, id) => {
      // Level 0 is the state before anything is learnt: it has a condition and a cost but gives no
      // attributes.
      const [names, values] = id ? worth(XINFA_RATES, id) : [[], []];
      // The level asked for rises by 10 with every fifth row: 30 for ids 0 to 4, 40 from id 5, 230
      // at id 100. The cost grows evenly, from 100 at id 0 to 2,100 at id 100.
      return {
        id,
        names,
        values,
        conditionType: ['checkLevel'],
        conditionPars: [String(FAMILY_LEVEL + 10 * Math.floor(id / 5))],
        consumeType: ['consumFamilyMoney'],
        consumePars: [String(100 + 20 * id)],
      };
    }),
  ),
  rows(
    familyTables.familyShare,
    shareRewards.map(([id, shareValue, contribution, item, count]) => ({
      id,
      shareValue,
      rewardMagic: 'e_AddFamilyContribute;e_AddItem',
      rewardPar: `${contribution};${item},${count}`,
    })),
  ),
  rows(
    familyTables.familyShareRule,
    worldTypes.map(({ bossType, levels }, i) => ({
      id: i + 1,
      lvInterval: levels.map((lv) => String(Math.min(lv, HIGHEST_LEVEL))),
      monsterType: bossType,
    })),
  ),

  rows(propsTables.itemVos, [
    usableItem({
      id: TOKEN,
      name: '贡献令',
      icon: 'guildToken',
      quality: 2,
      mainType: 1,
      des: `使用后获得${TOKEN_WORTH}点宗门贡献。`,
      batch: 1,
      useMagicProId: 'M_FamilyMoney',
      useMagicPropar: String(TOKEN_WORTH),
      way: [familyLinks.tasks, familyLinks.salary].map(String),
    }),
    usableItem({
      id: RENAME_CARD,
      name: '宗门改名卡',
      icon: 'renameCard',
      quality: 4,
      mainType: 1,
      subType: PropTypeEnum.CHANG_FAMILYNAME,
      des: '宗主使用后，可更改一次宗门的名字。',
    }),
  ]),
  ...sell(TOKEN, 10, { when: { checkSystemOpen: GameEnum.ID_ZHONGMEN }, isUsed: true }),
  ...sell(RENAME_CARD, 300, { when: { checkSystemOpen: GameEnum.ID_ZHONGMEN } }),

  spendings({ [Tip.ASK_REFRESH]: '刷新任务' }),
  questions({
    [Tip.ASK_LEAVE]: `退出宗门后，${PENALTY_MINUTES}分钟内不能加入任何宗门。确定退出吗？`,
    [Tip.ASK_DISSOLVE]: `你是宗门的最后一人，退出后宗门解散，并失去所占的王城；${PENALTY_MINUTES}分钟内不能加入任何宗门。确定退出吗？`,
    [Tip.ASK_TRANSFER]: '确定将{position}之位让给{name}吗？',
    [Tip.ASK_CREATE]: '确定花费{gold}元宝创建宗门吗？',
    [Tip.ASK_RENAME]: '确定花费{gold}元宝，将宗门改名为{name}吗？',
    [GAMEENUM_TIP_ID783]: `你退出后，由{position}{name}接任宗主，所占的王城仍归宗门；你${PENALTY_MINUTES}分钟内不能加入任何宗门。确定退出吗？`,
    [Tip.ASK_GIVE_UP]: '放弃任务将失去已有的进度，确定放弃吗？',
  }),
  tips({
    [Tip.NO_NAME]: '请输入宗门名称',
    [Tip.APPLIED]: '申请已发出，请等待批准',
    [Tip.INVITED]: '{name}邀请你加入宗门{family}',
    [Tip.SHORT_OF_FUNDS]: '宗门资金不足',
    [Tip.MAY_NOT_UPGRADE]: '你的职位不能升级宗门',
    [Tip.MAY_NOT_APPOINT]: '你无权任命这个职位',
    [Tip.ABOVE_APPOINTING]: '只能任免职位低于你的成员',
    [Tip.MAY_NOT_TRANSFER]: '只有宗主才能让位',
    [Tip.ABOVE_TRANSFER]: '只能让位给职位低于你的成员',
    [Tip.MAY_NOT_RENAME]: '只有宗主才能更改宗门名称',
    [Tip.MAY_NOT_EDIT_NOTICE]: '你的职位不能修改公告',
    [Tip.MAY_NOT_REVIEW]: '你的职位不能处理申请',
    [Tip.UPGRADED]: '宗门升级了！',
    [Tip.PACKET_WAITS]: '这个红包还不能领取，请稍候',
    [Tip.PACKET_LIMIT]: '今日领取的{currency}已达上限',
    [Tip.PACKET_EMPTY]: '红包已被抢完',
    [Tip.SHORT_OF_ACTIVITY]: '今日活跃度不足，还不能领取俸禄',
    [Tip.HAS_TASK]: '请先完成或放弃已接取的任务',
    [Tip.NO_TASKS_LEFT]: '今日的宗门任务已全部完成',
    [Tip.TASK_RULES]: lines(
      `1. 每日可完成${config.familyTaskCount}次宗门任务，同时只能接取一个。`,
      '2. 任务奖励经验、宗门贡献与宗门资金；品质越高、倍数越高，奖励越多。',
      `3. 每日可免费刷新${config.familyTaskFreeRefreshCount}次，此后刷新需要元宝。`,
      '4. 放弃任务不消耗次数；退出宗门会失去已接取的任务，但保留参悟的心法。',
    ),
    [Tip.SHARE_RULES]: lines(
      `1. 同门击败与你等级相当或更低的世界首领，你都获得${ShareValue.BOSS}点共享值，离线也不例外。`,
      `2. 同门每完成一次宗门任务，全宗获得${ShareValue.TASK}点共享值。`,
      '3. 共享排行记录每位成员今日为宗门带来的共享值。',
      '4. 共享值每日零点重置，忘了领的奖励会寄到邮箱。',
      '5. 宗门升级、同门充值、同门每日首次击败世界首领，都会发出红包。',
    ),
    [Tip.PENALTY]: `退出宗门未满${PENALTY_MINUTES}分钟，还不能加入`,
    [Tip.FULL]: '宗门人数已满',
    [Tip.BELOW_CONDITIONS]: '你的等级或战力未达到该宗门的要求',
    [Tip.GONE]: '该宗门已解散，或邀请已失效',
    [Tip.MAY_NOT_EXPEL]: '你无权将这位成员逐出宗门',
    [Tip.NO_SEAT]: '该职位的人数已满',
    [Tip.EXPELLED]: '你被逐出了宗门{family}',
    [Tip.OFFLINE]: '对方现在无法接受邀请',
    [Tip.INVITATION_SENT]: '邀请已发出',
    [Tip.INVITATION_REFUSED]: '{name}谢绝了你的宗门邀请',
    [Tip.APPLICATION_REFUSED]: '宗门{family}拒绝了你的申请',
    [Tip.NONE_TO_APPLY]: '暂时没有可以申请的宗门',
    [Tip.TOP_LEVEL]: '宗门已达最高等级',
    [Tip.TAKEN_ALREADY]: '今日已经领取过了',
    [Tip.SHORT_OF_TOP_UP]: '今日充值满{gold}元宝即可领取',
    [Tip.TASK_DONE]: '宗门任务已完成',
    [Tip.HE_IS_LOCKED]: '对方尚未开启宗门功能',
    [Tip.HE_MAY_NOT_JOIN]: '对方暂时不能加入宗门',
    [Tip.NOT_REACHED]: '共享值不足',
    [Tip.NO_EXTRA]: '暂无额外红包，先去抢红包吧',
    [Tip.APPOINTED]: '{name}任命你为本门{position}',
  }),
  texts({
    3128: '{hours}小时前',
    3137: '{lv}级',
    3606: '{minutes}分钟前',
    3734: '后可加入宗门',
    3735: `${date} ${marked('{name}')}加入了宗门`,
    3736: `${date} ${marked('{name}')}离开了宗门`,
    3737: `${date} 宗门升到了${marked('{lv}级')}`,
    3738: `${date} ${marked('{officer}')}任命${marked('{name}')}为{position}`,
    3760: '今日活跃度：{points}/{needed}',
    3763: '已达上限',
    3764: '点击领取',
    3765: '后可领',
    3766: '已抢完',
    3767: `${marked('{name}')}发红包`,
    3768: `${marked('{name}')}抢到了{amount}{currency}`,
    3769: '今日已领',
    3783: '免费刷新',
    3874: '共享值达到{value}',
    3876: '及以下',
  }),
];
