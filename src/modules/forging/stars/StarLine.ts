/*
 * Shows one attribute, grey or not, with an optional picture to the right of its value.
 */
import type { Attribute } from '../../../core/attributes/AttributeModel';
import { Image } from '../../../kit/display/Image';
import { View } from '../../../kit/display/View';
import { ECAttributeItemRender } from '../../../ui/cells/ECAttributeItemRender';
import { gap } from '../../../ui/theme';

export interface StarLineData {
  readonly attribute: Attribute;
  readonly isGrey: boolean;
  /** A picture behind the value. */
  readonly mark?: string;
}

/** The attribute that one star has of its own. */
export class StarLine extends View {
  private readonly _line = this.addChild(new ECAttributeItemRender());
  private readonly _mark = this.addChild(Object.assign(new Image(), { name: 'img_mark', centerY: 0 }));

  constructor() {
    super();
    this.size(190, this._line.height);
  }

  set dataSource(data: StarLineData | undefined) {
    // Without data the former content stays.
    if (!data) return;
    const { _line: line, _mark: mark } = this;
    line.dataSource = [data.attribute, data.isGrey];
    // Assigned even without a mark, or the picture of the former data would remain.
    mark.skin = data.mark ?? '';
    // Measured after the line has its new data, as the value's width depends on its text.
    mark.x = line.lb_value.x + line.lb_value.width + gap.item;
  }
}
