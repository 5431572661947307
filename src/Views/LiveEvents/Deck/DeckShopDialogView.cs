using Engine;
using Engine.Building;
using Engine.Input;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.LiveEvents.DeckOfFate;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shop;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Deck;

public readonly record struct ShowDeckShopDialogSignal;

/// Coins for the cards.
public sealed class DeckShopDialogView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly DeckShopDialogViewModel viewModel = null!;

    public required IReadOnlyList<ShopItemSingleView> tiles { get; init; }
    public required Button closeButton { get; init; }

    public override bool IsSingleInstance => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        closeButton.Clicked += CloseIfShowing;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(SetupShopItems);
        SetupShopItems();
    }

    void SetupShopItems()
    {
        var items = viewModel.CreateShopItems();
        foreach (var (place, tile) in tiles.Index())
            if (tile.Object.SetActiveState(place < items.Count)) tile.Show(items[place]);
    }
}

public static class DeckShopDialogScene
{
    public const string Name = "DeckShopDialogScene";
    const int Tiles = 3;

    [Scene(Name)]
    public static DeckShopDialogView Build(SceneObject root)
    {
        var veil = root.Fill().Veil();
        var dialog = root.Dialog("LiveEvents.DeckShop.Title", width: 690, height: 430);
        root.Purse(right: [TopPanelCurrency.DeckCurrency, TopPanelCurrency.Diamond]);
        return root.Add(new DeckShopDialogView
        {
            background = veil.Touchable(),
            closeButton = dialog.CloseButton(),
            tiles = [.. Enumerable.Range(0, Tiles)
                .Select(place => ShopItemSingleView.Build(dialog.Child($"Pack{place + 1}")).Bottom(x: (place - 1) * (ShopItemSingleView.Width + 6), y: 32))],
        });
    }
}
