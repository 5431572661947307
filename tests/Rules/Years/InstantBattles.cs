/*
 * Plays a battle to its end within one call. PlayerPotentialBattle stores the battle info, which
 * StartBattle needs; StartBattle then builds the engine from it, simulates all turns, and passes
 * the result first to the completion handler and then to the signal bus. Because the battle is
 * over when StartBattle returns, the dialog and ending tasks are already completed.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Results;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Characters;
using Game.GuildBosses;
using Game.Players;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Tests.Years;

/// Simulates each battle as soon as it begins, on auto unless the player plays it by hand.
sealed class InstantBattles(
    Container services, ILocalPlayerProvider players, Lazy<IBattleCompletedHandler> completed, IGameStaticDataContainer content, IProjectContextSignalBus signals) : IBattleOrchestrator
{
    const long MillisecondsATurn = 5000;

    public BattleInfo? currBattleInfo { get; private set; }

    public bool IsByHand { get; set; }
    public Action<BattleInfo>? Watch { get; set; }

    public void PlayerPotentialBattle(BattleInfo info) => (currBattleInfo, info.status) = (info, BattleStatus.Potential);

    public void StartBattle()
    {
        // IsQuickBattle is true while the turns are simulated, and is then set from
        // DidCompleteBefore, so the completion handler sees false for a first battle.
        var info = currBattleInfo!;
        (info.status, info.IsQuickBattle, info.WasAutoBattleUsed) = (BattleStatus.InProgress, true, true);
        players.LocalPlayer!.playerState = PlayerStates.Battle;
        signals.TryFire(new BattleStartingSignal(info));
        // Random numbers come from the battle's own seed, so the same seed gives the same
        // sequence.
        var battle = new BattleEngineUtils(info, content.BattleMaps[info.BattleMap!], new DefaultGameRandom(info.Seed))
        {
            CharacterFactory = services.Get<ICharacterFactory>(),
            Artifacts = services.Get<IPlayerArtifactsManager>(),
            StartingStatuses = services.Get<IReadOnlyList<IStartingStatusSource>>(),
        };
        // Comes before the battle is played out, so watchers see its info in progress and without
        // a final result.
        Watch?.Invoke(info);
        if (IsByHand) HandPlay.PlayOut(battle, save => services.Create<BattleRestorer>().Restore(save));
        else BattleEngine.SimulateToEnd(battle);

        // The first battle on a stage isn't skipped.
        info.IsQuickBattle = info.DidCompleteBefore;
        // Time is derived from turns, not from the machine's speed: 12 turns give 60,000 ms.
        info.LeaderboardTimeMs = info.completionStats.turnsTaken * MillisecondsATurn;
        info.completionStats = info.completionStats with { timeTaken = info.LeaderboardTimeMs };
        (info.status, players.LocalPlayer!.playerState) = (BattleStatus.Completed, PlayerStates.Overworld);
        // Status and player state are already set here, so the handler and the signal's listeners
        // find a finished battle.
        completed.Value.Execute(info.result, info);
        signals.TryFire(new BattleCompletedSignal(info.result, info));
    }

    public void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null) { }
    public Task FinalDialogTask => Task.CompletedTask;
    public Task SettleBeforeFinalDialog() => Task.CompletedTask;
    public Task BeforeEndBattle(bool isIntro) => Task.CompletedTask;
    public void ForcePlayerRunIfNeeded() { }
    public void ResetCurrBattleInfo() => currBattleInfo = null;
}
