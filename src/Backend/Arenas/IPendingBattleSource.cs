namespace Backend.Arenas;

/// Implemented by server functions whose results depend on simulated battles. NextBattle returns a battle that is due, so that it can be fought before the
/// function is called. Otherwise the function fights it itself.
interface IPendingBattleSource
{
    PendingBattleSimulation? NextBattle(string userId, long now);
}
