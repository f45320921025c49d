import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { Lang } from '../../core/Lang';
import { RevivePlace } from '../../core/RevivePlace';
import type { ReviveRule } from '../../ui/copy/reviveRules';
import { ReviveWindow } from '../../ui/copy/ReviveWindow';
import { FindPathManger } from '../../world/path/FindPathManger';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { defeatAdvice } from './advice';
import { buttonPlaces, ReliveUI } from './ReliveUI';
import { ReviveType } from './terms';

const TEXT_KILLER = 3936;
const TEXT_FREE_LEFT = 3165;
/** Seconds until a revival without a choice: on the spot, and in the siege. */
const SPOT_WAIT = 3;
const SIEGE_WAIT = 5;

/** Opens when the player dies: he goes back to the revive point, or pays to stand up where he lies. */
export class ReliveModule extends ReviveWindow<InstanceType<typeof ReliveUI>> {
  /** The gold that reviving on the spot takes now. */
  private _cost = 0;
  /** By whom he has fallen last, and how often in a row. */
  private _falls = { to: '', count: 0 };

  protected override initMdr() {
    const ui = (this._view = new ReliveUI());
    // It shows the whole seconds that are still to begin.
    this.countDown((seconds) => (ui.lb_rebirthCount.value = Math.max(seconds - 1, 0)));
    ui.btn_1.on('click', this, () => this.revive(RevivePlace.point));
    ui.btn_2.on('click', this, this.stay);
  }

  protected override registerN() {
    super.registerN();
    // Here, as it opens again for the same fall when he comes back from the top-up.
    const { killerName } = Global.model.scene;
    if (this._falls.to !== killerName) this._falls = { to: killerName, count: 0 };
    this._falls.count++;
  }

  protected override opened() {
    super.opened();
    this.initView();
    Global.model.tips.hidehptips();
  }

  private initView() {
    const ui = this._view;
    const { scene, user } = Global.model;
    const { killerName, monsterTemps, currentMap, freeReliveTime } = scene;
    // The window may have loaded for so long that he lives again, and walks.
    if (user.death) FindPathManger.ins.stop();
    if (killerName)
      ui.lb_killerName.html = Lang.getSafe(TEXT_KILLER, monsterTemps[killerName]?.name ?? killerName);
    ui.lb_advice.text = defeatAdvice(this._falls.count);
    const rule = contributions.reviveRules?.[currentMap?.copyType ?? 0]?.();
    ui.lb_killerName.visible = !rule;
    ui.htmlInfo.visible = !!rule;
    ui.box_select.visible = currentMap?.copyType !== GameEnum.MAP_COPY_TYPE_SHOBAK;
    if (!ui.box_select.visible) return this.startCount(SIEGE_WAIT, RevivePlace.point);

    this.offer(currentMap?.reviveType ?? ReviveType.both);
    this.showCost(freeReliveTime > 0 ? undefined : gameSetNumber('reBirthGold', 0));
    this.startCount(gameSetNumber('autoFreeRebirthTime', 15), RevivePlace.point);
    ui.lb_rebirthCount.value = '';
    if (rule) this.follow(rule);
  }

  private offer(reviveType: number) {
    const { box_1, box_2, html_leftFree } = this._view;
    box_1.visible = reviveType !== ReviveType.spotOnly;
    box_2.visible = reviveType !== ReviveType.pointOnly;
    box_1.x = box_2.visible ? buttonPlaces.point : buttonPlaces.alone;
    box_2.x = html_leftFree.x = box_1.visible ? buttonPlaces.spot : buttonPlaces.alone;
  }

  /** Without a cost, the free revivals that are left. */
  private showCost(gold: number | undefined) {
    const { box_2, box_consume, html_leftFree } = this._view;
    this._cost = gold ?? 0;
    box_consume.visible = gold !== undefined;
    html_leftFree.visible = gold === undefined && box_2.visible;
    if (gold === undefined) html_leftFree.html = Lang.get(TEXT_FREE_LEFT, Global.model.scene.freeReliveTime);
    else box_consume.show('consumGold', gold);
  }

  private follow({ html, cost, hasNoChoice }: ReviveRule) {
    this._view.htmlInfo.html = html;
    this.showCost(cost);
    if (hasNoChoice) this.waitWithoutChoice(RevivePlace.point);
  }

  private stay() {
    this.offerSpot(this._cost, () => this.waitWithoutChoice(RevivePlace.spot));
  }

  private waitWithoutChoice(place: number) {
    const { box_1, box_2, html_leftFree } = this._view;
    box_1.visible = box_2.visible = false;
    html_leftFree.x = buttonPlaces.alone;
    this.startCount(SPOT_WAIT, place);
  }

  private startCount(seconds: number, place: number) {
    const where = place === RevivePlace.spot ? '原地' : '在复活点';
    this._view.lb_then.text = `倒计时结束后${where}复活`;
    this._count.start(seconds, () => this.revive(place));
  }

  private revive(place: number) {
    SceneProxy.instance.myReliveRqst(Global.model.entityMgr.mainCharKey, place);
    this.hide();
  }
}
