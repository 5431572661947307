using Game.Campaign;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// Where on the island a thing can be had now: a prize, a boss's hoard, or what the stars bring. Gear leads to the boss himself.
sealed class IslandGetMoreSource(
    IVazovidiManager island, IVazovidiDifficultyHolder shown, IVazovidiProgressDataManager stars, IBattleStageRewardsCalculator<VazovidiStageData> rewards,
    IUnlockConditionsManager unlocks, IProjectContextSignalBus signals) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Vazovidi];

    public IEnumerable<GetMoreRow?> Find(GetMoreSourceType type, GetMoreWish wish)
    {
        var places = Places(wish).ToList();
        return [places.Count == 0 ? null : Row(type, places.FirstOrDefault(place => place.Difficulty == shown.Difficulty) ?? places[^1])];
    }

    IEnumerable<SpecificStageInput> Places(GetMoreWish wish) =>
    [
        .. from boss in island.CurrentMap.Bosses
           from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
           where island.IsTileAvailable(boss.Position, difficulty, isTileReplayable: true)
               && rewards.GetPossibleRewards(boss.Stage!, isFirstTime: false, difficulty, isBlitzRewardAvailable: false).Regular.Any(wish.IsIn)
           select new SpecificStageInput(boss.Position, difficulty),
        .. from tile in island.CurrentMap.RewardTiles
           from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
           where tile.RewardPerDifficulty[difficulty] is { } prize && wish.IsIn(prize) && island.IsTileAvailable(tile.Position, difficulty, isTileReplayable: false)
           select new SpecificStageInput(Difficulty: difficulty),
        .. from prize in stars.GetPossibleRewards(shouldIncludeCollected: false)
           where wish.IsIn(prize.Reward)
           select new SpecificStageInput(Difficulty: prize.Difficulty),
    ];

    GetMoreRow Row(GetMoreSourceType type, SpecificStageInput place) =>
        new(type, "Faction.MysteryIsland".Translate(), new IconPicture("area-island"), () => signals.TryFire(place)) { IsLocked = !unlocks.IsUnlocked(UnlockItemType.Vazovidi) };
}
