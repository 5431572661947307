using Game.Analytics;
using Infrastructure.Clocks;

namespace Game.Players.Energy;

/// What came back since the last change is reckoned from the clock, and stored only with the next change.
public sealed class PlayerEnergyManager(
    IPlayerEnergyManager.EnergyType type, EnergyData data, Func<int> cap, EnergyTypeConfiguration configuration,
    IPlayerEnergyNotifier notifier, ITimeProvider timeProvider, IAnalyticsManager analytics) : IPlayerEnergyManager
{
    public event Action? onEnergyChanged;

    public IPlayerEnergyManager.EnergyType Type => type;
    public int EnergyCap => cap();
    public int MissingEnergy => Math.Max(0, EnergyCap - EnergyRemaining);
    public bool IsCapped => MissingEnergy == 0;
    public string EnergyRemainingOutOfCapString => $"{EnergyRemaining}/{EnergyCap}";
    public int DailyEnergyPurchases => data.dailyEnergyPurchases;
    public IReadOnlyList<int> RefillRepeatedMultiplier => configuration.refillRepeatedMultiplier;

    public int EnergyRemaining =>
        data.energyRemaining >= EnergyCap ? data.energyRemaining : (int)Math.Min(data.energyRemaining + SecondsSinceLastUpdate / configuration.secondsToGain, EnergyCap);

    public int CurrentSecondsToNextGain =>
        EnergyRemaining >= EnergyCap ? 0 : configuration.secondsToGain - (int)(SecondsSinceLastUpdate % configuration.secondsToGain);

    long SecondsSinceLastUpdate => Math.Max(0, (Now - LastUpdate) / 1000);
    long Now => timeProvider.Now.toRoundedTimestamp();

    long LastUpdate
    {
        get
        {
            // A clock that once stood far ahead must not stop the energy until then.
            if (data.lastUpdatedRoundedTimestamp - Now > TimeSpan.MillisecondsPerDay) data.lastUpdatedRoundedTimestamp = Now;
            return data.lastUpdatedRoundedTimestamp;
        }
    }

    public void UseEnergy(int amount, string source)
    {
        Change(-amount);
        analytics.ReportEnergySpent(type, amount, EnergyRemaining, source);
        analytics.UpdateCurrEnergyBalance(type, EnergyRemaining);
    }

    public void AddEnergy(int amount) => Change(amount);
    public void RefillEnergy() => Change(MissingEnergy);
    public void UseRefillItem() => Change(EnergyCap);

    public void RefreshEnergyCap()
    {
        Change(0);
        analytics.UpdateCurrEnergyCap(type, EnergyCap);
    }

    public void IncreaseDailyEnergyPurchases() => data.dailyEnergyPurchases++;
    public void ResetDailyData() => data.dailyEnergyPurchases = 0;

    void Change(int delta)
    {
        var (wait, lastUpdate) = (CurrentSecondsToNextGain, LastUpdate);
        data.energyRemaining = Math.Max(0, EnergyRemaining + delta);
        var start = wait == 0 ? Now : Now - (configuration.secondsToGain - wait) * 1000L; // the next point comes when it would have come
        data.lastUpdatedRoundedTimestamp = Math.Max(lastUpdate, start);
        notifier.UpdateNotifications(type, MissingEnergy, EnergyCap, CurrentSecondsToNextGain, configuration.secondsToGain);
        onEnergyChanged?.Invoke();
    }
}
