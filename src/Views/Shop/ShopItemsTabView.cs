using Engine;
using Infrastructure.Wiring;

namespace Game.Shop;

/// A tab of the game's own goods.
public sealed class ShopItemsTabView : Component
{
    [Inject] readonly ShopScreenViewModel viewModel = null!;
    ShopItemsTabViewModel? tab;

    public required GoodsList goods { get; init; }

    public float ScrollPosition => goods.ScrollPosition;

    public static ShopItemsTabView Build(SceneObject root) => root.Add(new ShopItemsTabView { goods = GoodsList.Build(root) });

    /// Opens at its upper edge, or at what the player has come for.
    public void Show(ShopItemsTabViewModel newTab, ShopScreenState wanted)
    {
        tab = newTab;
        goods.Show(tab.GetSections(), section => ShopScreenViewModel.IsSectionForLink(section, wanted),
            item => viewModel.IsItemForLink(item, wanted), wanted.forcedScrollPosition);
    }

    /// Stays where it is.
    public void Refresh()
    {
        if (tab is not null) goods.Refresh(tab.GetSections());
    }
}
