/*
 * Lays out the entry page of the experience trial: a banner at the left and at the right a panel
 * with the stage, the activity points, the expected gain and the buttons. It holds only fixed
 * texts and places; ExpSettlementMediator finds the parts by their names and fills them.
 */
import { box, button, fontClip, image, label, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { STAGE_SHEET } from './stageNumeral';

/**
 * The banner's 620 and a gap of 8 give 628; 628 + 423 ends at 1051, like the hall's page with 294
 * + 757.
 */
const side = { x: 628, width: 423, height: pageSize.height } as const;
/**
 * As wide as the panel, so that a text of any length stays in its middle.
 */
const centred = { width: side.width, align: 'center' } as const;
const rule = (y: number) => image({ skin: 'Common/line.png', left: gap.edge, right: gap.edge, y });

/**
 * fc_level takes its glyphs from STAGE_SHEET, in whose characters stageNumeral writes; the two
 * have to match. lal_level fills 142 to 220 between two fixed words. lal_get_active is a label
 * used as a link, hence mouseEnabled.
 */
export const ExpSettlementUI = view(
  'ui.modules.CopyHall.ExpSettlementUI',
  box(pageSize, [
    image({ skin: 'ExpTrail/banner.png', width: 620, height: pageSize.height }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: gap.edge, y: gap.edge }),
    box(side, [
      image({ skin: 'Common/panel.png', width: side.width, height: side.height }),
      fontClip({ name: 'fc_level', skin: 'ExpTrail/stages.png', sheet: STAGE_SHEET, ...centred, y: 30 }),
      label({ name: 'lal_lv_title', ...text.caption, text: '达到', x: 102, y: 116 }),
      label({
        name: 'lal_level',
        ...text.value,
        color: color.enough,
        x: 142,
        y: 116,
        width: 78,
        align: 'center',
      }),
      label({ name: 'lal_next_con', ...text.caption, text: '开启下一层', x: 224, y: 116 }),
      rule(156),
      label({ ...text.caption, ...centred, text: '可用活跃度', y: 188 }),
      label({ name: 'lal_active', ...text.title, fontSize: fontSize.huge, ...centred, y: 220 }),
      label({
        name: 'lal_get_active',
        ...text.body,
        color: color.link,
        underline: true,
        text: '获取活跃度',
        centerX: 0,
        y: 268,
        height: gap.thumb,
        valign: 'middle',
        mouseEnabled: true,
      }),
      rule(324),
      label({ name: 'lbl_getexp', ...text.heading, color: color.enough, ...centred, y: 366 }),
      sideButton({ name: 'btn_activate', label: '提升效率', x: 36, bottom: 36 }),
      mainButton({ name: 'btn_enter', label: '进入试炼', right: 36, bottom: 36 }),
    ]),
  ]),
);
