/** Tiers of a staking node, as the chain numbers them. */
export enum TokenLevelId {
  None,
  Spark,
  Ember,
  Bellows,
  Hammer,
  Anvil,
  Furnace,
  Foundry,
  Smith,
  Master,
  Guild,
}

/** Empty for a tier that this version doesn't know. */
export const getTokenLevelName = (id: number): string => TokenLevelId[id] ?? ''
