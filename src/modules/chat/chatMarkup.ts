// Lines as rich text. Whatever comes from outside passes `plainText`; all tags are written here or in a table.
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { color } from '../../ui/theme';
import { ChatEnum } from './ChatEnum';
import { type Link, linkToken, type Piece, plainText, readLink, readPieces } from './tokens';

const { ITEM, MAP, NAME, OPEN, TEAM } = ChatEnum.PARAM_TYPE;

const FACE_SIZE = 28;

const linkPlaceholders: Record<string, number | undefined> = {
  '{item}': ITEM,
  '{map}': MAP,
  '{player}': NAME,
  '{link}': OPEN,
  '{team}': TEAM,
};

export const faceUrl = (face: number) => `${Global.chatFacePath}${face}.png`;

const sizeOf = (side: number) => `width='${side}' height='${side}'/>`;

/** The same line with smaller or larger faces. */
export const withFaceSize = (html: string, side: number) => html.replaceAll(sizeOf(FACE_SIZE), sizeOf(side));

/** What a link says; nothing when it points at nothing. */
function captionOf({ type, params: [first, x, y] }: Link): string | undefined {
  const { props, chat, user } = Global.model;
  const named = (name: string | undefined, tint: string, rest = '') =>
    name && StringUtils.color(`[${name}${rest}]`, tint);
  if (type === ITEM) {
    const item = props.getPropVoByID(first);
    return item && named(item.name, item.color);
  }
  if (type === MAP) return named(chat.getMap(first)?.name, color.enough, y ? ` ${x},${y}` : '');
  if (type === OPEN) return named(user.linkVos[first]?.name, color.enough);
  if (type === TEAM) return named('申请入队', color.enough);
  return StringUtils.color(plainText(first), color.link);
}

function linkMarkup(text: string, link: Link | undefined): string | undefined {
  // "constructor" is no row, though every table answers to it.
  const caption = link && !(link.params[0] in Object.prototype) && captionOf(link);
  return caption ? `<a href='${text}'><u>${caption}</u></a>` : undefined;
}

function tokenMarkup({ text, face, link }: Piece): string | undefined {
  if (!face) return linkMarkup(text, link);
  return `<img src='${faceUrl(face)}' ${sizeOf(FACE_SIZE)}`;
}

export function lineMarkup(line: string, isPlayerInput: boolean): string {
  return readPieces(line, isPlayerInput)
    .map((piece) => tokenMarkup(piece) ?? plainText(piece.text))
    .join('');
}

/** Placeholders are filled in their order, and what fills them is never read again. */
export function templateMarkup(template: string, params: readonly string[]): string {
  let next = 0;
  const fill = (placeholder: string) => {
    const value = params[next++] ?? '';
    const type = linkPlaceholders[placeholder];
    const token = type ? linkToken(type, value) : '';
    return (
      linkMarkup(token, readLink(token, false)) ?? plainText(type === NAME ? value.split(',')[0] : value)
    );
  };
  return readPieces(template, false)
    .map((piece) => tokenMarkup(piece) ?? piece.text.replace(/\{\w+\}/g, fill))
    .join('');
}
