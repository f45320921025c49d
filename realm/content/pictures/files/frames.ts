import { engrave } from '../paint/lettering';
import { fill, spark, trough } from '../parts/bars';
import { row, veil } from '../parts/cells';
import { innerPanel, paperPanel, titlePlate, windowFrame } from '../parts/frames';
import { plate, sized } from '../parts/makers';
import { star } from '../parts/marks';
import { moduleGround } from '../parts/moduleFrame';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'assets/ui/module/common/img_boom.png': sized(64, 64, (g, w, h) => {
    spark(g, w, h);
    star(g, w, h, true);
  }),
  ...Object.fromEntries(
    ['#8a5c14', '#5c6470', '#6a4024', '#2b1d17'].map((tint, i) => [
      `assets/ui/module/common/ListBg0${i + 1}.png`,
      sized(420, 52, (g, w, h) => row(g, w, h, { tint, strong: i < 3 })),
    ]),
  ),
  'bigImage/Common/ditu02.png': sized(900, 600, (g, w, h) => windowFrame(g, w, h), [90, 90, 90, 90]),
  'bigImage/Common/ditu02_s.png': sized(480, 320, (g, w, h) => windowFrame(g, w, h), [80, 80, 80, 80]),
  'bigImage/Common/bg01.png': sized(560, 600, (g, w, h) => windowFrame(g, w, h), [90, 90, 90, 90]),
  'bigImage/Common/bg02.png': sized(560, 600, (g, w, h) => paperPanel(g, w, h), [40, 40, 40, 40]),
  'bigImage/Common/tongyongdi.png': sized(120, 120, (g, w, h) => innerPanel(g, w, h), [24, 24, 24, 24]),
  'bigImage/Common/operationtip.png': sized(600, 30, (g, w, h) => veil(g, w, h), [8, 200, 8, 200]),
  // The notices run across the menu's words.
  'bigImage/Common/Fontbg.png': sized(750, 34, (g, w, h) => veil(g, w, h, '#0a0605', 0.95)),
  'bigImage/Common/shuxingdi02.png': sized(240, 33, (g, w, h) => veil(g, w, h, '#4a2c1e', 0.6, false)),
  'bigImage/Common/biaotidi01.png': sized(420, 70, titlePlate),
  'bigImage/Common/xuetiaoditu.png': sized(82, 8, trough),
  'bigImage/Common/xuetiao.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#4fc35a')),
  'bigImage/Common/xuetiao02.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#e0402c')),
  'bigImage/FrameBg02.png': sized(60, 60, (g, w, h) => innerPanel(g, w, h, { alpha: 1 }), [10, 10, 10, 10]),
  'bigImage/GameMain/SubmenuBg.png': sized(
    120,
    90,
    (g, w, h) => innerPanel(g, w, h, { alpha: 0.86 }),
    [20, 20, 20, 20],
  ),
  'bigImage/Buff/bg.png': sized(
    330,
    300,
    (g, w, h) => innerPanel(g, w, h, { alpha: 0.92 }),
    [24, 24, 24, 24],
  ),
  'bigImage/Buff/listbg.png': sized(310, 76, (g, w, h) => row(g, w, h), [14, 14, 14, 14]),
  'bigImage/LoginGame/bg_serverlist.png': sized(
    240,
    230,
    (g, w, h) => windowFrame(g, w, h),
    [90, 90, 90, 90],
  ),
  'bigImage/ButtonTitle/btn_red01.png': plate(180, 60, 'red', '', 2),
  'bigImage/prevLoad/ClickClose.png': sized(260, 30, (g, w, h) => {
    veil(g, w, h);
    engrave(g, { text: '点击任意位置关闭', x: w / 2, y: h / 2, size: 18, face: 'serif' });
  }),
  'assets/ui/module/noticeButton/Addbg.png': sized(60, 20, (g, w, h) => veil(g, w, h, '#0a0605', 0.8, false)),
  // The shared frame of tabbed windows
  'assets/ui/commonModule/frame.png': sized(
    1240,
    684,
    (g, w, h) => moduleGround(g, w, h),
    [100, 100, 100, 100],
  ),
  'assets/ui/commonModule/frameZhuansheng.png': sized(1110, 684, (g, w, h) => moduleGround(g, w, h, 1)),
};
