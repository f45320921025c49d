import { box, label, view } from '../../kit/display/layout';
import { fontSize } from '../theme';

/** A row with the name of an attribute and its value. */
export const AttributeItemUI = view(
  'ui.AttributeItemUI',
  box({ width: 225, height: 22 }, [
    label({
      name: 'lb_name',
      text: '生命恢复：',
      height: 22,
      valign: 'middle',
      fontSize: fontSize.small,
      color: '#c7baaa',
      stroke: 2,
    }),
    label({
      name: 'lb_value',
      text: '798110',
      x: 90,
      height: 22,
      valign: 'middle',
      fontSize: fontSize.small,
      color: '#f2ceaa',
      stroke: 2,
    }),
  ]),
);
