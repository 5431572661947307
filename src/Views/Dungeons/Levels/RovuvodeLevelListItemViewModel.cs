/*
 * Prepares what a row of the dungeon list displays, for one level at the difficulty that the
 * shared holder names. The constructor computes the rewards and the enemy once, while state, price
 * and texts are read anew at each access. After a change of difficulty or progress the rows must
 * therefore be created again, which the list's view model does through the factory whenever it
 * refreshes.
 */
using Game.Artifacts;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Dungeons.RovuvodeLevelDefinitionModel;

namespace Game.Dungeons.Levels;

/// A dungeon level in the list, at the selected difficulty.
public sealed class RovuvodeLevelListItemViewModel : IStageLadderRow
{
    readonly Factory services;
    readonly RovuvodeLevelDefinitionModel level;

    RovuvodeLevelListItemViewModel(Factory services, RovuvodeLevelDefinitionModel level)
    {
        (this.services, this.level) = (services, level);
        // Needs the fields set above, since State, Difficulty and Category read them. Anything but
        // a completed level counts as the first time, even a locked one.
        var (all, firstTime, _) = services.Rewards.GetPossibleRewards(level.StageData,
            isFirstTime: State != LevelState.Completed, Difficulty, isBlitzRewardAvailable: false);
        Rewards = [.. all.Where(IsOfItsKind)];
        FirstTimeOnlyRewards = firstTime ?? [];
        // Ranged rewards are filtered in the Phantom category only; elsewhere all of them stay. A
        // null result becomes an empty list.
        RangedRewards = [.. (services.Rewards.GetRangedPossibleRewards(level.StageData, Difficulty) ?? [])
            .Where(reward => Category != RovuvodeCategory.Phantom || IsOfItsKind(reward.reward))];
        // The leader of the last wave stands for the level, so a level needs at least one wave.
        MainEnemy = level.StageData.EnemyWaves(Difficulty, services.Characters, forDisplay: true)[^1].Leader();
    }

    public RovuvodeLevelDefinitionModel Level => level;
    public RovuvodeType RovuvodeType => level.StageData.RovuvodeType;
    public RovuvodeCategory Category => RovuvodeType.ToCategory();
    public SagaDifficulty Difficulty => services.Shown.GetForType(RovuvodeType);
    public LevelState State => level.GetState(Difficulty);

    public ICharacter MainEnemy { get; }

    /// The rewards that are typical for this category of dungeon.
    public IReadOnlyList<PlayerReward> Rewards { get; }
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; }
    public IReadOnlyList<RewardWithRange> RangedRewards { get; }

    /// The ranges of ranks and additional sub-stats of the possible artifacts. Null if there are none.
    public string? ArtifactRewardsDisplayText => IsGear ? PlayerRewardExtensionMethods.ToRangeString(Gear.MinRank, Gear.MaxRank) : null;
    public string? ArtifactSubModifiersDisplayText => IsGear ? PlayerRewardExtensionMethods.ToRangeString(Gear.MinExtra, Gear.MaxExtra) : null;
    /// <summary>
    /// Built at the first access and then kept, which works because Rewards is fixed after
    /// construction. Rewards whose set has no data are dropped, and several rewards of one set give
    /// one entry.
    /// </summary>
    public IReadOnlyCollection<ArtifactSetData> PossibleArtifactSets =>
        field ??= [.. Rewards.Where(reward => reward.IsArtifactReward)
            .Select(reward => services.Sets.GetSetData(reward.ArtifactSetId)).OfType<ArtifactSetData>().DistinctBy(set => set.Id)];
    public IReadOnlyCollection<ArtifactType> PossibleArtifactTypes
        => field ??= [.. Rewards.Where(reward => reward.IsArtifactReward).Select(reward => reward.ArtifactType).Distinct()];

    public bool IsGear => Category is RovuvodeCategory.Artifacts or RovuvodeCategory.Accessories;
    public bool IsForAccessories => Category == RovuvodeCategory.Accessories;
    /// <summary>
    /// A completed level, the remaining case, can be entered again only if its category allows
    /// replays.
    /// </summary>
    public bool IsPlayable => State switch
    {
        LevelState.Locked => false,
        LevelState.Unlocked => true,
        _ => Category.AreStagesReplayable,
    };
    public bool IsLocked => State == LevelState.Locked;
    public bool IsCompleted => State == LevelState.Completed;

    public string Title => $"{"General.Level".Translate()} {level.LevelIndex + 1}";
    /// <summary>
    /// Empty unless the level is completed and its statistics are valid.
    /// </summary>
    public string StateStatusText => IsCompleted && level.GetCompletionStats(Difficulty) is { IsValid: true, timeTaken: var time }
        ? GameConsts.General.CompletionStats.BestTime(time) : "";
    /// <summary>
    /// LevelIndex counts from zero, so without the + 1 of Title this names the level before: the
    /// row titled 5 has index 4, and its tooltip gets 4.
    /// </summary>
    public string LockedTooltipText => "RovuvodeScreen.LockedTooltip".Translate(("levelNum", level.LevelIndex));

    public string PriceText => services.Costs.GetBattleCurrencyDataForStage(level.StageData, Difficulty).amount.ToGameString();
    public string PriceIcon => BattleCurrencySpriteIcons.GetBattleCurrencySprite(Category.ToBattleCurrencyType())!;

    (int MinRank, int MaxRank, int MinExtra, int MaxExtra) Gear => ArtifactUtils.GetMinMaxArtifactValuesFromRewards(Rewards);

    /// <summary>
    /// Artifacts and Accessories fall to the last case, as would any category that isn't listed.
    /// </summary>
    bool IsOfItsKind(PlayerReward reward) => Category switch
    {
        RovuvodeCategory.Potions => reward is { IsItem: true } && ConsumableItemSystem.IsPotionItem(reward.itemId),
        RovuvodeCategory.DragonFood => reward.IsDragonFood,
        RovuvodeCategory.Phantom => reward.IsItemOf(PurchaseableItemTypes.TalentItem),
        RovuvodeCategory.SeasonalBoss => reward.IsItem,
        _ => reward.IsArtifactReward,
    };

    public sealed record Factory(
        IBattleStageRewardsCalculator<RovuvodeStageData> Rewards, IArtifactDataProvider Sets,
        ICharacterFactory Characters, IRovuvodeDifficultyHolder Shown, IBattleCurrencyCostProvider Costs)
    {
        public RovuvodeLevelListItemViewModel Create(RovuvodeLevelDefinitionModel level) => new(this, level);
    }
}
