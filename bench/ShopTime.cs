/*
 * Runs four independent checks of the shop one after the other. Open times the two dialogs in a
 * headless kingdom. CountDays generates the offers of ten years of days and counts the days with
 * enough of them. DrawGifts compares drawn gifts with their weights. PlayYear moves a simulated
 * clock through a year of purchases, and then refreshes the offers many times to time them and to
 * look for listeners and memory left behind. Goals are printed but not enforced.
 */
using Engine.Platform;
using Game.Cloud;
using Game.GetMore;
using Game.Offers;
using Game.Offers.Online;
using Game.Rewards;
using Game.Screens;
using Game.Shop;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests;
using Tests.Offers;
using Tests.Players;
using static SceneTime;

/// Measures the main thread's time for the shop, without rendering, and checks its offers against their odds.
static class ShopTime
{
    const int Rounds = 60, Days = 365, Refreshes = 1000, Gifts = 100_000, TenYears = 3653;
    /// <summary>
    /// Milliseconds in a day, 86,400,000. It is a long because the product with a day's number soon
    /// exceeds an int: 25 days are already 2,160,000,000.
    /// </summary>
    const long Day = 24 * 60 * 60 * 1000;

    [Benchmark("shop", "measures how long the shop takes to open, and updating its offers after a year")]
    public static void Print()
    {
        Open();
        CountDays();
        DrawGifts();
        PlayYear();
    }

    static void Open()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        var (shop, more, stack) = (kingdom.Get<ShopScreenUIController>(), kingdom.Get<GetMoreGenericViewUIController>(), kingdom.Get<IScreensStackManager>());
        Tell("the shop opens", goal: 50, () => shop.Open(state: null));
        Tell("a get-more dialog opens", goal: 20, () => more.Open(new(GetMoreType.Gold, isInsufficientFunds: true)));

        // The first opening runs before the median is taken, because it also draws the pictures
        // and would be an outlier among the 60 others.
        void Tell(string what, int goal, Func<Task> open)
        {
            var first = TimeOf(open);
            Console.WriteLine($"{what}: {Median([.. Enumerable.Range(0, Rounds).Select(_ => TimeOf(open))]):0.0} ms (goal {goal}); the first time, its pictures drawn, {first:0}");
        }

