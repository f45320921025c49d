/*
 * Lays out the knife soul page: the stage with the effect and the level, the button for the suits,
 * the souls to choose from, and the chance of success. Parts such as `cost`, `power` and
 * `attributes`, which the mediator also uses, are not named here but come with the shared `raise`
 * builders. The names are the mediator's fields, so a change of one must be made in both.
 */
import { box, button, fontClip, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseHeading, raiseHelp, raisePanel, raiseStage } from '../../ui/frame/raisePage';
import { color, gap, text } from '../../ui/theme';
import { lineup } from '../../ui/widgets/Lineup';
import { KnifeSoulRender } from './KnifeSoulRender';

const { stage, extra } = raiseAreas;
/**
 * Level and star share these digits; `drawChosen` sets their values.
 */
const digits = { skin: 'Common/num_gold.png', sheet: '0123456789+-', value: 0 } as const;

/**
 * In `list_skill` three tiles of 134 with gaps of 9 take 420.
 */
export const KnifeSoulUI = view(
  'ui.modules.KnifeSoul.KnifeSoulUI',
  box(pageSize, [
    raiseStage('bigImage/KnifeSoul/bg.jpg'),
    box({ ...stage, mouseThrough: true }, [
      box({ name: 'box_player', x: stage.width / 2, y: 270 }),
      lineup({ name: 'box_level', centerX: 0, y: 462 }, [
        fontClip({ name: 'fc_lvnum', ...digits }),
        image({ skin: 'KnifeSoul/LevelFont02.png' }),
        fontClip({ name: 'fc_lv', ...digits }),
        image({ skin: 'KnifeSoul/LevelFont01.png' }),
      ]),
      button({
        name: 'btn_suit',
        skin: 'KnifeSoul/suit.png',
        stateNum: 1,
        width: 80,
        height: 80,
        right: gap.edge,
        y: gap.edge,
      }),
    ]),
    raiseHelp(),
    raisePanel('升 级'),
    box({ ...extra, y: 190, height: 260 }, [
      raiseHeading('选择刀魂'),
      list({
        name: 'list_skill',
        cell: KnifeSoulRender,
        y: 60,
        width: extra.width,
        height: 160,
        repeatX: 3,
        spaceX: 9,
      }),
    ]),
    box({ name: 'box_probability', x: 630, y: 502 }, [
      label({ text: '成功率：', ...text.caption }),
      label({ name: 'lb_probability', ...text.value, color: color.enough, x: 78 }),
    ]),
  ]),
);
