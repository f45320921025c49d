/*
 * Shows the plainest sword of a locked position with the materials for unlocking it, and sends the
 * request when the player pays. The cost arrives ready in the parameters, where `swordUnlock` of
 * the sword model puts it.
 */
import { Global } from '../../core/Global';
import { box, dialog, embed, image, label } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { TipDialog } from '../../ui/TipDialog';
import { costRow } from '../../ui/widgets/CostRow';

const { top, side, bottom } = dialogInset;

const SwordTipUI = dialog(
  'ui.modules.Sword.SwordTipUI',
  box({ width: 440, height: 460 }, [
    dialogFrame('Tipscommon/swordTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 212 }),
    embed(Showpiece, { name: 'sword', centerX: 0, y: top + gap.item }),
    label({ ...text.body, text: '解锁这把神剑需要以下材料', centerX: 0, y: top + 174 }),
    costRow({ name: 'cost', label: '解 锁', stacked: true, centerX: 0, bottom }),
  ]),
);

/**
 * `kinds` and `params` run in parallel: one kind for each entry of the cost.
 */
type Params = { readonly position: number; readonly kinds: string; readonly params: string };

/** What unlocking a sword takes, and what the player has of it. */
export class SwordTipMediator extends TipDialog<InstanceType<typeof SwordTipUI>, Params> {
  protected override initMdr() {
    this._view = new SwordTipUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected fill({ position, kinds, params }: Params) {
    const { sword, cost } = this._view;
    const { baseEquipId, firstEquipPos } = Global.model.sword;
    // Positions follow one another, so the distance from the first is the index: 243 - 241 = 2
    // gives 'E14030001'.
    sword.show(baseEquipId[position - firstEquipPos]);
    cost.show(kinds, params);
    // Set anew at each filling, so that the button unlocks the position now shown and not an
    // earlier one.
    cost.onPay = () => {
      Global.model.swordProxy.sendUnlockSword(position);
      this.hide();
    };
  }
}
