// Pieces of layouts that look the same in every window.
import type { ButtonProps } from '../../kit/display/Button';
import { box, button, image, textInput } from '../../kit/display/layout';
import type { NodeProps } from '../../kit/display/Node';
import { color, fontSize, gap, text } from '../theme';

const buttonLook: ButtonProps = {
  width: 156,
  height: 52,
  labelSize: fontSize.heading,
  labelColors: color.bright,
  labelBold: true,
  labelStroke: 3,
  labelStrokeColor: color.outline,
};

/** What a window is for. Beside another button it stands on the right. */
export const mainButton = <const P extends ButtonProps>(props: P) =>
  button({ ...buttonLook, skin: 'Common/btn_red.png', ...props });

/** Cancel, and whatever else matters less. */
export const sideButton = <const P extends ButtonProps>(props: P) =>
  button({ ...buttonLook, skin: 'Common/btn_blue.png', ...props });

/** A shortcut beside the other two, or the button on a red ground. */
export const goldButton = <const P extends ButtonProps>(props: P) =>
  button({ ...buttonLook, skin: 'Common/btn_yellow.png', ...props });

/** Beside a number: as many as he can have. */
export const mostButton = <const P extends ButtonProps>(props: P) =>
  button({
    ...buttonLook,
    skin: 'Common/btn_small_yellow.png',
    label: '最大',
    labelSize: fontSize.small,
    width: 62,
    height: 40,
    ...props,
  });

const key = { width: gap.thumb, height: gap.thumb } as const;

/** The box of a `UINumBar`, 224 wide: minus, the number, plus, and the most. */
export const stepper = <const P extends NodeProps>(props: P) =>
  box({ width: 224, height: gap.thumb, ...props }, [
    image({ skin: 'Common/input.png', x: 34, y: 4, width: 96, height: 36 }),
    textInput({
      name: 'lb_value',
      ...text.value,
      fontSize: fontSize.small,
      x: 38,
      y: 4,
      width: 88,
      height: 36,
      align: 'center',
      valign: 'middle',
      maxChars: 7,
    }),
    button({ name: 'btnLeft', skin: 'Common/btn_less.png', ...key }),
    button({ name: 'btnRight', skin: 'Common/btn_more.png', x: 120, ...key }),
    mostButton({ name: 'btnMax', x: 165, y: 2 }),
  ]);

const tabLook: ButtonProps = {
  ...buttonLook,
  skin: 'Common/tab.png',
  stateNum: 2,
  width: 130,
  height: gap.thumb,
  labelSize: fontSize.body,
};

/** A tab of a dialog that turns its pages by itself: set `selected`. */
export const tabButton = <const P extends ButtonProps>(props: P) => button({ ...tabLook, ...props });
