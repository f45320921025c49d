/*
 * Lays out a skill's tooltip: art and icon above, then name, level, distance and cooldown, and a
 * wrapped description below. The unnamed labels are fixed captions, while the named ones start
 * without text and have to be filled by whoever uses the view.
 */
import { box, image, label, richText, view } from '../../kit/display/layout';
import { fontSize, text } from '../../ui/theme';

const caption = { ...text.caption, fontSize: fontSize.small } as const;
const value = { ...text.value, fontSize: fontSize.small } as const;

/**
 * Each caption shares its y with its value, 54 and 76, so the two must move together. The 60 wide
 * icon at 42, 28 sits one pixel inside its 62 wide frame at 41, 27.
 */
export const SkillTipsUI = view(
  'ui.modules.tips.SkillTipsUI',
  box({ width: 342, height: 195, mouseEnabled: false }, [
    image({ name: 'img_bg', skin: 'prevLoad/TipBg.png', width: 342, height: 195 }),
    image({ name: 'img_phase', skin: 'bigImage/RoleSkill/tipHead.png', x: 5, y: 5, width: 330, height: 108 }),
    image({ name: 'img_item', skin: 'GameMain/Cell_01.png', x: 41, y: 27, width: 62, height: 62 }),
    image({ name: 'img_icon', x: 42, y: 28, width: 60, height: 60 }),
    label({ name: 'lb_skillname', ...text.heading, x: 124, y: 22 }),
    label({ name: 'lb_lv', ...value, right: 20, y: 27 }),
    label({ ...caption, text: '攻击距离：', x: 124, y: 54 }),
    label({ ...caption, text: '冷却时间：', x: 124, y: 76 }),
    label({ name: 'lb_dis', ...value, x: 210, y: 54 }),
    label({ name: 'lb_cd', ...value, x: 210, y: 76 }),
    richText({ name: 'html_desc', ...text.body, x: 41, y: 124, width: 260, wordWrap: true, leading: 4 }),
  ]),
);
