/** Something for who wants to top up. */
export interface TopUpOffer {
  /** The first that is open shows. */
  readonly place: number;
  /** Opens it, unless there is nothing left to offer. */
  open(): boolean;
}

declare module '../core/contributions' {
  interface Contributions {
    topUpOffers: readonly TopUpOffer[];
  }
}
