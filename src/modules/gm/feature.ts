/*
 * Makes the debug words known to the chat and registers the commands window, without loading the
 * code of either. debugWords is imported as a type only; a value import would pull its code in at
 * the start.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { ChatWord } from '../../ui/chatWords';
import { loadCode } from '../../ui/loadAtlases';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import type { debugWords } from './debugWords';

/** Their code comes with the first of them. */
const late = (word: keyof typeof debugWords): ChatWord => ({
  async run(param) {
    // If the load yields nothing, the word does nothing.
    const code = await loadCode(() => import('./debugWords'), 'the debug words');
    code?.debugWords[word](param);
  },
});

/**
 * Written out because the keys of a type do not exist at run time. "satisfies" rejects a word that
 * debugWords lacks, but does not notice one left out here, so a new word must be added in both
 * places.
 */
const words = [
  '@version',
  '@gm',
  '@debug',
  '@timers',
  '@events',
  '@windows',
  '@stage',
  '@resetSet',
  '@autoTask',
  '@changeMask',
  '@changedrawRect',
  '@blocks',
  '@keys',
  '@light',
] as const satisfies (keyof typeof debugWords)[];

export const chatWords: Contributions['chatWords'] = {
  ...Object.fromEntries(words.map((word) => [word, late(word)])),
  // Or he would walk back at once.
  '@teleport': { run: () => Global.model.autoPlay.stopAll(), isSent: true },
};

export const windows = {
  [UIEnum.GM_COMMAND]: async () => (await import('./GmCommandModule')).GmCommandModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
