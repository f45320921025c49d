// What the realm's own people can tell whoever asks: where somebody is, what a page of the game asks for, who comes along.
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import { linkToken } from '../../../../src/modules/chat/tokens';
import { dailyTables } from '../../../../src/modules/daily/tables';
import { userTables } from '../../../../src/modules/user/tables';
import { zhuanshengTables } from '../../../../src/modules/zhuansheng/tables';
import { sceneTables } from '../../../../src/world/scene/tables';
import { abyssBosses, personalBosses, rareBosses, welfareBosses, worldTypes } from '../../../content/bosses';
import { levelWords } from '../../../content/tables/rebirths';
import { huntingGrounds } from '../../../content/tables/tasks/branch';
import type { Player } from '../../Player';
import { rowsOf } from '../../tables';

const QUESTION = /[?？]|[吗呢]$|谁|哪|怎么|怎样|如何|什么|几级|几点|多少|有没有|求带/;
const FOR_PLACE = /哪|怎么[走去找]|位置|何处/;
const FOR_TIME = /什么时候|几点|何时/;
const FOR_TERMS = /几级|多少级|条件|什么时候|何时/;
const FOR_WAY = /怎么|怎样|如何/;
const FOR_COMPANY = /带我|带带|求带|帮我|帮忙|陪我|一起|一块|同去|同行|组队|组个队|队友/;

const REBIRTH = '转生';

export const isQuestion = (text: string) => QUESTION.test(text);

interface Known {
  name: string;
  words: string;
  isFoe?: boolean;
}

/** A click on it leads there. */
const place = (mapId: string, x: number | string, y: number | string) =>
  linkToken(ChatEnum.PARAM_TYPE.MAP, mapId, x, y);

const bossPages = [
  { page: '个人首领', bosses: personalBosses },
  { page: '福利首领', bosses: welfareBosses },
  { page: '稀有首领', bosses: rareBosses },
  { page: '深渊首领', bosses: abyssBosses },
  { page: '世界首领', bosses: worldTypes.flatMap(({ bosses }) => bosses) },
];

const whereabouts = (): Known[] => [
  ...Object.values(rowsOf(sceneTables.npcVos)).map(({ name, map, pos: [x, y] }) => ({
    name,
    words: `${name}在${place(map, x, y)}`,
  })),
  ...huntingGrounds.map(({ name, does: [, mapId, x, y] }) => ({
    name,
    words: `${name}在${place(mapId, x, y)}一带`,
    isFoe: true,
  })),
  ...bossPages.flatMap(({ page, bosses }) =>
    bosses.map(({ name, mapName }) => ({
      name,
      words: `${name}在${mapName}，从“首领”的${page}进去`,
      isFoe: true,
    })),
  ),
];

/** Who is named, also by the last two characters alone: "石王", "小蝶". */
function namedIn<T extends { name: string }>(text: string, all: readonly T[]): T | undefined {
  const [longest] = all
    .filter(({ name }) => name.length > 1 && text.includes(name))
    .sort((a, b) => b.name.length - a.name.length);
  return longest ?? all.find(({ name }) => name.length > 3 && text.includes(name.slice(-2)));
}

/** Each run towards a rebirth has its stages. */
function rebirthTerms({ common: { lv } }: Player): string | undefined {
  const stages = Object.values(rowsOf(zhuanshengTables.zhuanshengStepVos));
  const last = stages.find(({ step, openLv }) => step === 3 && openLv >= lv);
  const run = stages.filter((stage) => stage.lv === last?.lv);
  if (!last) return undefined;
  return `转生要过三重试炼，${run.map(({ openLv }) => levelWords(openLv)).join('、')}各开一重，每重攒满${last.targetPoint}点修为`;
}

/** Who does there what his title says: "仓库". */
function keeperOf(text: string): string | undefined {
  const keeper = Object.values(rowsOf(sceneTables.npcVos)).find(({ title }) => title && text.includes(title));
  if (!keeper) return undefined;
  const [x, y] = keeper.pos;
  return `${keeper.title}找${keeper.name}，在${place(keeper.map, x, y)}`;
}

/** The name of a tab counts only where links call it so, too: a guild's "任务" are not what is meant by that elsewhere. */
function systemsByName() {
  const windows = Object.values(rowsOf(sharedTables.tbSysRelevancyData));
  const tabs = new Set(windows.flatMap(({ subIDS }) => subIDS.split(',')));
  const links = Object.values(rowsOf(userTables.linkVos));
  return Object.values(rowsOf(sharedTables.tbSysOpenData)).filter(
    ({ id, name, termType }) =>
      termType === 'checkLevel' &&
      (!tabs.has(String(id)) || links.some((link) => link.openPar === String(id) && link.label === name)),
  );
}

/** From which level on there is what he asks for. */
function termsOf({ common }: Player, text: string): string | undefined {
  const system = namedIn(text, systemsByName());
  if (!system || !text.includes(system.name)) return undefined;
  const level = Number(system.termValue);
  return `${system.name}到${levelWords(level)}就开${common.lv < level ? '，快了' : '，你已经够了'}`;
}

/** Of an activity that has its hours, perhaps others on some days: a system of that name is open to him long before it begins. */
function hoursOf(text: string): string | undefined {
  const asked = Object.values(rowsOf(dailyTables.huodongVos)).filter(
    ({ huodongName, isShow }) => Number(isShow) && text.includes(huodongName),
  );
  if (asked.length)
    return `${asked[0].huodongName}是${asked.map(({ timeDesc }) => timeDesc[0][1]).join('，')}`;
  return text.includes('首领') ? '打开“首领”，每一页都写着它几时再来' : undefined;
}

const inFight = ({ words }: Known) => `${words}，红圈一亮就往外跑`;

/** Guild members come to the bosses that are there for all; into other dungeons everybody goes alone. */
function companyFor({ common }: Player, text: string, asked: Known | undefined): string | undefined {
  if (/组队|组个队|队友/.test(text)) return '到西山镇打开“组队”，申请就行，我们的队都收人';
  const isShared = [...rareBosses, ...abyssBosses].some(({ name }) => name === asked?.name);
  if (isShared || (!asked && text.includes('首领')))
    return common.familyId
      ? '打稀有、深渊首领时点“请求协助”，同门就会赶来'
      : '先入个宗门，打稀有、深渊首领时点“请求协助”，同门就会赶来';
  if (asked?.isFoe) return `这一仗得自己打。${inFight(asked)}`;
  return text.includes('副本') ? '副本一次只进一人，谁也带不了谁' : undefined;
}

/** Who asks where is told the place, who asks when the hours or the level. Nothing where they can't know. */
export function answerTo(player: Player, text: string): string | undefined {
  const hours = FOR_TIME.test(text) ? hoursOf(text) : undefined;
  if (hours) return hours;
  const asked = namedIn(text, whereabouts());
  if (FOR_COMPANY.test(text)) return companyFor(player, text, asked);
  if (asked?.isFoe && text.includes('打')) return inFight(asked);
  if (FOR_PLACE.test(text)) return asked?.words ?? keeperOf(text);
  if (text.includes(REBIRTH))
    return FOR_TERMS.test(text) || FOR_WAY.test(text) ? rebirthTerms(player) : undefined;
  return !asked && FOR_TERMS.test(text) ? termsOf(player, text) : undefined;
}
