/*
 * Runs the player's own god power page. Opening it draws what the model already holds and asks the
 * server for fresh data; the reply raises GOD_POWER_INIT, which calls refresh again. The raise
 * button works through promote, whose result tells RepeatingRaise whether a request went out, and
 * refresh reports back to it with answered.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { GodPowerPage } from './GodPowerPage';

const RANKING_SYSTEM = 26;
const RANKING_PAGE = '5';

export class GodPowerMediator extends GodPowerPage {
  private _bar!: UIProgressBar;
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'GodPowerMediator';
  }

  protected override initMdr() {
    // Must come first, as it creates the view used below.
    super.initMdr();
    const ui = this._view;
    this._bar = new UIProgressBar(ui.box_blood);
    this._bar.changeValue(0);
    this._raise = new RepeatingRaise(ui.btn_promote, promote);
    ui.btn_rank.on('click', this, openRanking);
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.GOD_POWER_INIT, this.refresh);
    // Prestige comes from items, and not every server tells of it by itself.
    this.subscribe(EventEnum.BAG_CHANGE, ask);
  }

  protected override opened() {
    super.opened();
    this.refresh();
    ask();
  }

  private refresh() {
    const { godPower } = Global.model;
    const ui = this._view;
    // Before the first reply there is nothing to draw.
    if (!godPower.godPowerData) return;
    const { level, exp } = godPower.godPowerData;
    // At the top level the button and the bar disappear, and answered is told so.
    const isTop = level >= godPower.getMaxLv();
    const need = godPower.getVoByLv(level)?.needExp ?? 0;
    this.showLevel(level);
    ui.btn_promote.visible = ui.box_blood.visible = !isTop;
    ui.lb_num.text = `${exp}/${need}`;
    this._bar.changeValue(exp, need);
    this._raise.answered(isTop);
  }
}

const ask = () => Global.model.godPowerProxy.godPowerInfoRqst();

/**
 * Answers whether a promotion was sent. When prestige is short, the quick purchase is offered only
 * if goesOn is false, for the missing amount: with 80 of 100 it asks for 20.
 */
function promote(goesOn: boolean): boolean {
  const { godPower, godPowerProxy, tips } = Global.model;
  const standing = godPower.godPowerData;
  // The level is compared with the top because getVoByLv clamps, and would return the top row
  // there instead of nothing. No data, the top level and a missing row all end in false.
  const row = standing && standing.level < godPower.getMaxLv() && godPower.getVoByLv(standing.level);
  if (!row) return false;
  const isEnough = row.canRiseWith(standing.exp);
  if (isEnough) {
    godPowerProxy.godPowerPromote();
    // A promotion has no answer of its own.
    ask();
  } else if (!goesOn) tips.showFastBuy(row.consumeItem, 0, row.needExp - standing.exp);
  return isEnough;
}

function openRanking() {
  const { assist, systemPrem } = Global.model;
  // The link is followed only if the check finds the ranking system open.
  if (systemPrem.checkSysOpen(RANKING_SYSTEM, true))
    assist.exeLink(GameEnum.OPEN, [UIEnum.PEAKRANK, RANKING_PAGE]);
}
