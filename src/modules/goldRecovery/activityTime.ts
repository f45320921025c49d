import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import type { Node } from '../../kit/display/Node';
import type { CountDown } from '../../ui/widgets/CountDown';

/** Hours, minutes and seconds, however many the hours. */
export const hoursFormat = (seconds: number) => DateUtils.secondsFormat('h:m:s', seconds);

/** Counts to the activity's end; without one, the label is empty. */
export function showActivityTime(label: CountDown, endless: Node) {
  const { closeTime } = Global.model.goldRecovery;
  endless.visible = closeTime <= 0;
  if (closeTime > 0) label.until(closeTime);
  else label.stop();
}
