/*
 * Derives the visible part from the purchases, unless a tab was set explicitly.
 */
namespace Game.Offers.Panels;

/// A chain of offers of which one is visible at a time. After each purchase it continues with the next one.
public sealed class StringCompositeOfferViewModel(CompositeOfferDto offer, string offerUnlockStageId, bool isBackendOffer, OfferPanelDependencies deps)
    : CompositeOfferViewModel(offer, offerUnlockStageId, isBackendOffer, deps), IOfferPanelViewModelHolder
{
    (int Tab, int Bought)? choice;

    public OfferPanelViewModel? Current => Parts.ElementAtOrDefault(SelectedArrowTab);
    public int ArrowTabsCount => Parts.Count;

    public int SelectedArrowTab
    {
        // A set tab counts only while the number of purchased parts is the same as when it was
        // set. A tab set with 1 part bought lapses at the second purchase, and NextTab decides
        // again.
        get => choice is var (tab, bought) && bought == CountBought() ? tab : NextTab();
        set => choice = (value, CountBought());
    }

    public bool IsArrowTabChecked(int index) => Parts[index].DidPurchase;
    public bool IsArrowTabSpecial(int index) => Parts[index].IsBonus;
    public override bool IsPurchaseAllowed(OfferPanelViewModel part) => !part.DidPurchase;

    int CountBought() => Parts.Count(part => part.DidPurchase);
    /// <summary>
    /// The tab after the last purchased part, limited to the last tab. With 4 parts, none bought
    /// gives -1 + 1 = 0, and the fourth bought gives min(4, 3) = 3. Without parts it is 0, and
    /// Current is null.
    /// </summary>
    int NextTab() => Math.Min(Parts.ToList().FindLastIndex(part => part.DidPurchase) + 1, Math.Max(0, Parts.Count - 1));
}
