/*
 * Shows a ready text to the player as a tip.
 */
import { Global } from '../../core/Global';

const TIP_ANY_TEXT = 25;

export function tell(text: string) {
  Global.model.tips.showTip(TIP_ANY_TEXT, null, text);
}
