/*
 * Checks the rules of a sticker album: dust for extra copies, the joker limit, openings with a
 * silent or interrupted server, conversion at the season's end and the vault. Apart from the last
 * test, which reads the real seasons, each builds a small album from star counts, prepares the
 * save through AlbumPlayer and compares save, gold or letters afterwards. Sticker ids are the set
 * times 100 plus the slot, so 102 is the second sticker of set 1.
 */
using Game.Players.Seasons;
using Game.Rewards;
using Game.Stickers;
using Game.Stickers.Opening;
using Tests.Infrastructure;
using Xunit;
using static Game.Characters.ObjectRarity;

namespace Tests.Stickers;

public sealed class AlbumTests
{
    const int Id = AlbumPlayer.Id;
    static readonly int[] nine = [1, 1, 2, 2, 3, 3, 4, 4, 5];

    [Fact]
    public void A_second_copy_turns_into_dust_and_takes_it_along_when_it_is_taken_back()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album([4, 5]));
        // A first copy gives no dust. Each further copy gives 4 for the four-star 101 and 10 for
        // the five-star 102, so 4 + 4 + 10 = 18. The id 999 is not in the album and leaves no
        // entry.
        Assert.Equal([new(101, true, 0), new(101, false, 4), new(101, false, 4), new(102, true, 0), new(102, false, 10)], player.Albums.AddStickers(Id, [101, 101, 101, 102, 102, 999]));
        Assert.Equal(18, player.Save.starDust);
        // Taking back all three copies also takes the 8 dust of the two extra ones, which leaves
        // 10.
        Assert.True(player.Albums.TryRemoveSticker(Id, 101, 3));
        Assert.Equal((10, false), (player.Save.starDust, player.Save.Owns(101)));
    }

    [Fact]
    public void Out_of_the_packs_each_card_counts_as_it_comes()
    {
        var album = AlbumPlayer.Album([1, 1, 1], [2]);
        using var player = new AlbumPlayer(album);
        player.Own(101);
        var isShown = player.Albums.AddStickers(Id, [101, 102, 201, 103, 102]);
        // The save already holds all five cards when the counter is made, yet it must count as if
        // they came singly. 101 is a second copy, 102 a first one, 201 completes set 2, 103
        // completes set 1, and the last 102 is a second copy again.
        var counter = new StickerRevealCounter(album, player.Save, [new(Common, [.. isShown.Take(2)]), new(Rare, [.. isShown.Skip(2)])]);
        Assert.Equal([(2, false), (1, false), (1, true), (1, true), (2, false)], isShown.Select(counter.Add));
    }

    [Theory]
    [InlineData(1, 2, 3, 2, 2)]                                       // as many as can be used
    [InlineData(1, 5, 3, 2, 2)]                                       // as many as the player has
    [InlineData(1, 0, 3, 1, 3)]                                       // the album is complete
    public void Nobody_holds_more_jokers_than_he_can_use(int held, int missing, int given, int holds, int unusable)
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album(nine));
        player.OwnAllBut([.. Enumerable.Range(101, missing)]);
        player.Save.jokers = held;
        // The limit is two jokers or the number of missing stickers, whichever is smaller. With 1
        // held, 5 missing and 3 given, one fits and two come back. In a complete album none fits,
        // but the one already held stays.
        Assert.Equal((unusable, holds), (player.Albums.AddJokers(Id, given), player.Save.jokers));
    }

    [Fact]
    public void A_joker_without_room_is_shown_as_the_diamonds_that_it_brings()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album(nine));
        var expiredStickers = player.Home.Create<ExpiredStickerConverter>(new Lazy<IStickerAlbumManager>(player.Albums));
        PlayerReward joker = new(RewardType.StickerJoker, 1, itemId: 0, var1: Id);
        player.Save.jokers = 1;
        Assert.Null(expiredStickers.CompensationFor(joker));
        // Nine stickers are missing, so two jokers are the limit. With one held another still fits
        // and needs no compensation; with two it does.
        player.Save.jokers = 2;
        Assert.True(expiredStickers.CompensationFor(joker) is { rewardType: RewardType.diamond, amount: 1000 });
    }

    [Fact]
    public async Task An_opening_takes_the_oldest_packs_and_pays_each_full_page_once()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album([1, 1], [5, 5, 5, 5, 5, 5]));
        player.Albums.TryAddPendingPacks(Id, Common, 10);
        // The common packs were added first and one opening takes at most ten packs, so the first
        // opening gets 10 × 2 = 20 stickers and the second gets the legendary packs.
        player.Albums.TryAddPendingPacks(Id, Legendary, 2);
        var before = player.Home.Player.gold;
        player.Own(101);

        player.IsServerSilent = true;
        Assert.Equal(StickerPackOpenError.ServerFailed, (await player.Opener.OpenPendingPacks(Id, default)).Error);
        // A failed opening must leave the save as it was: 12 packs, no summons, and just the
        // sticker given above.
        Assert.Equal((12, 0, 1), (player.Save.pendingPacks.Count, player.Save.totalSummons, player.Save.DistinctOwned));

        player.IsServerSilent = false;
        var first = await player.Opener.OpenPendingPacks(Id, default);
        Assert.Equal((10, 20, 2, 10), (first.Packs.Count, player.Save.totalSummons, player.Save.pendingPacks.Count, player.Save.packsOpened));
        // Book is keyed by serial, so sorting by key gives the order of drawing, which the packs
        // must keep.
        Assert.Equal(player.Book.OrderBy(entry => entry.Key).Select(entry => entry.Value.summonedHeroId), first.Packs.SelectMany(pack => pack.Stickers).Select(sticker => sticker.StickerId));
        var second = await player.Opener.OpenPendingPacks(Id, default);
        Assert.All(second.Packs, pack => Assert.Equal(5, Stars(pack.Stickers[0].StickerId)));
        // The completions of both openings are joined and sorted, so it doesn't matter which of
        // them fills a page. ALBUM sorts before the set numbers.
        Assert.Equal([StickerCompletion.ALBUM, 1, 2], first.Completions.Concat(second.Completions).Select(paid => paid.Completion.SetId).Order());
        Assert.Equal(before + 1 + 2 + 1000, player.Home.Player.gold);
        Assert.Empty(player.Opener.ClaimPendingCompletions(Id));

        static int Stars(int sticker) => sticker < 200 ? 1 : 5;
    }

    [Fact]
    public async Task Packs_whose_opening_was_cut_off_wait_and_bring_the_same_stickers()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album(nine, nine));
        player.Albums.TryAddPendingPacks(Id, Rare, 3);
        player.Meanwhile = () => player.IsServerSilent = true;        // the answer is lost
        Assert.Equal(StickerPackOpenError.ServerFailed, (await player.Opener.OpenPendingPacks(Id, default)).Error);
        // The packs stay and no sticker is owned, although Book already has the results.
        Assert.Equal((3, 0), (player.Save.pendingPacks.Count, player.Save.DistinctOwned));

        // Copied to a list before the second opening, which writes to the same Book.
        var noted = player.Book.OrderBy(entry => entry.Key).Select(entry => entry.Value.summonedHeroId).ToList();
        (player.IsServerSilent, player.Meanwhile) = (false, null);
        Assert.Equal(noted, (await player.Opener.OpenPendingPacks(Id, default)).Packs.SelectMany(pack => pack.Stickers).Select(sticker => sticker.StickerId));
    }

    [Fact]
    public async Task Whatever_is_pressed_while_packs_open_does_nothing()
    {
        // Set 1 has one sticker, which is owned, so its page is complete but unpaid. That gives
        // the claim below something to refuse.
        using var player = new AlbumPlayer(AlbumPlayer.Album([1], nine));
        player.Own(101);
        player.Save.jokers = 1;
        player.Albums.TryAddPendingPacks(Id, Common, 1);
        Task<StickerPackOpenResult>? second = null;
        player.Meanwhile = () =>
        {
            // The task is kept and awaited later, because this callback is synchronous and runs
            // inside the first opening.
            second = player.Opener.OpenPendingPacks(Id, default);
            Assert.Null(player.Opener.ClaimSetRewards(Id, 1));
            Assert.False(player.Opener.UseJoker(Id, 209).IsSuccess);
        };
        var first = await player.Opener.OpenPendingPacks(Id, default);
        // The first opening pays set 1 itself, once, and the joker is still there.
        Assert.Equal((StickerPackOpenError.Busy, 1, 1, 1), ((await second!).Error, first.Packs.Count, first.Completions.Count, player.Save.jokers));
    }

    [Fact]
    public async Task A_season_that_ends_while_packs_open_pays_for_them()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album(nine));
        player.Albums.TryAddPendingPacks(Id, Rare, 2);
        // The season ends in the middle of the report, so the finalizer turns both rare packs into
        // 2 × 2,500 = 5,000 gold. The opening then finds the album closed and must not add
        // stickers as well.
        player.Meanwhile = () => player.EndSeason();
        Assert.Equal(StickerPackOpenError.AlbumClosed, (await player.Opener.OpenPendingPacks(Id, default)).Error);
        var letter = Assert.Single(player.Home.Player.data.msgCache, message => message.key == "stickerAlbum.finalized.401");
        Assert.Equal([new(RewardType.gold, 5000)], letter.rewards!);
        Assert.Equal((0, 0), (player.Save.DistinctOwned, player.Save.pendingPacks.Count));
    }

    /// Results that the server has already recorded are repeated. After nine legendary packs without a new five-star sticker, the tenth contains one.
    [Fact]
    public async Task Packs_keep_their_promises()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album([1, 1, 1, 1, 1, 1, 5], [5, 5]));
        // Of the three five-star stickers 107, 201 and 202, this leaves 202 as the one that is
        // still new.
        player.Own(107, 201);
        player.Save.legendaryPacksSinceNewFrost = 9;
        player.Albums.TryAddPendingPacks(Id, Legendary, 1);
        player.Book[1] = new() { summonSerial = 1, summonedHeroId = 101 };
        player.Book[2] = new() { summonSerial = 2, summonedHeroId = 101 };
        var pack = Assert.Single((await player.Opener.OpenPendingPacks(Id, default)).Packs);
        // The promised 202 heads the pack, and the two recorded 101 follow. The promise must not
        // displace recorded results.
        Assert.Equal([202, 101, 101], pack.Stickers.Take(3).Select(sticker => sticker.StickerId));
        Assert.Equal(0, player.Save.legendaryPacksSinceNewFrost);
    }

    /// The first page has 11 stars, the second one 9.
    [Theory]
    [InlineData(3, new[] { 101, 102, 201 }, new int[0])]              // both pages
    [InlineData(2, new[] { 101, 102, 103, 201, 202 }, new[] { 101, 102, 103 })]
    [InlineData(1, new[] { 101, 102, 103, 201, 202 }, new[] { 101, 102, 103, 202 })]
    public void Jokers_that_are_left_fill_the_most_precious_pages(int jokers, int[] missing, int[] stillMissing)
    {
        // With 3 jokers both pages are filled, needing 2 + 1. With 2, the first page lacks three
        // stickers and stays open, so the second one is filled. A single joker can finish neither
        // page and goes to 201, although 103 has more stars.
        using var player = new AlbumPlayer(AlbumPlayer.Album([2, 3, 5, 1], [4, 3, 1, 1]));
        player.OwnAllBut(missing);
        // Set directly, since AddJokers would stop at two.
        player.Save.jokers = jokers;
        player.EndSeason();
        Assert.Equal(stillMissing, new[] { 101, 102, 103, 201, 202 }.Where(sticker => !player.Save.Owns(sticker)));
    }

    [Fact]
    public void What_is_left_at_the_seasons_end_comes_by_one_letter()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album([1, 2]));
        player.Own(101, 102);
        player.Albums.TryAddPendingPacks(Id, Legendary, 2);
        (player.Save.starDust, player.Save.jokers) = (15, 2);

        player.EndSeason(days: -5);                                   // the clock was set back
        Assert.False(player.Save.isFinalized);
        // While GuessedSince is set the time is not certain, so the album must stay open even
        // though the clock is now past the season's end.
        player.Home.Clock.GuessedSince = player.Home.Clock.Now;
        player.EndSeason(days: 10);
        Assert.False(player.Save.isFinalized);
        player.Home.Clock.GuessedSince = null;
        player.EndSeason();
        // The second call must find the album finalized and add no other letter.
        player.EndSeason();
        var letter = Assert.Single(player.Home.Player.data.msgCache, message => message.key == "stickerAlbum.finalized.401");
        // Two legendary packs give 20,000 gold and 15 dust gives 1,500. Two jokers give 2,000
        // diamonds. The last two rewards are those of the complete page and of the album, which
        // were never claimed.
        Assert.Equal([new(RewardType.gold, 21500), new(RewardType.diamond, 2000), new(RewardType.gold, 1), new(RewardType.gold, 1000)], letter.rewards!);
        Assert.Equal((true, 0, 0, 0), (player.Save.isFinalized, player.Save.starDust, player.Save.jokers, player.Save.pendingPacks.Count));
        Assert.False(player.Albums.TryAddPendingPacks(Id, Common, 1));
    }

    [Fact]
    public void The_vault_takes_dust_for_what_it_gives()
    {
        using var player = new AlbumPlayer(AlbumPlayer.Album([1, 2]));
        // Offer 1 takes 50 and then is sold out, which is reported although the remaining 20 would
        // not pay for it either. Offer 2 takes 10 twice, and the third attempt finds no dust. Its
        // two purchases give 2 × 7 = 14 gold.
        player.Save.starDust = 70;
        var gold = player.Home.Player.gold;
        Assert.Equal(
            [StickerVaultStatus.Available, StickerVaultStatus.SoldOut, StickerVaultStatus.Available, StickerVaultStatus.Available, StickerVaultStatus.NotEnoughStarDust, StickerVaultStatus.UnknownOffer],
            new[] { 1, 1, 2, 2, 2, 3 }.Select(offer => player.Vault.Buy(Id, offer).Status));
        Assert.Equal((0, gold + 14), (player.Save.starDust, player.Home.Player.gold));
    }

    /// Each season has its own album every year, which can always be found by its id.
    [Fact]
    public void Albums_never_run_out()
    {
        var clock = new FixedClock { Now = new(2026, 12, 27) };
        var seasonConfigs = RealContent.Tables.Table<SeasonConfigsContainer>();
        var seasons = new SeasonConfigManager(seasonConfigs, clock);
        var catalog = new StickerAlbumCatalog(seasons, seasonConfigs, clock);
        // Album 405 comes four seasons after 401 and has its title under a new id.
        Assert.Equal((405, "Stickers.Album401.Title"), (seasons.GetCurrentSeasonConfig()!.StickerAlbum!.AlbumId, seasons.GetCurrentSeasonConfig()!.StickerAlbum!.TitleLocKey));
        // Ids go up by one each season, four a year. 502 is 101 seasons after 401, which is 25
        // years and one season: from winter 2025 to spring 2051.
        Assert.Equal(["winter-2025", "spring-2026", "summer-2026", "autumn-2026", "winter-2026", "spring-2051"], new[] { 401, 402, 403, 404, 405, 502 }.Select(album => catalog.GetSeason(album)?.Id));
        Assert.All(Enumerable.Range(401, 200), album => Assert.Equal(album, catalog.GetAlbumConfig(album)?.AlbumId));
        Assert.Null(catalog.GetAlbumConfig(400));
    }
}
