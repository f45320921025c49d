// What the two bars of bosses have in common. The bar is as long as the stage lets it be.
import { button, image, label } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';

const HEAD = 58;
/** From here on to the right stands what is told of him. */
export const besideHead = 70;

export const bossBar = { left: besideHead - 2, right: 6, y: 31, height: 20 } as const;
export const bossHead = { x: 6, y: 6, width: HEAD, height: HEAD } as const;
export const bossName = {
  ...text.overlay,
  fontSize: fontSize.body,
  color: color.bright,
  bold: true,
  x: besideHead,
  y: 5,
};

export const bossGround = image({ skin: 'PlayerBlood/bossPlate.png', left: 34, right: 0, y: 2, height: 54 });
export const bossTrough = image({
  skin: 'Common/barBg.png',
  left: bossBar.left - 3,
  right: bossBar.right - 3,
  y: bossBar.y - 3,
  height: bossBar.height + 6,
});
export const bossRing = image({ skin: 'PlayerBlood/bossRing.png', x: -3, y: -3, width: 76, height: 76 });
export const bossLevel = label({ name: 'lb_lv', ...text.overlay, y: 64, width: 70, align: 'center' });
export const bossHealth = label({
  name: 'lb_num',
  ...text.overlay,
  ...bossBar,
  align: 'center',
  valign: 'middle',
});
export const bossClose = button({
  name: 'btn_close',
  skin: 'Common/btn_close.png',
  right: -4,
  y: -10,
  width: gap.thumb,
  height: gap.thumb,
});
