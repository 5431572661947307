using Infrastructure.Diagnostics;
using MemoryPack;

namespace Game.Shop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PurchasesCounter
{
    [MemoryPackOrder(0)] public int free;
    [MemoryPackOrder(1)] public int fiat;
    [MemoryPackOrder(2)] public int inapp;

    /// Counts a purchase for the statistics in the save, which distinguish free purchases, those for real money, and those for gold or diamonds. The currency
    /// is null for free purchases.
    public void Increment(PurchaseCurrency? currency)
    {
        switch (currency)
        {
            case null: free++; break;
            case PurchaseCurrency.Fiat: fiat++; break;
            case PurchaseCurrency.Gold or PurchaseCurrency.Diamonds: inapp++; break;
        }
        BugsnagWrapper.Breadcrumb($"PurchasesCounter summary: free: {free} diamonds: {inapp} fiat: {fiat}");
    }
}
