/*
 * Writes a guild into a row of five labels. `FamilyListRender` does so for the rows of the list,
 * and `FamilyListMediator` uses the same function for the player's own guild, so both format their
 * values alike.
 */
import type { FamilyInfo } from '#proto/family';
import { Global } from '../../../core/Global';
import type { Label } from '../../../kit/display/Label';
import { FamilyListItem1UI } from './FamilyListItem1UI';

/** Fills the five columns of a guild's row. */
export function showFamilyRow(labels: readonly Label[], guild: FamilyInfo | undefined) {
  const { family } = Global.model;
  const texts = guild
    ? [
        guild.familyname,
        guild.name,
        String(guild.lv),
        family.convertPower(guild.zhandouli),
        family.getCountText(guild),
      ]
    : [];
  // The labels must come in the order of `texts`. Without a guild `texts` is empty, and each label
  // is blanked.
  labels.forEach((label, i) => (label.text = texts[i] ?? ''));
}

export class FamilyListRender extends FamilyListItem1UI {
  set dataSource(guild: FamilyInfo | undefined) {
    showFamilyRow([this.lb_fmName, this.lb_president, this.lb_lv, this.lb_power, this.lb_count], guild);
  }
}
