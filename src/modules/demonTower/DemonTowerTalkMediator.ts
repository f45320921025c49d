import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MoneyType } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { hideOnNewMap } from '../../world/scene/hideOnNewMap';
import { DemonTowerUI } from './DemonTowerUI';
import { Claim, TIP_BOSS_LIVES, TIP_DOUBLE } from './terms';

const TIP_SHORT_OF_TOKENS = 389;
const TEXT_DESCRIPTION = 3280;
/** In which the player may choose: the tower has its time. */
const SECONDS = 10;

/** The keeper of a storey: he pays its reward once for tokens, or twice for gold. Who doesn't choose goes on with the single one. */
export class DemonTowerTalkMediator extends UIBase<InstanceType<typeof DemonTowerUI>> {
  private _claiming!: CountDownTimer;

  override get mdrName() {
    return 'DemonTowerTalkMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DemonTowerUI());
    this.mobileScaleShow(ui);
    ui.btn_single.on('click', this, () => this.claim(Claim.SINGLE));
    ui.btn_double.on('click', this, () => this.claim(Claim.DOUBLE));
    this._claiming = new CountDownTimer(ui, (seconds) => (ui.lb_wait.text = `${seconds}秒后单倍领取`));
    // He is being asked whether he pays.
    this._claiming.isHeld = () => UIManager.isShow(UIEnum.ALERT);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    // Whoever talks here stands in the tower: when its time is up, the player is put outside.
    hideOnNewMap(this);
    this.subscribe(EventEnum.DEMON_TOWER_INFO, this.offer);
    this.subscribe(EventEnum.BAG_CHANGE, this.describe);
  }

  protected override opened() {
    const ui = this._view;
    const { row } = Global.model.demonTower;
    ui.list.showItems(row?.rewardMagicAtt ?? '');
    ui.price.show(MoneyType.GOLD, row?.needGold ?? 0);
    this.describe();
    this.offer();
  }

  private describe() {
    const { row, tokens } = Global.model.demonTower;
    const { rewardMagicAtt = '', needGold = 0 } = row ?? {};
    const firstCount = parseInt(rewardMagicAtt.split(',')[1]) || 0;
    const words = [tokens.needed, tokens.held, firstCount, needGold];
    this._view.html_taskDesc.html = Lang.get(TEXT_DESCRIPTION, ...words);
  }

  /** The reward is there once the storey's boss has fallen, be it while this stands open. */
  private offer() {
    const { btn_single, btn_double, lb_wait } = this._view;
    const { bossStatus, isDone } = Global.model.demonTower;
    btn_single.disabled = btn_double.disabled = !bossStatus;
    lb_wait.visible = isDone || !bossStatus;
    if (isDone) return this._claiming.start(SECONDS, () => this.claim(Claim.SINGLE));
    this._claiming.stop();
    lb_wait.text = Global.model.tips.tipVos[TIP_BOSS_LIVES]?.content ?? '';
  }

  private claim(type: Claim) {
    const { demonTower, demonTowerProxy, tips } = Global.model;
    const { row, tokens } = demonTower;
    if (!row) return;
    if (type === Claim.SINGLE && tokens.held < tokens.needed)
      return tips.showTip(TIP_SHORT_OF_TOKENS, null, tokens.needed);
    const send = () => {
      demonTowerProxy.sendReword(type);
      this.hide();
    };
    if (type === Claim.DOUBLE) this._view.price.spend(TIP_DOUBLE, send);
    else send();
  }
}
