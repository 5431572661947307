using Game.Rewards;

namespace Game.Arena;

/// Keeps the chest of the last cycle until the player opens it.
public interface IArenaCycleFinalizer : IArenaPlaymodeNotificationDecider
{
    bool HasRewardsToCollect { get; }
    UncollectedRuzOriRewards? RewardsToCollect { get; }

    /// The waiting chest, if it is this tier's.
    PlayerReward? GetRewardsForTier(TierType tierType);

    /// Gives what is in the chest, and shows it.
    void CollectTierCompletionRewards();
}

/// Something in an arena waits for the player.
public interface IArenaPlaymodeNotificationDecider
{
    bool ShouldShowNotification { get; }
}

public interface IRuzOriCycleFinalizer : IArenaCycleFinalizer;

public interface ITowersArenaCycleFinalizer : IArenaCycleFinalizer
{
    /// True if the server has ended a cycle, and nobody has looked yet whether it brings a chest.
    bool HasCycleToFinalize { get; }
}
