// Faces and links inside a line: "${ig;7}$" and "${lk;1;I0100001}$". Client and realm read them here.
import { playerText } from '../../core/helpers/playerText';
import { ChatEnum } from './ChatEnum';

const { ITEM, MAP, NAME, OPEN, TEAM } = ChatEnum.PARAM_TYPE;

export const FACE_COUNT = 40;

export interface Link {
  /** One of `ChatEnum.PARAM_TYPE`. */
  readonly type: number;
  readonly params: readonly string[];
}

/** A stretch of a line. `text` is as it was written, also of a face or a link. */
export interface Piece {
  readonly text: string;
  readonly face?: number;
  readonly link?: Link;
}

const anyToken = /(\$\{(?:ig|lk);[^{}$]*\}\$)/;
const facePattern = /^\$\{ig;([1-9]\d?)\}\$$/;
const linkPattern = /^\$\{lk;(\d);(.*)\}\$$/;

/** What each kind may carry: nothing that could end the attribute which holds the link. */
const shapes: Record<number, RegExp | undefined> = {
  [ITEM]: /^\w+$/,
  [MAP]: /^\w+(,\d{1,4},\d{1,4})?$/,
  [NAME]: /^[^,;'"<>&|{}$]*,[\w-]+$/,
  [OPEN]: /^\d+$/,
  [TEAM]: /^[\w-]+$/,
};

/** The other kinds act in the name of who clicks them. */
const ofPlayers: readonly number[] = [ITEM, MAP];

export const faceToken = (face: number) => `\${ig;${face}}$`;
export const linkToken = (type: number, ...params: (string | number)[]) =>
  `\${lk;${type};${params.join(',')}}$`;

/** Nothing for a text that is no link, or none that a player may write. */
export function readLink(text: string, isPlayerInput: boolean): Link | undefined {
  const [, kind, params] = linkPattern.exec(text) ?? [];
  const type = Number(kind);
  if (!shapes[type]?.test(params) || (isPlayerInput && !ofPlayers.includes(type))) return undefined;
  return { type, params: params.split(',') };
}

/** A token that does not count is a piece of plain text. */
export function readPieces(line: string, isPlayerInput: boolean): Piece[] {
  return line
    .split(anyToken)
    .filter(Boolean)
    .map((text) => {
      const face = Number(facePattern.exec(text)?.[1]);
      return face <= FACE_COUNT ? { text, face } : { text, link: readLink(text, isPlayerInput) };
    });
}

/** Text that stays text: no markup, no second line, nothing that turns the writing round or could become a token. */
export function plainText(text: string): string {
  return playerText(text, '*')
    .replace(/[\p{Cc}\p{Zl}\p{Zp}\p{Bidi_Control}]+/gu, ' ')
    .replaceAll('{', '｛')
    .replaceAll('}', '｝');
}

/** What a player wrote, with no other tokens left than those that he may write. */
export function harmless(line: string): string {
  return readPieces(line, true)
    .map(({ text, face, link }) => (face || link ? text : plainText(text)))
    .join('');
}
