/*
 * Adds one rare pack on each call from day 180 on, refreshing the season first so that the open
 * album is up to date.
 */
using Game.Characters;
using Game.Players.Seasons;
using Game.Stickers;
using Tests.Players;

namespace Tests.Stickers;

/// During a season, an unopened pack.
sealed class GrownStickers : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        if (pace.Day < 180) return;
        home.Get<ISeasonManager>().Refresh();
        var albums = home.Get<IStickerAlbumManager>();
        if (albums.OpenAlbum is { } album) albums.TryAddPendingPacks(album.AlbumId, ObjectRarity.Rare, 1);
    }
}
