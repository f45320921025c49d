import { contributions } from '../contributions';
import { Global } from '../Global';
import { NumberUtils } from './NumberUtils';

/** One of the named conditions that guard maps, dungeons and bosses. Its texts are a row of their own table. */
export interface EntryCondition {
  isMet(param: string): boolean;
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

/** The player's value must not be below the parameter; one that is no number demands nothing. */
export function atLeast(value: () => number | undefined): EntryCondition {
  return {
    isMet: (param) => !((value() ?? 0) < Number(param)),
    viewArgs: (param) => [param],
  };
}

const userData = () => model.user.userData;
const player = () => userData()?.playerData;
const itemName = (id: string) => model.props.getPropVoByID(id)?.name ?? '';

/** Those that the player's own data, his bag and his equipment tell. */
const ownConditions: Record<string, EntryCondition | undefined> = {
  checkLv: {
    ...atLeast(() => player()?.commonData?.lv),
    view: (param) => model.user.getRoleLvStrByLv(Number(param)),
  },
  checkLv2: {
    isMet(param) {
      const [min, max] = param.split(',');
      const lv = player()?.commonData?.lv ?? 0;
      return !(lv < Number(min)) && !(max && lv > Number(max));
    },
    viewArgs(param) {
      const [min, max = ''] = param.split(',');
      return [min, max];
    },
  },
  checkFengHao: {
    isMet: () => true,
    viewArgs: (param) => [model.equipment.fenghaoLvs[param]?.name ?? ''],
  },
  checkSuit: {
    isMet: (param) => model.props.checkSuitActivation(param.split(',')[1]),
    viewArgs: (param) => [suitName(param)],
    view: suitName,
  },
  checkZhuanShengLv: atLeast(() => userData()?.zhuanshengLv),
  checkItem: {
    isMet(param) {
      const [id, count] = param.split(',');
      return !(model.props.getPropCount(id) < Number(count));
    },
    viewArgs: (param) => [itemText(param)],
    tipArgs: (param) => [itemName(param.split(',')[0])],
    view: itemText,
    refuse(param) {
      const [id, count] = param.split(',');
      model.tips.showFastBuy(id, 0, Number(count) - model.props.getPropCount(id));
    },
  },
  checkUseItem: {
    isMet: (param) => !!model.user.UseItemInfoMap?.includes(param),
    viewArgs: (param) => [itemName(param)],
  },
  checkGoldIntoRule: {
    isMet: (param) => model.user.checkGoldEnough(Number(param)),
    viewArgs: (param) => [param],
  },
  checkEveryDayRecharge2: {
    ...atLeast(() => userData()?.everyDayRecharge),
    viewArgs: (param) => [NumberUtils.getRmbByGold(Number(param))],
  },
  checkVip: atLeast(() => player()?.vipLv),
  checkZhandouli: atLeast(() => userData()?.power),
  checkIsHefu: { isMet: () => !!userData()?.hefuTime },
  checkNobleLv: atLeast(() => player()?.nobleLv),
  checkCourseId: atLeast(() => player()?.courseId),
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
