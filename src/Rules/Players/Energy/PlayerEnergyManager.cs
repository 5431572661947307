using Game.Analytics;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Logging;

namespace Game.Players.Energy;

/// Manages one type of energy. What has regenerated since the last change is calculated from the time, and only saved with the next change.
public sealed class PlayerEnergyManager(
    IPlayerEnergyManager.EnergyType type, EnergyData data, Func<int> cap, EnergyTypeConfiguration configuration,
    IPlayerEnergyNotifier notifier, ITimeProvider timeProvider, IAnalyticsManager analytics) : IPlayerEnergyManager
{
    public event Action? onEnergyChanged;

    public IPlayerEnergyManager.EnergyType Type => type;
    public int EnergyCap => cap();
    public int MissingEnergy => Math.Max(0, EnergyCap - EnergyRemaining);
    public bool IsCapped => MissingEnergy == 0;
    public string EnergyRemainingOutOfCapString => $"{EnergyRemaining.ToGameString()}/{EnergyCap.ToGameString()}";
    public int DailyEnergyPurchases => data.dailyEnergyPurchases;
    public IReadOnlyList<int> RefillRepeatedMultiplier => configuration.refillRepeatedMultiplier;

    public int EnergyRemaining =>
        Data.energyRemaining >= EnergyCap
            ? data.energyRemaining : (int)Math.Min(data.energyRemaining + SecondsSinceLastUpdate / configuration.secondsToGain, EnergyCap);

    public int CurrentSecondsToNextGain =>
        EnergyRemaining >= EnergyCap ? 0 : configuration.secondsToGain - (int)(SecondsSinceLastUpdate % configuration.secondsToGain);

    long SecondsSinceLastUpdate => Math.Max(0, (Now - Data.lastUpdatedRoundedTimestamp) / 1000);
    long Now => timeProvider.Now.toRoundedTimestamp();
    long MillisecondsToGain => configuration.secondsToGain * 1000L;

    EnergyData Data
    {
        get
        {
            if (data.refilledUntilTimestamp != 0 && timeProvider.GuessedSince == null) RemoveEarlyEnergy();
            // If the clock was far ahead at the last change, the energy would not regenerate until that time is reached.
            else if (data.lastUpdatedRoundedTimestamp - Now > TimeSpan.MillisecondsPerDay) data.lastUpdatedRoundedTimestamp = Now;
            return data;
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

    /// Schedules the notification that the player has enough energy to play again, for the same time as before. Needed if the save comes from another device.
    internal void RemindAgain()
    {
        if (!IsCapped) Remind(EnergyCap - data.energyRemaining, (int)(configuration.secondsToGain - SecondsSinceLastUpdate));
    }

    /// Resets the daily number of energy purchases, and with it the price.
    public void ResetDailyData()
    {
        if (data.dailyEnergyPurchases == 0) return;
        data.dailyEnergyPurchases = 0;
        NotifyChanged();
    }

    void Change(int delta)
    {
        var guessedSince = timeProvider.GuessedSince;             // read first, since the exact time can arrive on another thread
        var (energy, wait, lastUpdate) = (EnergyRemaining, CurrentSecondsToNextGain, data.lastUpdatedRoundedTimestamp);
        var refilled = energy - data.energyRemaining;
        data.energyRemaining = Math.Max(0, energy + delta);
        var start = wait == 0 ? Now : Now - (configuration.secondsToGain - wait) * 1000L; // keeps the progress towards the next point of energy
        data.lastUpdatedRoundedTimestamp = Math.Max(lastUpdate, start);
        if (guessedSince is { } lastCertainTime)
        {
            var until = (data.refilledUntilTimestamp == 0 ? lastUpdate : data.refilledUntilTimestamp) + refilled * MillisecondsToGain;
            // nothing regenerates while the energy is full
            data.refilledUntilTimestamp = wait == 0 ? Math.Max(until, lastCertainTime.toRoundedTimestamp()) : until;
            data.refilledByGuess = Math.Min(data.refilledByGuess + refilled, data.energyRemaining);
        }
        Remind(MissingEnergy, CurrentSecondsToNextGain);
        NotifyChanged();
    }

    /// Notifies listeners that the energy has changed. An exception in one must not prevent a battle that is already paid.
    void NotifyChanged() => SafeInvoker.Run(() => onEnergyChanged?.Invoke());

    void Remind(int missing, int secondsToNextGain) => notifier.UpdateNotifications(type, missing, EnergyCap, secondsToNextGain, configuration.secondsToGain);

    /// Called when the exact time is known again: removes energy that regenerated too early because the clock was ahead. If it is already spent, the next
    /// points regenerate later. Won and bought energy isn't affected.
    void RemoveEarlyEnergy()
    {
        var now = Now;
        var early = (int)Math.Clamp((data.refilledUntilTimestamp - now + MillisecondsToGain - 1) / MillisecondsToGain, 0, data.refilledByGuess);
        var until = data.refilledUntilTimestamp - early * MillisecondsToGain;
        data.energyRemaining -= early;
        data.lastUpdatedRoundedTimestamp = early > 0 || until > now ? until : Math.Min(data.lastUpdatedRoundedTimestamp, now);
        (data.refilledUntilTimestamp, data.refilledByGuess) = (until > now ? until : 0, 0);
        if (early > 0) NotifyChanged();
    }
}
