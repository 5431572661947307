namespace Game.Empire.Raids;

// For trying raids out. The game itself calls none of these.
public sealed partial class TowerAttackOrchestrator
{
    /// Takes the place of a raid that is running.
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
