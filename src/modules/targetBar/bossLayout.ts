// What the two bars of bosses have in common.
import { button, image, label } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';

export const bossBar = { x: 72, y: 25, width: 368, height: 20 } as const;
export const bossHead = { x: 6, y: 6, width: 58, height: 58 } as const;
export const bossName = {
  ...text.overlay,
  fontSize: fontSize.body,
  color: color.bright,
  bold: true,
  x: 78,
  y: 1,
};

export const bossGround = image({ skin: 'PlayerBlood/bossPlate.png', x: 34, y: -2, width: 422, height: 54 });
export const bossTrough = image({
  skin: 'Common/barBg.png',
  x: bossBar.x - 3,
  y: bossBar.y - 3,
  width: bossBar.width + 6,
  height: bossBar.height + 6,
});
export const bossRing = image({ skin: 'PlayerBlood/bossRing.png', x: -3, y: -3, width: 76, height: 76 });
export const bossLevel = label({ name: 'lb_lv', ...text.overlay, y: 54, width: 70, align: 'center' });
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
  right: -6,
  y: -14,
  width: gap.thumb,
  height: gap.thumb,
});
