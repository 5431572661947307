using Game.Rewards.Chances;

namespace Game.Guilds.Activities;

/// Manages the daily activities that members complete for their guild, and the chest that they fill together.
public interface IGuildActivitiesManager
{
    event Action? OnDataUpdated;
    event Action? OnLoadingStateChanged;

    int PointsTowardsCurrentChest { get; }

    /// True if there is a full guild chest to which the player has contributed.
    bool HasChestToCollect { get; }

    /// True if the player can open a guild chest, or can claim a completed daily activity for the guild.
    bool ShouldShowNotification();

    /// True while the manager waits for the server's data about the daily activities that members complete for their guild, and about the chest that they
    /// fill with them.
    bool IsLoadingData { get; }
    int PointsRequiredForChest { get; }

    void RefreshData();

    /// Reports completed guild activities to the server, and updates the progress of the guild's chest. Completes when the server has responded. Must be
    /// called before leaving a guild, since the server then no longer tells whether the chest is full.
    Task CatchUp();

    /// The guild's chest. With shouldCollect, gives its contents to the player, or returns null if there is no full chest.
    ChanceReward? GetChest(bool shouldCollect);
}
