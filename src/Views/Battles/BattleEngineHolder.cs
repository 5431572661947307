/*
 * Plays one battle from start to finish: it loads the data, runs the engine and hands the result
 * to the orchestrator. Play catches errors from Fight and records them in the injected BattleInfo,
 * so the ending also runs for a failed battle. If the token is cancelled, the exception passes
 * through and the ending is skipped.
 */
using Engine;
using Game.Battles.Flow;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Battles;

/// Runs the battle while its scene exists, and leaves the scene afterwards, even after an error.
public sealed class BattleEngineHolder : Component
{
    [Inject] readonly BattleEngine engine = null!;
    [Inject] readonly BattleInfo info = null!;
    [Inject] readonly IBattleDataPreloader preloader = null!;
    [Inject] readonly IBattleOrchestrator orchestrator = null!;

    protected override void OnStart() => Play(DestroyToken).Forget();

    async Task Play(CancellationToken token)
    {
        try { await Fight(token); }
        catch (Exception e) when (!token.IsCancellationRequested) { Fail(e); }

        try { await orchestrator.BeforeEndBattle(info.IsIntroBattle); }
        finally { orchestrator.UpdateBattleResult(info.result); }
    }

    async Task Fight(CancellationToken token)
    {
        // The battle's clock is paused during loading and resumes just before the engine runs.
        engine.Clock.Pause();
        await preloader.PreloadData(info, token);
        engine.Clock.Resume();

        // A retreat doesn't wait for the current action, whose animation is paused.
        var fight = engine.Run(token);
        await Loop.Until(() => fight.IsCompleted || info.result == BattleInfoResult.Retreat, token);
        // Awaiting a finished fight rethrows its error, so that Play can report it.
        if (fight.IsCompleted) await fight;
        else fight.Forget();
    }

    void Fail(Exception error)
    {
        VududuzLogger.LogReportedException(error, "Battle");
        // A result that was already decided is kept.
        if (info.result == BattleInfoResult.NotSet) info.result = BattleInfoResult.BackendError;
        try { info.FailureReport = $"{error}\n\n{engine.SaveBattle()}"; }
        catch (Exception e) { info.FailureReport = $"{error}\n\nIts log can't be written: {e}"; }
    }
}
