/** The store's own dialog that asks for a rating. Whether it really comes up, the store decides and doesn't tell. */
export interface StoreReviewFacility {
  isAvailable(): Promise<boolean>;
  /** Settles when the member is done with it. */
  show(): Promise<void>;
}
