/*
 * Holds one value of type T for each listed summon currency. The base class and the registered
 * formatter get the same array, so both work with one order of currencies.
 */
using Game.StaticData.Tables;
using MemoryPack;

namespace Game.Summons;

[MemoryPackable(GenerateType.NoGenerate)]
public sealed partial class PerSummonCurrencyData<T> : PerEnumData<SummonCurrency, T>, IMemoryPackFormatterRegister
{
    /// <summary>
    /// A currency must be listed here to be part of Order and the formatter.
    /// </summary>
    static readonly SummonCurrency[] currencies =
    [
        SummonCurrency.COMMON, SummonCurrency.UNCOMMON, SummonCurrency.PREMIUM, SummonCurrency.VALOR,
        SummonCurrency.DRAGON_COMMON, SummonCurrency.DRAGON_FEATURED, SummonCurrency.DRAGON_HALLOWEEN,
        SummonCurrency.DRAGON_CHRISTMAS, SummonCurrency.DRAGON_ICE, SummonCurrency.HERO_POOL,
    ];

    protected override IReadOnlyList<SummonCurrency> Order => currencies;

    static void IMemoryPackFormatterRegister.RegisterFormatter() =>
        PerEnumDataFormatter<PerSummonCurrencyData<T>, SummonCurrency, T>.Register(currencies);
}
