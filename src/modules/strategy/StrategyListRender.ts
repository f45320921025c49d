/*
 * A list cell that is a single button with a topic's name as its label. The label is also the
 * cell's only store of its topic, from which the getter reads it back.
 */
import { box, button, view } from '../../kit/display/layout';
import { color, fontSize } from '../../ui/theme';

const size = { width: 300, height: 58 } as const;

export const StrategyListUI = view(
  'ui.modules.Strategy.StrategyListUI',
  box(size, [
    button({
      name: 'btn_topic',
      skin: 'Strategy/topic.png',
      ...size,
      labelSize: fontSize.heading,
      labelColors: color.bright,
      labelBold: true,
      labelStroke: 3,
      labelStrokeColor: color.outline,
    }),
  ]),
);

/** The tab of a topic. */
export class StrategyListRender extends StrategyListUI {
  get dataSource(): string | undefined {
    return this.btn_topic.label;
  }
  set dataSource(topic: string | undefined) {
    // Only `undefined` hides the cell; an empty name would still show a blank tab.
    this.visible = topic !== undefined;
    this.btn_topic.label = topic ?? '';
  }
}
