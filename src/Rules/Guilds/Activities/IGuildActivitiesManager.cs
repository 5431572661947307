using Game.Rewards.Chances;

namespace Game.Guilds.Activities;

/// Manages the daily activities that members complete for their guild, and the chest that they fill together.
public interface IGuildActivitiesManager
{
    event Action? OnDataUpdated;
    event Action? OnLoadingStateChanged;

    int PointsTowardsCurrentChest { get; }

    /// True if there is a full chest to which the player has contributed.
    bool HasChestToCollect { get; }

    /// True if there is a chest to open or a completed activity.
    bool ShouldShowNotification();

    /// True while waiting for the server.
    bool IsLoadingData { get; }
    int PointsRequiredForChest { get; }

    void RefreshData();

    /// Reports and updates everything. Completes when the server has responded. Must be called before leaving a guild, since the server then no longer tells
    /// whether the chest is full.
    Task CatchUp();

    /// The chest, or null if there is none. With shouldCollect, the caller must give its contents to the player in the same transaction.
    ChanceReward? GetChest(bool shouldCollect);
}
