/*
 * Registers the specials feature with its menu entry and tab, a link to its window, and one text.
 */
import { NewTehui } from '../../../../src/modules/newTehui/terms';
import { texts } from '../rows';
import { links, system } from '../systems';

/**
 * Serves as feature id and as link key alike.
 */
const ID_SPECIALS = 29_122;

export default [
  ...system({
    id: ID_SPECIALS,
    name: '特惠',
    level: 36,
    icon: 'specials',
    window: NewTehui,
    menu: { place: 'top', lines: 2, sort: 943 },
    popup: 'none',
    tabs: [{ id: 29_123, name: '特惠礼包' }],
  }),
  links({
    [ID_SPECIALS]: { name: '特惠礼包', icon: 'specials', system: ID_SPECIALS, opens: [NewTehui, 1] },
  }),
  texts({ 3345: '长期有效' }),
];
