using Game.Saves;

namespace Game.CloudSaves;

/// The values by which two saves of a player are compared. Except for the last two, they never decrease.
public readonly record struct ValuesDump(
    long purchasesAmount, long inappPurchaseAmount, long playerXp, long charactersAmount, long summonsTotal, long diamondsTotal,
    long freePurchaseAmount, long goldTotal, long savesCounter, string version)
{
    public ValuesDump(PlayerSaveData save) : this(SaveSummary.Of(save)) { }

    public ValuesDump(IReadOnlyDictionary<string, string>? metaData) : this(SaveSummary.Of(metaData)) { }

    ValuesDump(SaveSummary save) : this(
        save.purchases, save.inappPurchases, save.playerXp, save.characters + save.sacrifices + save.brews + save.eggs + save.summons, save.summons,
        save.diamonds + save.diamondsSpent, save.freePurchases, save.gold + save.goldSpent, save.savesCounter, save.version)
    {
    }
}
