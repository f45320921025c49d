/*
 * Draws one line of the red packet record: the time in brackets, and beside it a wrapped text
 * saying who gave a packet or took how much. FamilyHongbaoMediator stacks these lines by the
 * height that show sets.
 */
import type { FamilyHongbaoRecordData } from '#proto/family';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { build, richText } from '../../../kit/display/layout';
import { Node } from '../../../kit/display/Node';
import { fontSize } from '../../../ui/theme';
import { HongbaoRecordType } from '../terms';

const TEXT_GIVEN = 3767;
const TEXT_TAKEN = 3768;
const GAP = 5;
const look = { fontSize: fontSize.small, leading: 8, color: '#ebe4ca' } as const;

/** Who has given a packet, or taken from one. It is as high as its text. */
export class FamilyHongbaoRecordItem extends Node {
  private readonly _time = this.addChild(build(richText(look)));
  private readonly _content = this.addChild(build(richText({ ...look, wordWrap: true })));

  show({ time, type, name, money }: FamilyHongbaoRecordData, width: number) {
    const { _time: clock, _content: content } = this;
    clock.html = `[${DateUtils.dateFormat('h:m', time)}]`;
    // Uses the measured clock, so its html must be set first. With a clock 40 wide in a line of
    // 276, the text starts at 45 and gets 231.
    content.x = clock.textWidth + GAP;
    content.width = width - content.x;
    // Any type other than TAKEN reads as given, and then no amount is shown.
    content.html =
      type === HongbaoRecordType.TAKEN
        ? Lang.getSafe(TEXT_TAKEN, name, money, Global.model.family.hongbaoMoneyName)
        : Lang.getSafe(TEXT_GIVEN, name);
    // Comes last, because width and text together decide how many lines the content wraps to.
    this.size(width, content.textHeight + GAP);
  }
}
