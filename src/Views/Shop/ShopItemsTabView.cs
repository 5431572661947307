using Engine;
using Infrastructure.Wiring;

namespace Game.Shop;

/// A tab of the shop with its permanent products. Temporary offers have tabs of their own.
public sealed class ShopItemsTabView : Component
{
    [Inject] readonly ShopScreenViewModel viewModel = null!;
    ShopItemsTabViewModel? tab;

    public required GoodsList goods { get; init; }

    public float ScrollPosition => goods.ScrollPosition;

    public static ShopItemsTabView Build(SceneObject root) => root.Add(new ShopItemsTabView { goods = GoodsList.Build(root) });

    /// Shows a tab, scrolled to the requested product if there is one.
    public void Show(ShopItemsTabViewModel newTab, ShopScreenState wanted)
    {
        tab = newTab;
        goods.Show(tab.GetSections(), section => ShopScreenViewModel.IsSectionForLink(section, wanted),
            item => viewModel.IsItemForLink(item, wanted), wanted.forcedScrollPosition);
    }

    /// Updates the products of the shop's tab without scrolling.
    public void Refresh()
    {
        if (tab is not null) goods.Refresh(tab.GetSections());
    }
}
