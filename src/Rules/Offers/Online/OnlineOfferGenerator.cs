/*
 * Plays the part of the offer server by deriving offers from a schedule. WindowsAt names the
 * periods that are open at a given time, and OffersIn turns such names, each with a player level,
 * into the JSON of their offers. A name contains the kind of period and its number, so Open can
 * work out the times again without anything being stored. What is picked depends on that number
 * and on a seed from the user's id. Prices and values follow from the level given for the period.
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
public sealed class OnlineOfferGenerator(OnlineOfferScheduleConfig config, RewardTypeToDiamondsConversionDataObject values, GameEconomyDataObject economy)
    : IOnlineOfferGenerator
{
    /// <summary>
    /// In milliseconds, like the times of the offers: 86,400,000.
    /// </summary>
    const long DAY = 24 * 60 * 60 * 1000;
    /// <summary>
    /// The paid offers of a day have the indexes 1 to 3. The free one has 0, and the one for
    /// watching an advertisement 4.
    /// </summary>
    const int OffersInDay = 3;

    /// The value of an offer's rewards, relative to its price.
    const int ValueFactor = 2;

    /// The value of a free part of a composite offer, as a multiple of the value of a separate free offer.
    const int FreePart = 3;

    /// The date from which the periods of offers are counted: a Monday ten years before the game's first players, since a device's clock may be wrong by
    /// years.
    static readonly long firstDay = new DateTimeOffset(2026, 1, 5, 0, 0, 0, TimeSpan.Zero).AddDays(-520 * 7).ToUnixTimeMilliseconds();

    /// The periods of offers: daily ones, composite ones every three days, and packs with selectable contents from Friday to Sunday.
    static readonly Round[] rounds = [new("day", 0, EveryDays: 1, Days: 1), new("stand", 0, EveryDays: 3, Days: 3), new("bench", 4, EveryDays: 7, Days: 3)];

    readonly ScheduledRewardFactory rewardFactory = new(config, values);

    /// <summary>
    /// At 10.5 days after firstDay, this gives day-10 and stand-3. For bench, 6.5 days have passed
    /// since its first Friday, which is beyond its three open days. A day later it is 7.5, half a
    /// day into the second week, so bench-1 is open. Times before a round's first day are excluded,
    /// since their negative remainder would otherwise count as open.
    /// </summary>
    public IReadOnlyList<string> WindowsAt(long now) =>
    [
        .. from round in rounds
           let since = now - firstDay - round.FirstDay * DAY
           where since >= 0 && since % (round.EveryDays * DAY) < round.Days * DAY
           select $"{round.Name}-{since / (round.EveryDays * DAY)}",
    ];

    /// <summary>
    /// The names must have the form that WindowsAt produces. The level is given per period, so the
    /// caller decides whether a period keeps its level when the player advances.
    /// </summary>
    public string OffersIn(IReadOnlyDictionary<string, int> levelPerWindow, string userId, string languageCode)
    {
        var language = GameLanguagesExtensions.GetLanguageByCode(languageCode);
        var windows = levelPerWindow.Select(entry => Open(entry.Key, entry.Value, userId)).ToList();
        if (language == Texts.Language) return Write(windows);
        // Names are translated while the offers are built, so the whole JSON must be written
        // before the language is switched back.
        using (Texts.Replace(language)) return Write(windows);
    }

    string Write(IReadOnlyList<Window> windows) => BackendJsonSerializer.Write(new AllBackendOffersDto
    {
        offers = [.. windows.SelectMany(SingleOffers)],
        compositeOffers = [.. windows.Where(window => window.Round == rounds[1]).Select(Composite)],
    });

    /// <summary>
    /// The reverse of WindowsAt. For stand-3, the period starts 9 days after firstDay and ends
    /// after 12. For bench-1, it lasts from day 11, a Friday, to the end of day 13.
    /// </summary>
    Window Open(string name, int level, string userId)
    {
        var turn = long.Parse(name[(name.LastIndexOf('-') + 1)..]);
        // Found by the start of the name, so no round may have a name that begins with another's.
        // An unknown name finds nothing and fails in the next line.
        var round = Array.Find(rounds, round => name.StartsWith(round.Name))!;
        var start = firstDay + (round.FirstDay + turn * round.EveryDays) * DAY;
        return new(round, name, turn, start, start + round.Days * DAY, level, GetUserSeed(userId));
    }

    IEnumerable<BackendOfferDTO> SingleOffers(Window window)
    {
        if (window.Round == rounds[0])
        {
            yield return Single(window, config.Free[window.Pick(config.Free.Count)], index: 0);
            // Taken half the list further on, so it differs from the free offer above if there are
            // at least two. With four, places 1 and 3 go together.
            yield return Single(window, config.Free[window.Pick(config.Free.Count, index: config.Free.Count / 2)], index: OffersInDay + 1, isWatched: true);
            // At least one daily offer must be open at each level, or Pick would divide by zero.
            var open = config.Daily.Where(offerConfig => offerConfig.FromLevel <= window.Level).ToList();
            // Takes three neighbours from the list, and the next day continues after them. With
            // five offers and a seed of 0, day 10 gets the places 1, 2, 3 and day 11 gets 4, 0, 1.
            // With fewer than three, offers repeat within a day.
            for (var index = 1; index <= OffersInDay; index++) yield return Single(window, open[window.Pick(open.Count, OffersInDay, index)], index);
        }
        else if (window.Round == rounds[2]) yield return Single(window, config.PackBuilders[window.Pick(config.PackBuilders.Count)], index: 0);
    }

    /// Creates an offer that isn't part of a composite one. `window` is the period in which it is available, and `index` its number among the offers of that
    /// period. The offer's id contains whether it is paid for by watching an advertisement.
    BackendOfferDTO Single(Window window, OnlineOfferConfig offerConfig, int index, bool isWatched = false)
    {
        // Made only from the period and the index, so the offer has the same id each time it is
        // calculated.
        var id = $"server.{window.Name}{(isWatched ? GameConsts.Shop.Offers.REWARDED_AD_CURRENCY_OFFER_ID_SIGNIFIER : ".")}{index}";
        var tier = TierOf(offerConfig.Tiers, window);
        var worth = isWatched ? config.WatchedWorth : WorthOf(tier, window);
        return new()
        {
            id = id,
            bundleId = BundleOf(tier),
            analyticsId = $"server.{offerConfig.Name}",
            displayName = NameOf(offerConfig.Name),
            tier = tier,
            rewards = RewardsOf(offerConfig.Goods, worth, window, id),
            packBuilderData = offerConfig.Slots.Count == 0 ? null : new([.. offerConfig.Slots.Select((slot, number) =>
                new PackBuilderRewardsGroupDTO([.. slot.Select(rewardName =>
                    RewardOf(rewardName, worth / offerConfig.Slots.Count, window, $"{id}.{number}"))]))]),
            startTime = window.Start,
            endTime = window.End,
            maxPurchaseAmount = offerConfig.Stock,
            layout = new() { background = offerConfig.Background, bubbleIconId = offerConfig.Icon },
            isPromoted = offerConfig.Slots.Count > 0 || index == 1,
            sort = offerConfig.Slots.Count > 0 ? 1 : 2 + index,
        };
    }

    CompositeOfferDto Composite(Window window)
    {
        var offerTemplate = config.Composites[window.Pick(config.Composites.Count)];
        var id = $"server.{window.Name}";
        var parts = offerTemplate.Parts.Select((part, index) => Part(part.Goods, part.Tiers ?? [], part.Stock, index)).ToList();
        // The part for everything has no goods of its own and receives copies of the other parts'
        // rewards. Its index is the number of parts before it, so after three parts its id ends in
        // .3.
        if (offerTemplate.TiersForAll.Count > 0)
            parts.Add(Part([], offerTemplate.TiersForAll, 1, parts.Count) with { rewards = [.. parts.SelectMany(part => part.rewards)] });
        return new()
        {
            id = id,
            analyticsId = $"server.{offerTemplate.Name}",
            title = NameOf(offerTemplate.Name),
            subtitle = $"Offers.Rule.{offerTemplate.Type.Rule}".Translate(),
            type = offerTemplate.Type,
            startTime = window.Start,
            endTime = window.End,
            offers = parts,
            layout = new(offerTemplate.Background, offerTemplate.Icon),
            isPromoted = true,
        };

        // Without tiers the part is free. If a separate free offer is worth 50 at this level, the
        // part is worth 150.
        BackendOfferDTO Part(IReadOnlyList<string> goods, IReadOnlyList<int> tiers, int stock, int index)
        {
            var tier = TierOf(tiers, window);
            return new()
            {
                id = $"{id}.{index}",
                bundleId = BundleOf(tier),
                analyticsId = $"server.{offerTemplate.Name}.{index}",
                displayName = goods.Count == 0 ? NameOf(offerTemplate.Name) : GoodOf(goods[0], window).Reward.NameWithoutQuantity,
                tier = tier,
                rewards = RewardsOf(goods, tier == 0 ? WorthOf(0, window) * FreePart : WorthOf(tier, window), window, $"{id}.{index}"),
                startTime = window.Start,
                endTime = window.End,
                maxPurchaseAmount = stock,
                layout = new() { background = offerTemplate.Background, bubbleIconId = offerTemplate.Icon },
            };
        }
    }

    internal static string NameKey(string kind) => $"Offers.Online.{kind}";

    static string NameOf(string kind) => NameKey(kind).Translate();
    static string BundleOf(int tier) => string.Format(GameConsts.Shop.Offers.SERVER_BUNDLE_FORMAT, tier);

    /// <summary>
    /// If there are fewer tiers than levels, the last one applies from there on. With Levels 1, 10,
    /// 20 and tiers 2, 4, a player of level 25 is at stage 2 and gets tier 4.
    /// </summary>
    int TierOf(IReadOnlyList<int> tiers, Window window) => tiers.Count == 0 ? 0 : tiers[Math.Min(tiers.Count - 1, config.StageOf(window.Level))];
    /// <summary>
    /// FreeWorth isn't limited in this way, so it needs an entry for each of the Levels. A paid
    /// tier that costs 500 diamonds gives a worth of 1000.
    /// </summary>
    int WorthOf(int tier, Window window) => tier == 0 ? config.FreeWorth[config.StageOf(window.Level)] : ValueFactor * economy.diamondsCostPerOfferTier[tier];

    /// <summary>
    /// The worth is split evenly and rounded down: 1000 for three goods makes 333 each. An empty
    /// list gives no rewards and never reaches the division.
    /// </summary>
    UnadjustedPlayerRewardDTO[] RewardsOf(IReadOnlyList<string> goods, int worth, Window window, string group) =>
        [.. goods.Select(rewardName => RewardOf(rewardName, worth / goods.Count, window, group))];

    OnlineOfferRewardConfig GoodOf(string name, Window window) => rewardFactory.Find(name, window.Level);
    UnadjustedPlayerRewardDTO RewardOf(string name, int worth, Window window, string group) => rewardFactory.Make(name, worth, window.Level, group);

    /// A number by which players get different offers. Calculated from the id, so it is the same in every run.
    static int GetUserSeed(string userId) => userId.Aggregate(17, (sum, character) => unchecked(sum * 31 + character)) & 0xFFFF;

    sealed record Round(string Name, int FirstDay, int EveryDays, int Days);

    /// <summary>
    /// Taste is the user's seed, from 0 to 65535. End is the first moment after the period.
    /// </summary>
    sealed record Window(Round Round, string Name, long Turn, long Start, long End, int Level, int Taste)
    {
        /// <summary>
        /// Moves on by `each` places per period, and the seed shifts the start for each user. With
        /// a count of 4, turn 7 and seed 2 give 9 % 4 = 1, and the next turn gives 2. The count
        /// must not be 0.
        /// </summary>
        public int Pick(int count, int each = 1, int index = 0) => (int)((Turn * each + index + Taste) % count);
    }
}
