/*
 * Draws the health bar of a boss, cut into layers that are emptied one after another, with his
 * owner, shield and advice for the player. `TargetBar` decides when to draw and calls `draw` with
 * the data of the selected target; `draw` fills the texts and passes the health on to
 * `drawLayers`. The trail's share and the last layer count outlive a drawing, because the next one
 * is compared with them.
 */
import { BuffType } from '../../core/BuffType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { playerText } from '../../core/helpers/playerText';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Tween } from '../../kit/time/Tween';
import { color, gap } from '../../ui/theme';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { bossAdvice, needsHisHand } from '../../world/combat/targets/bossAdvice';
import { PKRelationManager } from '../../world/combat/targets/PKRelationManager';
import { ADVICE_EDGE, BossBloodUI, wordsBelow } from './BossBloodUI';
import { layersOf } from './health';
import { monsterFace } from './monsterFace';
import { fillBar, TargetBar, type TargetData } from './TargetBar';

/**
 * The pictures layer0 to layer4 serve in turn: layer 5 takes layer4, and layer 6 begins again with
 * layer0.
 */
const COLOURS = 5;
/** Milliseconds in which the pale trail of a blow runs out. */
const TRAIL_TIME = 450;

/** Layers count from 1, the last to go. */
const layerSkin = (layer: number) => `PlayerBlood/layer${(layer - 1) % COLOURS}.png`;

/** A boss, whose health lies in layers of changing colour. */
export class BossBloodModule extends TargetBar<InstanceType<typeof BossBloodUI>> {
  protected readonly healthEvent = EventEnum.BOSS_BLOOD;
  private readonly _trail = { share: 0 };
  /** Layers at the last drawing; -1 before the first. */
  private _layers = -1;

  override get mdrName() {
    return 'BossBloodModule';
  }

  protected makeView() {
    const ui = new BossBloodUI();
    ui.btn_buff.on('click', this, () => UIManager.show(UIEnum.BUFF, BuffType.MAIN_TYPE.MONSTER));
    return ui;
  }

  protected get bar() {
    return this._view.blood_box;
  }

  protected override registerN() {
    super.registerN();
    // The shield and the owner are part of `draw`, yet change without any change of health.
    this.subscribe(EventEnum.FIELD_BOSS_CHANGE_WUDI, this.updateBlood);
    this.subscribe(EventEnum.FIELD_BOSS_CHANGE_OWN, this.updateBlood);
  }

  protected draw(target: TargetData) {
    const { fieldBoss, entityMgr } = Global.model;
    const { _view: ui } = this;
    const { template, head, name, level, health } = monsterFace(target);
    const owner = entityMgr.getEntity(fieldBoss.curOwnID)?.dataInfo?.name;
    ui.img_head.skin = head;
    ui.lb_name.text = name;
    ui.lb_name1.text = template?.monstertag[0] ?? '';
    // The tag follows the name, so it can be placed only after the name's text has set its width.
    ui.lb_name1.x = ui.lb_name.x + ui.lb_name.width + gap.tight;
    ui.lb_lv.text = level;
    ui.lb_num.text = health;
    ui.lb_player.html = owner ? `归属：${StringUtils.color(playerText(owner), color.enough)}` : '';
    ui.lb_advice.text = template ? bossAdvice(template) : '';
    ui.lb_advice.color = template && needsHisHand(template) ? color.gold : color.caption;
    ui.lb_advice.y = owner ? wordsBelow.second : wordsBelow.first;
    ui.img_advice.y = ui.lb_advice.y - 2;
    // The ground is measured from the words, so their text must be set before.
    ui.img_advice.size(ui.lb_advice.textWidth + 2 * ADVICE_EDGE, ui.lb_advice.textHeight + 4);
    ui.img_advice.visible = !!ui.lb_advice.text;
    ui.btn_buff.visible = !!template?.buffVisible[0];
    ui.img_status.visible =
      target.group === PKRelationManager.WUDI_GROUP || fieldBoss.isShielded(template?.id);
    this.drawLayers(layersOf(target, template?.hpPbCount ?? 1));
  }

  /**
   * Say he falls from 3 layers to 2 with 0.9 of the layer left: the bar shows 0.9 at once, and the
   * trail starts from 1 and runs down to it. A blow within one layer leaves `trail.share` where it
   * was, above the new share, and it runs down from there. At the first drawing any count exceeds
   * -1, so the trail starts level with the bar.
   */
  private drawLayers({ left, share }: ReturnType<typeof layersOf>) {
    const { _view: ui, _trail: trail } = this;
    ui.num_fc.value = left > 1 ? `x${left}` : '';
    ui.img_blood2.visible = left > 1;
    // Beneath the present layer lies the colour of the next. Both guards keep `layerSkin` from
    // being asked for layer 0, which would give layer-1.png, as -1 % 5 is -1.
    if (left > 1) ui.img_blood2.skin = layerSkin(left - 1);
    if (left > 0) ui.img_blood1.skin = layerSkin(left);
    fillBar(ui.img_blood1, share);

    // A blow that breaks a layer leaves its trail on all of the next; healing leaves none.
    if (left < this._layers) trail.share = 1;
    else if (left > this._layers || share > trail.share) trail.share = share;
    // Kept only now, since the comparison above needs the former count.
    this._layers = left;
    const drawTrail = () => fillBar(ui.img_bloodEffect, trail.share);
    drawTrail();
    Tween.to(trail, { share }, TRAIL_TIME, { replace: true, onUpdate: drawTrail });
  }

  override hide() {
    // Otherwise the trail would go on drawing on a bar that is closed.
    Tween.stopAll(this._trail);
    // The next boss then counts as a first drawing, and having fewer layers than this one does not
    // look like a blow.
    this._layers = -1;
    super.hide();
  }
}
