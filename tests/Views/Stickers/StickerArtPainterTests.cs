/*
 * Provides sample screens of the sticker album: the overview, one set, the viewer, the vault and a
 * pack reveal. Prepare moves the clock into a season and fills the save, and the samples build on
 * that state, since there is no active album without a season. The reveal gets a finished result
 * made up by Opened, so no pack is really opened. AlbumWords finds the signal that leads to the
 * album and serves the journey tests as well.
 */
using Game.Characters;
using Game.MiniEvents;
using Game.Players.Seasons;
using Game.Stickers;
using Game.Stickers.Opening;
using Infrastructure.Wiring;
using Tests.Screens;

namespace Tests.Stickers;

public sealed class StickerArtPainterTests : SceneTests
{
    const int FullSet = 1, HalfSet = 2;

    public override IEnumerable<Sample> Samples =>
    [
        new(MiniEventScene.Name) { Name = "StickerAlbum", Opening = OpenAlbum },
        new(MiniEventScene.Name) { Name = "StickerAlbum-Set", Opening = OpenAlbum, Then = game => game.Shown<StickerAlbumTabView>()!.OpenSet(HalfSet) },
        new(StickerViewerScene.Name, game => new StickerViewerRequest(Album(game), Album(game).GetSet(FullSet)!, Index: 8)),
        new(StickerVaultScene.Name, Album),
        new(StickerRevealScene.Name, game => new StickerRevealSession(Album(game), ObjectRarity.Legendary, Task.FromResult(Opened(game)))) { Then = SeeAllCards },
    ];

    /// Seasons are unlocked by then.
    protected internal override int Day => 180;

    protected internal override void Prepare(PlayedGame game)
    {
        game.Pass(TimeSpan.FromDays(-7));                         // to the last days of the spring season
        // Has to follow the jump in time, so that the season of the new date is the current one
        // before the album is asked for.
        game.Kingdom.Get<ISeasonManager>().Refresh();
        var (albums, album) = (game.Kingdom.Get<IStickerAlbumManager>(), Album(game));
        var save = albums.GetSave(album.AlbumId);
        // Set 1 is owned completely; elsewhere each id divisible by 3 stays a gap. So 201 is
        // missing, 202 is there once and 205 three times, as is 105 in the full set.
        foreach (var sticker in album.AllStickers.Where(sticker => sticker.Id / 100 == FullSet || sticker.Id % 3 != 0)) save.ownedCounts[sticker.Id] = sticker.Id % 5 == 0 ? 3 : 1;
        // Otherwise the album would first pay the reward of the full set when it opens, and cover
        // the sample.
        save.claimedSetRewards.Add(FullSet);
        save.unseenStickers.Add(StickerAlbumConfigObject.StickerIdOf(HalfSet, 1));
        save.pendingPacks.AddRange([(int)ObjectRarity.Rare, (int)ObjectRarity.Epic, (int)ObjectRarity.Common]);
        (save.starDust, save.jokers) = (340, 1);
    }

    static void OpenAlbum(PlayedGame game) => game.Show(game.Kingdom.WayToAlbum()!.Value);
    static StickerAlbumConfigObject Album(PlayedGame game) => game.Kingdom.Get<IStickerAlbumManager>().ActiveAlbum!;

    /// A duplicate, new stickers, and the last one of its set.
    static StickerPackOpenResult Opened(PlayedGame game) => StickerPackOpenResult.Success(
        [new(ObjectRarity.Legendary, [new(101, false, 1), new(109, true, 0), new(202, true, 0), new(304, true, 0), new(401, false, 1), new(508, true, 0)])], []);

    /// <summary>
    /// One click starts it off; the collect button becomes active only when the cards have been
    /// shown.
    /// </summary>
    static void SeeAllCards(PlayedGame game)
    {
        var reveal = game.Shown<StickerPackReveal>()!;
        reveal.tapButton.Click();
        game.Until(() => reveal.collectButton.Object.ActiveSelf, "see all cards");
    }
}

/// <summary>
/// Kept outside the test class because extension methods need a static class.
/// </summary>
static class AlbumWords
{
    /// Null outside of a season.
    public static ShowMiniEventScreenSignal? WayToAlbum(this Container kingdom) =>
        kingdom.Get<IMiniEventsManager>().ActiveEventsViewModels.FirstOrDefault(one => one.ShowsStickerAlbum) is { } one ? new(one, MiniEventTabType.Album) : null;
}
