import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { numbers, powerOf } from '../../core/tables/derived';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { leadingLines } from '../../ui/widgets/attributeLines';
import { zoomOf } from '../../ui/widgets/modelScale';
import { setInviting } from '../../ui/widgets/setInviting';
import { ShenqiUI } from './ShenqiUI';
import { FIRST_SHENQI, type ShenqiBaseVo } from './tables';

/** The artefacts. It may be shown with the id of one, alone or first in a link's list. */
export class ShenqiMediator extends UIBase<InstanceType<typeof ShenqiUI>, unknown> {
  private _effect!: LoopingEffect;
  private readonly _id = this.choice(() => Global.model.shenqi.farstID());

  override get mdrName() {
    return 'ShenqiMediator';
  }

  private get artefact(): ShenqiBaseVo | undefined {
    return Global.model.shenqi.getShenqiByID(this._id.value!);
  }

  protected override initMdr() {
    const ui = (this._view = new ShenqiUI());
    this._effect = new LoopingEffect(ui.box_icon, Global.shenqiPath);
    ui.list_icon.selectHandler = (index) => this.onListSelHandler(index);
    ui.btn_geticon.on('click', this, this.shenqiActivate);
    ui.btn_getmoney.on('click', this, () => Global.model.shenqiProxy.sendArtifactOnlineReward(0));
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHENQI_INFO, this.btnView);
    this.subscribe(EventEnum.SHENQI_ACTIVE, this.btnView);
    this.subscribe(EventEnum.SHENQI_ONLINE_REWARD, this.btnView);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, this.btnView);
  }

  protected override opened(params: unknown) {
    const { shenqi, shenqiProxy } = Global.model;
    const list = this._view.list_icon;
    const linked = Number([params].flat()[0]);
    if (shenqi.getShenqiByID(linked) && !isFilledAnew()) this._id.pick(linked);
    const index = this._id.value! - 1;
    list.array = shenqi.shenqiArray();
    if (list.selectedIndex === index) this.onListSelHandler(index);
    else list.selectedIndex = index;
    list.scrollTo(index);
    shenqiProxy.getArtifactInfo();
  }

  private onListSelHandler(index: number) {
    this._id.pick(index + 1);
    const { artefact } = this;
    if (!artefact) return;
    this.shenqiInfo(artefact);
    this.btnInfo(artefact);
  }

  private shenqiInfo({
    id,
    type,
    res_url,
    pos,
    scale,
    shuoming,
    propertys,
    shenqi_effect_param,
  }: ShenqiBaseVo) {
    const ui = this._view;
    const [x, y] = numbers(pos);
    ui.box_icon.pos(x, y);
    ui.figure.zoom = zoomOf(scale);
    ui.figure.visible = !!type;
    ui.figure.show(type ? { role: res_url } : undefined);
    this._effect.show(type ? undefined : `avatar/${res_url}`);
    ui.img_name.skin = `Shenqi/name1_${res_url}.png`;
    ui.img_dec.skin = `Shenqi/InfoFont_${String(id).padStart(2, '0')}.png`;
    ui.lb_sm.text = shuoming;
    ui.box_attribute.showOnlyLines(leadingLines(propertys));
    const [buff] = shenqi_effect_param.split(',');
    ui.box_power.value = powerOf(propertys) + AttributeModel.instance.getPowerByBuffId(buff);
  }

  private btnView() {
    this._view.list_icon.refresh();
    if (this.artefact) this.btnInfo(this.artefact);
  }

  private btnInfo(artefact: ShenqiBaseVo) {
    const { shenqi, shenqiProxy } = Global.model;
    const ui = this._view;
    const isOwned = shenqi.isActivate(artefact.id);
    const isClaimable = shenqi.isClaimable(artefact.id);
    ui.btn_geticon.visible = !isOwned;
    ui.box_getmoney.visible = isOwned && artefact.id === FIRST_SHENQI;
    ui.btn_getmoney.visible = isClaimable;
    ui.img_has_active.visible = isOwned && !isClaimable;
    setInviting(ui.btn_geticon, !isOwned && shenqi.meetsTerms(artefact));
    setInviting(ui.btn_getmoney, isClaimable);
    const online = shenqi.shenqiOnlineData;
    if (!ui.box_getmoney.visible || !online) return;
    ui.rewards.show(online.reward, online.reward_param);
    const wait = isClaimable ? '' : '{time}后可领取，';
    ui.lb_num.pattern = shenqi.rewardsLeft > 0 ? `${wait}剩余次数：${shenqi.rewardsLeft}` : '奖励已领完';
    // Not every server tells by itself that the time is up.
    const ask = () => shenqiProxy.getArtifactInfo();
    ui.lb_num.until(shenqi.rewardEnd, shenqi.rewardsLeft > 0 && !isClaimable ? ask : undefined);
  }

  private shenqiActivate() {
    const { shenqi, shenqiProxy } = Global.model;
    const { artefact } = this;
    if (!artefact) return;
    if (!shenqi.meetsTerms(artefact)) UIManager.show(UIEnum.LI_LIAN);
    else if (!shenqi.isActivate(artefact.id)) shenqiProxy.sendArtifactActive(artefact.id);
  }
}
