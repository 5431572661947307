namespace Backend.Arenas;

/// A simulated battle that must be fought before a server function can answer its client. Any thread may fight it; its result is stored in a transaction.
public sealed class PendingBattleSimulation(Func<bool> runBattle, Action<bool> settle)
{
    bool isWon;

    public void Fight() => isWon = runBattle();

    internal void Settle() => settle(isWon);
}
