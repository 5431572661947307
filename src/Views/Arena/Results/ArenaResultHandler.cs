using Game.Analytics;
using Game.Battles;
using Game.Completion;
using Game.Completion.Titles;
using Game.Rewards;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Arena.Results;

/// Reports arena battles to the server as soon as they end, and shows the result.
sealed class ArenaResultHandler(MainArenaRules arena, TowersArenaRules raids, IErrorDialogs errorDialogs, IAnalyticsManager analytics,
    IProjectContextSignalBus signals,
    ILoadingProgressOverlay overlay)
    : SignalListenerBase
{
    int settling;

    public override void Initialize() => listening.To<BattleCompletedSignal>(signals, signal =>
    {
        if (signal.result is not (BattleInfoResult.BackendError or BattleInfoResult.NotSet) && ModeOf(signal.battleInfo) is { } rules)
            ReportBattle(rules, signal.battleInfo).Forget();
    });

    /// Shows the rewards for reaching a number of arena victories, if they were given for a battle that was reported to the server late. Does nothing while
    /// another arena battle is being reported or a screen is loading.
    public void ShowLateMilestones(ArenaRules rules)
    {
        if (settling > 0 || overlay.IsDisplaying()) return;
        ShowMilestones(rules.Manager.TakeLateMilestones(), signals);
    }

    /// Shows the rewards for reaching certain numbers of arena victories: first the barrels, which are a kind of chest, then plain rewards. Screens without
    /// rewards don't open.
    public static void ShowMilestones(IReadOnlyList<GrantedArenaRewards> allRewards, IProjectContextSignalBus signals)
    {
        signals.TryFire(new ShowCompletionScreenSignal(
            new ContainerRewardCompletionScreenPayload([.. allRewards.Select(battleRewards => battleRewards.Barrel).OfType<ResolvedContainerReward>()])));
        signals.TryFire(new ShowCompletionScreenSignal(
            CompletionScreenPayloadCreator.StaticCreatePayloadForRewards([.. allRewards.Select(battleRewards => battleRewards.PlainReward)
                .OfType<PlayerReward>()])));
    }

    static RuzOriCompletionScreenPayload CreatePayload(ArenaRules rules, BattleInfo battle, ArenaBattleOutcome outcome)
    {
        var isVictory = outcome.Result == BattleResult.Win;
        return new(rules, new(rules.Stats.Tiers, outcome.OldScore, outcome.ScoreDelta), outcome.Payment)
        {
            Battle = battle,
            IsVictory = isVictory,
            TitleAreaViewModel = (isVictory ? ResultTitleFactory.Victory(null) : ResultTitleFactory.Defeat(null))
                with
            { PerformanceSummary = ResultTitleFactory.TimeLine(battle.completionStats) },
            MainRewards = outcome.Payment?.MedalReward is { } medal ? [medal] : [],
            CharactersData = new(battle.localPlayerStartingArmy, battle.localPlayerStartingArmy, RewardsPerCharacter: null,
                [.. battle.SurvivingPartySerialIds()], battle.FriendlyDragon, battle.spawnToSummoner),
        };
    }

    ArenaRules? ModeOf(BattleInfo battle) => arena.CardOf(battle) is not null ? arena : raids.CardOf(battle) is not null ? raids : null;

    /// Reports the battle to the server and shows the result. If a victory can't be reported now, it is rewarded later.
    async Task ReportBattle(ArenaRules rules, BattleInfo battle)
    {
        ArenaBattleOutcome outcome;
        settling++;
        try
        {
            do outcome = await Report(rules, battle);
            while (outcome.Result == BattleResult.Win && outcome.ErrorCode == rules.ErrorCodes.ClientBattleErrorEndedBattleNotReported && await ShouldRetry());
        }
        finally { settling--; }

        if (outcome.ErrorCode == rules.ErrorCodes.ClientErrorCycleEndedAfterBattle)
        {
            analytics.ReportArenaError(rules.ErrorEvents.EndBattle, outcome.ErrorCode);
            errorDialogs.DisplayCycleEndedAfterBattle();
        }
        else if (outcome.Result == BattleResult.Lose || outcome.ErrorCode == 0)
        {
            signals.TryFire(new ShowCompletionScreenSignal(CreatePayload(rules, battle, outcome)));
            await ShowTierChange(rules, outcome);
        }
        else if (!rules.Stats.IsCycleInProgress) errorDialogs.DisplayCycleEnded();
        else if (outcome.ErrorCode != rules.ErrorCodes.ClientBattleErrorEndedBattleNotReported)
            errorDialogs.DisplayInternalServerError(rules.ErrorEvents.EndBattle, outcome.ErrorCode, rules.AnalyticsName);
        signals.TryFire(new ArenaBattleSettledSignal());
    }

    /// Reports the battle to the server. The loading screen stays until the server responds.
    async Task<ArenaBattleOutcome> Report(ArenaRules rules, BattleInfo battle)
    {
        var isAnswered = false;
        overlay.LoadUntilTrue("Loading.LeavingBattle".Translate(), CancellationToken.None, () => isAnswered, value => isAnswered = value);
        try { return await rules.Battles.EndBattle(battle); }
        finally { isAnswered = true; }
    }

    Task<bool> ShouldRetry()
    {
        var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        errorDialogs.DisplayConnectionError(() => answer.TrySetResult(true), () => answer.TrySetResult(false));
        return answer.Task;
    }

    /// Loads new opponents if the battle has moved the player to another tier of the arena.
    async Task ShowTierChange(ArenaRules rules, ArenaBattleOutcome outcome)
    {
        if (rules.Tiers.TierModels.FindTierChange(outcome.OldScore, outcome.NewScore) is not var (before, after)) return;
        analytics.ReportTierChange(before, after, isPromotion: outcome.NewScore > outcome.OldScore);
        await rules.Manager.GeneratePotentialBattles(CancellationToken.None);
    }
}
