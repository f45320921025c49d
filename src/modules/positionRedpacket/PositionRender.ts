import { TEXT_BOUND_MONEY, TEXT_GOLD } from '../../core/commonWords';
import { playerText } from '../../core/helpers/playerText';
import { Lang } from '../../core/Lang';
import { box, richText, view } from '../../kit/display/layout';
import { fontSize, text } from '../../ui/theme';
import { PACKET_OF_MONEY } from './tables';

const Text = { LUCKY: 3396, PLAIN: 3398 };
export const GRAB_WIDTH = 350;

const PositionRedpacketItemUI = view(
  'ui.modules.Daily.PositionRedpacketItemUI',
  box({ width: GRAB_WIDTH, height: 34 }, [
    richText({ name: 'lb_name', ...text.body, fontSize: fontSize.small, y: 8, width: GRAB_WIDTH }),
  ]),
);

export interface Grab {
  readonly name: string;
  readonly amount: number;
  /** `type` of the packet's kind. */
  readonly type: number;
  readonly isLucky: boolean;
}

/** A line of who has grabbed how much. */
export class PositionRender extends PositionRedpacketItemUI {
  private _grab: Grab | undefined;

  get dataSource(): Grab | undefined {
    return this._grab;
  }
  set dataSource(grab: Grab | undefined) {
    this._grab = grab;
    this.visible = !!grab;
    if (!grab) return;
    const line = grab.isLucky ? Text.LUCKY : Text.PLAIN;
    const money = Lang.get(grab.type === PACKET_OF_MONEY ? TEXT_BOUND_MONEY : TEXT_GOLD);
    this.lb_name.html = Lang.getSafe(line, playerText(grab.name, '*'), grab.amount, money);
  }
}
