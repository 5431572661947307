using Game.Missions;
using Game.Players;
using Game.Players.Energy;
using Infrastructure.Clocks;

namespace Game.Saves;

/// Resets the player's daily data at midnight: those of all types of energy, and those of all implementations of IResetsDailyData, which are registered
/// automatically.
public sealed class PlayerDailyDataManager(
    ILocalPlayerProvider localPlayerProvider, IEnergyManagerProvider energyManagerProvider, IReadOnlyList<IResetsDailyData> features,
    ISaveGameService saveGameService, ITimeProvider timeProvider) : IPlayerDailyDataManager
{
    public bool shouldTriggerUpdate => NextUpdate.isInPast(timeProvider);
    public DateTime NextUpdateTime => NextUpdate.localTimeFromTimestamp();
    public int secondsToRefresh => NextUpdate.LocalSecondsUntilTimestamp(timeProvider);

    PlayerDailyData Daily => localPlayerProvider.LocalPlayer?.data.dailyData ?? throw new InvalidOperationException("There is no player yet.");
    long NextMidnight => timeProvider.Today.AddDays(1).toRoundedTimestamp();

    /// The time at which the next day begins. Limited to the next midnight, since the saved time is too late if the clock was ahead.
    long NextUpdate => Daily.nextUpdateTime = Math.Min(Daily.nextUpdateTime, NextMidnight);

    public void ResetNextUpdateTime()
    {
        using var transaction = saveGameService.BeginTransaction();
        Daily.nextUpdateTime = NextMidnight;
        foreach (var type in Enum.GetValues<IPlayerEnergyManager.EnergyType>()) energyManagerProvider.GetEnergyManager(type).ResetDailyData();
        foreach (var feature in features) feature.ResetDailyData();
    }
}
