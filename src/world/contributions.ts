// What features tell the world. Without them nobody escorts, holds an office or owns a boss.
import type { TbPetBase } from '../core/tables/TbPetBase';

/** A cart of one quality. */
export interface Cart {
  readonly name: string;
  /** Its model. */
  readonly avatarUrl: string;
  /** The person at whom it arrives. */
  readonly submitNpc: string;
}

/** What a pet strikes with: against one, and against groups. */
export interface PetSkill {
  readonly skillID: string;
  readonly qunSkill: string;
}

/** Whom the player is about to attack. */
export interface Target {
  readonly dataInfo?: { readonly id: string };
  readonly entityType?: number;
}

/** What stands in no record of those on the map. */
export interface EntityFacts {
  /** Of an official rank. */
  officeName(rank: number): string | undefined;
  /** Of a kind of mount, as far as the player has raised it. */
  mountModel(mount: number): string | undefined;
  skinModel(skin: number): string | undefined;
  /** Of a kind, as far as the player has raised it. */
  pet(kind: number): { readonly baseData: TbPetBase; readonly petMainSkill?: PetSkill } | undefined;
  /** The spoils of a boss belong to him. */
  ownsBoss(playerId: string): boolean;
  isFriend(playerId: string): boolean;
  /** Somebody else is in his team, wherever that one is. */
  hasMates(): boolean;
}

declare module '../core/contributions' {
  interface Contributions {
    /** The player's way to something buried. Nothing else begins meanwhile. */
    dig: { isUnderWay(): boolean; goOn(): void };
    /** The player's way beside a cart. */
    escort: {
      isUnderWay(): boolean;
      cart(quality: number): Cart | undefined;
      /** Tiles from the player within which his cart moves. */
      reach(): number;
      /** Robbers bar its way: he had better fight. */
      isHeld(): boolean;
      /** The tile where the cart waits for a player who doesn't see it; asked of the server, and known a moment later. */
      place(): { readonly mapId: string; readonly x: number; readonly y: number } | undefined;
      /** The player has come in sight of his cart, and leads it on from there. */
      found(): void;
      /** Player and cart stand at the goal. */
      arrived(): void;
    };
    entityFacts: Partial<EntityFacts>;
    /** Rules that keep the player from attacking somebody; with `tip` they tell him why. */
    truces: ((entity: Target, tip: boolean) => boolean)[];
  }
}
