/*
 * Runs the scan over a small made-up source and compares everything it finds, in the order of the
 * text.
 */
import { expect, test } from 'vitest';
import { requestsIn } from './requests';

test('a picture takes its size, states and control from the call that names it', () => {
  const found = requestsIn(`
    box({ width: 520, height: 535 }, [
      image({ skin: 'Bag/beibao.png', x: 180, width: 90, height: 40, sizeGrid: [4, 4, 4, 4] }),
      button({ name: 'btn', skin: 'Common/btn_close.png', labelPadding: [1, 2], states: 2 }),
      fontClip({ sheet: '0123456789', skin: "VIP/num.png", width: 30 }),
    ]);
    const state = open ? 'Common/open.png' : 'notAPicture.png';`);
  // The outer box's 520 x 535 must not leak into its children, and the last name is missing
  // because it has no folder before it.
  expect(found).toEqual([
    { path: 'Bag/beibao.png', control: 'image', w: 90, h: 40, sliced: true },
    { path: 'Common/btn_close.png', control: 'button', states: 2 },
    { path: 'VIP/num.png', control: 'fontClip', w: 30, sheet: '0123456789' },
    { path: 'Common/open.png', control: '' },
  ]);
});
