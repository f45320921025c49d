// What the realm's own people can tell whoever asks: where somebody is, and when an activity runs.
// They answer a line only if they understand all of it: one more word can turn what is asked.
import { ChatEnum } from '../../../../src/modules/chat/ChatEnum';
import { linkToken } from '../../../../src/modules/chat/tokens';
import { dailyTables } from '../../../../src/modules/daily/tables';
import { sceneTables } from '../../../../src/world/scene/tables';
import { abyssBosses, personalBosses, rareBosses, welfareBosses, worldTypes } from '../../../content/bosses';
import { huntingGrounds } from '../../../content/tables/tasks/branch';
import { rowsOf } from '../../tables';

/** Faces and marks. */
const NOT_A_WORD = /\$\{ig;\d+\}\$|[\s\p{P}~～]/gu;
const HELLO = '(?:(?:大家|各位|你们?|您|早上|中午|下午|晚上)+好|有人在?吗|在吗)[啊呀]?';
const GREETING = new RegExp(`^${HELLO}$`);
const BEFORE = `^(?:${HELLO}|请问|问一下|各位|大佬|有?谁知道|有人知道)*`;
const AFTER = '[呢啊呀吗]?(?:(?:谢谢|多谢)(?:大家|各位)?|谢了)?$';
const WHERE = new RegExp(`${BEFORE}(.+?)(?:在哪[里儿]?|在什么地方|怎么[走去找])${AFTER}`);
const WHEN = new RegExp(`${BEFORE}(.+?)(?:什么时候|几点|何时)(?:开始?|开启|开放|打)?${AFTER}`);
/** What a polite line ends with, whatever it says. */
const THANKS_BEHIND = /(?:谢谢|多谢|谢了|拜托)(?:你们?|您|大家|各位|了)?$/;
/** Somebody wants company or help. To decline that, one needn't understand for what; a question or thanks are none. */
const CALL =
  /^(?!.*(?:怎么|什么|多少|哪|谢|刚才|上次|多亏|[过完赢]了)).*(?:一起[打去刷做过]|来人|求带|带[带我]|帮[我忙个]|救[我命])/;

/** Thanks or praise for what was done, and nothing else. */
const THANKS =
  /^(?!.*(?:吗|能|可以|下次|再|等|明天|来人|快|求|请|一起|一下|不过|怎么|什么|哪)).*(?:谢|辛苦|厉害)/;

interface Whereabouts {
  name: string;
  title?: string;
  words: string;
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

const whereabouts = (): Whereabouts[] => [
  // Whom only the story brings there is nobody's to name.
  ...Object.values(rowsOf(sceneTables.npcVos))
    .filter((npc) => npc.isThereAfter(() => false))
    .map(({ name, title, map, pos: [x, y] }) => ({
      name,
      title,
      words: `${title && `头顶“${title}”的`}${name}在${place(map, x, y)}`,
    })),
  ...huntingGrounds.map(({ name, does: [, mapId, x, y] }) => ({
    name,
    words: `${name}在${place(mapId, x, y)}一带`,
  })),
  ...bossPages.flatMap(({ page, bosses }) =>
    bosses.map(({ name, mapName }) => ({
      name,
      words: `${name}在${mapName}，从“首领”的${page}进去`,
    })),
  ),
];

/** By his name or its end ("小蝶"), or by the title above his head ("仓库"). Nothing where several are called so. */
function whereIs(called: string): string | undefined {
  const [one, another] = whereabouts().filter(
    ({ name, title }) => title === called || (called.length > 1 && name.endsWith(called)),
  );
  return another ? undefined : one?.words;
}

/** An activity may have other hours on some days, in a row of their own. */
function hoursOf(called: string): string | undefined {
  const hours = Object.values(rowsOf(dailyTables.huodongVos))
    .filter(({ huodongName, isShow }) => Number(isShow) && huodongName === called)
    .map(({ timeDesc: [[words]] }) => words);
  return hours.length ? `${called}是${hours.join('，')}` : undefined;
}

const wordsOf = (line: string) => line.replace(NOT_A_WORD, '');

export const isGreeting = (line: string) => GREETING.test(wordsOf(line));
export const isThanks = (line: string) => THANKS.test(wordsOf(line));
export const isCall = (line: string) => CALL.test(wordsOf(line).replace(THANKS_BEHIND, ''));

export function answerTo(line: string): string | undefined {
  const words = wordsOf(line);
  const [, sought] = WHERE.exec(words) ?? [];
  const [, awaited] = WHEN.exec(words) ?? [];
  return (sought && whereIs(sought)) || (awaited && hoursOf(awaited)) || undefined;
}
