namespace Backend.Arenas;

/// A battle that should have happened before a question is answered. It may be fought on any thread; what comes of it is settled in a transaction.
public sealed class OwedBattle(Func<bool> fight, Action<bool> settle)
{
    bool isWon;

    public void Fight() => isWon = fight();

    internal void Settle() => settle(isWon);
}
