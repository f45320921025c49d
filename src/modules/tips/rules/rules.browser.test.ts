/*
 * Tests the window of rules in a browser, from the help button down to the measures of the layout.
 * The tests share one stage, one faked table of tips and the window itself, which each reaches
 * through AppModule.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { provideModels } from '../../../core/ModelFacade';
import { dialogs } from '../../../kit/display/DialogManager';
import { Label } from '../../../kit/display/Label';
import { Node } from '../../../kit/display/Node';
import { testStage } from '../../../kit/testing/stage';
import { AppModule } from '../../../ui/AppModule';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { hideModuleFuncTip } from '../spare/openers';
import { tipTables } from '../tables';
import { TipManager } from '../TipManager';
import { ModuleFuncTipMediator } from './ModuleFuncTipMediator';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  provideModels({ tips: TipManager });
  // The first text holds a backslash and an "n", the mark at which the window splits lines, and no
  // real line break.
  Object.defineProperty(tipTables, 'tips', {
    value: { 7: { content: 'one\\ntwo' }, 8: { content: '{a} and {b}' } },
  });
});

const show = (text: string, isHtml = false) =>
  AppModule.getInstance().showView(ModuleFuncTipMediator, { text, isHtml })!.getView();
const ui = () => AppModule.getInstance().fetchView(ModuleFuncTipMediator)!.getView();
const cells = () => ui().panel_lines.content.children.filter((cell) => cell instanceof Label);
const lines = () => cells().map(({ text }) => text);

test('a help button shows its rules, and the next rules take their place', async () => {
  const button = new Node();
  new HelpNotesHandle(button, 7);
  button.event('click');
  await expect.poll(lines).toEqual(['one', 'two']);
  // The values fill the placeholders in order, and "<1>" must come through as plain text, not as
  // markup.
  TipManager.instance.showModuleFuncTip(8, ['<1>', 2]);
  await expect.poll(lines).toEqual(['<1> and 2']);
  // One dialog in all: the second text reuses the open window instead of stacking another.
  expect([dialogs.all.length, dialogs.maskAlpha]).toEqual([1, 0.8]);
  hideModuleFuncTip();
  await vi.waitFor(() => expect(dialogs.all).toEqual([]));
  expect(dialogs.maskAlpha).toBe(dialogs.popupBgAlpha);
});

test('lines stack without gaps, and the bar shows when they need more room than eight', () => {
  const hasBar = (text: string) => show(text).panel_lines.vScrollBar.visible;
  // Eight lines of 22 just fill the panel's 176, and a ninth makes 198.
  expect([8, 9].map((count) => hasBar(Array(count).fill('line').join('\\n')))).toEqual([false, true]);
  // Real line breaks don't split, so this is one very tall cell and "last". Two cells are enough
  // for the bar, since height counts and not their number.
  expect(hasBar(`${'a\n'.repeat(12)}\\nlast`)).toBe(true);
  const [tall, last] = cells();
  expect([last.text, last.y]).toEqual(['last', tall.height]);
  // An empty text returns before the old cells are destroyed, so the same two must still be there.
  show('');
  expect(cells()).toEqual([tall, last]);
});

// Text height, window height, ground height. 148 is the limit up to which the layout's size stays;
// 200 gives 200 + 128 and 200 + 8.
test.each([
  [148, 262, 184],
  [200, 328, 208],
])(
  'a rich text %i high makes the window %i high, and plain lines shrink it again',
  (height, window, ground) => {
    // Shown first only to get hold of the view; the second show then measures the mocked height.
    const view = show('text', true);
    vi.spyOn(view.html_desc, 'textHeight', 'get').mockReturnValue(height);
    show('text', true);
    expect([view.height, view.img_decbg.height]).toEqual([window, ground]);
    expect(show('line').height).toBe(262);
  },
);
