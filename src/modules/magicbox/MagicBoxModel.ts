import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';

export const BoxState = { ASKED: 0, SHOWN: 1, RUNNING: 2, SETTLED: 3 } as const;

/** The box that is being opened. */
export class MagicBoxModel extends Single {
  static get instance(): MagicBoxModel {
    return single(MagicBoxModel);
  }

  /** A `BoxState`, once a box was opened. */
  curState: number | undefined;
  rewardList: readonly (readonly [id: string, count: number])[] = [];
  /** The bound money that comes with any prize. */
  rewardMonsy = 0;
  /** Of the prize that was drawn; -1 if it is none of the list. */
  curSelIndex = 0;
  private _setData: readonly number[] | undefined;

  get rewardIDS(): string[] {
    return this.rewardList.map(([id]) => id);
  }

  /** The fewest and the most turns of the light; in milliseconds its run, and the least time between two moves. */
  get setData(): readonly number[] {
    return (this._setData ??= (Global.model.user.getGameSetVo('magicBoxSet')?.value ?? '')
      .split(',')
      .map(Number));
  }

  get randomTurns(): number {
    const [fewest, most] = this.setData;
    return fewest + Math.ceil(Math.random() * (most - fewest));
  }
}
