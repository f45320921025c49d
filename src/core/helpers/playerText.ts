/**
 * What a player wrote or is called, made safe for a rich text: without the signs that begin a tag or an entity, and
 * without "|", which parts the fields of chat lines. Labels show any text as it is, and need none of this.
 */
export function playerText(value: unknown, replacement = ''): string {
  return String(value).replace(/[<>&|]/g, () => replacement);
}
