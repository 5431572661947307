using Game.Battles;
using Game.Battles.Costs;
using Game.Battles.Results;
using Game.Completion;
using Game.Heroes.Book;
using Game.Players;
using Game.Rewards.Items;
using Game.Saves;
using Game.Stages;
using Game.Stages.Earnings;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.HexIsland;

/// Handles the results of battles on the hex island. The scroll or boss key that a battle costs is only taken for a victory, and only before the island is
/// replaced by the next one.
public sealed class VazovidiStageOutputHandler(
    IVazovidiManager island, IBattleStageRewardsCalculator<VazovidiStageData> calculator,
    IBattleStageRewardHandler rewardHandler, IBattleCompletedHandler battles,
    IBattleCurrencyCostProvider costs, ICompletionScreenPayloadCreator payloads, IBattleStageAnalyticsManager analytics, IBookOfHeroesKnownDataHelper book,
    ISaveGameService saves, ITimeProvider clock) : IBattleEvent, IInitializable, IDisposable
{
    static readonly GameSource source = new("VazovidiStage");

    public int Priority => 3;

    public void Initialize() => battles.SubscribeBattleEvent(this);
    public void Dispose() => battles.UnsubscribeBattleEvent(this);

    /// Records the result of a battle on the Mystery Island and gives its rewards. Ignores battles aborted by an error.
    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo is not { StageData: VazovidiStageData stage, VazovidiBattleInfo: { } islandBattle } || result == BattleInfoResult.BackendError) return;
        var isThere = !islandBattle.cycleEndTime.isInPast(clock);
        if (result == BattleInfoResult.Victory) HandleVictory(battleInfo, stage, islandBattle, isThere);
        else if (result is BattleInfoResult.Defeat or BattleInfoResult.Retreat) HandleDefeat(battleInfo, stage);
        else throw new ArgumentOutOfRangeException(nameof(result), $"Unknown/Invalid {nameof(BattleInfoResult)}: {result}");

        saves.Save();
        analytics.ReportStageEnded(battleInfo, result, isThere ? island.GetTileProgress(islandBattle.tilePos)?.attempts ?? 0 : 0, battleInfo.DidCompleteBefore);
    }

    void HandleVictory(BattleInfo battle, VazovidiStageData stage, VazovidiBattleInfo islandBattle, bool isThere)
    {
        // The saved progress tells whether this is the first victory, since the BattleInfo may have been created before the last victory.
        var isFirstTime = isThere ? !island.IsTileCompleted(islandBattle.tilePos, battle.difficulty) : !battle.DidCompleteBefore;
        var rewards = calculator.CalculateRewards(battle, isFirstTime, victorious: true, isFirstBlitzVictory: false);
        BattleCompletionStats? best = null;
        if (isThere)
        {
            var hasRules = battle.ActiveStartRules is { HasRules: true };
            best = island.CompleteTile(islandBattle.tilePos, battle.difficulty, doesCountForProgress: !hasRules,
                hasRules || stage.HasBossEnemy ? battle.completionStats : null);
            var (currency, price) = costs.GetBattleCurrencyDataForStage(stage, battle.difficulty);
            island.SubtractBattleCurrency(currency, price * battle.rewardsBoosterType.Multiplier());
        }
        book.MarkNewKnownBosses(battle.bossesKilled);
        rewardHandler.HandleVictoryRewards(battle, rewards, source, isFirstTime ? null : best, stars: null);
    }

    void HandleDefeat(BattleInfo battle, VazovidiStageData stage)
    {
        var rewards = calculator.CalculateRewards(battle, isFirstTime: false, victorious: false, isFirstBlitzVictory: false);
        rewardHandler.HandleDefeatRewards(battle, rewards, source,
            (heroes, didPlayerLevelUp) => payloads.CreatePayloadPlainDefeat(battle, heroes, didPlayerLevelUp, rewards.CompletionRewards, stage.StageGuide));
    }
}
