/*
 * Turns the time, a player's id and level, and the offer schedule into the JSON of the offers on
 * sale. WindowsAt names the windows that are open at a given time. OffersIn takes such names with
 * a level for each, rebuilds the windows with Open, and fills them through SingleOffers or
 * Composite. Both choose entries with Window.Pick and use the same helpers for tiers, values and
 * rewards. No state is kept between calls, so the same arguments give the same offers while the
 * configuration and texts stay the same.
 */
using Game.Cloud;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Cloud;
using Infrastructure.Localization;

namespace Game.Offers.Online;

/// Calculates the server's offers from the schedule and the current time, so that there are always some.
public sealed class OnlineOfferScheduler(OnlineOfferScheduleConfig plan, RewardTypeToDiamondsConversionDataObject values, GameEconomyDataObject economy)
    : IOnlineOfferScheduler
{
    const long DAY = 24 * 60 * 60 * 1000;
    /// <summary>
    /// Also the step by which the daily kinds advance each day. The paid daily offers have the
    /// places 1 to 3, between the free offer at 0 and the watched one at 4.
    /// </summary>
    const int OffersInDay = 3;

    /// The value of an offer's rewards, relative to its price.
    const int Bargain = 2;

    /// The value of a free part of a composite offer, as a multiple of the value of a separate free offer.
    const int FreePart = 3;

    /// The date from which the periods of offers are counted: a Monday ten years before the game's first players, since a device's clock may be wrong by
    /// years.
    static readonly long firstDay = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).AddDays(-520 * 7).ToUnixTimeMilliseconds();

    /// The periods of offers: daily ones, composite ones every three days, and packs with selectable contents from Friday to Sunday.
    static readonly Round[] rounds = [new("day", 0, EveryDays: 1, Days: 1), new("stand", 0, EveryDays: 3, Days: 3), new("bench", 4, EveryDays: 7, Days: 3)];

    /// <summary>
    /// Parameters called `goods` hide this field in RewardsOf and Part, which therefore reach it
    /// through RewardOf and GoodOf.
    /// </summary>
    readonly ScheduledRewardFactory goods = new(plan, values);

    /// <summary>
    /// Ten days after firstDay, a Thursday, this gives day-10 and stand-3. A day later it gives
    /// day-11, stand-3 and bench-1, as 11 - 4 = 7 days is the start of the second week of packs.
    /// Times before a round's first day must be excluded explicitly, because their negative
    /// remainder would pass the comparison with Days.
    /// </summary>
    public IReadOnlyList<string> WindowsAt(long now) =>
    [
        .. from round in rounds
           let since = now - firstDay - round.FirstDay * DAY
           where since >= 0 && since % (round.EveryDays * DAY) < round.Days * DAY
           select $"{round.Name}-{since / (round.EveryDays * DAY)}",
    ];

    /// <summary>
    /// The names must have the form that WindowsAt produces. Texts are translated while the offers
    /// are being built, so Write has to finish before the replaced language is restored.
    /// </summary>
    public string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode)
    {
        var language = GameLanguagesExtensions.GetLanguageByCode(languageCode);
        var windows = levelPerWindow.Select(entry => Open(entry.Key, entry.Value, userId)).ToList();
        if (language == Texts.Language) return Write(windows);
        using (Texts.Replace(language)) return Write(windows);
    }

    string Write(IReadOnlyList<Window> windows) => BackendJsonSerializer.Write(new AllBackendOffersDto
    {
        offers = [.. windows.SelectMany(SingleOffers)],
        compositeOffers = [.. windows.Where(window => window.Round == rounds[1]).Select(Composite)],
    });

    /// <summary>
    /// Reverses WindowsAt: bench-1 starts 4 + 1 * 7 = 11 days after firstDay and ends on day 14.
    /// The round is found by the start of the name, so no round's name may begin with that of
    /// another.
    /// </summary>
    Window Open(string name, int level, string userId)
    {
        var turn = long.Parse(name[(name.LastIndexOf('-') + 1)..]);
        var round = Array.Find(rounds, round => name.StartsWith(round.Name))!;
        var start = firstDay + (round.FirstDay + turn * round.EveryDays) * DAY;
        return new(round, name, turn, start, start + round.Days * DAY, level, Taste(userId));
    }

    IEnumerable<BackendOfferDTO> SingleOffers(Window window)
    {
        if (window.Round == rounds[0])
        {
            yield return Single(window, plan.Free[window.Pick(plan.Free.Count)], place: 0);
            // Shifted by half the list, so that with two or more free kinds it differs from the
            // free offer above.
            yield return Single(window, plan.Free[window.Pick(plan.Free.Count, place: plan.Free.Count / 2)], place: OffersInDay + 1, isWatched: true);
            var open = plan.Daily.Where(kind => kind.FromLevel <= window.Level).ToList();
            // With 7 open kinds and a Taste of 0, turn 10 picks the indices 3, 4 and 5, and turn
            // 11 picks 6, 0 and 1. At least one kind must be open at the window's level, or Pick
            // divides by zero.
            for (var place = 1; place <= OffersInDay; place++) yield return Single(window, open[window.Pick(open.Count, OffersInDay, place)], place);
        }
        else if (window.Round == rounds[2]) yield return Single(window, plan.PackBuilders[window.Pick(plan.PackBuilders.Count)], place: 0);
    }

    /// Creates a single offer. Its id contains whether it is paid for by watching an advertisement.
    BackendOfferDTO Single(Window window, OnlineOfferTemplate kind, int place, bool isWatched = false)
    {
        // Made from the window and place, not the kind, so the id stays the same even if the
        // schedule is edited and another kind takes this place.
        var id = $"server.{window.Name}{(isWatched ? GameConsts.Shop.Offers.REWARDED_AD_CURRENCY_OFFER_ID_SIGNIFIER : ".")}{place}";
        var tier = TierOf(kind.Tiers, window);
        var worth = isWatched ? plan.WatchedWorth : WorthOf(tier, window);
        // Every alternative in a slot gets the slot's full share, since the player receives just
        // one of them: a worth of 600 in 3 slots makes each alternative worth 200. Each slot has
        // its own group, which keeps personalized choices in different slots apart.
        return new()
        {
            id = id,
            bundleId = BundleOf(tier),
            analyticsId = $"server.{kind.Name}",
            displayName = NameOf(kind.Name),
            tier = tier,
            rewards = RewardsOf(kind.Goods, worth, window, id),
            packBuilderData = kind.Slots.Count == 0 ? null : new([.. kind.Slots.Select((slot, number) =>
                new PackBuilderRewardsGroupDTO([.. slot.Select(good => RewardOf(good, worth / kind.Slots.Count, window, $"{id}.{number}"))]))]),
            startTime = window.Start,
            endTime = window.End,
            maxPurchaseAmount = kind.Stock,
            layout = new() { background = kind.Background, bubbleIconId = kind.Icon },
            isPromoted = kind.Slots.Count > 0 || place == 1,
            sort = kind.Slots.Count > 0 ? 1 : 2 + place,
        };
    }

    CompositeOfferDto Composite(Window window)
    {
        var kind = plan.Composites[window.Pick(plan.Composites.Count)];
        var id = $"server.{window.Name}";
        var parts = kind.Parts.Select((part, place) => Part(part.Goods, part.Tiers ?? [], part.Stock, place)).ToList();
        // The offer for everything reuses the rewards already created for the parts, so their
        // amounts and groups are identical. It takes the next free place: after parts 0 to 2, its
        // id ends in 3. Its empty list of goods gives it the composite offer's name.
        if (kind.TiersForAll.Count > 0)
            parts.Add(Part([], kind.TiersForAll, 1, parts.Count) with { rewards = [.. parts.SelectMany(part => part.rewards)] });
        return new()
        {
            id = id,
            analyticsId = $"server.{kind.Name}",
            title = NameOf(kind.Name),
            subtitle = $"Offers.Rule.{kind.Type.Rule}".Translate(),
            type = kind.Type,
            startTime = window.Start,
            endTime = window.End,
            offers = parts,
            layout = new(kind.Background, kind.Icon),
            isPromoted = true,
        };

        BackendOfferDTO Part(IReadOnlyList<string> goods, IReadOnlyList<int> tiers, int stock, int place)
        {
            var tier = TierOf(tiers, window);
            return new()
            {
                id = $"{id}.{place}",
                bundleId = BundleOf(tier),
                analyticsId = $"server.{kind.Name}.{place}",
                displayName = goods.Count == 0 ? NameOf(kind.Name) : GoodOf(goods[0], window).Reward.NameWithoutQuantity,
                tier = tier,
                rewards = RewardsOf(goods, tier == 0 ? WorthOf(0, window) * FreePart : WorthOf(tier, window), window, $"{id}.{place}"),
                startTime = window.Start,
                endTime = window.End,
                maxPurchaseAmount = stock,
                layout = new() { background = kind.Background, bubbleIconId = kind.Icon },
            };
        }
    }

    /// <summary>
    /// Shared with OnlineOfferScheduleValidator, so that it checks the same keys that are
    /// displayed.
    /// </summary>
    internal static string NameKey(string kind) => $"Offers.Online.{kind}";

    static string NameOf(string kind) => NameKey(kind).Translate();
    static string BundleOf(int tier) => string.Format(GameConsts.Shop.Offers.SERVER_BUNDLE_FORMAT, tier);

    /// <summary>
    /// Tier 0 means free. If there are fewer tiers than stages, the last one goes on applying: with
    /// Levels 1, 10, 20 and Tiers 2, 4, a player of level 25 is at stage 2 and gets tier 4.
    /// </summary>
    int TierOf(IReadOnlyList<int> tiers, Window window) => tiers.Count == 0 ? 0 : tiers[Math.Min(tiers.Count - 1, plan.StageOf(window.Level))];
    /// <summary>
    /// FreeWorth is read without such a limit, so it needs an entry for each of the Levels. A paid
    /// tier that costs 100 diamonds gives rewards worth 200.
    /// </summary>
    int WorthOf(int tier, Window window) => tier == 0 ? plan.FreeWorth[plan.StageOf(window.Level)] : Bargain * economy.diamondsCostPerOfferTier[tier];

    /// <summary>
    /// Whole-number division drops the remainder: 100 for 3 goods is 33 each. For an empty list the
    /// division never runs, and the result is empty.
    /// </summary>
    UnadjustedPlayerRewardDTO[] RewardsOf(IReadOnlyList<string> goods, int worth, Window window, string group) =>
        [.. goods.Select(good => RewardOf(good, worth / goods.Count, window, group))];

    OnlineOfferRewardConfig GoodOf(string name, Window window) => goods.Find(name, window.Level);
    UnadjustedPlayerRewardDTO RewardOf(string name, int worth, Window window, string group) => goods.Make(name, worth, window.Level, group);

    /// A number by which players get different offers. Calculated from the id, so it is the same in every run.
    static int Taste(string userId) => userId.Aggregate(17, (sum, sign) => unchecked(sum * 31 + sign)) & 0xFFFF;

    sealed record Round(string Name, int FirstDay, int EveryDays, int Days);

    sealed record Window(Round Round, string Name, long Turn, long Start, long End, int Level, int Taste)
    {
        /// <summary>
        /// Turn and Taste aren't negative, so the result lies between 0 and count - 1. The sum is
        /// calculated as a long and only the remainder is cast to int.
        /// </summary>
        public int Pick(int count, int each = 1, int place = 0) => (int)((Turn * each + place + Taste) % count);
    }
}
