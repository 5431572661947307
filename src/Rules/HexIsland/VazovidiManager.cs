using Game.Analytics;
using Game.Campaign;
using Game.Notifications;
using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.HexIsland;

public sealed partial class VazovidiManager(
    ILocalPlayerProvider players, IVazovidiDifficultyHolder shown, VazovidiCycleConfigObject config, IslandMapCatalog islands, IUnlockConditionsManager unlocks,
    IDeviceNotificationsHelper notifications, IAnalyticsManager analytics, ISaveGameService saves, ITimeProvider clock, IProjectContextSignalBus signals)
    : SignalListenerBase, IVazovidiManager
{
    public CycleData CurrCycleData => config.cycles[CurrentIndex];
    public VazovidiMapData CurrentMap => islands.Maps[CurrentIndex];
    public long CurrentCycleStart => Data.cycleStart;
    public long CurrentCycleEnd => Data.cycleEnd;
    public int CycleDaysLeft => (int)TimeSpan.FromSeconds(CycleSecondsLeft()).TotalDays;

    VazovidiManagerData Data => players.Player.data.VazovidiManagerData;

    /// The index of the current Mystery Island in the configuration. Limited, since a saved index may be too high after the islands have been changed.
    int CurrentIndex => (int)Math.Clamp(Data.cycleIndex, 0, config.cycles.Count - 1);

    public override void Initialize()
    {
        listening.To<VazovidiDifficultyChangedSignal>(signals,
            changed => players.LocalPlayer?.data.VazovidiManagerData.activeDifficulty = changed.newDifficulty);
        players.RunWhenLocalPlayerReady(player =>
        {
            shown.Difficulty = player.data.VazovidiManagerData.activeDifficulty;
            UpdateReminder();                                         // the save may come from another device, so the notification is scheduled again
        });
        listening.To<LanguageChangedSignal>(signals, _ => UpdateReminder());
    }

    public bool IsCycleValid() => Data.isCycleInitialized && Data.cycleEnd.isInFuture(clock);
    public long CycleSecondsLeft() => Data.cycleEnd.LocalSecondsUntilTimestamp(clock);

    public long GetCycleTimeRemaining()
    {
        ResetForNextCycleIfNeeded();
        return CycleSecondsLeft();
    }

    public (DateTime start, DateTime end, long index) CalculateCurrentCycleLifecycleData()
    {
        var passed = Math.Max(0, (int)((clock.Now - config.FirstCycleStart).TotalDays / config.cycleLengthInDays));
        var start = config.FirstCycleStart.AddDays((double)passed * config.cycleLengthInDays);
        return (start, start.AddDays(config.cycleLengthInDays), passed % Math.Max(1, config.cycles.Count));
    }

    public void ResetForNextCycleIfNeeded()
    {
        if (config.cycles.Count == 0) return;
        AdjustToClock();
        if (Data.cycleEnd.isInFuture(clock)) return;
        // while the exact time is unknown, the cycle isn't ended, since the progress would be lost if the system clock is ahead
        if (clock.GuessedSince?.toTimestamp() < Data.cycleEnd) return;
        if (config.cycleLengthInDays < 1)
        {
            VududuzLogger.LogError("Cycle length is not set properly, cannot reset for next cycle.");
            return;
        }
        using var transaction = saves.BeginTransaction();                  // the message with uncollected rewards and the new cycle must be saved together
        SafeInvoker.Run(() => signals.TryFire(new VazovidiCycleEndedSignal()));       // listeners need the data of the old cycle
        ResetRelevantCurrencies();
        ResetMap();
        var (start, end, index) = CalculateCurrentCycleLifecycleData();
        (Data.cycleIndex, Data.isCycleInitialized) = (index, false);
        SetCycle(start.toRoundedTimestamp(), end.toRoundedTimestamp());
    }

    public bool InitializeCycleIfNeeded()
    {
        if (Data.isCycleInitialized) return false;
        return Data.isCycleInitialized = true;
    }

    public bool ShouldShowPlaymodeNotification()
    {
        if (!unlocks.IsUnlocked(UnlockItemType.Vazovidi)) return false;
        ResetForNextCycleIfNeeded();
        return Data is { isCycleInitialized: false, didShowAnnouncement: false } && Data.cycleStart.isInPast(clock) && Data.cycleEnd.isInFuture(clock);
    }

    public void MarkCycleAnnouncementAsShown() => Data.didShowAnnouncement = true;

    public bool ShouldAttemptCutsceneAndMark()
    {
        if (Data.ShownCutsceneIndexes.Contains(Data.cycleIndex)) return false;
        Data.ShownCutsceneIndexes.Add(Data.cycleIndex);
        return true;
    }

    /// Corrects the end of the saved island cycle after the system clock was changed. A cycle that seems to start in the future ends together with the
    /// present one; it gets its original end back when the clock reaches its start again. The player's progress is kept.
    void AdjustToClock()
    {
        if (Data.cycleEnd == 0 || config.cycleLengthInDays < 1) return;
        var (start, end, _) = CalculateCurrentCycleLifecycleData();
        var due = end.toRoundedTimestamp();
        if (Data.cycleStart.isInFuture(clock) ? due < Data.cycleEnd : due > Data.cycleEnd && Data.cycleStart == start.toRoundedTimestamp())
            SetCycle(Data.cycleStart, due);
    }

    void SetCycle(long start, long end)
    {
        (Data.cycleStart, Data.cycleEnd) = (start, end);
        Remind();
    }

    void UpdateReminder()
    {
        if (players.LocalPlayer?.data.VazovidiManagerData.cycleEnd.isInFuture(clock) == true) Remind();
    }

    void Remind() => notifications.RegisterNotification(
        "LocalNotifications.Vazovidi.Message".Translate(), CycleSecondsLeft(), IDeviceNotificationsHelper.NOTIF_QUEST_PROGRESS,
        GameConsts.NotificationValues.Vazovidi.ID, "LocalNotifications.Vazovidi.Title".Translate());
}
