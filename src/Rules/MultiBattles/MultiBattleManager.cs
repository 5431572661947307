/*
 * Keeps the books for a series of repeated battles. StartMultiBattle opens a fresh summary and
 * gathers the party; ReportBattleCompleted then adds a battle's result and either ends the series
 * or prepares the next battle. Whether a series is running is not stored, but follows from the
 * battles asked for and those counted in the summary. The summary stays readable after the end,
 * until ResetData or the next start replaces it.
 */
using Game.Analytics;
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Costs;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Stages;
using Infrastructure.Clocks;
using Infrastructure.Localization;

namespace Game.MultiBattles;

/// Manages a series of battles. Decides after each battle whether it continues and with which heroes.
public sealed partial class MultiBattleManager(
    ILocalPlayerProvider players, MultiBattleHeroQueue queue, IAnalyticsManager analytics, Lazy<IBattleCurrencyCostProvider> costs,
    Lazy<ICharacterFactory> characters, Lazy<IPlayerFactory> playerFactory, ITimeProvider clock) : IMultiBattleManager
{
    MultiBattleConfigType configType;
    /// <summary>
    /// Kept so that the end of the series is reported with the battle it started with.
    /// </summary>
    BattleInfo? firstBattle;

    public event Action? OnRequestedToStopAfterBattle;

    /// <summary>
    /// With 10 battles asked for and 3 counted, this is true. StopMultiBattle sets the 10 to 0, and
    /// 3 &lt; 0 makes it false while the summary keeps its count.
    /// </summary>
    public bool IsMultiBattleRunning => MultiBattlesCompleted < RequestedAmountOfBattles;
    public int RequestedAmountOfBattles { get; private set; }
    public int MultiBattlesCompleted => SummaryDisplayData.battles;
    public bool HasStopBeenRequested { get; private set; }
    public MultiBattleConfig? CurrentConfig => IsMultiBattleRunning ? Config : null;
    public SummaryData SummaryDisplayData { get; private set; } = new();

    IPlayer Player => players.LocalPlayer!;
    MultiBattleConfig Config => Player.data.GetMultiBattleConfig(configType);

    public void StartMultiBattle(MultiBattleConfigType type, int amountOfBattles, BattleInfo battleInfo, BattleCurrencyType battleCurrencyType)
    {
        (configType, RequestedAmountOfBattles, firstBattle, HasStopBeenRequested) = (type, amountOfBattles, battleInfo, false);
        // Must be replaced before GatherParty, which records the heroes' starting XP in it.
        SummaryDisplayData = new()
        {
            startingPlayerLevel = Player.DisplayLevel,
            isXpRelevant = battleInfo.StageData?.IsXpGiven(battleInfo.difficulty) == true,
            battleCurrencyType = battleCurrencyType,
        };
        GatherParty(battleInfo);
        Player.data.pendingMultiBattleSummaryData = new() { placeName = battleInfo.Title ?? battleInfo.StageData?.TitleLocalized ?? "" };
        analytics.ReportMultiBattleStart(type, battleInfo, amountOfBattles, Config, Player.data.ArtifactSellingFilterData.isEnabled);
    }

    public void StopMultiBattle(string reason)
    {
        // Zero once the series was stopped or reset, so its end is reported only once. This also
        // guards firstBattle, which is null after a reset.
        if (RequestedAmountOfBattles == 0) return;
        // Set only if battles were left. Once the last one is counted the series no longer runs,
        // and the reason goes to the analytics alone.
        if (IsMultiBattleRunning) SummaryDisplayData.stopReason = reason;
        RequestedAmountOfBattles = 0;
        analytics.ReportMultiBattleEnd(configType, firstBattle!, SummaryDisplayData, reason);
    }

    public void StopAfterBattle()
    {
        // Only a flag: the current battle goes on, and ReasonToStop reads it when that battle is
        // reported.
        HasStopBeenRequested = true;
        OnRequestedToStopAfterBattle?.Invoke();
    }

    public void ResetData()
    {
        (SummaryDisplayData, firstBattle, RequestedAmountOfBattles) = (new(), null, 0);
        party.Clear();
        Player.data.pendingMultiBattleSummaryData = null;
    }

    /// <summary>
    /// Prefers the 5X booster to the 2X one; either must be switched on and owned. It is asked
    /// again after a battle if the series goes on, so a player who runs out of 5X falls back to 2X
    /// or none.
    /// </summary>
    public RewardsBoosterType GetRewardsBoosterType(MultiBattleConfigType type)
    {
        var config = Player.data.GetMultiBattleConfig(type);
        return config.is5XRewardsBoostEnabled && Player.GetBoosterCount(RewardsBoosterType.Booster5X) > 0 ? RewardsBoosterType.Booster5X
            : config.is2XRewardsBoostEnabled && Player.GetBoosterCount(RewardsBoosterType.Booster2X) > 0 ? RewardsBoosterType.Booster2X
            : RewardsBoosterType.None;
    }

    public void ReportBattleCompleted(BattleInfo battleInfo, IReadOnlyList<PlayerReward> completionRewards, IReadOnlyList<PlayerReward>? firstTimeOnlyRewards,
        IReadOnlyList<LabeledRewardsGroup>? labeledRewardsGroups, IReadOnlyList<ICharacter> charactersBeforeXp)
    {
        if (!IsMultiBattleRunning) return;
        var (summary, isWon) = (SummaryDisplayData, battleInfo.result == BattleInfoResult.Victory);
        summary.battles++;
        if (isWon) summary.victories++;
        SummaryData.AddTo(summary.completionRewards, completionRewards);
        SummaryData.AddTo(summary.firstTimeOnlyRewards, firstTimeOnlyRewards ?? []);
        foreach (var group in labeledRewardsGroups ?? []) summary.AddLabeled(group.Label, group.ShouldShowFirst, group.Rewards);
        // The subtraction binds tighter than ??, so a hero whom the player no longer owns gives
        // null and counts as 0.
        summary.xpEarned += charactersBeforeXp.Sum(before => Player.GetCharacterBySerialId(before.SerialId)?.TotalXp - before.TotalXp ?? 0);
        var price = costs.Value.GetBattleCurrencyDataForStage(battleInfo.StageData, battleInfo.difficulty).amount;
        var isFree = HasIslandExpired(battleInfo) || (!isWon && battleInfo.StageData is VazovidiStageData);
        // Reads the booster of the battle just fought, so this must come before the next battle's
        // booster is set below.
        if (!isFree) summary.battleCurrencySpent += price * battleInfo.rewardsBoosterType.Multiplier();
        KeepForNextStart([.. completionRewards, .. firstTimeOnlyRewards ?? []]);

        // The battle must be counted by now, since the limit is compared with the new total.
        if (ReasonToStop(battleInfo) is { } reason) StopMultiBattle(reason);
        else battleInfo.rewardsBoosterType = GetRewardsBoosterType(configType);
        // Fully trained heroes leave the queue even if the series has just stopped, but they are
        // replaced in the party only while it runs.
        RotateParty();
    }

    public void ReportPlayerLevelUp(IReadOnlyList<PlayerReward> rewards)
    {
        if (IsMultiBattleRunning) SummaryDisplayData.AddLabeled("General.LevelUp".Translate(), shouldShowFirst: true, rewards);
    }

    public void ReportArtifactsSold(int count, int gold)
    {
        if (!IsMultiBattleRunning) return;
        SummaryDisplayData.artifactsSold += count;
        SummaryDisplayData.goldFromArtifactsSold += gold;
    }

    /// <summary>
    /// The first match wins. A retreat is no victory, so it gives LOST if the player stops on
    /// defeat, and MANUAL otherwise. The level check also counts heroes waiting in the queue.
    /// </summary>
    string? ReasonToStop(BattleInfo battle) =>
        Config.shouldStopOnLose && battle.result != BattleInfoResult.Victory ? StopReasons.LOST
        : battle.result == BattleInfoResult.Retreat || HasStopBeenRequested ? StopReasons.MANUAL
        : MultiBattlesCompleted >= RequestedAmountOfBattles || HasIslandExpired(battle) ? StopReasons.LIMIT
        : Config.shouldStopWhenAllReachMaxLevel && !CanAnyoneLevelUp ? StopReasons.MAX_LEVEL
        : null;

    /// True if the battle is on an island of the Mystery Island whose time is over. Such battles cost nothing.
    bool HasIslandExpired(BattleInfo battle) => battle.VazovidiBattleInfo is { } islandBattle && islandBattle.cycleEndTime.isInPast(clock);

    /// Saves the result of the current series of battles so far. If the game is closed, a message informs the player about it at the next start.
    void KeepForNextStart(IEnumerable<PlayerReward> rewards)
    {
        // The counts are overwritten with the totals so far, while the rewards are added, so pass
        // only those of the latest battle.
        if (Player.data.pendingMultiBattleSummaryData is not { } pending) return;
        (pending.battlesCompleted, pending.victories) = (MultiBattlesCompleted, SummaryDisplayData.victories);
        foreach (var reward in rewards)
        {
            // Checked first, so that an artifact marked for sale counts as its gold and not as a
            // collected item.
            if (reward.WasArtifactMarkedForSell) pending.nonArtifactRewards.AddOrIncreaseAmount(new PlayerReward(RewardType.gold, reward.ArtifactSellValue));
            else if (!reward.IsArtifactReward) pending.nonArtifactRewards.AddOrIncreaseAmount(reward);
            else if (reward.ArtifactType is ArtifactType.Ring or ArtifactType.Amulet or ArtifactType.Banner) pending.accessoriesCollected++;
            else pending.artifactsCollected++;
        }
    }
}
