/*
 * Gathers what a row of the boss list displays for one tile: lock, best time, price, enemy and
 * possible rewards. The nested Factory holds the services and passes itself to the private
 * constructor, which reads nearly everything once. The result is a snapshot, so after a change of
 * difficulty or progress the list needs new instances.
 */
using Game.Artifacts;
using Game.Battles.Costs;
using Game.Characters;
using Game.Dungeons.Levels;
using Game.Rewards;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.HexIsland.Bosses;

/// A boss of the Mystery Island in the list of its bosses, at the selected difficulty.
public sealed class VazovidiBossStageItemViewModel : IStageLadderRow
{
    /// <summary>
    /// The tile must have a stage. The difficulty is the one selected at this moment.
    /// </summary>
    VazovidiBossStageItemViewModel(Factory services, VazovidiMapTileData tile)
    {
        (Tile, var (stage, difficulty)) = (tile, (tile.Stage!, services.Shown.Difficulty));
        // A tile without recorded progress gets an empty one, so the code below needs no null
        // checks.
        var progress = services.Island.GetTileProgress(tile.Position) ?? new();
        IsLocked = !services.Island.IsTileAvailable(tile.Position, isTileReplayable: true);
        IsCompleted = progress.isCompleted;
        StateStatusText = progress.topCompletionStats is { IsValid: true, timeTaken: var time } ? GameConsts.General.CompletionStats.BestTime(time) : "";
        // First-time rewards are requested only while the boss hasn't been completed. A missing
        // list becomes an empty one.
        var (all, firstTime, _) = services.Rewards.GetPossibleRewards(stage, isFirstTime: !IsCompleted, difficulty, isBlitzRewardAvailable: false);
        FirstTimeOnlyRewards = firstTime ?? [];
        PlayerReward[] gear = [.. all.Where(reward => reward.IsArtifactReward)];
        // The lowest and highest rank and number of extra modifiers, taken over the artifact
        // rewards only, become the two range texts.
        var (minRank, maxRank, minExtra, maxExtra) = ArtifactUtils.GetMinMaxArtifactValuesFromRewards(gear);
        ArtifactRewardsDisplayText = PlayerRewardExtensionMethods.ToRangeString(minRank, maxRank);
        ArtifactSubModifiersDisplayText = PlayerRewardExtensionMethods.ToRangeString(minExtra, maxExtra);
        // Rewards whose set has no data are dropped, and each set is kept once: rewards with the
        // sets 3, 3, unknown and 7 leave 3 and 7.
        PossibleArtifactSets = [.. gear.Select(reward => services.Sets.GetSetData(reward.ArtifactSetId)).OfType<ArtifactSetData>().DistinctBy(set => set.Id)];
        // Only the first set gets a tooltip. Without any set, it is null.
        ArtifactSetTooltip = PossibleArtifactSets.FirstOrDefault() is { } set ? services.Tooltips.ForSet(set) : null;
        PriceText = services.Costs.GetBattleCurrencyDataForStage(stage, difficulty).amount.ToGameString();
        // The main enemy is the leader of the last wave, so the stage needs at least one wave.
        MainEnemy = stage.EnemyWaves(difficulty, services.Characters, forDisplay: true)[^1].Leader();
        Title = stage.TitleLocalized;
    }

    public VazovidiMapTileData Tile { get; }
    public string Title { get; }
    public string StateStatusText { get; }
    public ICharacter MainEnemy { get; }
    public bool IsLocked { get; }
    /// <summary>
    /// Depends on the lock alone, so a completed boss can still be playable.
    /// </summary>
    public bool IsPlayable => !IsLocked;
    public bool IsCompleted { get; }
    public string LockedTooltipText => "Vazovidi.Locked".Translate();
    public string PriceText { get; }
    public string PriceIcon => BattleCurrencySpriteIcons.GetBattleCurrencySprite(BattleCurrencyType.VazovidiBossKeys)!;
    public IReadOnlyList<PlayerReward> FirstTimeOnlyRewards { get; }
    public string? ArtifactRewardsDisplayText { get; }
    public string? ArtifactSubModifiersDisplayText { get; }
    public IReadOnlyCollection<ArtifactSetData> PossibleArtifactSets { get; }
    public InfoTooltipProperties? ArtifactSetTooltip { get; }

    public sealed record Factory(
        IVazovidiManager Island, IVazovidiDifficultyHolder Shown, IBattleStageRewardsCalculator<VazovidiStageData> Rewards, IArtifactDataProvider Sets,
        IBattleCurrencyCostProvider Costs, ICharacterFactory Characters, ArtifactTooltips Tooltips)
    {
        public VazovidiBossStageItemViewModel Create(VazovidiMapTileData tile) => new(this, tile);
    }
}
