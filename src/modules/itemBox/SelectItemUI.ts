import { box, image, view } from '../../kit/display/layout';

/** An item to choose: `box_icon` takes its cell, and the list frames the chosen one. */
export const SelectItemUI = view(
  'ui.SelectItemUI',
  box({ width: 71, height: 72 }, [
    box({ name: 'box_icon', x: 5, y: 5 }),
    image({
      name: 'selectBox',
      skin: 'Common/xuanzhong.png',
      sizeGrid: '20,20,20,20',
      width: 72,
      height: 72,
    }),
  ]),
);
