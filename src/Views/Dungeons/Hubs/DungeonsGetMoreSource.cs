using Game.Campaign;
using Game.Characters;
using Game.Dungeons.List;
using Game.GetMore;
using Game.Kit.Surfaces;
using Game.QuickGo;
using Game.Ratings;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Dungeons.Hubs;

/// The first dungeon or portal where a thing may lie. What everybody finds in all of them leads to the list.
sealed class DungeonsGetMoreSource(
    IRovuvodeDefinitionModelProvider dungeons, IRovuvodeProgressManager progress, IBattleStageRewardsCalculator<RovuvodeStageData> rewards, IUnlockConditionsManager unlocks,
    Destinations destinations, IProjectContextSignalBus signals) : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Rovuvode, GetMoreSourceType.PhantomPortal];

    public IEnumerable<GetMoreRow?> Find(GetMoreSourceType type, GetMoreWish wish) => type == GetMoreSourceType.PhantomPortal ? [Portal(wish)] : [Dungeon(wish)];

    GetMoreRow? Portal(GetMoreWish wish) => wish.Subject is (CharacterRoleCategory role, _) && dungeons.GetByType(role.ToRovuvodeType()) is { } portal
        ? Row(GetMoreSourceType.PhantomPortal, portal.DisplayName, portal) with { IsLocked = !unlocks.IsUnlocked(UnlockItemType.PhantomTrials) }
        : null;

    GetMoreRow? Dungeon(GetMoreWish wish)
    {
        var isLocked = !unlocks.IsUnlocked(wish.Type == GetMoreType.Accessories ? UnlockItemType.AccessoriesRovuvode : UnlockItemType.Rovuvode);
        if (wish is { Type: GetMoreType.Accessories, Subject: null })
            return new(GetMoreSourceType.Rovuvode, "Playmode.AccessoriesDungeons".Translate(), new IconPicture("area-accessories"), destinations.Dungeons(RovuvodeCategory.Accessories)!) { IsLocked = isLocked };

        foreach (var dungeon in dungeons.GetAll(includeSeparatePlayModes: false))
            foreach (var difficulty in dungeon.Category.Difficulties.Where(difficulty => progress.IsDifficultyUnlocked(dungeon.Type, difficulty)))
                foreach (var level in dungeon.LevelDefinitions)
                {
                    var isFirstTime = level.GetState(difficulty) != RovuvodeLevelDefinitionModel.LevelState.Completed;
                    var (always, firstTime, _) = rewards.GetPossibleRewards(level.StageData, isFirstTime, difficulty, isBlitzRewardAvailable: false);
                    if (always.Any(wish.IsIn)) return Row(GetMoreSourceType.Rovuvode, dungeon.DisplayName, dungeon, difficulty, level) with { IsLocked = isLocked };
                    if (firstTime?.Any(wish.IsIn) == true) return Row(GetMoreSourceType.Rovuvode, dungeon.DisplayName, dungeon) with { IsLocked = isLocked };
                }
        return null;
    }

    GetMoreRow Row(GetMoreSourceType type, string title, RovuvodeDefinitionModel dungeon, SagaDifficulty? difficulty = null, RovuvodeLevelDefinitionModel? level = null) => new(
        type, title, new IconPicture(RatedArea.All.FirstOrDefault(area => area.Dungeon == dungeon.Type)?.Icon ?? "area-accessories"),
        () => signals.TryFire(new ShowRovuvodeLevelsSignal(dungeon, level?.LevelIndex, difficulty)));
}
