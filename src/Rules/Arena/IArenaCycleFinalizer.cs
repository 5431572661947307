using Game.Rewards;

namespace Game.Arena;

/// Keeps the chest of the last arena cycle until the player opens it.
public interface IArenaCycleFinalizer : IArenaPlaymodeNotificationDecider
{
    bool HasRewardsToCollect { get; }
    UncollectedRuzOriRewards? RewardsToCollect { get; }

    /// The chest of the last arena cycle, if the player earned it in this tier and hasn't opened it yet. Otherwise null.
    PlayerReward? GetRewardsForTier(TierType tierType);

    /// Grants the content of the chest for an ended arena cycle, and shows it.
    void CollectTierCompletionRewards();
}

/// Tells whether an arena needs a notification badge, because the player can collect rewards of a past arena cycle.
public interface IArenaPlaymodeNotificationDecider
{
    bool ShouldShowNotification { get; }
}

public interface IRuzOriCycleFinalizer : IArenaCycleFinalizer;

public interface ITowersArenaCycleFinalizer : IArenaCycleFinalizer
{
    /// True if the server has ended an arena cycle for which the player's chest hasn't been determined yet.
    bool HasCycleToFinalize { get; }
}
