/*
 * Lays out the gem page in three columns: the kinds of equipment, the stage with its four holes,
 * and the right-hand panel. It holds no behaviour; GemMediator finds the nodes by their names,
 * fills them and sets their handlers. The three parts of the right-hand panel lie on the same
 * spot, and two start hidden, so whoever shows one must hide the others.
 */
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { attributeTable } from '../../ui/widgets/AttributeTable';
import { mainButton } from '../../ui/widgets/controls';
import { GemChoice } from './GemChoice';
import { GemHole, HOLE } from './GemHole';
import { GemPanel } from './GemPanel';
import { GemPlaceItem, KIND_CELL } from './GemPlaceItem';
import { GEM_ROW, GemAttrItem } from './gemRows';
import { BAND, GEM_PANEL, panelHeading } from './panelParts';

const STAGE = { width: 375, height: pageSize.height } as const;
/**
 * The point that the holes surround, within the stage. The picture of the kind is centred on it
 * too: it starts 85 above and is 170 high.
 */
const MIDDLE = { x: STAGE.width / 2, y: 272 };
/** From the middle to a hole's, across and down. */
const REACH = { x: 122, y: 132 };

/**
 * Takes -1 or 1 for each direction and turns the hole's centre into its top left corner. For hole0
 * the centre is 187.5 - 122 = 65.5 across and 272 - 132 = 140 down. The literal type of the name
 * is kept.
 */
const hole = <const N extends string>(name: N, across: number, down: number) =>
  embed(GemHole, {
    name,
    x: MIDDLE.x + across * REACH.x - HOLE.width / 2,
    y: MIDDLE.y + down * REACH.y - HOLE.height / 2,
  });

export const GemMediatorUI = view(
  'ui.modules.Gem.GemMediatorUI',
  box({ ...pageSize, mouseEnabled: true }, [
    list({
      name: 'equipList',
      cell: GemPlaceItem,
      width: KIND_CELL.width,
      height: pageSize.height,
      spaceY: gap.tight,
    }),
    box({ x: KIND_CELL.width + gap.item, ...STAGE }, [
      image({ skin: 'bigImage/Gem/stage.jpg', ...STAGE }),
      label({ name: 'lb_kind', ...text.title, centerX: 0, y: gap.wide }),
      image({ name: 'img_kind', centerX: 0, y: MIDDLE.y - 85, width: 170, height: 170 }),
      hole('hole0', -1, -1),
      hole('hole1', 1, -1),
      hole('hole2', -1, 1),
      hole('hole3', 1, 1),
      mainButton({ name: 'btn_inset', singleClick: true, label: '一键镶嵌', centerX: 0, bottom: gap.wide }),
    ]),
    box({ right: 0, ...GEM_PANEL }, [
      image({ skin: 'Common/panel.png', ...GEM_PANEL }),
      box({ name: 'attrSp', ...GEM_PANEL }, [
        panelHeading('镶嵌孔位'),
        list({
          name: 'gemAttrList',
          cell: GemAttrItem,
          x: gap.edge,
          y: 60,
          width: GEM_ROW.width,
          height: 4 * (GEM_ROW.height + gap.tight),
          spaceY: gap.tight,
          selectEnable: false,
        }),
        panelHeading('本件加成', 388),
        attributeTable({ name: 'sums', x: BAND.x, y: 428, width: BAND.width }),
        label({ name: 'lb_noSums', text: '镶嵌宝石即可提升属性', ...text.hint, centerX: 0, y: 490 }),
      ]),
      embed(GemPanel, { name: 'selectGemSp', visible: false }),
      embed(GemChoice, { name: 'tipSp', visible: false }),
    ]),
  ]),
);
