import { Global } from '../../core/Global';
import { i8, list, names, percentText, str, u16, u32 } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** The one person who only gives a hint. */
const RIDDLER = 1022;
const RIDDLER_TIP = 196;
const LATER = /^(\d+):(.*)$/s;

export class NpcVo extends record(
  {
    id: u16,
    name: str,
    /** 0: it can't be clicked. */
    type: i8,
    /** Model, and picture of its head. */
    res: str,
    map: names('map', str),
    /** Tile. */
    pos: list(','),
    linkCondition: list(';'),
    linkConditionPars: list(';'),
    /** What it does for those who come: a word and its parameters. */
    link: str,
    /**
     * What he says to whoever comes without a task. Later words stand behind a "|", with the main task from which on they hold:
     * "Beware!|10064:Well done!". Whose first words have one isn't there before that. Any other number or "|" is part of his words.
     */
    talk: str,
    /** "1" for ids of bubbles, else for their types; the ids; how likely; milliseconds. */
    bubbling: list(';'),
    /** Steps of 45 degrees. */
    dir: i8,
    title: str,
    npcScale: percentText,
    /** 1: the little map shows its name. */
    showLittleMapName: i8,
    /** The teleport that leads to it. */
    npctransfer_id: names('transfer', u32),
  },
  {
    commonData: (row) => ({
      id: `Npc${row.id}`,
      point: { x: parseInt(row.pos[0]), y: parseInt(row.pos[1]) },
    }),
  },
) {
  /** The player may use what it offers. */
  get canLink() {
    const lv = Global.model.user.userData?.playerData?.commonData?.lv ?? 0;
    return this.linkCondition.every(
      (name, i) => name !== 'checkLv' || !(lv < Number(this.linkConditionPars[i])),
    );
  }

  /** What he says now; nothing while he isn't there. */
  get words(): string | undefined {
    const { user } = Global.model;
    return this.wordsAfter(
      (task) => user.checkTaskIsComplete(task),
      (task) => task in user.taskVos,
    );
  }

  private wordsAfter(isDone: (task: string) => boolean, isTask = (_id: string) => true): string | undefined {
    const parts = this.talk.split(/\|(?=\d+:)/).map((part) => {
      const later = LATER.exec(part);
      return later && isTask(later[1]) ? later : [part, '', part];
    });
    return parts.findLast(([, since]) => !since || isDone(since))?.[2];
  }

  get isThere(): boolean {
    return !this.talk || !!this.words;
  }

  /** For who has done those of the main line. */
  isThereAfter(isDone: (task: string) => boolean): boolean {
    return !this.talk || !!this.wordsAfter(isDone);
  }

  /** It stands for something that can be gathered. */
  get isGather() {
    return this.id in Global.model.scene.caijiTemplate;
  }

  /** Whether it answers with a tip instead of a talk. */
  get showTip() {
    if (this.id !== RIDDLER) return false;
    Global.model.tips.showTip(RIDDLER_TIP, null, this.link.split(',')[1]);
    return true;
  }
}
