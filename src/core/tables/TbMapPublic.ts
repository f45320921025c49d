import { ConfigModel } from '../helpers/ConfigModel';
import { nested, paramOf } from './derived';
import { i32, i8, numeric, str } from './fieldTypes';
import { record } from './record';

/** What the whole game asks of a map: who may enter it, and how the main screen looks there. */
export class TbMapPublic extends record(
  {
    id: str,
    /** Conditions of `ConfigModel.checkCondition` that must all hold, and their parameters. */
    enterCheckFunc: str,
    enterCheckParam: str,
    /** Further conditions, told to the player only. */
    enterCheckFunc2: str,
    enterCheckParam2: str,
    /** Order within its group. */
    sortid: i8,
    /** 1: its title is violet. */
    phase: i8,
    /** From `GameEnum.MAP_TYPE_COPY` on a dungeon. */
    type: i8,
    /** Routes across maps lead from ordinary maps ("0") only into "0" and "7". */
    functionNum: str,
    /** Above 0: summoning is allowed. */
    showBeauty: i8,
    /** 1: mounts are hidden. */
    showHorse: numeric,
    /** "1": the hero is shown. */
    heroFight: str,
    roleReviveType: str,
    playerReviveType: str,
    /** The second entry "1": elves pick up drops. */
    elvesType: str,
    mainState: i8,
    /** 0: automatic targeting leaves players alone. */
    autoAttackPlayer: i8,
    /** "1" for each part of the main screen that shows. */
    mainDisplayState: str,
    /** "1" for each thing that shows on characters. */
    avatarDisplayState: str,
    /** "1" for each kind of item that may be used automatically. */
    autoUseItem: str,
    /** "1" for each button that works. */
    mainDisplayBtnState: str,
    enterTipId: i32,
    /** Its first entry is the group in boss and dungeon lists. */
    groupPar: str,
    /** Empty, or: "0" to list it as open whatever its conditions; colour keys of the name; of the condition. */
    otherParam: str,
    /** Parameters of a transfer link to the map. */
    transferPar: str,
    /** 1: going there from a list needs no question. */
    enterMapID: i8,
    /** 1: the reminder of low health may show. */
    bloodReturn: i8,
  },
  {
    enterCheckFuncs: (row) => row.enterCheckFunc.split(';'),
    enterCheckParams: (row) => row.enterCheckParam.split(';'),
    enterCheckFunc2s: (row) => row.enterCheckFunc2.split(';'),
    enterCheckParam2s: (row) => row.enterCheckParam2.split(';'),
    autoUseItemList: (row) => row.autoUseItem.split(';'),
    mainDisplayBtnStateList: (row) => row.mainDisplayBtnState.split(';'),
    mainDisplayStateArr: (row) => flagsOf(row.mainDisplayState),
    avatarDisplayStateArr: (row) => flagsOf(row.avatarDisplayState),
    playerReviveTypeArr: (row) => nested(row.playerReviveType),
  },
) {
  get isElvesCanDrop() {
    return this.elvesType.split(';')[1] === '1';
  }

  get groupType() {
    return Number(this.groupPar.split(',')[0]);
  }

  /** Boss lists ascend by it. */
  get sortIndex() {
    return this.groupType * 1000 + this.sortid;
  }

  get ignoreCondition() {
    return this.otherParam.split(';')[0] === '0';
  }

  /** Keys of the colour table: the name as it is and highlighted. */
  get titleColors() {
    return this.otherParam.split(';')[1]?.split(',');
  }

  get conditionColors() {
    return this.otherParam.split(';')[2]?.split(',');
  }

  get limitLevel() {
    return Number(paramOf(this.enterCheckFuncs, this.enterCheckParams, 'checkLv') ?? 0);
  }

  get limitPower() {
    const power =
      paramOf(this.enterCheckFuncs, this.enterCheckParams, 'checkZhandouli') ??
      paramOf(this.enterCheckFunc2s, this.enterCheckParam2s, 'checkZhandouli');
    return Number(power ?? 0);
  }

  get limitMonthCard() {
    return this.enterCheckFuncs.includes('checkMonthCard');
  }

  /** The second conditions are tested only to show what they ask for. */
  checkCanEnter(showTip?: boolean): boolean {
    if (!ConfigModel.checkCondition(this.enterCheckFuncs, this.enterCheckParams, '', showTip)) return false;
    ConfigModel.checkCondition(this.enterCheckFunc2s, this.enterCheckParam2s, this.enterCheckFunc2, showTip);
    return true;
  }

  /** What entering asks for, as text. */
  get limitStr(): string {
    const first = ConfigModel.getLimitStr(this.enterCheckFuncs, this.enterCheckParams);
    if (!this.enterCheckFunc2) return first;
    return `${first},${ConfigModel.getLimitStr(this.enterCheckFunc2s, this.enterCheckParam2s, this.enterCheckFunc2)}`;
  }

  /** The first conditions one by one; 2 for one that holds, else 1. */
  get conditionStatus(): { desc: string; status: number }[] {
    return this.enterCheckFuncs
      .map((name, i) => {
        const [names, params] = [[name], [this.enterCheckParams[i] ?? '']];
        const status = ConfigModel.checkCondition(names, params, '', false) ? 2 : 1;
        return { desc: ConfigModel.getLimitStr(names, params), status };
      })
      .filter(({ desc }) => desc);
  }
}

function flagsOf(text: string): boolean[] {
  return text.split(';').map((entry) => entry === '1');
}
