import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { type Popup, type Turn, Turns } from './Turns';
import { UIEnum } from './UIEnum';
import { UIManager } from './UIManager';

/** A question that comes by itself, given by its tip. It shares its window with all others. */
export class UnaskedQuestion implements Popup {
  private _isAsked = false;

  constructor(
    private readonly tipId: number,
    private readonly _terms?: Partial<Pick<Turn, 'isOfStory' | 'isDue'>>,
  ) {}

  get isShow(): boolean {
    return (this._isAsked &&= UIManager.isShow(UIEnum.ALERT) || UIManager.isLoading(UIEnum.ALERT));
  }

  /** When its turn has come, `ask` shows the tip, if there still is a reason. */
  raise(ask: () => void) {
    if (this.isShow) return;
    Turns.take(
      this,
      () => {
        ask();
        this._isAsked = true;
      },
      this._terms,
    );
  }

  prepare() {
    return UIManager.prepare(UIEnum.ALERT);
  }

  getView() {
    return UIManager.allModuleInstance[UIEnum.ALERT]?.getView();
  }

  hide() {
    MessageManager.event(EventEnum.HIDE_ALERT, { tipId: this.tipId });
  }
}
