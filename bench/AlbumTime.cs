/*
 * Simulates a season of the sticker album and times its code. Print first compares the stars of
 * rolled cards with their weights, then times the opening of packs and the album's screens. Live
 * then plays the season once for each pace and returns packs and jokers as a list of gifts, which
 * Fill hands to many simulated players, each with other random numbers. Live never opens a pack
 * and Fill never plays a quest, so the list of gifts is the only link between them.
 */
using Engine.Platform;
using Game.Characters;
using Game.Cloud;
using Game.LiveEvents;
using Game.MiniEvents;
using Game.Missions;
using Game.Passes;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Stickers;
using Game.Stickers.Opening;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Tests;
using Tests.Cloud;
using Tests.Infrastructure;
using Tests.Passes;
using Tests.Players;
using Tests.Stickers;
using static SceneTime;

/// Checks whether a season's packs fill its album and match their odds, and measures the album's screen.
static class AlbumTime
{
    const int Level = 40, Cards = 1_000_000, Openings = 40, SlotsOfPack = 4;
    const int Shows = 12;

    static readonly YearlySeason summer = RealContent.Tables.Table<SeasonConfigsContainer>().Yearly.First(season => season.Season.Id == "summer");
    static readonly (DateTime Start, DateTime End) season = summer.GetRange(2026);

    /// The album without rewards for complete pages, which would add other goods.
    static StickerAlbumConfigObject Album { get; } = WithoutPrizes(summer.Season.StickerAlbum!) with { AlbumId = AlbumPlayer.Id };

    [Benchmark("album", "checks whether a season's packs fill its album, and measures how quickly it opens and turns its pages")]
    public static void Print(int players = 2000)
    {
        MeasureOdds();
        MeasureOpening();
        MeasureScreens();
        var (every, second) = (Live(everyDays: 1), Live(everyDays: 2));
        Console.WriteLine($"a season brings {Tell(every)}; who plays every second day has {Tell(second)}");
        // The median is the element at half the count of the sorted pages, so of 2000 players the
        // one at index 1000. At least one player is needed, here and for the averages below.
        var pages = Fill(second, players).Select(album => album.Pages).Order().ElementAt(players / 2);
        Console.WriteLine($"a player of every second day fills {pages} pages in the median (goal 2)");
        var albums = Fill(every, players);
        Console.WriteLine($"a regular player finds {albums.Average(album => album.Found):0} of 81 stickers and fills {albums.Average(album => album.Pages):0.0} pages; {albums.Average(album => album.Dust):0} dust are left");
        Console.WriteLine($"players who fill the album: {100.0 * albums.Count(album => album.Pages == StickerAlbumConfigObject.SETS_PER_ALBUM) / players:0} of 100");
    }

    /// <summary>
    /// Copies the album and its sets, so the season's shared configuration keeps its rewards.
    /// </summary>
    static StickerAlbumConfigObject WithoutPrizes(StickerAlbumConfigObject album) => album with { AlbumRewards = [], Sets = [.. album.Sets.Select(set => set with { Rewards = [] })] };

    static string Tell(List<PlayerReward> gifts) =>
        $"{gifts.Where(gift => gift.IsStickerPackReward).Sum(gift => gift.amount)} packs and {gifts.Where(gift => gift.IsStickerJokerReward).Sum(gift => gift.amount)} jokers";

