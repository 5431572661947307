namespace Backend.Arenas;

/// Implemented by functions whose answers depend on simulated battles that are due by now. If the host hasn't fought these battles before, the function does
/// it itself.
interface IPendingBattleSource
{
    DeferredBattleSimulation? NextBattle(string userId, long now);
}
