using Game.Saves;

namespace Game.CloudSaves;

/// What tells two saves of one player apart. All but the last two only grow as the player plays.
public readonly record struct ValuesDump(
    long purchasesAmount, long inappPurchaseAmount, long playerXp, long charactersAmount, long summonsTotal, long diamondsTotal,
    long freePurchaseAmount, long goldTotal, long savesCounter, string version)
{
    public ValuesDump(PlayerSaveData save) : this(
        save.playerData.purchasesCounter.fiat,
        save.playerData.purchasesCounter.inapp,
        save.playerData.playerXp,
        save.playerData.characters.Count + save.playerData.baseIdToCountSacrificed.Values.Sum()
            + save.playerData.summonCounters.Values.Sum(counter => (long)counter.lifetimeTokensCount + counter.lifetimeSummonsCount),
        save.playerData.summonCounters.Values.Sum(counter => (long)counter.lifetimeSummonsCount),
        save.playerData.diamonds + save.playerData.diamondsSpent,
        save.playerData.purchasesCounter.free,
        save.playerData.gold + save.playerData.goldSpent,
        save.savesCounter,
        save.version ?? "")
    {
    }
}
