// Two strips over the map of a trial.
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { goWithMainScreen } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { color, fontSize, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { LINK_SHIELD_PET, SHIELD_PET } from './terms';

const BELOW_TOP = 120;
const ABOVE_BOTTOM = 144;
/** Beside the timed activities. */
const size = { width: 400, height: 52 } as const;
const words = { ...text.overlay, fontSize: fontSize.body, color: color.bright, centerY: 0 } as const;
const veil = () => image({ skin: 'bigImage/OfficialCopyTrack/veil.png', ...size, mouseEnabled: false });

export const VipCopyDunTipUI = view(
  'ui.modules.OfficialCopyTrack.VipCopyDunTipUI',
  box({ ...size, mouseThrough: true }, [
    veil(),
    label({ ...words, text: '首领护盾未破，你的攻击大打折扣', centerX: 0 }),
  ]),
);

export const VipCopyTipUI = view(
  'ui.modules.OfficialCopyTrack.VipCopyTipUI',
  box({ ...size, mouseThrough: true }, [
    veil(),
    label({ name: 'lb_pet', ...words, centerX: -52 }),
    mainButton({
      name: 'btn_active',
      label: '激 活',
      labelSize: fontSize.body,
      width: 100,
      height: gap.thumb,
      right: gap.edge,
      centerY: 0,
    }),
  ]),
);

/** Part of the main screen, not a window: nothing waits for it. */
class Strip<V extends Node> extends UIBase<V> {
  constructor() {
    super(layers.layHudContainer);
  }
}

/** The boss has a shield. The tracker shows and hides it. */
export class VipCopyDunTipMediator extends Strip<InstanceType<typeof VipCopyDunTipUI>> {
  override get mdrName() {
    return 'VipCopyDunTipMediator';
  }

  protected override initMdr() {
    this._view = new VipCopyDunTipUI();
  }

  protected override registerN() {
    LayoutManager.add(this._view, 1, 2, 0, -ABOVE_BOTTOM);
    goWithMainScreen(this);
  }
}

/** The player lacks the pet that breaks shields. The function bar shows and hides it. */
export class VipCopyTipMediator extends Strip<InstanceType<typeof VipCopyTipUI>> {
  override get mdrName() {
    return 'VipCopyTipMediator';
  }

  protected override initMdr() {
    this._view = new VipCopyTipUI();
    this._view.lb_pet.text = `${Global.model.pet.petList.get(SHIELD_PET)?.baseData.name ?? ''}，专克首领护盾`;
    this._view.btn_active.on('click', this, () => Global.model.assist.toLink(LINK_SHIELD_PET));
  }

  protected override registerN() {
    LayoutManager.add(this._view, 1, 0, 0, BELOW_TOP);
    goWithMainScreen(this);
  }
}
