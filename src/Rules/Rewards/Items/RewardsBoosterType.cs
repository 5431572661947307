namespace Game.Rewards.Items;

/// Multiplies the energy a battle costs and the rewards it gives.
public enum RewardsBoosterType
{
    None = 0,
    Booster2X = 1,
    Booster5X = 2,
}
