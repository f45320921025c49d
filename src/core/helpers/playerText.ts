/** Of players and guilds, in characters. */
export const LONGEST_NAME = 8;

const NAME = new RegExp(`^[\\p{L}\\p{N}]{1,${LONGEST_NAME}}$`, 'u');

/** Names show in other players' rich texts, so they hold letters and digits only. */
export const isName = (name: string) => NAME.test(name);

/**
 * What a player wrote or is called, made safe for a rich text: without the signs that begin a tag or an entity, and
 * without "|", which parts the fields of chat lines. Labels show any text as it is, and need none of this.
 */
export function playerText(value: unknown, replacement = ''): string {
  return String(value).replace(/[<>&|]/g, () => replacement);
}
