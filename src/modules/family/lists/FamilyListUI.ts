/*
 * Lays out the guild list page: six rows of the directory, the player's own guild beneath them and
 * the details of the chosen guild on the right.
 */
import { box, image, label, view } from '../../../kit/display/layout';
import { color, gap, text } from '../../../ui/theme';
import { cell, subPage, whole } from '../look';
import { familyDetails, familyList } from './familyDirectory';
import { familyColumns, familyRow } from './FamilyListItem1UI';

/**
 * The own row reuses the list's columns and left edge, so its values stand under the same titles.
 * It ends at 464 + 54 = 518, within the page's 534. The details get 0 as `foot`, as no buttons lie
 * below them.
 */
export const FamilyListUI = view(
  'ui.modules.Family.FamilyListUI',
  box(subPage, [
    familyList(6),
    label({ ...text.caption, text: '我的宗门', x: 2 * gap.edge, y: 436 }),
    box({ x: gap.edge, y: 464, ...familyRow }, [
      image({ skin: 'Common/rowLight.png', ...whole }),
      cell('lb_myFmName', familyColumns[0], color.bright),
      cell('lb_myPresident', familyColumns[1]),
      cell('lb_myFmLv', familyColumns[2]),
      cell('lb_myFmPower', familyColumns[3]),
      cell('lb_myFmCount', familyColumns[4]),
    ]),
    familyDetails(subPage.height, 0),
  ]),
);
