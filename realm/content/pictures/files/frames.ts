/*
 * Lists bars, notices, panels and window grounds by file path, each made by sized from a width, a
 * height and a callback that draws with the shared parts. The callbacks take their measures from
 * sized, so a change of the numbers in front reaches the drawing as well.
 */
import { fill, spark, trough } from '../parts/bars';
import { row, veil } from '../parts/cells';
import { innerPanel, windowFrame } from '../parts/frames';
import { sized } from '../parts/makers';
import { star } from '../parts/marks';
import { moduleGround } from '../parts/moduleFrame';
import type { Pictures } from '../Picture';

/**
 * Troughs and fills go in pairs whose sizes depend on each other: 124 by 10 centred in 130 by 16
 * leaves 3 pixels on every side, and 70 by 6 in 82 by 8 leaves 6 at the ends and 1 above and
 * below.
 */
export const pictures: Pictures = {
  'assets/ui/module/common/img_boom.png': sized(64, 64, (g, w, h) => {
    // The spark goes first, as the star lies on top of it.
    spark(g, w, h);
    star(g, w, h, true);
  }),
  'bigImage/Common/operationtip.png': sized(600, 30, (g, w, h) => veil(g, w, h), [8, 200, 8, 200]),
  // The notices run across the menu's words.
  'bigImage/Common/Fontbg.png': sized(750, 34, (g, w, h) => veil(g, w, h, '#0a0605', 0.95)),
  'bigImage/Common/xuetiaoditu.png': sized(82, 8, trough),
  'bigImage/Common/xuetiao.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#4fc35a')),
  'bigImage/Common/xuetiao02.png': sized(70, 6, (g, w, h) => fill(g, w, h, '#e0402c')),
  // Tinted by how much is left.
  'bigImage/Common/ownHealthGround.png': sized(130, 16, trough),
  'bigImage/Common/ownHealth.png': sized(124, 10, (g, w, h) => fill(g, w, h, '#ffffff')),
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
