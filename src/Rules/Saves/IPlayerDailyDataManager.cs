namespace Game.Saves;

/// Manages the day in local time: at midnight daily quests, energy prices and daily currencies are reset.
public interface IPlayerDailyDataManager
{
    bool shouldTriggerUpdate { get; }
    DateTime NextUpdateTime { get; }
    int secondsToRefresh { get; }

    /// Starts a new day immediately, even if the current one isn't over. This resets daily quests, energy prices and daily currencies.
    void ResetNextUpdateTime();
}