    /// Simulates a season and returns all sticker packs and jokers that a player gets without paying: from quests, the pass, live events and free offers.
    static List<PlayerReward> Live(int everyDays)
    {
        var (start, end) = season;
        using var home = new Household(GrownPlayer.Disk(30, start.AddHours(19)), start.AddHours(19), RealContent.Tables);
        PassPlayer.OpenPasses(home);
        var (albums, quests, claims) = (home.Get<IStickerAlbumManager>(), home.Get<IPlayerSideQuestManager>(), home.Get<MissionRewardClaimer>());
        var album = albums.ActiveAlbum!.AlbumId;
        List<PlayerReward> gifts = [.. home.Get<ISeasonManager>().CurrentSeason!.Offers.Where(offer => offer.IsFree).SelectMany(offer => offer.rewards!)];
        for (var day = start; day < end; day = day.AddDays(everyDays))
        {
            home.Clock.Now = day.AddHours(19);
            PassesTime.Deeds(quests);
            // The active quests are read again after each claim, so one that is completed once
            // more is claimed once more. The loop ends when no quest is completed or when a claim
            // returns null, since the same quest would otherwise be tried forever.
            foreach (var type in Enum.GetValues<SideQuestType>().Where(type => type.IsMiniEventType() || type.IsPassType()))
                while (quests.GetActiveSideQuests(type, []).FirstOrDefault(quest => quest.status == QuestStatus.Completed) is { } done && claims.Claim(done) != null) { }
            home.Get<BattlePassRewardsCollectionHandler>().CollectAllEligibleRewards(PassType.BattlePass);
            if (!albums.TryGetSave(album, out var save)) continue;
            // Moves the day's packs and jokers from the save to the gifts. Both are emptied
            // afterwards, or the next evening would count them again.
            gifts.AddRange(save.pendingPacks.Select(pack => PlayerReward.PlayerStickerPackReward(album, (ObjectRarity)pack)));
            if (save.jokers > 0) gifts.Add(PlayerReward.PlayerStickerJokerReward(album, save.jokers));
            (save.jokers, save.pendingPacks) = (0, []);
        }
        var goals = quests.GetActiveSideQuests(summer.CreateForYear(start.Year).MiniEventDataObjects[0].Type, []).Select(quest => $"{quest.questID} {(quest.status == QuestStatus.Claimed ? quest.MaxLevel + 1 : quest.adjustedLevel)}");
        Console.WriteLine($"goals of the season's quests that are reached: {string.Join(", ", goals)}");
        // Live events aren't played, but calculated. The points are the event's points a day times
        // its length in days, divided by the days between visits: 100 a day over 6 days make 600
        // points, or 300 for who plays every second day, and each tier with a target from 1 to
        // these points gives its packs.
        gifts.AddRange(EventPacks(start, end, everyDays));
        return gifts;
    }

    /// The sticker packs of live events, from the reward tiers that a regular player reaches.
    static IEnumerable<PlayerReward> EventPacks(DateTime start, DateTime end, int everyDays) =>
        from planned in Sky.Events.EventsBetween(start.toTimestamp(), end.toTimestamp())
        let one = Sky.Events.Define(planned, Level, "")
        let points = one.PointsADay * (planned.End - planned.Start) / TimeSpan.MillisecondsPerDay / everyDays
        from tier in BackendJsonSerializer.Read<LiveEventDataDto>(one.Json)!.personalTiers
        where tier.target > 0 && tier.target <= points
        from reward in tier.rewards
        where reward.rewardType == RewardType.StickerPack
        select new PlayerReward(reward.rewardType, reward.amount, reward.itemId, reward.var1);

    /// Opens all packs with different random numbers for each player. Star dust buys jokers first, then packs; jokers go to the pages with the fewest gaps.
    static List<(int Found, int Pages, int Dust)> Fill(List<PlayerReward> gifts, int players)
    {
        using var player = new AlbumPlayer(Album);
        List<(int, int, int)> albums = [];
        for (var i = 0; i < players; i++)
        {
            using var randomScope = GameRandom.ScopedOverride(i);
            // One AlbumPlayer serves all simulated players, so what the last one collected must go
            // before the new gifts come.
            player.Book.Clear();
            player.Home.Player.data.StickerAlbums.Clear();
            // Whatever isn't a pack is added as jokers, so the gifts may hold only these two
            // kinds.
            foreach (var gift in gifts)
                if (gift.IsStickerPackReward) player.Albums.TryAddPendingPacks(AlbumPlayer.Id, gift.StickerPackRarity, gift.amount);
                else player.Albums.AddJokers(AlbumPlayer.Id, gift.amount);
            OpenAll(player);
            // Starts with the dearest offer and goes to the next one when a purchase fails or
            // isn't needed. Nothing is bought once the jokers at hand cover the gaps: with 5
            // stickers missing and 5 jokers, the dust is kept.
            foreach (var offer in Album.VaultOffers.Where(offer => offer.Rewards.All(reward => reward.IsOfAlbum)).OrderByDescending(offer => offer.Cost))
                while (player.Albums.GetMissingStickerCount(AlbumPlayer.Id) > player.Save.jokers && player.Albums.TryBuyVaultOffer(AlbumPlayer.Id, offer.Id, out var bought))
                {
                    foreach (var reward in bought)
                        if (reward.IsStickerPackReward) player.Albums.TryAddPendingPacks(AlbumPlayer.Id, reward.StickerPackRarity, reward.amount);
                        else player.Albums.AddJokers(AlbumPlayer.Id, reward.amount);
                    OpenAll(player);
                }
            while (player.Save.jokers > 0 && Missing(player).FirstOrDefault() is { } gap) player.Albums.TryUseJoker(AlbumPlayer.Id, gap.Id);
            albums.Add((player.Save.DistinctOwned, Album.Sets.Count(set => player.Albums.IsSetComplete(AlbumPlayer.Id, set.Id)), player.Save.starDust));
        }
        return albums;
    }

