/*
 * Gathers the notices, the prompts behind the reward button, the ways into and out of the abyss,
 * and a number of loose texts. One list of prompts fills the prompt table and also names the
 * children of a common red dot, which the button watches. An entry added to that list therefore
 * reaches the button without further wiring. The abyss rows take their ids from ABYSS and the name
 * and spawn from the list of maps.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { GROUP_SKILL_PACK } from '../../../../src/core/tables/TbPetBase';
import { forgingSystems } from '../../../../src/modules/forging/terms';
import { MAIL_DOT } from '../../../../src/modules/mail/tables';
import { ROLE_SKILL } from '../../../../src/modules/skill/terms';
import { Notice, tipTableUses, URGENT_NOTICE } from '../../../../src/modules/tips/tables';
import { NoticeAction } from '../../../../src/ui/main/noticeButtons';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { sceneTables } from '../../../../src/world/scene/tables';
import { people } from '../../fieldPlay';
import { maps } from '../../maps';
import { ABYSS } from '../../maps/places/tips';
import { noticeButtons } from '../noticeButtons';
import { marked, rows, texts, tips } from '../rows';
import { links, redDots } from '../systems';
import { tile } from './maps';
import { LINK_RAISE_SKILLS } from './skills';
import { LINK_MAIL } from './social';

const SCROLLING = 3;
/**
 * The target of the link back from the abyss. It is a bare number, while the link there uses a
 * text key made from the map's id.
 */
const ABYSS_GUIDE = 6115;
const LINK_SKILLS = 13001;
/**
 * The link is defined in recycle.ts under the same number, so the two have to change together.
 */
const LINK_RECYCLE = 5121;

/**
 * The abyss has to be among the maps: otherwise find gives undefined, and reading its spawn or
 * name below stops the module from loading.
 */
const abyss = maps.find(({ id }) => id === ABYSS.id)!;

/** A feature lists here what its red dots stand for. Their button shows while any is lit. */
const prompts = [
  { id: `${ROLE_SKILL}_0`, des: `有${marked('新技能')}可以激活`, icon: 'skill', linkID: LINK_SKILLS },
  {
    id: `${ROLE_SKILL}_1`,
    des: `有${marked('技能')}可以升级`,
    icon: 'skill',
    linkID: LINK_RAISE_SKILLS,
  },
  { id: 'Forging_2', des: `有${marked('装备')}可以升星`, icon: 'forging', linkID: forgingSystems.star },
  { id: MAIL_DOT, des: `有${marked('邮件')}等你查收`, icon: 'mail', linkID: LINK_MAIL },
  { id: UIEnum.EQUIPRECOVERY, des: `有${marked('装备')}可以回收`, icon: 'recycling', linkID: LINK_RECYCLE },
];
/**
 * The common dot above all prompts. Its children are mapped from the prompt list itself, so no
 * prompt can be left out of it.
 */
const ANY_PROMPT = 'RewardPrompt';
const PROMPT_BUTTON = 30;

/**
 * The transfer row and the link there both build the key from "to" and the map's id, and the link
 * finds its target by that text. The spawn is converted by tile before it is joined, since places
 * holds tiles. The healer's link names the same person twice, first for the transfer and then for
 * walking up and using.
 */
export default [
  rows(tipTableUses.notices, [
    { id: Notice.OPERATOR, type: URGENT_NOTICE, content: '{text}' },
    {
      id: Notice.BOSS_SLAIN,
      type: SCROLLING,
      content: `${marked('{player}')}在{map}击败了${marked('{boss}')}，威震四方！`,
    },
  ]),
  rows(tipTableUses.rewardPrompts, prompts),
  redDots([{ id: UIEnum.EQUIPRECOVERY }, { id: ANY_PROMPT, children: prompts.map(({ id }) => id) }]),
  noticeButtons({
    [PROMPT_BUTTON]: {
      icon: 'reward',
      mark: 'dot',
      noticeID: `${ANY_PROMPT},${ANY_PROMPT}`,
      linkID: NoticeAction.REWARD_PROMPTS,
    },
  }),

  rows(sharedTables.tbMapEnterTipData, [
    {
      id: ABYSS.enterTipId,
      mapSkin: 'abyss',
      condition: [GROUP_SKILL_PACK],
      skillName: ['灵宠群攻'],
    },
  ]),
  rows(sceneTables.transferData, [
    { id: `to${ABYSS.id}`, mapID: ABYSS.id, places: tile(abyss.spawn).join() },
  ]),
  links({
    35: { name: '寻访郎中', does: [GameEnum.TRANSFER, people.healer, GameEnum.AUTO_MOVE_USE, people.healer] },
    [ABYSS.linkThere]: { name: abyss.name, does: [GameEnum.TRANSFER, `to${ABYSS.id}`] },
    [ABYSS.linkBack]: { name: '返回西山', does: [GameEnum.TRANSFER, ABYSS_GUIDE] },
  }),

  tips({ 521: '你已拥有这份技能礼包' }),
  texts({
    1089: '已激活',
    2101: '回收得{count}{name}',
    3046: '{count}件效果',
    3048: '不可回收',
    3455: '使用后可增加一次首领挑战次数，是否使用？',
    3605: '该功能尚未开放',
    3724: "你的生命已不足<font color='#ff5a4a'>四分之一</font>。<br>是否回镇上寻访郎中？",
    3781: '强化',
    3803: '装备',
    3867: '福袋还在积攒元宝，请稍后再来领取。',
  }),
];
