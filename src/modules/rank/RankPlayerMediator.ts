/*
 * Floats a small button where a ranking row was clicked, and turns a click on it into a request
 * for that player's record. The button waits for the record, then hides and opens the window that
 * suits the ranking. It listens only from the click until the answer or the next opening.
 */
import { RankingTypeEnum as Kind } from '#proto/base';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { CheckPlayerUI } from '../../ui/CheckPlayerUI';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const TEXT_LOOK = 2127;

/** The one button at a ranked player's row. It leads to his information, or from that ranking to his god power. */
export class RankPlayerMediator extends UIBase<
  InstanceType<typeof CheckPlayerUI>,
  { id: string; kind: Kind }
> {
  showTime = 0;

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'RankPlayerMediator';
  }

  protected override initMdr() {
    const { list_main } = (this._view = new CheckPlayerUI());
    list_main.selectEnable = false;
    list_main.renderHandler = (row) => (row.btn_check.label = Lang.get(TEXT_LOOK));
    list_main.clickHandler = () => this.ask();
    // One entry makes the list draw one button; its text is not read here.
    list_main.array = ['info'];
  }

  protected override opened() {
    const ui = this._view;
    this.showTime = timer.now();
    // Drops the wait for a player picked before, whose late record would otherwise hide this
    // button and open his window.
    this.unSubscribeAll();
    const { x, y } = stage.placeFor(ui, stage.mouseX, stage.mouseY);
    ui.pos(x, y);
    MediatorDisPlayManager.addsuspensionMdr(ui, this);
  }

  /** His record has to come first; the button stays and waits for it. */
  private ask() {
    if (!this._params) return;
    const { id, kind } = this._params;
    // A second click would otherwise add another listener to the one still waiting.
    this.unSubscribeAll();
    this.subscribe(EventEnum.VIEW_PLAYER_INFO, (player) => {
      // Records asked for elsewhere arrive by the same event, so those of other players are passed
      // over.
      if (player.id !== id) return;
      this.hide();
      if (kind === Kind.SHENWEI) UIManager.show(UIEnum.OTHER_GOD_POWER, player);
      else UIManager.show(UIEnum.VIEW_PLAYER_INFO, `${id};0`);
    });
    Global.model.viewPlayerProxy.viewPlayerInfo(id);
  }
}
