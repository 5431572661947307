using Game.Rewards.Chances;

namespace Game.Guilds.Activities;

/// The small tasks of the day that count for the guild, and the chest that all members fill with them.
public interface IGuildActivitiesManager
{
    event Action? OnDataUpdated;
    event Action? OnLoadingStateChanged;

    int PointsTowardsCurrentChest { get; }

    /// One that the player has helped to fill.
    bool HasChestToCollect { get; }

    /// A chest waits, or a finished task.
    bool ShouldShowNotification();

    /// The server is being asked.
    bool IsLoadingData { get; }
    int PointsRequiredForChest { get; }

    void RefreshData();

    /// Ends with the server's answer. Whoever is about to leave the guild asks once more: afterwards nobody tells whether its chest was full.
    Task CatchUp();

    /// Null where there is none. Giving what a collected one holds is the caller's part, within the same transaction.
    ChanceReward? GetChest(bool shouldCollect);
}
