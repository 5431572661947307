/*
 * Shows the packs for sale as a grid of tiles in a popup whose height follows their number. The
 * scene builder creates the frame and hands its sheet to the view, which lays out the tiles when
 * it is enabled and again after a successful purchase. Tiles are kept and reused between these
 * runs, so there can be more tiles than packs.
 */
using Engine;
using Engine.Building;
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

/// Sells the coins with which the player turns cards in the event Deck of Fate.
public sealed class DeckShopDialogView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly DeckShopDialogViewModel viewModel = null!;

    const int InRow = 3;
    const float Gap = 6, Edge = 32, HeadHeight = 98;

    readonly List<ShopItemSingleView> tiles = [];

    public required SceneObject sheet { get; init; }

    public override bool IsSingleInstance => true;

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(SetupShopItems);
        SetupShopItems();
    }

    void SetupShopItems()
    {
        var items = viewModel.CreateShopItems();
        // Rounds up: 4 packs give (4 + 2) / 3 = 2 rows. An empty list still counts as one row,
        // which keeps the sheet's height sensible.
        var rows = Math.Max(1, (items.Count + InRow - 1) / InRow);
        sheet.SizeDelta = sheet.SizeDelta with { Y = HeadHeight + rows * ShopItemSingleView.Height + (rows - 1) * Gap + Edge };
        while (tiles.Count < items.Count) tiles.Add(ShopItemSingleView.Build(sheet.Child($"Pack{tiles.Count + 1}")));
        foreach (var (index, tile) in tiles.Index())
        {
            // Tiles left from a longer list are hidden and skipped, since items[index] would be
            // out of range for them.
            if (!tile.Object.SetActiveState(index < items.Count)) continue;
            var (row, column) = (index / InRow, index % InRow);
            var inThisRow = Math.Min(InRow, items.Count - row * InRow);
            // Centres rows that aren't full: 2 tiles are placed half a step left and right of the
            // middle. y counts from the bottom, so the first of 2 rows is one step up.
            tile.Bottom(x: (column - (inThisRow - 1) / 2f) * (ShopItemSingleView.Width + Gap), y: Edge + (rows - 1 - row) * (ShopItemSingleView.Height + Gap));
            tile.Show(items[index]);
        }
    }
}

public static class DeckShopDialogScene
{
    public const string Name = "DeckShopDialogScene";

    [SceneBuilder(Name)]
    public static DeckShopDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("LiveEvents.DeckShop.Title", width: 690, height: 430);
        root.CurrencyPanel(right: [TopPanelCurrency.DeckCurrency, TopPanelCurrency.Diamond]);
        return root.Add(new DeckShopDialogView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            sheet = dialog.Object,
        });
    }
}
