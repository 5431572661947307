/*
 * Plays through three seasons of the real content, restarting the game between steps so that what
 * counts is what the save keeps. Return saves, closes the household and opens a new one from a
 * copy of the disk at a later time. GoldFor collects a reward and measures the gold it brought,
 * and Open runs one opening against a server that accepts everything. The second test buys the
 * season's offers and counts the packs they put into the album.
 */
using Game.Characters;
using Game.Offers;
using Game.Offers.Panels;
using Game.Players.Messages;
using Game.Rewards;
using Game.Shop;
using Game.Stickers;
using Game.Stickers.Opening;
using Game.Summons.Running;
using Game.Summons.Server;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Stickers;

/// Tests with the game's own seasons and albums, and many restarts.
public sealed class AlbumYearTests : IDisposable
{
    const int FullSet = 1;

    static readonly DateTime before = new(2026, 6, 1, 12, 0, 0);

    readonly Server server = new();
    FakeDisk disk = GrownPlayer.Disk(30, before);
    Household home;

    public AlbumYearTests() => home = new(disk, before, RealContent.Tables);

    IStickerAlbumManager Albums => home.Get<IStickerAlbumManager>();
    int Album => Albums.ActiveAlbum!.AlbumId;

    public void Dispose() => home.Dispose();

    [Fact]
    public async Task Every_pack_and_every_page_is_paid_once_in_each_season()
    {
        List<int> albums = [];
        foreach (var season in new DateTime[] { new(2026, 6, 15, 12, 0, 0), new(2026, 9, 15, 12, 0, 0), new(2026, 12, 15, 12, 0, 0) })
        {
            Return(season);
            Assert.False(Albums.TryGetSave(Album, out _));            // the album is empty
            Assert.DoesNotContain(Album, albums);
            // A pack for a past album turns into gold. The amount shown beforehand and the amount
            // paid must agree.
            foreach (var late in albums.Select(earlier => PlayerReward.PlayerStickerPackReward(earlier, ObjectRarity.Rare)))
            {
                Assert.Equal([new(RewardType.gold, 2500)], home.Get<IRewardsMutator>().MutateReward(late, allowArtifactsToExceedLimit: true));         // as the player sees it
                Assert.Equal(2500, GoldFor(late));
            }
            // Added after the loop above, which reads this list lazily and would fail if it grew
            // meanwhile.
            albums.Add(Album);

            // Called to collect the packs; the gold is not needed. Twelve are more than one
            // opening takes, so two remain for after the restart.
            GoldFor(new PlayerReward(RewardType.StickerPack, 12, (int)ObjectRarity.Common));
            // Fills the page without paying it, so the next opening has to.
            foreach (var sticker in Albums.ActiveAlbum!.GetSet(FullSet)!.Stickers) Albums.GetSave(Album).ownedCounts[sticker.Id] = 1;
            Assert.Equal([FullSet], (await Open()).Completions.Select(paid => paid.Completion.SetId));
            Return(season.AddDays(20));
            Assert.Equal(2, Albums.GetPendingPackCount(Album));
            Assert.Empty((await Open()).Completions);
            Assert.Equal((0, 12), (Albums.GetPendingPackCount(Album), Albums.GetSave(Album).packsOpened));

            // This pack stays unopened, so something is left for the finalizer to convert.
            GoldFor(new PlayerReward(RewardType.StickerPack, 1, (int)ObjectRarity.Epic));
            Return(season.AddDays(60));
            // Another start a day later. A conversion that ran again would show as a repeated key
            // in the final comparison.
            Return(season.AddDays(61));
        }
        Assert.Equal(albums.Select(album => $"stickerAlbum.finalized.{album}"), home.Get<PlayerMessagesManager>().Messages.Select(message => message.key!).Where(key => key.StartsWith("stickerAlbum.")).Order());
    }

    [Fact]
    public void What_a_season_sells_lies_in_its_album()
    {
        Return(new(2026, 6, 15, 12, 1, 0));
        _ = home.Get<IOffersManager>().Refresh();
        var diamonds = home.Player.diamonds;
        // Copied to a list first, because a purchase could change the panels while they are being
        // read.
        foreach (var offer in home.Get<IOffersManager>().AllOfferPanelViewModels.OfType<OfferPanelViewModel>().Where(panel => panel.Id.StartsWith("client.season.")).ToList())
            Assert.Null(home.Get<PurchaseService>().TryPurchase(offer.Offer));
        Assert.Equal((diamonds - 200, 2 + 6), (home.Player.diamonds, Albums.GetPendingPackCount(Album)));
    }

    /// <summary>
    /// Each call makes a new opener and runner, so nothing carries over from one opening to the
    /// next except through the household and the server.
    /// </summary>
    Task<StickerPackOpenResult> Open() => home.Create<StickerPackOpener>(new SummonRunner(server)).OpenPendingPacks(Album, default);

    long GoldFor(PlayerReward gift)
    {
        var before = home.Player.gold;
        home.Player.CollectReward(gift, new("Test"));
        return home.Player.gold - before;
    }

    /// Closes the game and starts it again at this time.
    void Return(DateTime until)
    {
        // Saving comes first, as the next household starts from the copied disk and would miss
        // unsaved progress.
        home.Saves.Save();
        home.Dispose();
        home = new(disk = disk.Copy(), until, RealContent.Tables);
    }

    /// Records all results.
    sealed class Server : ISummonLedger
    {
        /// <summary>
        /// Success with null results means that nothing is recorded, so the game draws for itself.
        /// </summary>
        public Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount) =>
            Task.FromResult<(bool, IReadOnlyDictionary<int, SummonResultDto>?)>((true, null));

        public Task<bool> Report(List<SummonResultDto> results) => Task.FromResult(true);
    }
}
