/*
 * Draws one tab as a single button; handing it a row through dataSource writes the row's name on
 * that button.
 */
import { box, view } from '../../../kit/display/layout';
import { nameButton, nameTab } from '../pageParts';
import type { WorldBossDataVo } from '../tables';

export const WorldBossTabUI = view(
  'ui.modules.BattleBoss.WorldBossTabUI',
  box(nameTab, [nameButton('button_name')]),
);

export class WorldBossTabRender extends WorldBossTabUI {
  set dataSource(type: WorldBossDataVo | undefined) {
    // Without a row the button keeps its last words.
    if (type) this.button_name.label = type.name;
  }
}
