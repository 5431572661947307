namespace Game.Rewards.Items;

/// The boosters that multiply the energy cost and the rewards of a battle.
public enum RewardsBoosterType
{
    None = 0,
    Booster2X = 1,
    Booster5X = 2,
}
