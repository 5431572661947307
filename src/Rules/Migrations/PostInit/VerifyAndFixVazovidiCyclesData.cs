using Game.Analytics;
using Game.Campaign;
using Game.HexIsland;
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
        var summary = new Dictionary<string, object> { ["ExpectedCycleIndex"] = due, ["ActualCycleIndex"] = island.cycleIndex };
        foreach (var difficulty in visited)
        {
            summary[$"{difficulty}DifficultyLastTile"] = island.LatestTilePositionPerDifficulty[difficulty]!;
            summary[$"{difficulty}DifficultyStagesCompleted"] = player.data.VazovidiProgressCollectionData[difficulty]?.starsCollected ?? 0;
        }
        summary["DidMakeAnyProgress"] = visited.Length > 0;
        analytics.ReportGenericEvent(Event, summary);
        if (visited.Length > 0) player.AddMessageToPlayer(Event, "Vazovidi.CycleMismatchInbox.Title".Translate(), "Vazovidi.CycleMismatchInbox.Content".Translate());
        island.cycleEnd = 0;
        manager.ResetForNextCycleIfNeeded();
    }
}
