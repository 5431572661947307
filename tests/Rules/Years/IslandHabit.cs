/*
 * Spends a visit on the island's map. Visit first brings the cycle and the map up to date, then
 * alternates between TakePrizes and a fight on an available stage tile, at most ten times. It ends
 * early when the only stage tiles left are those that weren't won in this visit.
 */
using Game.Battles;
using Game.Battles.Map;
using Game.Campaign;
using Game.HexIsland;
using Game.ProgressBars;

namespace Tests.Years;

/// Explores Mystery Island as long as there are scrolls and keys.
sealed class IslandHabit : Habit
{
    public override void Visit(Lord lord)
    {
        if (!lord.IsOpen(UnlockItemType.Vazovidi)) return;
        var (island, shown) = (lord.Get<IVazovidiManager>(), lord.Get<IVazovidiDifficultyHolder>());
        lord.Manor.Do(() =>
        {
            island.ResetForNextCycleIfNeeded();
            island.InitializeCycleIfNeeded();
            // CurrentMap is read after the two calls above, so the map fits the cycle that they
            // leave.
            island.InitMapDataIfNeeded(island.CurrentMap);
        });
        // Kept for one visit only, so the next visit tries these tiles again.
        HashSet<GridPosition> tooHard = [];
        for (var battles = 0; battles < 10; battles++)
        {
            lord.Manor.Do(() => TakePrizes(lord, island, shown));
            if (island.CurrentMap.TileDatas.FirstOrDefault(tile => tile.IsStageTile && !tooHard.Contains(tile.Position) && island.IsTileAvailable(tile.Position, isTileReplayable: false)) is not { } next) break;
            var battle = lord.Fight(new(next.Stage!, shown.Difficulty)
            {
                battleConfigKey = PlayerPartyKeyProvider.VAZOVIDI_PARTY,
                partyKeyPrefix = PlayerPartyKeyProvider.GetVazovidiPartyKeyPrefix(next.Stage!, shown.Difficulty),
                vazovidiBattleInfo = new(next.Position, island.CurrentCycleEnd),
                populateEnemiesWithRecommendedArtifacts = true,
            });
            // A battle that couldn't begin is null and counts as too hard, too. Otherwise the loop
            // would choose the same tile again.
            if (battle?.result != BattleInfoResult.Victory) tooHard.Add(next.Position);
        }
    }

    static void TakePrizes(Lord lord, IVazovidiManager island, IVazovidiDifficultyHolder shown)
    {
        var prizes = lord.Get<IslandRewardCollector>();
        // The condition does all the work: it takes one prize and then looks at the map anew. An
        // empty result from Take ends the loop, which would otherwise repeat that tile forever.
        while (island.CurrentMap.RewardTiles.FirstOrDefault(tile => island.IsTileAvailable(tile.Position, isTileReplayable: false) && prizes.PrizeAt(tile.Position) != null) is { } tile && prizes.Take(tile.Position).Count > 0) { }
        var stars = lord.Manor.Make<VazovidiSegmentedProgressBarViewModel>();
        stars.RefreshData();
        for (var prize = 0; prize < stars.RewardsInfo.Count; prize++)
            if (stars.RewardsInfo[prize].State == ProgressBarSegmentState.ReadyToCollect) stars.CollectSegmentRewardClicked(prize);
    }
}
