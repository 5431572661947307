using Game.Empire.Catalogue;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Production;

/// Credits what the mines produced during the player's absence, and keeps a summary of it.
public sealed class EmpireProductionManager(
    ILocalPlayerProvider players, IEmpireManager empire, IEmpireConfigProvider config, ISaveGameService saves, IDeviceNotificationsHelper reminders,
    ITimeProvider clock)
{
    const string REMINDERS = IDeviceNotificationsHelper.NOTIF_DAILY_REWARDS, FullReminder = "Empire_OfflineProductionMaxedOut";

    DateTime? haltedAt;

    /// Raised with false when the mines stop producing because the window goes into the background, and with true when they continue. What they would have
    /// produced meanwhile is added then.
    public event Action<bool>? OnProductionStateChanged;

    public bool HasOfflineSummary => players.LocalPlayer?.data.EmpireData is { offlineProductionSummary.ShouldShowSummary: true };

    IEnumerable<ProducingStructureManager> Mines => empire.Structures.OfType<ProducingStructureManager>();

    /// Returns the summary of what was produced during the player's absence, if he hasn't seen it yet, and marks it as seen.
    public OfflineProductionCalculationResult? TakeOfflineSummary()
    {
        if (players.LocalPlayer?.data.EmpireData is not { offlineProductionSummary: { ShouldShowSummary: true } summary } kingdom) return null;
        kingdom.offlineProductionSummary = null;
        saves.Save();
        return summary;
    }

    internal void ProcessOfflineProductionAndStartOnline()
    {
        var player = players.LocalPlayer!;
        using var transaction = saves.BeginTransaction();
        reminders.ClearNotification(REMINDERS, FullReminder);     // production continues while the game is open, so no notification is needed
        var (total, longest) = (default(ResourcesTriplet), 0);
        foreach (var mine in Mines)
        {
            var (resources, seconds) = mine.TakeDueProduction();
            mine.StartOnlineProduction();
            (total, longest) = (total + resources, Math.Max(longest, seconds));
        }
        // A production cycle may have begun before the window went into the background. That time doesn't count as absence.
        if (haltedAt is { } halt) longest = (int)Math.Min(longest, (clock.Now - halt).TotalSeconds);
        haltedAt = null;
        player.AwardProducingResourceSilently(total.wood, total.iron, total.gold);
        var isOptimal = Mines.All(mine => mine.Level == 0 || mine.ProductionState == ProductionState.Optimal);
        player.data.EmpireData.offlineProductionSummary = longest > config.OfflineProductionPopupThresholdSeconds
            ? new() { rewardsToCollect = total.ToRewards(), offlineTimespanSeconds = longest, isProductionOptimal = isOptimal }
            : null;
        SafeInvoker.Run(() => OnProductionStateChanged?.Invoke(true));
    }

    internal void Halt()
    {
        haltedAt = clock.Now;
        foreach (var mine in Mines) mine.HaltOnlineProduction();
        OnProductionStateChanged?.Invoke(false);
        if (Mines.Any(mine => mine.ActiveLevelDefinition != null))
            reminders.RegisterNotification("Empire.OfflineProduction.DoneNotification.Body".Translate(), config.MaxOfflineProductionSeconds,
                settingsKey: REMINDERS, identifier: FullReminder, title: "Empire.OfflineProduction.DoneNotification.Title".Translate());
    }
}
