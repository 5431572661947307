/*
 * Drives a battle through its waves. For each wave, Run calls StartWave, lets the teams take turns
 * until the state says that the wave is over, then calls EndWave. End is called once, on a defeat
 * or after the last wave. The methods share their progress through the battle state, and the
 * listener is awaited between steps.
 */
using Game.Battles.Control;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Battles;

/// Runs one battle from its first wave to its result.
public sealed partial class BattleEngine
{
    const int DELAY_BEFORE_AI_TURN_MS = 200, DELAY_AFTER_CANT_ACT_IN_TURN_MS = 500, DELAY_AFTER_WIN_MS = 500;

    /// Nobody needs so many; whoever gives itself turn after turn is stopped here.
    const int MaxTeamTurns = 500, MaxCharacterTurnsPerTeamTurn = 100;

    readonly BattleEngineUtils battle;
    readonly IBattlePlayerActionManager autoBattle;
    readonly IBattlePlayerActionManager? manualBattle;
    readonly IBattleListener listener;

    /// Without a manual controller both sides play by themselves.
    public BattleEngine(BattleEngineUtils battle, IBattlePlayerActionManager autoBattle, IBattlePlayerActionManager? manualBattle = null, IBattleListener? listener = null)
    {
        (this.battle, this.autoBattle, this.manualBattle) = (battle, autoBattle, manualBattle);
        this.listener = listener ?? NoListener.Instance;
        // Subscribed here so that characters also get tile statuses when they move or are moved
        // during a wave.
        battle.BattleMapManager.OnCharacterPositionChanged += ApplyTileStatuses;
    }

    IBattleState State => battle.BattleState;

    /// Ends with the battle. Being cancelled leaves it without a result.
    public async Task Run(CancellationToken cancellationToken = default)
    {
        State.ResetTurnsTaken();
        State.IsInstantBattle = battle.BattleInfo.IsQuickBattle;
        State.TotalWaves = battle.BattleMapManager.BattleMapData.Waves.Count;
        battle.BattleInfo.status = BattleStatus.InProgress;
        for (var wave = 0; wave < State.TotalWaves; wave++)
        {
            await StartWave(wave, cancellationToken);
            while (!State.IsWaveOver())
            {
                // Checked before each team turn, so turn 500 is still played and the next one
                // isn't. This exit skips EndWave.
                if (State.TurnsTaken >= MaxTeamTurns)
                {
                    VududuzLogger.LogWarning($"Battle reached the turn cap ({MaxTeamTurns}); ending as a defeat.");
                    await End(BattleInfoResult.Defeat, cancellationToken);
                    return;
                }
                await TakeTeamTurn(cancellationToken);
            }
            await EndWave(wave, cancellationToken);
            // EndWave returns no result, so a loss has to be looked up again here before the next
            // wave starts.
            if (!State.DidFriendlyTeamLose()) continue;
            await End(BattleInfoResult.Defeat, cancellationToken);
            return;
        }
        // A map without waves gets here at once and counts as a victory.
        await End(BattleInfoResult.Victory, cancellationToken);
    }

    /// <summary>
    /// Delay takes seconds. Dividing by 1000.0 keeps the fraction: 500 becomes 0.5, while an
    /// integer division would give 0.
    /// </summary>
    static async ValueTask Wait(int milliseconds, CancellationToken cancellationToken) =>
        await Frames.Current.Delay(milliseconds / 1000.0, token: cancellationToken);

    /// <summary>
    /// Stands in for a missing listener, so that calls need no null check. It relies on the default
    /// implementations in IBattleListener.
    /// </summary>
    sealed class NoListener : IBattleListener
    {
        public static readonly NoListener Instance = new();
    }
}
