/*
 * Tells how a reward tier stands; an unset value means Current.
 */
namespace Game.Rewards;

public enum RewardTierState { Current = 0, Locked = 1, Collected = 2 }
