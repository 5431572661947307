using Game.Characters;

namespace Game.Offers.Panels;

/// The content of the default panel: a single offer, or several ones between which the player can switch.
public interface IOfferPanelViewModelHolder : IBaseOfferPanelViewModel
{
    /// The offer that this panel shows now, of those between which the player can switch.
    OfferPanelViewModel? Current { get; }
    ICharacter? CharacterAvatar => null;

    int ArrowTabsCount => 0;
    int SelectedArrowTab { get => 0; set { } }
    bool IsArrowTabChecked(int index) => false;
    bool IsArrowTabSpecial(int index) => false;
}

/// What a popup with an offer does when the player clicks the price.
public readonly record struct OfferPopupPurchaseAction(bool shouldClose, bool shouldPurchase, bool shouldOpenShop)
{
    public override string ToString() => $"shouldClose: {shouldClose}, shouldPurchase: {shouldPurchase}, shouldOpenShop: {shouldOpenShop}";
}
