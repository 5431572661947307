namespace Game.Summons;

/// The ids of those summons to which the game's code refers. A summon gives random heroes or dragons for a currency.
public enum SummonId
{
    DailySummon = 1,
    KingsSummon = 2,
    ValorSummon = 3,
    SupremeSummon = 6,
    HeroesPool = 7,
    Dragon = 101,
    FeaturedDragon = 102,
}

public static class SummonIdExtensions
{
    public static bool IsHeroSummon(this SummonId summonId) =>
        summonId is SummonId.DailySummon or SummonId.KingsSummon or SummonId.ValorSummon or SummonId.SupremeSummon;

    public static bool IsValorSummon(this SummonId summonId) => summonId == SummonId.ValorSummon;
    public static bool IsHeroPoolSummon(this SummonId summonId) => summonId == SummonId.HeroesPool;
}
