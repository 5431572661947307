/*
 * Turns the end of a dungeon battle into progress, spent currency, rewards and reports. Initialize
 * subscribes it to completed battles and Dispose ends that; in between, HandleBattleEvent picks
 * out the battles with a dungeon stage and passes them to HandleVictory or HandleDefeat. Both get
 * their rewards from CalculateRewards and hand them to the reward handler. Within this class, only
 * a victory completes a level, counts for missions and costs seasonal currency. Saving, analytics
 * and the refresh signal follow in both cases.
 */
using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Results;
using Game.Completion;
using Game.Heroes.Book;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Dungeons;

/// Handles the results of battles in dungeons, portals and against seasonal bosses.
public sealed class RovuvodeBattleOutputHandler(
    IRovuvodeProgressManager progress, IRovuvodeDefinitionProvider dungeons,
    IBattleStageRewardsCalculator<RovuvodeStageData> calculator, IBattleStageRewardHandler rewardHandler,
    IBattleCompletedHandler battles, IBattleCurrencyCostProvider costs, IPlayerSideQuestManager missions,
    ICompletionScreenPayloadCreator payloads, IBattleStageAnalyticsManager analytics,
    GameEconomyDataObject economy, IBookOfHeroesKnownDataHelper book, ILocalPlayerProvider players, ISaveGameService saves,
    IProjectContextSignalBus signals)
    : IBattleEvent, IInitializable, IDisposable
{
    public int Priority => 2;

    public void Initialize() => battles.SubscribeBattleEvent(this);
    public void Dispose() => battles.UnsubscribeBattleEvent(this);

    /// Records the result of a battle in a dungeon, in a portal or against a seasonal boss, and gives its rewards. Ignores battles aborted by an error, whose
    /// price was refunded.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo.StageData is not RovuvodeStageData stage || result == BattleInfoResult.BackendError) return;
        var (dungeon, level, _) = dungeons.GetDetailsByStageData(stage);
        var dungeonProgress = progress.GetRovuvodeProgress(dungeon.Type, battleInfo.difficulty);

        // Any result without a branch throws before the save, so a new kind of result needs one
        // here.
        if (result == BattleInfoResult.Victory) HandleVictory(battleInfo, stage, dungeon, level, dungeonProgress);
        else if (result is BattleInfoResult.Defeat or BattleInfoResult.Retreat) HandleDefeat(battleInfo, dungeon);
        else throw new ArgumentOutOfRangeException(nameof(result), $"Unknown/Invalid {nameof(BattleInfoResult)}: {result}");

        saves.Save();
        analytics.ReportStageEnded(battleInfo, result, dungeonProgress.GetTimesAttempted(level), battleInfo.DidCompleteBefore);
        // Sent after the save, so that listeners find the result already recorded.
        SafeInvoker.Run(() => signals.TryFire(new RefreshRovuvodeUISignal()));
    }

    /// <summary>
    /// The order matters: the number of earlier victories and the best result must be read before
    /// CompleteRovuvodeLevel records this battle. Read later, a first victory would look like a
    /// repeated one and lose its first-time rewards.
    /// </summary>
    void HandleVictory(BattleInfo battle, RovuvodeStageData stage, RovuvodeDefinition dungeon, int level, SingleRovuvodeProgressData dungeonProgress)
    {
        // The saved record tells whether this is the first victory, since the level may have been won after this battle was created.
        var rewards = CalculateRewards(battle, isFirstTime: dungeonProgress.GetTimesCompleted(level) == 0, isVictorious: true);
        Report(stage.RovuvodeCategory);
        var bestBefore = dungeonProgress.GetTopCompletionStats(level);
        // WasAutoBattleUsed can be null, which counts as not used.
        progress.CompleteRovuvodeLevel(dungeon.Type, level, battle.completionStats, battle.WasAutoBattleUsed == true, battle.difficulty, battle.IsQuickBattle);
        if (stage.RovuvodeCategory == RovuvodeCategory.SeasonalBoss) SpendSeasonalBattleCurrencyPostBattle(battle);
        book.MarkNewKnownBosses(battle.bossesKilled);
        rewardHandler.HandleVictoryRewards(battle, rewards, SourceOf(dungeon, stage.RovuvodeCategory), bestBefore, stars: null);
    }

    void HandleDefeat(BattleInfo battle, RovuvodeDefinition dungeon)
    {
        var rewards = CalculateRewards(battle, isFirstTime: false, isVictorious: false);
        // The defeat screen is made in a callback, because the heroes and whether the player
        // gained a level come from the reward handler.
        rewardHandler.HandleDefeatRewards(battle, rewards, new(GameConsts.Summon.Analytics.GAME_SOURCE_DUNGEON_STAGE, details: dungeon.AnalyticsName),
            (heroes, didPlayerLevelUp) => payloads.CreatePayloadPlainDefeat(battle, heroes,
                didPlayerLevelUp, rewards.CompletionRewards, dungeon.PerDifficultyGuide[battle.difficulty]));
    }

    /// <summary>
    /// The conditions don't exclude each other, so one victory can count for more than one mission.
    /// </summary>
    void Report(RovuvodeCategory category)
    {
        if (category.IsDungeon) missions.PlayerCompletedDungeonsStage();
        if (category == RovuvodeCategory.DragonFood)
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountWinDragonFoodDungeonBattles, 1));
        if (category == RovuvodeCategory.Phantom) missions.PlayerCompletedPhantomStage();
    }

    /// Takes the currency for a battle against a seasonal boss. Only called for a victory.
    void SpendSeasonalBattleCurrencyPostBattle(BattleInfo battle)
    {
        // The booster multiplies the price: an amount of 2 with a multiplier of 3 takes 6. Without
        // a local player, nothing is taken.
        var price = costs.GetBattleCurrencyDataForStage(battle.StageData, battle.difficulty).amount * battle.rewardsBoosterType.Multiplier();
        players.LocalPlayer?.SubtractItemFromInventory(PurchaseableItemTypes.SeasonalBossBattleCurrency,
            ConsumableItemSystem.ITEM_ID_SEASONAL_BOSS_CURRENCY, price);
    }

    BattleStageRewards CalculateRewards(BattleInfo battle, bool isFirstTime, bool isVictorious)
    {
        var rewards = calculator.CalculateRewards(battle, isFirstTime, isVictorious, isFirstBlitzVictory: false);
        // Rounds up, so that a fraction is never lost: 15 points times 1.5 are 22.5 and become 23.
        return rewards with { StageXp = (int)MathF.Ceiling(economy.playerLevelDungeonsMultiplier * rewards.StageXp) };
    }

    /// <summary>
    /// Portals are reported under a source name of their own, and the dungeon's tournaments go
    /// along with it.
    /// </summary>
    static GameSource SourceOf(RovuvodeDefinition dungeon, RovuvodeCategory category) => new(
        category == RovuvodeCategory.Phantom ? "PhantomStage" : GameConsts.Summon.Analytics.GAME_SOURCE_DUNGEON_STAGE,
        dungeon.LiveEventTypes, dungeon.AnalyticsName);
}