    /// <summary>
    /// Complete pages are left out and the rest sorted by their gaps, so that the jokers complete
    /// as many pages as they can: with 1, 4 and 9 gaps, 5 jokers finish the first two. Fill takes
    /// just the first sticker and asks again, because each joker changes the gaps.
    /// </summary>
    static IEnumerable<StickerData> Missing(AlbumPlayer player) => Album.Sets.Select(set => set.Stickers.Where(sticker => !player.Save.Owns(sticker.Id)).ToList())
        .Where(gaps => gaps.Count > 0).OrderBy(gaps => gaps.Count).SelectMany(gaps => gaps);

    /// <summary>
    /// Repeats until no pack is pending, as one call may open only some of them. A failed opening
    /// throws, since its packs could stay pending and the loop would never end.
    /// </summary>
    static void OpenAll(AlbumPlayer player)
    {
        while (player.Save.pendingPacks.Count > 0)
            if (!player.Opener.OpenPendingPacks(AlbumPlayer.Id, default).GetAwaiter().GetResult().IsSuccess) throw new InvalidOperationException("The packs don't open.");
    }

    /// The first card of a pack has its own odds, since it has the pack's guaranteed rarity.
    static void MeasureOdds()
    {
        var worst = 0.0;
        foreach (var rarity in new[] { ObjectRarity.Common, ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic })
        {
            // Counts by stars, for the first card and for the others. Index 0 takes ids that the
            // album doesn't know.
            var (first, others) = (new int[StickerStars.MAX + 1], new int[StickerStars.MAX + 1]);
            var least = StickerStars.FromRarity(rarity);
            // Counts cards, not packs: each of the four rarities gets at least 1,000,000 / 4 =
            // 250,000 of them, and the last pack may go beyond.
            for (var card = 0; card < Cards / SlotsOfPack;)
            {
                var roller = new StickerSummonRoller(Album, new(), [rarity], GameRandom.Active);
                roller.Backup();
                while (roller.TryRollNext()) { }
                foreach (var (slot, id) in roller.RolledStickerIds.Index()) (slot == 0 ? first : others)[Album.TryGetSticker(id, out var sticker, out _) ? sticker.Stars : 0]++;
                card += roller.RolledStickerIds.Count;
            }
            worst = Math.Max(worst, Math.Max(Deviation(first, least), Deviation(others, StickerStars.MIN)));
        }
        Console.WriteLine($"stars of {Cards:N0} cards: at most {worst:0.0} standard errors from their weights (goal 4)");

        // Returns the largest distance between a count and its expected value, in standard errors.
        // With a share of 0.2, 10,000 cards should bring 2000 with a standard error of 40, so 2080
        // give 2.0.
        static double Deviation(int[] counts, int least)
        {
            var (count, weights) = (counts.Sum(), Enumerable.Range(least, StickerStars.MAX + 1 - least).Sum(Album.GetStarWeight));
            return Enumerable.Range(StickerStars.MIN, StickerStars.COUNT).Max(stars =>
            {
                var share = stars < least ? 0 : (double)Album.GetStarWeight(stars) / weights;
                // A share of 0 or 1 has no spread, and the formula would divide by zero. Such a
                // count must match exactly, or the deviation is infinite.
                return share is 0 or 1 ? counts[stars] == share * count ? 0 : double.PositiveInfinity : Math.Abs(counts[stars] - share * count) / Math.Sqrt(count * share * (1 - share));
            });
        }
    }

