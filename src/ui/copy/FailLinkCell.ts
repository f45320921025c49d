import { Global } from '../../core/Global';
import { build, image } from '../../kit/display/layout';
import type { List } from '../../kit/display/List';
import { Node } from '../../kit/display/Node';
import type { BossFailBaseVo } from './failLinks';

export const FAIL_LINK_SIZE = 80;

/** A way to grow stronger, as its system's icon. The list's owner decides what a choice does. */
export class FailLinkCell extends Node {
  readonly img_icon = this.addChild(
    build(image({ name: 'img_icon', width: FAIL_LINK_SIZE, height: FAIL_LINK_SIZE })),
  );

  constructor() {
    super();
    this.size(FAIL_LINK_SIZE, FAIL_LINK_SIZE);
  }

  set dataSource(link: Pick<BossFailBaseVo, 'icon'> | undefined) {
    this.img_icon.skin = link?.icon ? `${Global.sysIcon}${link.icon}.png` : '';
  }
}

/** Makes a row as wide as its links, so that a layout can centre it. */
export function showFailLinks(row: List<FailLinkCell>, links: readonly Pick<BossFailBaseVo, 'icon'>[]) {
  row.width = Math.max(links.length * (FAIL_LINK_SIZE + row.spaceX) - row.spaceX, 0);
  row.array = links;
}
