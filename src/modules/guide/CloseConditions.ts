import { GuideEnum } from './GuideEnum';
import type { TbGuide } from './TbGuide';

/** What the displayed guides wait for. A click, a function or a window ends one guide: the last that asked for it. */
export class CloseConditions {
  private readonly _clicks = new Map<string, { id: number; left: number }>();
  private readonly _functions = new Map<string, { id: number; kind: number; value: string }>();
  private readonly _windows = new Map<string, { id: number }>();
  /** By guide: the state of the task with which it ends. */
  private readonly _tasks = new Map<number, string>();

  /** Answers what may be so already: the windows that it waits for, and whether it waits for a function. */
  add(row: TbGuide): { windows: string[]; hasFunction: boolean } {
    const { id } = row;
    const added = { windows: new Array<string>(), hasFunction: false };
    for (const term of row.closeCondition().split(';')) {
      const [kind, subject, value] = term.split(',');
      switch (Number(kind)) {
        case GuideEnum.GUIDE_CLOSE_TYPE_CLICK:
          this._clicks.set(subject, { id, left: value ? Number(value) : Infinity });
          break;
        case GuideEnum.GUIDE_CLOSE_TYPE_TASK:
          if (row.openTerm) this._tasks.set(id, row.openCondition);
          break;
        case GuideEnum.GUIDE_CLOSE_TYPE_FUN:
          this._functions.set(`${subject}_${value}`, { id, kind: Number(subject), value });
          added.hasFunction = true;
          break;
        case GuideEnum.GUIDE_CLOSE_TYPE_MDR:
          this._windows.set(subject, { id });
          added.windows.push(subject);
      }
    }
    return added;
  }

  remove(id: number) {
    this._tasks.delete(id);
    for (const records of [this._clicks, this._functions, this._windows]) {
      for (const [key, record] of records) if (record.id === id) records.delete(key);
    }
  }

  // Each of these answers the guides that are over.

  click(nodeName: string): number[] {
    const record = this._clicks.get(nodeName);
    return record && --record.left <= 0 ? [record.id] : [];
  }

  windowShown(name: string): number[] {
    const record = this._windows.get(name);
    return record ? [record.id] : [];
  }

  taskIs(taskInfo: string | undefined): number[] {
    return [...this._tasks].filter(([, state]) => state !== taskInfo).map(([id]) => id);
  }

  functionsDone(isDone: (kind: number, value: string) => boolean): number[] {
    return [...this._functions.values()].filter(({ kind, value }) => isDone(kind, value)).map(({ id }) => id);
  }
}