    static void MeasureOpening()
    {
        using var player = new AlbumPlayer(Album);
        var times = Enumerable.Range(0, Openings).Select(_ =>
        {
            player.Albums.TryAddPendingPacks(AlbumPlayer.Id, ObjectRarity.Rare, StickerPackOpener.MAX_PACKS_PER_OPEN);
            return Time(() => OpenAll(player));
        });
        Console.WriteLine($"{StickerPackOpener.MAX_PACKS_PER_OPEN} packs rolled, reported and given: {Median(times):0.00} ms (goal 10)");
    }

    static void MeasureScreens()
    {
        // The clock stands on the tenth day of the season while the screens are measured, as the
        // code below needs an active album.
        using var time = GameClock.Replace(new FixedClock { Now = season.Start.AddDays(9) });
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 180);
        game.Scene.Pictures.WaitsForSprites = false;
        var (albums, stack) = (kingdom.Get<IStickerAlbumManager>(), kingdom.Get<IScreensStackManager>());
        var album = albums.ActiveAlbum!;
        foreach (var sticker in album.AllStickers.Where(sticker => sticker.Id % 3 != 0)) albums.GetSave(album.AlbumId).ownedCounts[sticker.Id] = 1;

        // Kept apart from the median, since it also draws the pictures for the first time. It must
        // come before the next line, which takes the view from the open screen.
        var first = Open();
        var view = ((MiniEventScreenView)stack.TopScreen!).stickerAlbumView;
        Console.WriteLine($"the album opens: {Median([.. Enumerable.Range(0, Openings).Select(_ => Open())]):0.0} ms (goal 50); the first time, its pictures drawn, {first:0}");
        // Sets are numbered from 1, and the remainder leads back to the first after the last: with
        // nine sets, turn 8 opens 9 and turn 9 opens 1.
        Console.WriteLine($"a page turns: {Median([.. Enumerable.Range(0, Openings).Select(turn => Frame(() => view.OpenSet(1 + turn % album.Sets.Count)))]):0.0} ms (goal 30)");

        var opened = StickerPackOpenResult.Success([new(ObjectRarity.Legendary, [new(101, false, 1), new(109, true, 0), new(202, true, 0), new(304, true, 0), new(401, false, 1), new(909, true, 0)])], []);
        List<List<double>> shows = [];
        for (var show = 0; show < Shows; show++)
        {
            List<double> frames = [];
            shows.Add(frames);
            game.Run(() => kingdom.Get<IUIController<StickerRevealSession>>().Show(new(album, ObjectRarity.Legendary, Task.FromResult(opened))));
            var reveal = (StickerPackReveal)stack.TopScreen!;
            // After this click each frame is timed until the collect button is active; the empty
            // action leaves only the game's own step in the time.
            reveal.tapButton.Click();
            while (!reveal.collectButton.Object.ActiveSelf) frames.Add(Frame(() => { }));
            reveal.tapButton.Click();
            game.Run(seconds: .2);
        }
        Console.WriteLine($"a frame of the packs' show: {Median(shows.SelectMany(show => show)):0.00} ms, the longest of each {string.Join(", ", shows.Select(show => $"{show.Max():0}"))} (goal 33)");

        // Closes the screens and lets them settle outside of the measured time, so that only
        // showing the album and its next frame count.
        double Open()
        {
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return Frame(() => game.Run(() => kingdom.Get<MiniEventUIController>().Show(kingdom.WayToAlbum()!.Value)));
        }

        double Frame(Action change) => Time(() =>
        {
            change();
            DrawingTime.Step(game);
        });
    }
}
