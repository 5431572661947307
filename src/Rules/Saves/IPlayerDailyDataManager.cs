namespace Game.Saves;

/// The day of the player's device: at midnight quests, prices of refills and daily allowances begin anew.
public interface IPlayerDailyDataManager
{
    bool shouldTriggerUpdate { get; }
    DateTime NextUpdateTime { get; }
    int secondsToRefresh { get; }

    /// Begins the new day, whether or not it is time.
    void ResetNextUpdateTime();
}
