import type { RichText } from '../../src/kit/display/RichText';
import type { Player } from '../Player';

/** Clicks on these very words, such as a link in the middle of a line, of a rich text inside `within`. */
export async function clickWords(player: Player, within: string, words: string) {
  const path = `${within} > "${words}"`;
  const middle = await player.see(path);
  const { x, y } = await player.page.evaluate(
    ([path, words]) => {
      const text = eyes.all(path)[0] as RichText;
      const found = { x: 0, y: 0 };
      text['eachPiece']((piece, x, y, line) => {
        if (!piece.text.includes(words)) return;
        found.x = x + (piece.width - text.width) / 2;
        found.y = y + (line.height - text.height) / 2;
      });
      return found;
    },
    [path, words],
  );
  await player.page.mouse.click(middle.x + x, middle.y + y);
}
