/*
 * Runs the wait after a death at a shared boss. Opening names the killer, shows the price and
 * starts the count, whose end hides the window. Hiding is what asks for the revival at the
 * entrance, whereas paying sends its own request through `offerSpot`.
 */
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { RevivePlace } from '../../core/RevivePlace';
import { ReviveWindow } from '../../ui/copy/ReviveWindow';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FieldBossReviveUI } from './FieldBossReviveUI';

const TEXT_KILLER = 3474;

const setting = (key: string) => Number(Global.model.battleBoss.getConfig(key));
const revive = (type: number) => SceneProxy.instance.myReliveRqst(Global.model.user.data.commonData.id, type);

/** Death at a shared boss: the player waits to stand up at the map's entrance, or pays to stand up at once. */
export class FieldBossReviveModule extends ReviveWindow<InstanceType<typeof FieldBossReviveUI>> {
  /**
   * Set on opening and cleared by the first `hide` after it, so that hiding twice can't send two
   * requests.
   */
  private _isDue = false;

  override get mdrName() {
    return 'FieldBossReviveModule';
  }

  protected override initMdr() {
    const ui = (this._view = new FieldBossReviveUI());
    this.countDown((seconds) => (ui.fc_num.value = seconds));
    ui.btn_revive.on('click', this, this.reviveAtOnce);
  }

  protected override opened() {
    const { killerName = '', monsterTemps } = Global.model.scene;
    const ui = this._view;
    // The killer's name is tried as a key of the monster table. `Object.hasOwn` keeps a player
    // named `constructor` from matching an inherited property; a name not found is shown as it is.
    const monster = Object.hasOwn(monsterTemps, killerName) ? monsterTemps[killerName] : undefined;
    this._isDue = true;
    super.opened();
    ui.htn_kill.html = Lang.getSafe(TEXT_KILLER, monster ? monster.name + monster.monstertag[0] : killerName);
    ui.lb_advice.text = contributions.defeat?.advice() || '复活提示';
    ui.box_money.show('consumGold', setting('FastConsume'));
    this._count.start(setting('ResurrectionTime'), () => this.hide());
  }

  private reviveAtOnce() {
    this.offerSpot(setting('FastConsume'), () => revive(RevivePlace.spot));
  }

  override hide() {
    super.hide();
    if (!this._isDue) return;
    this._isDue = false;
    // Someone who has already stood up, for instance by paying, isn't sent to the entrance as
    // well.
    if (Global.model.user.death) revive(RevivePlace.point);
  }
}
