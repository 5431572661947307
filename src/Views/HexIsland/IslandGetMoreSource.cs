/*
 * Answers where on the island a wanted item can be found, with at most one row. Find first
 * collects the places that offer the item now, on bosses, reward tiles and among star prizes, and
 * links to one of them. If there are none, shards and artifact sets are looked up in all
 * configured cycles, and the row only opens the island. Both ways end in Row, which wraps the
 * signal to send on a click.
 */
using Game.Campaign;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// Lists where the player can get an item on the Mystery Island: on tiles, from bosses or for stars. For artifacts, leads to the boss. Shards and artifacts
/// that aren't available now are listed with the island that contains them.
sealed class IslandGetMoreSource(
    IVazovidiManager island, IslandMapCatalog islands, VazovidiCycleConfigObject config, IVazovidiDifficultyHolder shown, IVazovidiProgressDataManager stars,
    IBattleStageRewardsCalculator<VazovidiStageData> rewards, IUnlockConditionsManager unlocks, IProjectContextSignalBus signals) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Vazovidi];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel)
    {
        var (places, title) = (Places(viewModel).ToList(), "Faction.MysteryIsland".Translate());
        // A place at the selected difficulty wins, and the first of several is taken. If none has
        // that difficulty, the last place in the list is used.
        if (places.Count > 0) return [Row(type, title, places.FirstOrDefault(place => place.Difficulty == shown.Difficulty) ?? places[^1])];
        // Other kinds of items get no row when they can't be won now.
        if (viewModel.Type is not (GetMoreType.Shard or GetMoreType.ArtifactSet) || AnyCycle(viewModel) is not { } cycle) return [];
        // The cycle's name is added only if it isn't the current one.
        return [Row(type, cycle == island.CurrCycleData ? title : $"{title} ({cycle.LocalizedTitle})", new ShowIslandSignal())];
    }

    /// <summary>
    /// Bosses come first, so at the selected difficulty they are preferred to tiles and star
    /// prizes. Beaten bosses still count, as they are queried as replayable, but reward tiles are
    /// not. Only boss entries carry a position.
    /// </summary>
    IEnumerable<SpecificStageInput> Places(GetMoreGenericViewModel viewModel) =>
    [
        .. from boss in island.CurrentMap.Bosses
           from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
           where island.IsTileAvailable(boss.Position, difficulty, isTileReplayable: true) && DropsItem(boss, difficulty, viewModel)
           select new SpecificStageInput(boss.Position, difficulty),
        .. from tile in island.CurrentMap.RewardTiles
           from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
           where tile.RewardPerDifficulty[difficulty] is { } prize && viewModel.IsMatchingReward(prize)
               && island.IsTileAvailable(tile.Position, difficulty, isTileReplayable: false)
           select new SpecificStageInput(Difficulty: difficulty),
        .. from prize in stars.GetPossibleRewards(shouldIncludeCollected: false)
           where viewModel.IsMatchingReward(prize.Reward)
           select new SpecificStageInput(Difficulty: prize.Difficulty),
    ];

    /// The first map of the Mystery Island that contains the item, even if it isn't available now. Null if none does.
    CycleData? AnyCycle(GetMoreGenericViewModel viewModel)
    {
        // Star prizes, even collected ones, are assigned to the current cycle, before any map is
        // searched.
        if (stars.GetPossibleRewards(shouldIncludeCollected: true).Any(prize => viewModel.IsMatchingReward(prize.Reward))) return island.CurrCycleData;
        // Cycles and maps are paired by index, so both lists must have the same order; the surplus
        // of a longer one is ignored. If nothing matches, FirstOrDefault returns an empty pair,
        // whose First is null.
        return config.cycles.Zip(islands.Maps)
            .FirstOrDefault(cycle => SagaDifficultyExtensions.VazovidiDifficulties.Any(difficulty => HasIt(cycle.Second, difficulty))).First;

        // Looks only at what a map contains, without asking whether its tiles can be reached.
        bool HasIt(VazovidiMapData map, SagaDifficulty difficulty) =>
            map.RewardTiles.Any(tile => tile.RewardPerDifficulty[difficulty] is { } prize && viewModel.IsMatchingReward(prize))
            || map.Bosses.Any(boss => DropsItem(boss, difficulty, viewModel));
    }

    /// <summary>
    /// Considers only the regular rewards of a repeated victory, so an item that is given just for
    /// the first one doesn't count.
    /// </summary>
    bool DropsItem(VazovidiMapTileData boss, SagaDifficulty difficulty, GetMoreGenericViewModel viewModel) =>
        rewards.GetPossibleRewards(boss.Stage!, isFirstTime: false, difficulty, isBlitzRewardAvailable: false).Regular.Any(viewModel.IsMatchingReward);

    /// <summary>
    /// Generic, so that the signal is sent with its own type. The lock is read when the row is
    /// created.
    /// </summary>
    GetMoreGenericListItemViewModel Row<T>(GetMoreSourceType type, string title, T signal) where T : notnull =>
        new(type, title, new IconPicture("area-island"), () => signals.TryFire(signal))
        {
            IsOptionLocked = !unlocks.IsUnlocked(UnlockItemType.Vazovidi),
            Closes = ClosedScreensKind.Dialog,
        };
}
