import { CopyResultWindow } from './CopyResultWindow';
import { RuneTowerVictoryUI } from './RuneTowerVictoryUI';

/** The end of a won fight behind which nothing follows: what it has brought, and the way out. */
export abstract class VictoryWindow extends CopyResultWindow<InstanceType<typeof RuneTowerVictoryUI>> {
  protected makeView() {
    const ui = new RuneTowerVictoryUI();
    ui.btn_combat.visible = false;
    ui.btn_sure.centerX = 0;
    ui.btn_sure.on('click', this, this.hide);
    return ui;
  }
}
