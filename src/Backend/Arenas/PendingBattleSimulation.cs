namespace Backend.Arenas;

/// A simulated battle that must be fought before a server function can answer its client. Any thread may fight it; its result is stored in a transaction.
public sealed class PendingBattleSimulation(Func<bool> fight, Action<bool> settle)
{
    bool isWon;

    public void Fight() => isWon = fight();

    internal void Settle() => settle(isWon);
}