        // The clock covers the opening and one frame of a sixtieth of a second. The rest runs
        // outside it: the dialog settles for half a second and is closed, and the game runs on
        // briefly, so the next opening starts from an empty stack.
        double TimeOf(Func<Task> open)
        {
            var time = Time(() =>
            {
                game.Run(open);
                game.Run(seconds: 1 / 60.0);
            });
            game.Run(seconds: .5);
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return time;
        }
    }

    static void CountDays()
    {
        var book = new OnlineOfferGenerator(RealContent.Tables.Table<OnlineOfferScheduleConfig>(), RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>(), RealContent.Tables.GameEconomyDataObject);
        var today = DateTime.Now.toTimestamp();
        // A day counts if it has at least one offer of tier 0 and three of a higher tier. The
        // offers are read back from the generator's JSON, so the check also covers their
        // serialized form.
        var good = Enumerable.Range(0, TenYears).Count(day =>
        {
            var windows = book.WindowsAt(today + day * Day).ToDictionary(window => window, _ => 30);
            var offers = BackendJsonSerializer.Read<AllBackendOffersDto>(book.OffersIn(windows, "anna", "en"))!.offers!;
            return offers.Any(offer => offer.tier == 0) && offers.Count(offer => offer.tier > 0) >= 3;
        });
        Console.WriteLine($"days of ten years with a free offer and three priced ones: {good} of {TenYears}");
    }

    static void DrawGifts()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var bundle = home.Get<IRewardDataContainer>().GetRewardBundle(RealContent.Tables.Table<OfferGiftsConfig>().rewardBundle)!;
        // Gifts are counted by equality, and the counts are looked up below by the bundle's own
        // rewards. This works only while a drawn reward equals its entry.
        var drawn = Enumerable.Range(0, Gifts).Select(_ => bundle.GenerateReward()!).CountBy(gift => gift).ToDictionary();
        var all = bundle.rewardProbabilities!.Sum(entry => entry.weight);
        // The largest gap in percentage points between expected and drawn share. A weight of 5
        // among 100 expects 5 percent; 5200 of 100,000 draws are 5.2, a gap of 0.2. A gift that
        // was never drawn counts as 0.
        var worst = bundle.rewardProbabilities!.Max(entry => Math.Abs(100f * entry.weight / all - 100f * drawn.GetValueOrDefault(entry.playerReward!) / Gifts));
        Console.WriteLine($"{Gifts:N0} gifts differ from their weights by {worst:0.00} points at most (goal 0.5)");
    }

    /// Simulates a player who buys one offer a day, sometimes gets a hero, and progresses.
    static void PlayYear()
    {
        using var home = new Household(GrownPlayer.Disk(30), content: RealContent.Tables);
        // The offers ask the household's clock through a function, so they follow the days that
        // the loop below adds.
        var backend = home.Create<BackendOfferService>(new OnlineOffers(() => home.Clock.Now.toTimestamp()));
        var offers = home.Create<OffersManager>(backend);
        var heroes = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => !hero.shouldExcludeFromSummon).ToList();
        var bought = 0;
        for (var day = 1; day <= Days; day++)
        {
            // The clock moves before the refresh, so that the refresh sees the new day.
            home.Clock.Now = home.Clock.Now.AddDays(1);
            home.Player.AddDiamonds(200);
            // Steps of seven walk through the heroes and wrap around at the end of the list.
            Look(new IShopRefreshContext.CharacterJoined([heroes[day * 7 % heroes.Count]]));
            // Every fifth day brings a level: day 5 goes from 31 to 32, day 10 from 32 to 33.
            if (day % 5 == 0) Look(new IShopRefreshContext.PlayerLeveledUp(30 + day / 5, 31 + day / 5));
            // The list is copied before anything is bought, since a purchase may change the offers
            // that it comes from.
            var affordable = home.Get<IAPBroker>().OfferIAPs.Where(offer => offer.IsAvailableForPurchase && PurchaseService.GetPrice(offer) <= home.Player.diamonds).ToList();
            // Takes all free offers, then the first affordable one with a price. TryPurchase
            // returning null counts as a purchase.
            foreach (var offer in affordable.Where(offer => offer.Data.IsFree).Concat(affordable.Where(offer => !offer.Data.IsFree).Take(1)))
                if (home.Get<PurchaseService>().TryPurchase(offer) == null) bought++;
        }
        Console.WriteLine($"after {Days} days: {bought} purchases, {offers.AllOfferPanelViewModels.Count} offers on show, {home.Player.data.allOffers.Count} in the save, {home.Get<IAPBroker>().OfferIAPs.Count} known");

        // One more refresh before the baseline settles what the last purchases have changed, so
        // the differences below come from the repeated refreshes.
        Look();
        var (listeners, memory) = (home.Get<ProjectSignalBus>().ListenerCount, GC.GetTotalMemory(forceFullCollection: true));
        var times = Enumerable.Range(0, Refreshes).Select(_ => Time(() => Look())).ToList();
        Console.WriteLine($"after {Refreshes:N0} refreshes: {home.Get<ProjectSignalBus>().ListenerCount - listeners} more listeners, {(GC.GetTotalMemory(forceFullCollection: true) - memory) / 1024:N0} KB more");
        Console.WriteLine($"milliseconds per offers refresh: {Median(times):0.00}");

        // Blocks until the refresh has ended, so a timing covers all of it and a simulated day
        // never overlaps the next.
        void Look(IShopRefreshContext? context = null) => offers.Refresh(context, BackendOffersRefreshType.ForceRefresh).GetAwaiter().GetResult();
    }
}
