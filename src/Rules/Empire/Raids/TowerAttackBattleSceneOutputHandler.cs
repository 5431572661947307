/*
 * Turns the end of a tower battle into a completion screen. The handler listens for finished
 * battles between Initialize and Dispose and ignores those of other stages. The orchestrator first
 * decides whether the battle settles the raid; only a victory that does so generates and collects
 * rewards, which the screen then shows.
 */
using Game.Battles;
using Game.Battles.Results;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Stages;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Raids;

/// Handles the result of a battle in which the player has defended a tower of his kingdom against raiders. The end of the raid and its reward are saved
/// together. Heroes get no experience.
public sealed class TowerAttackBattleSceneOutputHandler(
    IBattleCompletedHandler battleCompletedHandler, IProjectContextSignalBus signalBus, Lazy<TowerAttackOrchestrator> towerAttackOrchestrator,
    IRewardsMutator rewardsMutator, ILocalPlayerProvider localPlayerProvider, ICompletionScreenPayloadCreator payloads)
    : IBattleEvent, IInitializable, IDisposable
{
    const string TOWER_ATTACK_REWARD_SOURCE = "TowerAttackStage";

    public int Priority => 1;

    public void Initialize() => battleCompletedHandler.SubscribeBattleEvent(this);

    public void Dispose() => battleCompletedHandler.UnsubscribeBattleEvent(this);

    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (battleInfo.StageData is not TowerAttackStageData) return;
        // Must run before the return on BackendError: it clears the orchestrator's decidingBattle,
        // and as long as that is set, the raid's window can't be finalized. An aborted battle only
        // gets the end of the window scheduled again.
        var didDecide = towerAttackOrchestrator.Value.TryResolveWith(battleInfo, result);
        if (result == BattleInfoResult.BackendError) return;

        var party = new CompletionScreenCharactersData(battleInfo.localPlayerStartingArmy, battleInfo.localPlayerStartingArmy, RewardsPerCharacter: null,
            Survivors: [.. battleInfo.SurvivingPartySerialIds()], battleInfo.FriendlyDragon, battleInfo.spawnToSummoner);
        // A victory that didn't decide the raid, such as in a battle begun after the window had
        // ended, still gets the victory screen, but with an empty reward list.
        var payload = result == BattleInfoResult.Victory
            ? payloads.CreatePayloadStageVictory(battleInfo, party, stars: null,
                completionRewards: didDecide ? Reward(battleInfo.TowerAttackNumber!.Value) : [],
                firstTimeOnlyRewards: null, labeledRewards: null, didPlayerLevelUp: false, prevTopCompletionStats: null)
            : payloads.CreatePayloadPlainDefeat(battleInfo, party, didPlayerLevelUp: false, completionRewards: null, stageGuide: null);
        SafeInvoker.Run(() => signalBus.TryFire(new ShowCompletionScreenSignal(payload
            with
        { ShouldShowHomeButton = false, ShouldShowBonusIndicators = false, ShouldShowUpgradeButtonIfNeeded = true })));
    }

    /// <summary>
    /// Pays out on each call, so it may run only once per decided raid. Returns the rewards after
    /// mutation, exactly those the player collected.
    /// </summary>
    List<PlayerReward> Reward(int attackNumber)
    {
        var rewards = rewardsMutator.MutateRewards(towerAttackOrchestrator.Value.GenerateRewards(attackNumber), allowArtifactsToExceedLimit: false);
        localPlayerProvider.LocalPlayer!.CollectRewards(rewards, new(TOWER_ATTACK_REWARD_SOURCE));
        return rewards;
    }
}
