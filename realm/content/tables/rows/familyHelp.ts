/*
 * Supplies the content for guild members who help each other against bosses: the system entry, red
 * dots, links, notice buttons, settings, tips and texts. The settings and the phrases are kept in
 * constants because they are used twice, once as data and once in wording or in a list of ids.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { MINUTE } from '../../../../src/core/timeUnits';
import { familyHelpTables } from '../../../../src/modules/familyHelp/tables';
import {
  HelpTip as Tip,
  FamilyHelpSend,
  FamilyHelpThanksReceive,
  PATIENCE,
} from '../../../../src/modules/familyHelp/terms';
import { LUCK_STONE, STAR_STONE, STONE } from '../../items';
import { noticeButtons } from '../noticeButtons';
import { marked, rows, settingRows, texts, tips } from '../rows';
import { links, redDots, system } from '../systems';
import { FAMILY_LEVEL } from './family';

/** Links; the last two are the kinds of their notice buttons too. */
const [THANKS, LETTER] = [19_141, 19_142];

/**
 * The keys are text ids: they are spread into the texts and also joined into the helperwords
 * setting. Integer keys come out in ascending order, so a new phrase takes its place by number,
 * not by where it is written. That 19_141 and 19_142 are link numbers as well does not matter, as
 * links and texts are filled separately.
 */
const words = {
  19_140: '多谢仗义出手，改日定当相报！',
  19_141: '有同门如此，何惧妖魔！',
  19_142: '大恩不言谢，请你喝酒！',
  19_143: '好身手！下回还要仰仗你。',
  19_144: '并肩一战，痛快！',
};

/**
 * The values are strings. The rules tip reads maxValue from here, so the daily limit it tells
 * follows the setting.
 */
const settings = {
  helperreward: '50#80',
  maxValue: '300',
  neederreward: `${STONE},3#${LUCK_STONE},1`,
  helpboxid: STAR_STONE,
  helperwords: Object.keys(words).join(';'),
  helperemailreward: `${STAR_STONE},1`,
};

/**
 * The key has to equal the id of a red dot declared in the export, and is written twice with a
 * comma between.
 */
const counted = (key: string) => ({ mark: 'count', noticeID: `${key},${key}` }) as const;

export default [
  ...system({ id: GameEnum.ID_ZHONGMEN_HELP, name: '宗门协助', level: FAMILY_LEVEL, icon: 'family' }),
  redDots([
    { id: 'Family_Help_Boss', MdrName: 'MainChatPhoneMediator', BtnInfo: 'btn_xiezhu' },
    { id: 'Family_Thanks' },
    { id: 'Family_ThanksReceive' },
  ]),
  links({
    [THANKS]: { name: '感谢同门', opens: [FamilyHelpSend] },
    [LETTER]: { name: '感谢信', opens: [FamilyHelpThanksReceive] },
  }),
  noticeButtons({
    [THANKS]: { icon: 'familyThanks', ...counted('Family_Thanks'), linkID: THANKS },
    [LETTER]: { icon: 'familyLetter', ...counted('Family_ThanksReceive'), linkID: LETTER },
  }),
  rows(familyHelpTables.helpSet, settingRows(settings)),
  tips({
    [Tip.OWN_REQUEST]: '这是你自己发起的求助',
    [Tip.HELPS_ANOTHER]: '你正在协助另一位同门',
    [Tip.RULES]: [
      '1. 挑战稀有首领或深渊首领时，可向同门请求协助。',
      '2. 协助不消耗挑战次数，造成的伤害计入求助者。',
      `3. 协助击败首领可获得宗门贡献，每日最多${settings.maxValue}点。`,
      '4. 事后求助者送出感谢，双方都可获得一份奖励。',
      `5. 求助者离开首领的地图后，求助保留${PATIENCE / MINUTE}分钟。`,
    ].join('\\n'),
    [Tip.NO_BOSS]: '这里没有需要协助的首领',
    [Tip.REQUEST_GONE]: '该求助已经结束',
    [Tip.ASKS_HIMSELF]: '你正在等待协助，不能协助他人',
    [Tip.HELPER_COMES]: '同门{name}正赶来协助',
    [Tip.SENT_HOME]: '协助已结束，你没有剩余的挑战次数，已离开首领地图',
    [Tip.ON_HIS_OWN]: '协助已结束，再打下去算你自己的挑战',
  }),
  texts({
    ...words,
    3897: '【稀有首领】',
    3898: '【深渊首领】',
    3899: '同门助你击败',
    3923: `今日协助可得的宗门贡献已达上限。<br/>仍要协助${marked('{name}')}击败${marked('{boss}')}吗？`,
    3926: '可协助',
  }),
];
