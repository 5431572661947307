/*
 * Opens the shop for deck coins with one pack more than the tables hold and checks that the sheet
 * has a tile for each, within its upper and lower edges.
 */
using Engine.Drawing;
using Game.LiveEvents.Deck;
using Game.LiveEvents.DeckOfFate;
using Game.Shop;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Screens;
using Xunit;

namespace Tests.LiveEvents;

public sealed class DeckShopTests
{
    [Fact]
    public void Every_pack_of_coins_has_its_place()
    {
        var packs = RealContent.Tables.Table<DeckShopDataObject>().items;
        // The first pack is repeated, so the layout is tried with packs.Count + 1 tiles without
        // inventing an item.
        using var started = new StartedGame(content: RealContent.Tables.With(new DeckShopDataObject { items = [.. packs, packs[0]] }));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.Do(() => started.Get<IProjectContextSignalBus>().Fire(new ShowDeckShopDialogSignal()));
        game.Until(() => game.Shown<DeckShopDialogView>() is not null, "the packs").Settled().SavePicture("DeckShop-Four");
        var sheet = game.Shown<DeckShopDialogView>()!.sheet;
        ShopItemSingleView[] tiles = [.. sheet.GetAll<ShopItemSingleView>(includeInactive: false)];
        Assert.Equal(packs.Count + 1, tiles.Length);
        // The comparison is strict, so a tile that only touches the upper or lower edge fails too.
        Assert.All(tiles, tile => Assert.True(tile.PointBounds.Min.Y > sheet.PointBounds.Min.Y && tile.PointBounds.Max.Y < sheet.PointBounds.Max.Y));
    }
}
