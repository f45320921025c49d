import { contributions } from '../contributions';
import { Global } from '../Global';
import { NumberUtils } from './NumberUtils';

/** How one of the conditions that guard maps, dungeons and bosses is told. Its texts are a row of their own table. */
export interface EntryCondition {
  /** Only of what a feature alone can test; `requirement` knows all others. */
  readonly isMet?: (param: string) => boolean;
  /** Fill the text of what is needed and that of a group, and the refusal's unless `tipArgs` do. */
  viewArgs?(param: string): unknown[];
  tipArgs?(param: string): unknown[];
  /** What is needed, when it is no text of the table. */
  view?(param: string): string;
  /** Takes the place of the refusal. */
  refuse?(param: string): void;
  hasNoTip?: boolean;
}

declare module '../contributions' {
  interface Contributions {
    /** By their names in the tables. */
    entryConditions: Record<string, EntryCondition>;
  }
}

const { model } = Global;

/** The player's value must not be below the parameter. */
export function atLeast(value: () => number | undefined): EntryCondition {
  return {
    isMet: (param) => (value() ?? 0) >= Number(param),
    viewArgs: (param) => [param],
  };
}

const itemName = (id: string) => model.props.getPropVoByID(id)?.name ?? '';
const asItIs = (param: string) => [param];

/** Those that no feature brings. */
const ownConditions: Record<string, EntryCondition | undefined> = {
  checkLv: { viewArgs: asItIs, view: (param) => model.user.getRoleLvStrByLv(Number(param)) },
  checkLv2: {
    viewArgs(param) {
      const [min, max = ''] = param.split(',');
      return [min, max];
    },
  },
  checkFengHao: { viewArgs: (param) => [model.equipment.fenghaoLvs[param]?.name ?? ''] },
  checkSuit: { viewArgs: (param) => [suitName(param)], view: suitName },
  checkZhuanShengLv: { viewArgs: asItIs },
  checkItem: {
    viewArgs: (param) => [itemText(param)],
    tipArgs: (param) => [itemName(param.split(',')[0])],
    view: itemText,
    refuse(param) {
      const [id, count] = param.split(',');
      model.tips.showFastBuy(id, 0, Number(count) - model.props.getPropCount(id));
    },
  },
  checkUseItem: { viewArgs: (param) => [itemName(param)] },
  checkGoldIntoRule: { viewArgs: asItIs },
  checkEveryDayRecharge2: { viewArgs: (param) => [NumberUtils.getRmbByGold(Number(param))] },
  checkVip: { viewArgs: asItIs },
  checkZhandouli: { viewArgs: asItIs },
  checkIsHefu: {},
  checkNobleLv: { viewArgs: asItIs },
  checkCourseId: { viewArgs: asItIs },
};

export function entryCondition(name: string): EntryCondition | undefined {
  return ownConditions[name] ?? contributions.entryConditions?.[name];
}

function suitName(param: string): string {
  return model.props.getSuitvoById(param.split(',')[1])?.name ?? '';
}

function itemText(param: string): string {
  const [id, count] = param.split(',');
  return `${itemName(id)}x${count}`;
}
