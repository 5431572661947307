/*
 * Wires the album managers of one household to a season whose album the test supplies. The player
 * passes itself to the SummonRunner as the ledger, so an opening asks LoadPredefined for known
 * results and hands its results to Report, which keeps them in Book. Tests steer an opening
 * through IsServerSilent, which makes both answers fail, and through Meanwhile, which runs in the
 * middle of a report. EndSeason moves the clock, ends the season and then runs the finalizer.
 */
using Game.Players.Seasons;
using Game.Rewards;
using Game.Stickers;
using Game.Stickers.Opening;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Clocks;
using Tests.Players;
using static Game.Characters.ObjectRarity;

namespace Tests.Stickers;

/// A player in the season of album 401, with a server that records the contents of packs.
sealed class AlbumPlayer : IDisposable, ISummonLedger
{
    public const int Id = StickerAlbumConfigObject.FIRST_ALBUM_ID;

    readonly FakeSeasons seasons = new();
    readonly StickerAlbumConfigObject album;

    public AlbumPlayer(StickerAlbumConfigObject album)
    {
        this.album = album;
        // The season reaches one day to either side of now, so the default two days of EndSeason
        // go past its end.
        var season = new SeasonConfig { Id = "test", StartDate = Home.Clock.Now.AddDays(-1).toTimestamp(), EndDate = Home.Clock.Now.AddDays(1).toTimestamp(), StickerAlbum = album };
        seasons.CurrentSeason = new(season, Home.Clock);
        var calendar = new SeasonConfigManager(new() { seasonConfigs = [season] }, Home.Clock);
        var catalog = new StickerAlbumCatalog(calendar, new(), Home.Clock);
        Albums = Home.Create<StickerAlbumManager>(seasons, catalog);
        Opener = Home.Create<StickerPackOpener>(Albums, new SummonRunner(this));
        Vault = Home.Create<StickerVault>(Albums);
        Finalizer = Home.Create<StickerAlbumFinalizer>(Albums, seasons, catalog);
    }

    public Household Home { get; } = new();
    public StickerAlbumManager Albums { get; }
    public StickerPackOpener Opener { get; }
    public StickerVault Vault { get; }
    public StickerAlbumFinalizer Finalizer { get; }
    public StickerAlbumSaveData Save => Albums.GetSave(Id);

    public Dictionary<int, SummonResultDto> Book { get; } = [];
    public bool IsServerSilent { get; set; }

    /// Called while the server records the contents of packs.
    public Action? Meanwhile { get; set; }

    /// Ends the season and converts its album, as the game does.
    public void EndSeason(int days = 2)
    {
        // The clock moves before the finalizer runs, because conversion depends on the time.
        // Negative days set the clock back.
        Home.Clock.Now += TimeSpan.FromDays(days);
        seasons.End();
        Finalizer.FinalizeEndedAlbums(Home.Player);
    }

    public void Own(params ReadOnlySpan<int> stickers)
    {
        // Writes the counts straight into the save, so no dust arises and no page is paid.
        foreach (var sticker in stickers) Save.ownedCounts[sticker] = 1;
    }

    public void OwnAllBut(params int[] missing) => Own([.. album.AllStickers.Select(sticker => sticker.Id).Except(missing)]);

    /// <summary>
    /// Ignores the requested range and hands out the whole live Book, even when the answer counts
    /// as failed.
    /// </summary>
    public Task<(bool IsSuccess, IReadOnlyDictionary<int, SummonResultDto>? Results)> LoadPredefined(int summonId, int firstSerial, int amount) =>
        Task.FromResult<(bool, IReadOnlyDictionary<int, SummonResultDto>?)>((!IsServerSilent, Book));

    public Task<bool> Report(List<SummonResultDto> results)
    {
        // Results are stored before Meanwhile runs and before the flag is read. A Meanwhile that
        // silences the server therefore loses the answer but leaves the results in Book.
        foreach (var result in results) Book[result.summonSerial] = result;
        Meanwhile?.Invoke();
        return Task.FromResult(!IsServerSilent);
    }

    public void Dispose() => Home.Dispose();

    /// An album with sets of stickers with these numbers of stars. A complete set gives its number in gold, and the album 1,000.
    public static StickerAlbumConfigObject Album(params int[][] sets) => new()
    {
        AlbumId = Id,
        AnalyticsName = "Test",
        AlbumRewards = [new(RewardType.gold, 1000)],
        Sets = [.. sets.Select((stars, set) => new StickerSetData
        {
            Id = set + 1,
            Rewards = [new(RewardType.gold, set + 1)],
            Stickers = [.. stars.Select((count, slot) => new StickerData { Id = StickerAlbumConfigObject.StickerIdOf(set + 1, slot + 1), Stars = count })],
        })],
        Goods = new()
        {
            Packs = [new() { Rarity = Common, StickerCount = 2, GoldAfterSeason = 500 }, new() { Rarity = Rare, StickerCount = 4, GoldAfterSeason = 2500 }, new() { Rarity = Legendary, StickerCount = 6, GoldAfterSeason = 10000 }],
            VaultOffers =
            [
                new() { Id = 1, Cost = 50, MaxPurchases = 1, Rewards = [new(RewardType.StickerJoker, 1)] },
                new() { Id = 2, Cost = 10, Rewards = [new(RewardType.gold, 7)] },
            ],
        },
    };
}
