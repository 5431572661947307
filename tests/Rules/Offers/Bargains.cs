/*
 * Builds panels that a test can use at once. Data goes to the broker, which registers it as an
 * offer, the offer is started, and the factory wraps it in a view model. Single and PackBuilder
 * take this path through Begin, Dual joins two panels from Single, and Composite hands the same
 * path to its panel as a callback for the parts. A panel that refuses to show throws here, so that
 * a test stops in its setup and not at a later assertion.
 */
using Game.Offers;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.Shop;
using Infrastructure.Clocks;

namespace Tests.Offers;

/// Creates panels for the offers of a test, as the game does for its own.
sealed class Bargains(IAPBroker broker, IOfferPanelLayoutViewModelFactory factory, ITimeProvider clock)
{
    /// <summary>
    /// The order matters: offers take the first few entries, so a count of 2 gives 40 diamonds and
    /// 12,000 gold, and a count above 8 gives no more than these 8.
    /// </summary>
    static readonly PlayerReward[] goods =
    [
        new(RewardType.diamond, 40), new(RewardType.gold, 12_000), new(RewardType.energy, 30, 800), new(RewardType.item, 3, 927), new(RewardType.item, 2, 928),
        new(RewardType.gold, 500), new(RewardType.diamond, 5), new(RewardType.gold, 700),
    ];

    public OfferPanelViewModel Single(OfferData data, OfferDesignation designation = OfferDesignation.Shop)
    {
        // Change the data before this call, since the offer is registered and started from it
        // here.
        var panel = (OfferPanelViewModel)factory.Create(Begin(data), designation);
        return panel.Init() ? panel : throw new ArgumentException($"{panel.Id} can't be shown.");
    }

    public PackBuilderOfferPanelViewModel PackBuilder(int groups, int choices, string title = "Your own pack")
    {
        var data = Data("builder", title);
        // Each group starts one good later than the group before and wraps at the end: group 2,
        // choice 1 is goods[3], while group 7, choice 1 is goods[0].
        data.packBuilderData = new() { rewardsGroups = [.. Enumerable.Range(0, groups).Select(group => new PackBuilderRewardsGroup { possibleRewards = [.. Enumerable.Range(0, choices).Select(choice => goods[(group + choice) % goods.Length])] })] };
        var panel = (PackBuilderOfferPanelViewModel)factory.CreateForPackBuilderOffer(Begin(data), OfferDesignation.Shop);
        return panel.Init() ? panel : throw new ArgumentException($"{panel.Id} can't be shown.");
    }

    public DualOffersPanelViewModel Dual()
    {
        var (first, second) = (Single(Data("premium", "Premium", rewards: 2)), Single(Data("elite", "Elite", rewards: 4)));
        return new("passes", "Season of storms", first, new("pass-battle", "Open the track", first.Offer, description: "All prizes of the upper row."),
            new("elite", "Open it and more", second.Offer, description: "The same, and five levels at once.", badgeText: "Best value"), "dual", "Offer_BG_Dragon_Hall", clock);
    }

    /// A composite offer with one part for each of these numbers of rewards.
    public CompositeOfferViewModel Composite(CompositeOfferType type, params int[] rewards)
    {
        // The composite began an hour ago and has 30 hours left. One purchase sells a part out,
        // and tiers count from 1, so no part has tier 0, which the panel tests use for free
        // offers.
        var panel = (CompositeOfferViewModel)factory.CreateComposite(new()
        {
            id = $"{type}",
            analyticsId = $"{type}",
            title = "Bargains in a row",
            type = type,
            startTime = clock.Now.AddHours(-1).toTimestamp(),
            endTime = clock.Now.AddHours(30).toTimestamp(),
            layout = new("Offer_BG_Frost"),
            offers = [.. rewards.Select((count, index) => new BackendOfferDTO
            {
                id = $"{type}.{index}",
                bundleId = $"server.bundle.{index + 1}",
                displayName = $"Bargain {index + 1}",
                tier = index + 1,
                maxPurchaseAmount = 1,
                rewards = [.. goods.Take(count).Select(reward => new UnadjustedPlayerRewardDTO(reward.rewardType, reward.amount, reward.itemId))],
            })],
        }, "", isBackendOffer: true)!;
        // The parts become panels only while the composite starts, through this callback.
        return panel.TryStartOffer(data => factory.Create(Begin(data), OfferDesignation.Popup)) ? panel : throw new ArgumentException($"{type} can't begin.");
    }

    public OfferData Data(string id, string title, int rewards = 3) => new()
    {
        id = id,
        tier = 5,
        currency = PurchaseCurrency.Diamonds,
        displayName = title,
        maxPurchaseAmount = 3,
        hours = 30,
        rewards = [.. goods.Take(rewards)],
    };

    Offer Begin(OfferData data)
    {
        // The broker makes the offer from the data, so registering has to come before starting.
        var offer = broker.RegisterOfferIAP(data);
        offer.StartOffer();
        return offer;
    }
}
