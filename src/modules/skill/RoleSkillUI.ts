/*
 * Lays out a page of the skill window: the list of skills on the left, and on the right a sheet
 * with banner, description, a middle part and the cost button. The middle part holds box_learn and
 * list_branches at the same spot, so a page has to hide the one that it doesn't use. The mediators
 * reach the parts by the names given here; a changed name has to be changed there too.
 */
import { box, image, label, list, richText, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { costRow } from '../../ui/widgets/CostRow';
import { BranchItem } from './BranchItem';
import { RoleSkillItem } from './RoleSkillItem';

/**
 * Starts 8 to the right of the list, which is 308 wide.
 */
const sheet = { x: 316, width: 735 } as const;
/**
 * Shared by box_learn and list_branches, which therefore lie on top of each other, 12 below the
 * banner's 220.
 */
const body = { x: gap.edge, y: 232, width: sheet.width - 2 * gap.edge } as const;

/**
 * A caption with its value below it. Columns are 177 apart and 172 wide, so the fourth ends at 3 *
 * 177 + 172 = 703. The const type parameter keeps the name a literal type instead of widening it
 * to string.
 */
const fact = <const N extends string>(name: N, caption: string, column: number) =>
  box({ x: column * 177, width: 172, height: 84 }, [
    image({ skin: 'Common/row.png', width: 172, height: 84 }),
    label({ ...text.caption, text: caption, y: 12, width: 172, align: 'center' }),
    label({ name, ...text.heading, y: 42, width: 172, align: 'center' }),
  ]);

/** Both pages: they differ in the box below the skill's banner. */
export const RoleSkillUI = view(
  'ui.modules.skill.RoleSkillUI',
  box(pageSize, [
    list({
      name: 'list_skills',
      cell: RoleSkillItem,
      width: 308,
      height: pageSize.height,
      repeatX: 1,
      spaceY: gap.item,
    }),
    box({ ...sheet, height: pageSize.height }, [
      image({ skin: 'Common/panel.png', width: sheet.width, height: pageSize.height }),
      image({ name: 'img_banner', width: sheet.width, height: 220 }),
      image({ skin: 'RoleSkill/setting.png', x: 20, y: 10 }),
      image({ name: 'img_icon', x: 72, y: 62, width: 96, height: 96 }),
      label({ name: 'lb_name', ...text.title, fontSize: fontSize.huge, x: 240, y: 36 }),
      richText({
        name: 'html_desc',
        ...text.overlay,
        fontSize: fontSize.body,
        x: 240,
        y: 100,
        width: 450,
        wordWrap: true,
        leading: gap.item,
      }),
      box({ name: 'box_learn', ...body }, [
        fact('lb_mana', '内力消耗', 0),
        fact('lb_cd', '冷却时间', 1),
        fact('lb_reach', '攻击距离', 2),
        fact('lb_level', '所需等级', 3),
        box({ name: 'box_growth', y: 96, width: body.width }, [
          image({ skin: 'Common/band.png', centerX: 0, width: 300, height: 32 }),
          label({ ...text.value, text: '激活后可修炼', y: 5, width: body.width, align: 'center' }),
          label({ name: 'lb_branches', ...text.body, x: 234, y: 42, leading: 10 }),
        ]),
      ]),
      list({ name: 'list_branches', cell: BranchItem, ...body, height: 236, repeatX: 3, spaceX: gap.item }),
      image({ skin: 'Common/line.png', x: gap.edge, y: 470, width: body.width }),
      label({ name: 'lb_hint', ...text.caption, x: gap.wide, y: 514 }),
      costRow({ name: 'cost', label: '激 活', right: gap.wide, bottom: gap.item }),
      label({ name: 'lb_done', ...text.title, color: color.enough, right: 48, y: 508 }),
    ]),
  ]),
);
