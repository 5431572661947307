using Game.Rewards;

namespace Game.Arena;

/// Keeps the chest of the last arena cycle until the player opens it.
public interface IArenaCycleFinalizer : IArenaPlaymodeNotificationDecider
{
    bool HasRewardsToCollect { get; }
    UncollectedRuzOriRewards? RewardsToCollect { get; }

    /// The chest of the last cycle, which the player hasn't opened yet, if it belongs to this tier.
    PlayerReward? GetRewardsForTier(TierType tierType);

    /// Grants the chest's content and shows it.
    void CollectTierCompletionRewards();
}

/// Tells whether something in an arena needs the player's attention.
public interface IArenaPlaymodeNotificationDecider
{
    bool ShouldShowNotification { get; }
}

public interface IRuzOriCycleFinalizer : IArenaCycleFinalizer;

public interface ITowersArenaCycleFinalizer : IArenaCycleFinalizer
{
    /// True if the server has ended a cycle for which the chest hasn't been determined yet.
    bool HasCycleToFinalize { get; }
}
