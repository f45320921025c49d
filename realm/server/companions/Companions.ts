import { SC159_NoticeToLeaveSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { groundDistance } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { Companion } from './Companion';
import { Elf } from './Elf';
import { Pet } from './Pet';

/**
 * Map pixels over the ground from its owner at which a companion is put beside him again: a pet can't follow over a jump, nor
 * an elf soon enough to where he revives.
 */
const LOST = 1000;

/** A player's pet and elf on the map. Which ones he has is kept; 0 is none. */
export class Companions {
  pet: Pet | undefined;
  elf: Elf | undefined;

  constructor(private readonly _player: Player) {}

  private get kept() {
    return this._player.keep('companions', () => ({ pet: 0, elf: 0 }));
  }

  private get owner() {
    const traveller = sceneOf(this._player).travellerOf(this._player);
    return traveller?.isReady ? traveller : undefined;
  }

  /** One of the client's `PetAttackMode`. */
  get attackMode(): number {
    return this._player.keep('petAttackMode', () => ({ mode: 0 })).mode;
  }
  set attackMode(mode: number) {
    this._player.keep('petAttackMode', () => ({ mode })).mode = mode;
    if (this.pet) this.pet.attackMode = mode;
  }

  get elfLook(): number {
    return this.kept.elf;
  }

  /** `kind`: a `petId` of the pets' table. */
  callPet(kind: number) {
    const { owner } = this;
    this.kept.pet = kind;
    this.tellOut('petOut', kind);
    this.pet = this.replace(this.pet, owner && kind ? new Pet(owner, kind, this.attackMode) : undefined);
  }

  /** `look`: a row of the elves' table. */
  callElf(look: number) {
    const { owner } = this;
    this.kept.elf = look;
    this.tellOut('elfOut', look);
    this.elf = this.replace(this.elf, owner && look ? new Elf(owner, look) : undefined);
  }

  private tellOut(field: 'petOut' | 'elfOut', who: number) {
    const { _player: player } = this;
    const isOut = Number(who > 0);
    if (player.data[field] === isOut) return;
    player.data[field] = isOut;
    sceneOf(player).change(player, { [PropertyType[field]]: isOut });
  }

  /** They come to where he is now; while he is on no map, they only go. */
  gather() {
    this.callPet(this.kept.pet);
    this.callElf(this.kept.elf);
  }

  dismiss() {
    this.pet = this.replace(this.pet);
    this.elf = this.replace(this.elf);
  }

  private replace<T extends Companion>(old: T | undefined, next?: T): T | undefined {
    if (old) {
      old.map.remove(old);
      // A client keeps its own companions when they merely leave its view.
      if (this.owner?.seen.delete(old)) this._player.send(SC159_NoticeToLeaveSchema, { id: old.id });
    }
    return next?.map.add(next);
  }

  fetchLost() {
    this.fetch(this.pet);
    this.fetch(this.elf);
  }

  /** Its owner's client keeps it, and takes it to its new place when it is announced again. */
  private fetch(companion: Companion | undefined) {
    const { owner } = this;
    if (!companion || owner?.map !== companion.map || groundDistance(companion, owner) < LOST) return;
    companion.comeToHeel();
    companion.map.conceal(companion);
  }
}

export const companionsOf = onePer((player: Player) => new Companions(player));
