/*
 * Sets up a game for tests that play near the end of a season. The constructor starts it from a
 * grown player's disk, moves the clock back a week, opens the kingdom and logs the player in to
 * the server, in that order. Derived tests then drive it through the shared fields, and Dispose
 * fails a test whose host has collected errors.
 */
using Game.Cloud;
using Game.Players.Seasons;
using Game.Stickers;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.MiniEvents;

/// A grown player at home, a few days before the end of the spring season.
public abstract class SeasonJourney : IDisposable
{
    /// The button of the season's mini event.
    protected const string Medal = "MiniEventEaster2026";

    private protected readonly StartedGame started = new(disk: GrownPlayer.Disk(180));
    protected readonly PlayedGame game;

    protected SeasonJourney()
    {
        game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        game.Pass(TimeSpan.FromDays(-7));
        // The season has to be worked out again for the shifted clock before ActiveAlbum is read,
        // or Album would belong to another day.
        started.Get<ISeasonManager>().Refresh();
        Album = Albums.ActiveAlbum!;
        Sample.OpenKingdom(game);
        game.Do(() => started.Get<IFirebaseManager>().AuthenticateAnonymously());
        game.Until(() => started.Get<IFirebaseManager>().IsAuthenticated, "the server");
        game.Open(() => started.Get<IFirebaseManager>().Login(started.Player));
    }

    protected IStickerAlbumManager Albums => started.Get<IStickerAlbumManager>();
    protected StickerAlbumConfigObject Album { get; }
    protected StickerAlbumSaveData Save => Albums.GetSave(Album.AlbumId);

    public void Dispose()
    {
        Assert.Empty(game.Host.Errors);
        started.Dispose();
        GC.SuppressFinalize(this);
    }
}
