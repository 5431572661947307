using Game.Characters;

namespace Game.Offers.Panels;

/// What the usual panel shows: an offer, or one after the other of a row of them.
public interface IOfferPanelViewModelHolder : IBaseOfferPanelViewModel
{
    /// The one that is seen now.
    OfferPanelViewModel? Current { get; }
    ICharacter? CharacterAvatar => null;

    int ArrowTabsCount => 0;
    int SelectedArrowTab { get => 0; set { } }
    bool IsArrowTabChecked(int index) => false;
    bool IsArrowTabSpecial(int index) => false;
}

/// What a popup does when the player taps the price in it.
public readonly record struct OfferPopupPurchaseAction(bool shouldClose, bool shouldPurchase, bool shouldOpenShop)
{
    public override string ToString() => $"shouldClose: {shouldClose}, shouldPurchase: {shouldPurchase}, shouldOpenShop: {shouldOpenShop}";
}
