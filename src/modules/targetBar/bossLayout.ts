// What the two bars of bosses have in common.
import { button, image, label } from '../../kit/display/layout';
import { color, fontSize, gap, text } from '../../ui/theme';

export const bossBar = { x: 90, y: 38, width: 350, height: 22 } as const;
export const bossHead = { x: 8, y: 8, width: 76, height: 76 } as const;
export const bossName = {
  ...text.overlay,
  fontSize: fontSize.body,
  color: color.bright,
  bold: true,
  x: 98,
  y: 10,
};

export const bossGround = image({ skin: 'PlayerBlood/bossPlate.png', x: 44, y: 4, width: 412, height: 64 });
export const bossTrough = image({
  skin: 'Common/barBg.png',
  x: bossBar.x - 3,
  y: bossBar.y - 3,
  width: bossBar.width + 6,
  height: bossBar.height + 6,
});
export const bossRing = image({ skin: 'PlayerBlood/bossRing.png', x: -4, y: -4, width: 100, height: 100 });
export const bossLevel = label({ name: 'lb_lv', ...text.overlay, y: 76, width: 92, align: 'center' });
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
  y: -6,
  width: gap.thumb,
  height: gap.thumb,
});
