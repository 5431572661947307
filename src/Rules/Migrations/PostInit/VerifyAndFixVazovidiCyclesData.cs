/*
 * Compares the island cycle stored in the save with the one the manager calculates for now. If
 * they differ, the mismatch is reported to analytics, and the player is told if he had made
 * progress. Then the stored cycle is ended and the manager is asked to reset. Cycles that are
 * already over are left alone, and so are those that have not begun.
 */
using System.Globalization;
using Game.Analytics;
using Game.Campaign;
using Game.HexIsland;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Localization;

namespace Game.Migrations.PostInit;

/// Corrects which Mystery Island is the current one after the order of the islands has changed.
public sealed class VerifyAndFixVazovidiCyclesData(
    ILocalPlayerProvider localPlayerProvider, IVazovidiManager manager, ITimeProvider timeProvider, IAnalyticsManager analytics) : IPostInitPermanentMigration
{
    /// <summary>
    /// Serves both as the name of the analytics event and as the id of the inbox message.
    /// </summary>
    const string Event = "VazovidiCycleMismatch";

    public void Apply()
    {
        var player = localPlayerProvider.LocalPlayer!;
        var island = player.data.VazovidiManagerData;
        // A cycle that starts in the future comes from a wrong system clock, and not from a changed order.
        if (!island.cycleEnd.isInFuture(timeProvider) || island.cycleStart.isInFuture(timeProvider)) return;
        var due = manager.CalculateCurrentCycleLifecycleData().index;
        if (due == island.cycleIndex) return;

        // The report reads the old cycle's times, tiles and stars, so it must come before the
        // reset. An exception in it is caught, because a failed report must not prevent the
        // correction.
        try { ReportFix(player, due); }
        catch (Exception e) { BugsnagWrapper.Breadcrumb($"A wrong cycle of the island could not be reported: {e}"); }
        // An end of 0 lies in the past, so the stored cycle counts as over. This has to be set
        // before the manager checks whether a reset is needed.
        island.cycleEnd = 0;
        manager.ResetForNextCycleIfNeeded();
    }

    void ReportFix(IPlayer player, long due)
    {
        var island = player.data.VazovidiManagerData;
        // A difficulty counts as visited when a last tile is stored for it. The loop below can
        // therefore use that tile without a null check.
        SagaDifficulty[] visited =
            [.. new[] { SagaDifficulty.Normal, SagaDifficulty.Hard }.Where(difficulty => island.LatestTilePositionPerDifficulty[difficulty] != null)];
        // The day counts are texts with one decimal: a cycle that began 36 hours ago gives "1.5".
        var summary = new Dictionary<string, object?>
        {
            ["DaysSinceStart"] = Days(timeProvider.Now - island.cycleStart.localTimeFromTimestamp()),
            ["DaysToEnd"] = Days(island.cycleEnd.localTimeFromTimestamp() - timeProvider.Now),
            ["MapScrollsSpentToday"] = SpentToday(player, ConsumableItemSystem.ITEM_ID_VAZOVIDI_MAP_SCROLLS),
            ["BossKeysSpentToday"] = SpentToday(player, ConsumableItemSystem.ITEM_ID_VAZOVIDI_BOSS_KEYS),
            ["ExpectedCycleIndex"] = due,
            ["ActualCycleIndex"] = island.cycleIndex,
        };
        // Adds two entries for each visited difficulty, with its name as prefix. Missing progress
        // data counts as 0 stages.
        foreach (var difficulty in visited)
        {
            summary[$"{difficulty}DifficultyLastTile"] = island.LatestTilePositionPerDifficulty[difficulty]!;
            summary[$"{difficulty}DifficultyStagesCompleted"] = player.data.VazovidiProgressCollectionData[difficulty]?.starsCollected ?? 0;
        }
        summary["DidMakeAnyProgress"] = visited.Length > 0;
        analytics.ReportGenericEvent(Event, summary);
        // Players without a visited difficulty lose no progress and get no message, but the event
        // is sent for them too.
        if (visited.Length > 0)
            player.AddMessageToPlayer(Event, "Vazovidi.CycleMismatchInbox.Title".Translate(), "Vazovidi.CycleMismatchInbox.Content".Translate());
    }

    /// <summary>
    /// Derived from what is left: with a daily cap of 10 and 3 items in hand, 7 were spent. Holding
    /// more than the cap gives a negative number.
    /// </summary>
    int SpentToday(IPlayer player, int itemId) => manager.DailyCapForCurrency(itemId) - player.itemAmount(PurchaseableItemTypes.VazovidiCurrency, itemId);

    /// <summary>
    /// The invariant culture keeps the decimal point the same for every device language, so that
    /// the reported values stay comparable.
    /// </summary>
    static string Days(TimeSpan span) => span.TotalDays.ToString("N1", CultureInfo.InvariantCulture);
}
