using Game.Analytics;
using Game.Campaign;
using Game.HexIsland;
using Game.Inbox;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.Migrations.PostInit;

/// The order of the islands may change. Whoever is on one that isn't due now comes to the right one.
public sealed class VerifyAndFixVazovidiCyclesData(
    ILocalPlayerProvider localPlayerProvider, IVazovidiManager manager, ITimeProvider timeProvider, IAnalyticsManager analytics) : IPostInitPermanentMigration
{
    const string Event = "VazovidiCycleMismatch";

    public void Apply()
    {
        var player = localPlayerProvider.LocalPlayer!;
        var island = player.data.VazovidiManagerData;
        if (!island.cycleEnd.isInFuture(timeProvider) || manager.CalculateCurrentCycleLifecycleData() is not var (_, _, due) || due == island.cycleIndex) return;

        SagaDifficulty[] visited = [.. new[] { SagaDifficulty.Normal, SagaDifficulty.Hard }.Where(difficulty => island.LatestTilePositionPerDifficulty[difficulty] != null)];
        analytics.ReportGenericEvent(Event, new Dictionary<string, object>
        {
            ["ExpectedCycleIndex"] = due,
            ["ActualCycleIndex"] = island.cycleIndex,
            ["DidMakeAnyProgress"] = visited.Length > 0,
        });
        if (visited.Length > 0)
        {
            player.AddMessageToCache(new(Event)
            {
                type = ArenaMessage.Types.Announcement,
                time = timeProvider.Now.toRoundedTimestamp(),
                displayText = "Vazovidi.CycleMismatchInbox.Title".Translate(),
                infoPath = "Vazovidi.CycleMismatchInbox.Content".Translate(),
            });
        }
        island.cycleEnd = 0;
        manager.ResetForNextCycleIfNeeded();
    }
}
