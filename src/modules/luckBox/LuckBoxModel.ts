import type { LuckBoxItem } from '#proto/luckbox';
import { readLater } from '../../core/tables/readLater';
import type { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';
import { UIManager } from '../../ui/UIManager';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { luckBoxTables, type LuckBoxVo } from './tables';
import { LUCK_BOX_SHOW } from './terms';

/** The lucky boxes that wait, and the one that was last asked for. */
export class LuckBoxModel extends readLater(luckBoxTables) {
  idArray: readonly number[] = [];
  curBoxId = 0;
  /** All of its prizes, or none. */
  boxItem: readonly LuckBoxItem[] = [];
  /** Flips made. */
  num = 0;
  endTime = 0;
  /** The last reply was a success. */
  isTrue = true;
  /** The card of the flip that was just asked for, from 1. */
  boxIndex = -1;
  /** Until a flip is answered, nobody knows what the next one costs. */
  readonly flip = new AwaitedAnswer();

  /** Nothing when no further flip is possible. */
  get nextFlip(): LuckBoxVo | undefined {
    return this.luckBoxDic[this.num + 1];
  }

  /** The prize that lies open on a card. */
  curIconInfo(position: number): LuckBoxItem | false {
    return this.boxItem.find((prize) => prize.position === position) ?? false;
  }

  /** From the button that stands while boxes wait. */
  openWaiting(button: Node) {
    const [first, second] = this.idArray;
    // A list that opened within this click would close with it, as a click beside it.
    if (second) timer.frameOnce(1, button, () => UIManager.show(LUCK_BOX_SHOW, button));
    else if (first) void this.showBox(first);
  }

  async showBox(id: number) {
    const code = await loadCode(() => import('./LuckBoxMediator'), 'the lucky box');
    if (code) AppModule.getInstance().showView(code.LuckBoxMediator, id);
  }
}
