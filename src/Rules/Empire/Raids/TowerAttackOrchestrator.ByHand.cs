namespace Game.Empire.Raids;

// The part with tools for developers to test raids. Not used by the game itself.
public sealed partial class TowerAttackOrchestrator
{
    /// Starts a raid on this tower immediately. Ends a running one.
    public void StartAttackWindowNow(TowerStructureManager tower) => SetNextAttackInSeconds(tower, seconds: 0);

    public void SetNextAttackInSeconds(TowerStructureManager tower, long seconds, int? overrideAttackWindowMinutes = null)
    {
        using var transaction = deps.saveGameService.BeginTransaction();
        if (State.activeAttackEndTimestamp != 0) FinalizeAttack(isWon: false);
        (State.pendingStructureId, State.nextAttackTimestamp) = (tower.StructureId, Now + Math.Max(0, seconds) * 1000);
        EnsurePendingAttackData();
        if (overrideAttackWindowMinutes is > 0 and var minutes) State.pendingAttackWindowMinutes = minutes;
        ResumePendingAttack();
    }
}
