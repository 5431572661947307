using Game.Rewards.Chances;

namespace Game.Guilds.Activities;

/// The small tasks of the day that count for the guild, and the chest that all members fill with them.
public interface IGuildActivitiesManager
{
    event Action? OnDataUpdated;
    event Action? OnLoadingStateChanged;

    int PointsTowardsCurrentChest { get; }

    /// True if there is a full chest that the player has helped to fill.
    bool HasChestToCollect { get; }

    /// True if there is a chest to open, or a finished task.
    bool ShouldShowNotification();

    /// The server is being asked.
    bool IsLoadingData { get; }
    int PointsRequiredForChest { get; }

    void RefreshData();

    /// Ends with the server's answer. It must be called before leaving a guild: afterwards the server no longer tells whether the chest was full.
    Task CatchUp();

    /// Null if there is no chest. With shouldCollect, the caller has to give its contents in the same transaction.
    ChanceReward? GetChest(bool shouldCollect);
}
