import { Global } from '../core/Global';
import type { Node } from '../kit/display/Node';

/** Makes a button explain something: it opens the rule window with an entry of the tip table. */
export class HelpNotesHandle {
  constructor(button: Node, tipId: number) {
    button.on('click', this, () => Global.model.tips.showModuleFuncTip(tipId));
  }
}
