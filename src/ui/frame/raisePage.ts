// The two halves of a page on which something is raised. A page adds what is its own:
//
//     box(pageSize, [
//       raiseStage(stageSkin),
//       figureBox({ name: 'figure', ...raiseAreas.figure }),
//       raisePanel('进 阶'),
//       box(raiseAreas.extra, [starRow({ name: 'stars', centerX: 0 }), skillSlots({ name: 'skills', centerX: 0, y: 44 })]),
//     ])
import { box, button, image, label } from '../../kit/display/layout';
import { gap, text } from '../theme';
import { attributeTable } from '../widgets/AttributeTable';
import { costRow } from '../widgets/CostRow';
import { powerPlate } from '../widgets/PowerPlate';

const HEIGHT = 580;
const STAGE = 591;
const PANEL = { x: STAGE + gap.item, width: 452, height: HEIGHT } as const;
const inner = { x: gap.edge, width: PANEL.width - 2 * gap.edge } as const;

/** Places on the page. */
export const raiseAreas = {
  /** The size of the painted ground. */
  stage: { width: STAGE, height: HEIGHT },
  /** Between the name and the power. */
  figure: { x: (STAGE - 440) / 2, y: 76, width: 440, height: 430 },
  /** Between five rows of attributes and the cost: for stars, a bar, skills. */
  extra: { x: PANEL.x + inner.x, y: 250, width: inner.width, height: 210 },
} as const;

/** A heading on a band, as wide as the panel's content. */
export const raiseHeading = (words: string, y = 0) =>
  box({ centerX: 0, y, width: inner.width, height: 32 }, [
    image({ skin: 'Common/band.png', width: inner.width, height: 32 }),
    label({ text: words, ...text.heading, centerX: 0, centerY: 0 }),
  ]);

/** The left half: a painted ground with `img_name` at its head and `power` at its foot. */
export const raiseStage = (ground: string) =>
  box({ name: 'box_stage', ...raiseAreas.stage }, [
    image({ name: 'img_stage', skin: ground, ...raiseAreas.stage }),
    image({ name: 'img_name', centerX: 0, y: gap.wide }),
    powerPlate({ name: 'power', centerX: 0, bottom: gap.wide }),
  ]);

/** The right half: `attributes` now and next, and at the foot `cost` with the main button, or `lb_full` at the top. */
export const raisePanel = (buttonLabel: string, buttonName = 'btn_level') =>
  box({ name: 'box_panel', ...PANEL }, [
    image({ skin: 'Common/panel.png', width: PANEL.width, height: HEIGHT }),
    raiseHeading('属性加成', gap.edge),
    attributeTable({ name: 'attributes', ...inner, y: 58 }),
    image({ skin: 'Common/line.png', ...inner, y: 460 }),
    costRow({ name: 'cost', label: buttonLabel, buttonName, right: gap.wide, bottom: gap.edge }),
    label({ name: 'lb_full', text: '已达最高阶', ...text.title, centerX: 0, y: 504, visible: false }),
  ]);

/** For a `HelpNotesHandle`; in the stage's corner. */
export const raiseHelp = () =>
  button({ name: 'btn_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge });
