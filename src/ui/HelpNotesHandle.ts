import { Global } from '../core/Global';
import type { Node } from '../kit/display/Node';

/** Makes a button explain something: it opens the rule window with an entry of the tip table. Without one, it stays away. */
export class HelpNotesHandle {
  constructor(button: Node, tipId: number) {
    const { tips } = Global.model;
    button.visible = tipId in tips.tipVos;
    button.on('click', this, () => tips.showModuleFuncTip(tipId));
  }
}
