/*
 * Lays out the log's dialog: a picture on the left and, on the right, a panel with a heading and
 * the list of events.
 */
import { box, dialog, image, list } from '../../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { heading, whole } from '../look';
import { FamilyEventItemRender } from './FamilyEventItemRender';

const { top, side, bottom } = dialogInset;

/**
 * The list starts at y 58 to clear the heading, and its height of 340 shows eleven rows of 30 and
 * part of a twelfth.
 */
export const FamilyEventUI = dialog(
  'ui.modules.Family.FamilyEventUI',
  box({ width: 840, height: 500 }, [
    dialogFrame('Family/eventTitle.png'),
    image({ skin: 'Family/chronicle.png', x: side, y: top }),
    box({ right: side, top, bottom, width: 566 }, [
      image({ skin: 'Common/panel.png', ...whole }),
      heading('近来大事', 14),
      list({
        name: 'list_1',
        cell: FamilyEventItemRender,
        x: 8,
        y: 58,
        width: 550,
        height: 340,
        repeatX: 1,
        selectEnable: false,
      }),
    ]),
  ]),
);
