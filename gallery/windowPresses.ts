// Tests of what the buttons of windows do.
import { expect, onTestFinished, test, vi } from 'vitest';
import { GameEnum } from '../src/core/GameEnum';
import { Global } from '../src/core/Global';
import { Node } from '../src/kit/display/Node';
import { layers } from '../src/ui/layers';
import { UIEnum } from '../src/ui/UIEnum';
import { nameOf, type Opening, openings, pressAll } from './pressed';
import { fillHands } from './samplePlayer';
import { turnAnswers } from './spokenRealm';
import { settled } from './waiting';
import { hideSample } from './windowSamples';
import {
  allSamples,
  asNow,
  forgetWindows,
  frames,
  isAsNoted,
  isLeftOut,
  openSample,
  opensAnyway,
  samples,
  turnPages,
} from './windowsAtNoon';
import { wordsOf } from './wordsOf';

/**
 * Each has been looked at by itself, so another look tells something only of a pop-up that is shown with something here, and
 * wasn't there.
 */
const isKnown = ({ name, data }: Opening) =>
  allSamples.some(([own, sample]) => {
    const { type, of = own, params } = sample;
    if (name !== (type ? nameOf(type) : of) || isLeftOut(sample)) return false;
    return params || !name.includes('_') || data.every((one) => one === undefined);
  });

/** What stands in all that was to open, and what its own buttons do. */
async function* opened(): AsyncGenerator<string> {
  // Grows while it is walked.
  for (const [name, opening] of openings) {
    if (isKnown(opening)) continue;
    const shown = opening.show();
    await frames();
    const window = shown();
    const view = window?.isShow && window.getView();
    if (view) {
      yield `${name}:`;
      for (const line of [...wordsOf(view), ...(await pressAll(view, settled))])
        yield line.replace(/^/gm, '  ');
    }
    window?.hide();
    await frames();
  }
}

// As the page of a realm for players says. Else the buffs would wait for a second tap.
vi.stubGlobal('obeysCommands', false);

/** They begin with what was chosen last, in whatever window. */
const REMEMBERING = ['CarnivalTarget', 'NewTehui', 'TurnplateActivity'];

test.for(samples.filter(([name]) => !REMEMBERING.includes(name)))(
  'the buttons of %s do what they did',
  async ([name, sample]) => {
    const press = async (andOpened = false) => {
      forgetWindows();
      openings.clear();
      const window = await openSample(name, sample);
      const found: string[] = [];
      for await (const view of turnPages(window)) found.push(...(await pressAll(view, settled)));
      if (andOpened) for await (const line of opened()) found.push(line);
      hideSample(window);
      await frames();
      return found;
    };
    const lines = await press(true);
    asNow.bringBack();
    fillHands();
    // It shows once in a page's life.
    const showsAgain = name !== UIEnum.CREATE_ROLE;
    const richLines = showsAgain && (await opensAnyway(name, sample)) ? await press() : [];
    asNow.bringBack();
    turnAnswers('other');
    onTestFinished(() => turnAnswers());
    const otherLines = showsAgain && (await opensAnyway(name, sample)) ? await press() : [];
    for (const [heading, others] of [
      ['With plenty of everything:', richLines],
      ['And in another state:', otherLines],
    ] as const) {
      // A list that has scrolled hands out its rows in another order.
      const news = others.filter((line) => !lines.includes(line)).sort();
      if (news.length) lines.push(heading, ...news.map((line) => line.replace(/^/gm, '  ')));
    }
    await isAsNoted(`presses/${name}.txt`, lines, `A button of ${name} does something else.`);
  },
);

test('a press is told, and leads nowhere', async () => {
  const view = layers.layUiContainer.addChild(new Node());
  const [{ assist }, closed] = [Global.model, vi.fn()];
  const button = Object.assign(new Node(), { name: 'btn_go', width: 50, height: 50 });
  view.addChild(button).on('click', view, () => assist.toLink(GameEnum.LINK_ID_TOP_UP) && closed());
  const grey = Object.assign(new Node(), { name: 'btn_grey', y: 60, width: 50, height: 50, disabled: true });
  view.addChild(grey).on('click', view, closed);
  expect(await pressAll(view, settled)).toEqual([`btn_go: leads to ${GameEnum.LINK_ID_TOP_UP}`]);
  expect(closed).toHaveBeenCalledOnce();
});
