import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';

/** A way to grow stronger. With "pet" in its key, `key` and `linkID` are lists of gift bags, parted by ",". */
export interface BossFailBaseVo {
  readonly key: string;
  readonly icon: string;
  readonly linkID: string;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By their keys: whether the player has taken it already. */
    takenRemedies: Record<string, () => boolean>;
  }
}

/** From a table's three columns; none when the first key is empty. */
export function readFailLinks(
  keys: readonly string[],
  icons: readonly string[],
  links: readonly string[],
): BossFailBaseVo[] {
  return keys[0] ? keys.map((key, i) => ({ key, icon: icons[i] ?? '', linkID: links[i] ?? '' })) : [];
}

export const hasToppedUp = () => checkIsEnough(['checkAlreadyFirstRecharge'], ['1']);

/** Without those that the player has taken already. */
export function openFailLinks(links: readonly BossFailBaseVo[]): BossFailBaseVo[] {
  const { user } = Global.model;
  return links.flatMap((link) => {
    if (link.key === GameEnum.TRIAL_KEY_FIRST_TOP_UP) return hasToppedUp() ? [] : link;
    if (contributions.takenRemedies?.[link.key]?.()) return [];
    if (!link.key.includes('pet')) return link;
    const keys = link.key.split(',');
    const first = keys.findIndex((key) => !user.skillGiftBagKeys.includes(key));
    return first < 0 ? [] : { key: keys[first], icon: link.icon, linkID: link.linkID.split(',')[first] };
  });
}
