/*
 * Builds the dragon shop as a component on a given scene object and keeps its list of goods in
 * step with the view model. Show initialises the view model before it fills the list; later
 * refresh events pass the current sections to the list again. Purchases reported by signal are
 * forwarded to the view model.
 */
using Engine;
using Engine.Building;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Summons.List;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// Creates the page of the dragon shop, in which dragon coins are spent.
sealed class DragonsShopPageFactory : IDragonShopPageFactory
{
    public IDragonShopPageFactory.IPage Build(SceneObject place) => place.Add(new DragonsShopScreenView
    {
        goods = GoodsList.Build(place.Child("Goods").Fill(), comesBySection: true),
    });
}

public sealed class DragonsShopScreenView : Component, IDragonShopPageFactory.IPage
{
    [Inject] readonly IDragonsShopViewModel viewModel = null!;

    public required GoodsList goods { get; init; }

    /// Scrolls to a section of the dragon shop. The first one is visible without scrolling.
    public void Show(int scrollToSectionIndex)
    {
        viewModel.Init();
        var sections = viewModel.Sections;
        // Picks the section to scroll to. Index 0 matches none, and an index past the end is
        // clamped to the last section: with 3 sections, 7 becomes 2.
        goods.Show(sections, section => scrollToSectionIndex > 0 && section == sections[Math.Min(scrollToSectionIndex, sections.Count - 1)]);
    }

    public void ShowDragonShopInfo() => CharacterAlertDialog.LoadDialog("DragonsShop.Info".Translate(),
        "GetMore.DragonsShop".Translate(), "Ok", null, CharacterAlertDialog.DialogSentiment.Positive);

    protected override void OnCreate()
    {
        Listen(() => viewModel.OnRefreshed += Refresh, () => viewModel.OnRefreshed -= Refresh);
        Listen<ShopPurchasedSuccessfullySignal>(purchase => viewModel.HandleIapPurchased(purchase.item, purchase.quantity));
    }

    void Refresh() => goods.Refresh(viewModel.Sections);
}
