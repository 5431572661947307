/*
 * Turns the end of a campaign battle into stars, progress and rewards. It subscribes to the battle
 * events on Initialize, and HandleBattleEvent then sends each result to HandleVictory or
 * HandleLoss. Both calculate rewards in the same way and pass them to the reward handler, but only
 * a victory changes stars and completes the stage. Saving and the analytics report come last, for
 * either outcome.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Completion;
using Game.Heroes.Book;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Campaign;

/// Handles the results of campaign battles: stars, progress and rewards.
public sealed class CampaignStageOutputHandler(
    IGameProgressManager progress, IBattleStageRewardsCalculator<CampaignStageData> calculator, IBattleStageRewardHandler rewardHandler,
    IUnlockConditionsManager unlocks, IBattleCompletedHandler battles, ICompletionScreenPayloadCreator payloads, IBattleStageAnalyticsManager analytics,
    GameEconomyDataObject economy, IBookOfHeroesKnownDataHelper book, ISaveGameService saves) : IBattleEvent, IInitializable, IDisposable
{
    public int Priority => 1;

    public void Initialize() => battles.SubscribeBattleEvent(this);

    /// <summary>
    /// Undoes the subscription of Initialize, so that a disposed handler receives no more battles.
    /// </summary>
    public void Dispose() => battles.UnsubscribeBattleEvent(this);

    /// Records the result of a campaign battle and gives its rewards. Ignores aborted battles, whose price was refunded, and the battle of the introduction.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo.StageData is not CampaignStageData stage || battleInfo.IsIntroBattle || result == BattleInfoResult.BackendError) return;
        var record = progress.GetOrCreateStageProgress(stage.StageID, battleInfo.difficulty);

        // Results other than victory, defeat and retreat, such as NotSet, throw here, before
        // anything is saved or reported.
        if (result == BattleInfoResult.Victory) HandleVictory(battleInfo, stage, record);
        else if (result is BattleInfoResult.Defeat or BattleInfoResult.Retreat) HandleLoss(battleInfo, stage);
        else throw new ArgumentOutOfRangeException(nameof(result), $"Unknown/Invalid battle {nameof(BattleInfoResult)}: {result}");

        // One save after both progress and rewards have been handled, so that they are stored
        // together. If a step above throws, this is not reached.
        saves.Save();
        analytics.ReportStageEnded(battleInfo, result, record.AttemptsCount, battleInfo.DidCompleteBefore);
    }

    void HandleVictory(BattleInfo battle, CampaignStageData stage, ImmutableStageProgress record)
    {
        // Stars, rewards and bestBefore must be determined before CompleteCampaignStage, because
        // they depend on what the player had achieved before this battle.
        var stars = ComputeStarsReceived(battle, stage, record.stageStars);
        // CampaignStageDataAnalyticsExtractor reads the stars from the battle once its result is
        // set.
        battle.stageStars = stars;

        // The saved record tells whether this is the first victory, since the stage may have been won after this battle was created.
        var rewards = CalculateRewards(battle, isFirstTime: !record.DidComplete, isFirstBlitzVictory: stars == StageStars.BlitzStars, isVictorious: true);
        // Null if there are no first-time rewards at all, but an empty list if there are some
        // without a hero.
        var heroes = rewards.FirstTimeOnlyRewards?.Where(reward => reward.rewardType == RewardType.hero).Select(reward => reward.itemId).ToList();
        var bestBefore = record.topCompletionStats;
        progress.CompleteCampaignStage(stage.StageID, heroes, stars, EpisodeType.Story, battle.completionStats, battle.difficulty);
        book.MarkNewKnownBosses(battle.bossesKilled);
        rewardHandler.HandleVictoryRewards(battle, rewards, SourceOf(stage), bestBefore, stars);
    }

    void HandleLoss(BattleInfo battle, CampaignStageData stage)
    {
        var rewards = CalculateRewards(battle, isFirstTime: false, isFirstBlitzVictory: false, isVictorious: false);
        // The payload is passed as a function, because the heroes and the level-up are only known
        // to the reward handler.
        rewardHandler.HandleDefeatRewards(battle, rewards, SourceOf(stage),
            (heroes, didPlayerLevelUp) => payloads.CreatePayloadStageDefeat(battle, heroes, didPlayerLevelUp, rewards.CompletionRewards, stage.StageGuide));
    }

    /// <summary>
    /// Blitz stars are given only if the record doesn't have them yet. Repeating a blitz without
    /// losses therefore gives ThreeStars, and HandleVictory doesn't count it as a first blitz
    /// again. One loss gives two stars, two or more give one.
    /// </summary>
    StageStars ComputeStarsReceived(BattleInfo battle, CampaignStageData stage, StageStars starsBefore) => battle.localPlayerLosses.Count switch
    {
        0 when starsBefore != StageStars.BlitzStars && IsBlitz(battle, stage) => StageStars.BlitzStars,
        0 => StageStars.ThreeStars,
        1 => StageStars.TwoStars,
        _ => StageStars.OneStar,
    };

    /// <summary>
    /// The limit is inclusive: with MaxTurns 5, a victory in 5 turns counts. If the difficulty's
    /// definition is null, the comparison with null is false and there is no blitz.
    /// </summary>
    bool IsBlitz(BattleInfo battle, CampaignStageData stage) =>
        unlocks.IsUnlocked(UnlockItemType.BlitzCompletion) && battle.completionStats.turnsTaken <= stage.BlitzDefinitions[battle.difficulty]?.MaxTurns;

    BattleStageRewards CalculateRewards(BattleInfo battle, bool isFirstTime, bool isFirstBlitzVictory, bool isVictorious)
    {
        var rewards = calculator.CalculateRewards(battle, isFirstTime, isVictorious, isFirstBlitzVictory);
        // Scales the experience for victories and losses alike and rounds up, so that a fraction
        // isn't lost: 11 XP with a multiplier of 1.5 gives 16.5 and thus 17.
        return rewards with { StageXp = (int)MathF.Ceiling(economy.playerLevelCampaignMultiplier * rewards.StageXp) };
    }

    static GameSource SourceOf(CampaignStageData stage) => new(GameConsts.Summon.Analytics.GAME_SOURCE_CAMPAIGN_STAGE, details: stage.StageID);
}
