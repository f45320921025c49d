import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { CloseHandle } from '../../ui/CloseHandle';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { FenghaoEnterUI } from './FenghaoEnterUI';
import { type Gate, TIP_TITLE_TOO_LOW } from './tables';

/** The maps that need a title, each behind a button, and what is found there. */
export class FenghaoEnterModule extends UIBase<InstanceType<typeof FenghaoEnterUI>> {
  private _gates: Gate[] = [];

  protected override initMdr() {
    const ui = (this._view = new FenghaoEnterUI());
    new CloseHandle(this, ui.btn_close);
    ui.list_item.renderHandler = (cell) => (cell.hasName = false);
    ui.list_mapBtn.selectHandler = (index) => this.choose(this._gates[index]);
    ui.list_mapBtn.renderHandler = ({ btn_map: button }, index) => {
      const gate = this._gates[index];
      if (gate.name) button.label = gate.name;
      button.skin = `Common/btn_${Global.model.fenghao.mayPass(gate) ? 'red' : 'dark'}.png`;
    };
  }

  protected override opened() {
    const { gates, drops, facts } = Global.model.fenghao;
    // Where the tables tell nothing, the layout does.
    if (facts.length) this._view.lb_facts.text = facts.join('\n');
    this._view.list_item.array = drops.map((id) => itemInfo(id));
    this._view.list_mapBtn.array = this._gates = gates;
  }

  private choose(gate: Gate | undefined) {
    if (!gate?.transferId) return;
    if (Global.model.fenghao.mayPass(gate)) {
      // Who is refused reads why, and finds his window as it was.
      if (!SceneProxy.instance.sendSwitchMapFree(gate.transferId)) {
        this._view.list_mapBtn.selectedIndex = -1;
        return;
      }
      this.hide();
      // What has led him here would lie over the new map.
      MediatorDisPlayManager.removeModuleByParent([layers.layUiContainer]);
    } else {
      Global.model.tips.showTip(TIP_TITLE_TOO_LOW, null, gate.name);
      this._view.list_mapBtn.selectedIndex = -1;
    }
  }

  override hide() {
    if (this._view) this._view.list_mapBtn.selectedIndex = -1;
    super.hide();
  }
}
