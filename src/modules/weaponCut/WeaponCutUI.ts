/*
 * Builds the two pages on which weapon cutting and bones are raised. Both start from `page`, which
 * takes only the ground and the slogan and sets out the figure, grade line, raise panel and stars.
 * Each view then adds its own parts in the room left between them.
 */
import { box, fontClip, image, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raisePanel, raiseStage } from '../../ui/frame/raisePage';
import { gap } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { lineup } from '../../ui/widgets/Lineup';
import { skillSlots } from '../../ui/widgets/SkillSlots';
import { starRow } from '../../ui/widgets/StarRow';

/**
 * The sheet holds ten digits and a point, so a sign or a percent mark has no glyph here.
 */
const digits = { skin: 'WeaponCut/shuzi.png', sheet: '0123456789.' } as const;

const page = (ground: string, slogan: string) =>
  box(pageSize, [
    raiseStage(ground),
    image({ skin: slogan, x: gap.wide, centerY: -20 }),
    figureBox({ name: 'figure', ...raiseAreas.figure }),
    lineup({ name: 'box_jie', x: 490, y: gap.wide }, [
      fontClip({ name: 'fc_jie', ...digits, value: 0 }),
      image({ skin: 'Common/jie.png' }),
    ]),
    raisePanel('升 级'),
    box({ ...raiseAreas.extra, name: 'box_stars', y: 350, height: 100 }, [
      raiseHeading('星级提升'),
      starRow({ name: 'stars', centerX: 0, y: 52 }),
    ]),
  ]);

/**
 * `y` and `height` follow the spread so that they override the shared area: it runs from 190 to
 * 340, ten above the star box at 350.
 */
const middle = { ...raiseAreas.extra, y: 190, height: 150 } as const;

/**
 * `box_kill` starts hidden, so its number shows only once `visible` is set.
 */
export const WeaponCutUI = view(
  'ui.modules.Equipment.WeaponCutUI',
  box(pageSize, [
    page('bigImage/WeaponCut/bg.jpg', 'bigImage/WeaponCut/adFont02.png'),
    box({ y: 462, width: raiseAreas.stage.width }, [
      lineup({ name: 'box_kill', centerX: 0, visible: false }, [
        image({ skin: 'WeaponCut/BuffFont01.png' }),
        fontClip({ name: 'fc_2', ...digits, value: 0 }),
        image({ skin: 'WeaponCut/BuffFont02.png' }),
      ]),
    ]),
    box(middle, [raiseHeading('神兵技能'), skillSlots({ name: 'skills', centerX: 0, y: 46 })]),
  ]),
);

/**
 * Has no `box_kill`, `fc_2` or `skills`, so code that serves both views must not count on them.
 */
export const BoneUI = view(
  'ui.modules.Equipment.BoneUI',
  box(pageSize, [
    page('bigImage/WeaponCut/boneBg.jpg', 'bigImage/WeaponCut/adFont01.png'),
    image({ skin: 'WeaponCut/boneMotto.png', x: middle.x, y: middle.y + gap.item }),
  ]),
);
