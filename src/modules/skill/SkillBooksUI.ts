/*
 * Lays out the page of the skill books: four places in a row, and below them a panel with the
 * scrolling list of the books he has. note_none shares the list's area and is shown in its stead
 * when there are no books.
 */
import { box, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { BOOK_PLACE, BookPlace, HELD_BOOK, HeldBookCell } from './bookRows';

const top = BOOK_PLACE.height + gap.item;
/**
 * Takes whatever height the row of places leaves.
 */
const panel = { y: top, width: pageSize.width, height: pageSize.height - top } as const;
/**
 * Two cells and the gap between them, with 12 to spare; list and note both use it and so stay
 * aligned.
 */
const shelf = { x: gap.edge, y: top + 48, width: 2 * HELD_BOOK.width + gap.item + 12 } as const;

export const SkillBooksUI = view(
  'ui.modules.skill.SkillBooksUI',
  box(pageSize, [
    list({
      name: 'list_places',
      cell: BookPlace,
      width: pageSize.width,
      height: BOOK_PLACE.height,
      repeatX: 4,
      spaceX: 9,
    }),
    image({ skin: 'Common/panel.png', ...panel }),
    label({ ...text.heading, text: '所有秘籍', x: gap.wide, y: top + 14 }),
    label({ ...text.hint, text: '同类秘籍只能佩戴一本，换下的回到背包', right: gap.wide, y: top + 16 }),
    list({
      name: 'list_held',
      cell: HeldBookCell,
      ...shelf,
      height: 250,
      repeatX: 2,
      spaceX: gap.item,
      spaceY: gap.item,
      scrollBarSkin: 'Common/vscroll.png',
      selectEnable: false,
    }),
    emptyNote({
      name: 'note_none',
      ...shelf,
      height: 250,
      text: '还没有秘籍',
      goLabel: '前往商城',
    }),
  ]),
);
