import { box, image, richText, view } from '../../../kit/display/layout';
import { color, gap } from '../../../ui/theme';
import { BODY, tipText } from './tipLayout';

const BAND = 26;

const TipSectionUI = view(
  'ui.tips.TipSectionUI',
  box({ width: BODY.width, height: BAND }, [
    image({
      name: 'img_band',
      skin: 'Tipscommon/fontBg01.png',
      left: gap.tight,
      right: gap.tight,
      height: BAND,
    }),
    richText({ name: 'lb_title', ...tipText, color: color.bright, x: gap.item + gap.tight, y: 5 }),
    richText({
      name: 'lb_txt',
      ...tipText,
      x: BODY.textX,
      width: BODY.textWidth,
      leading: 6,
      wordWrap: true,
    }),
  ]),
);

export interface SectionText {
  /** Without one there is no band. */
  readonly title?: string;
  readonly lines: readonly string[];
}

/** A part of a tooltip's text: a heading on a band, and lines of rich text. It is as high as they are. */
export class TipSection extends TipSectionUI {
  /** Hides it without a text. */
  show(part: SectionText | undefined) {
    this.visible = !!part;
    if (!part) return;
    const { title = '', lines } = part;
    this.img_band.visible = !!title;
    this.lb_title.html = title;
    this.lb_txt.html = lines.join('<br>');
    this.lb_txt.y = title ? BAND + gap.item : 0;
    this.height = this.lb_txt.y + this.lb_txt.textHeight;
  }
}
