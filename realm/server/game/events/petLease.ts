/*
 * Lets a player lease a look for his pet. The claim goes through `rewards`, which stores the
 * leased row in the property `petLeaseIndex`; `attributes` then reads that property to add the
 * row's attributes.
 */
import { SC820_PetLeaseSchema } from '#proto/activity';
import { PropertyType } from '#proto/property';
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { LEASED_PET_ROW } from '../../../../src/modules/petLimit/terms';
import { MainId } from '../../../../src/ui/activity/terms';
import { Activity, type ActivityKind } from '../../activities/Activity';
import { propertyOf, refuse, setProperties } from '../../amounts';
import type { Feature } from '../../feature';
import type { Player } from '../../Player';
import { TIP_NOT_RUNNING } from '../../rules/tips';
import { rowsOf } from '../../tables';
import { bestPetRow } from '../pet/pets';

const TIP_NO_PET = 733;

export const petLease: ActivityKind = { panel: (activity) => ({ count: activity.taken(activity.subs[0]) }) };

/** Nobody else can use what it holds. */
export const elvesGift: ActivityKind = { allows: ({ player }) => player.state.elfId > 0 };

export const rewards: Feature['rewards'] = {
  /** His pet takes the leased one's look. */
  e_PetLease(player) {
    // Both refusals come before the grant, so a player without a pet does not use up his lease.
    // The property is set and the others are told only once the grant has succeeded.
    const lease = Activity.of(player, MainId.PET_LEASE);
    if (!lease) return refuse(player, TIP_NOT_RUNNING);
    if (!bestPetRow(player)) return refuse(player, TIP_NO_PET);
    if (!lease.grant(lease.subs[0])) return false;
    setProperties(player, { [PropertyType.petLeaseIndex]: LEASED_PET_ROW });
    lease.show();
    player.game.broadcast(SC820_PetLeaseSchema, { playerId: player.id, index: LEASED_PET_ROW });
    return true;
  },
};

/**
 * An index that has no row in the table gives no attributes.
 */
export const attributes = (player: Player) =>
  rowsOf(sharedTables.tbPetBaseData)[propertyOf(player, PropertyType.petLeaseIndex)]?.propertys ?? [];
