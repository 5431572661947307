/*
 * Checks the offers which OnlineOfferGenerator makes from the real content tables. WindowsAt names
 * the time windows open at a moment, Levels gives them all one player level, and OffersIn turns
 * them into JSON for a user and a language. OffersAt reads that JSON back as the game would, so
 * the serialized form is tested too. The generator is shared by the tests, and the moment is
 * passed in, so no clock is involved.
 */
using Game.Cloud;
using Game.Offers;
using Game.Offers.Online;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Xunit;

namespace Tests.Offers;

public sealed class OnlineOfferGeneratorTests
{
    /// <summary>
    /// In milliseconds, the unit of the timestamps it is added to.
    /// </summary>
    const long Day = 24 * 60 * 60 * 1000;
    static readonly long today = new DateTime(2026, 5, 4, 12, 0, 0).toTimestamp();
    static readonly RewardTypeToDiamondsConversionDataObject diamondValues = RealContent.Tables.Table<RewardTypeToDiamondsConversionDataObject>();
    static readonly GameEconomyDataObject economy = RealContent.Tables.GameEconomyDataObject;
    static readonly OnlineOfferGenerator book = new(RealContent.Tables.Table<OnlineOfferScheduleConfig>(), diamondValues, economy);

    [Fact]
    public void Every_day_of_ten_years_has_a_gift_a_play_and_three_bargains_and_none_repeats_at_once()
    {
        HashSet<CompositeOfferType> types = [];
        var (builders, yesterday) = (0, new HashSet<string?>());
        // Ten years from today contain three leap days: 3650 + 3.
        for (var day = 0; day < 3653; day++)
        {
            var offers = OffersAt(today + day * Day, level: 30);
            // Free offers have tier 0 and are split by whether their id names a rewarded ad; there
            // must be one of either kind. Bargains are counted by display name, as several offers
            // may share one.
            var (gifts, bargains) = (offers.offers!.Where(offer => offer.tier == 0).ToLookup(offer => offer.id!.Contains(".rewarded-ad.")), offers.offers!.Where(offer => offer is { tier: > 0, packBuilderData: null }).ToList());
            Assert.Equal(("server.bundle.0", 3, 1), (Assert.Single(gifts[false]).bundleId, bargains.Select(offer => offer.displayName).Distinct().Count(), offers.compositeOffers!.Count));
            Assert.Single(gifts[true]);
            Assert.DoesNotContain(bargains, offer => yesterday.Contains(offer.displayName));
            yesterday = [.. bargains.Select(offer => offer.displayName)];
            builders += offers.offers!.Count(offer => offer.packBuilderData != null);
            if (day < 30) types.Add(offers.compositeOffers![0].type);
        }
        // Pack builders come about three times a week: the average is rounded, so 2.5 to 3.5
        // passes. The ten composite types must all turn up within the first 30 days.
        Assert.Equal((10, 3), (types.Count, (int)Math.Round(builders * 7 / 3653d)));
    }

    /// The value of all offers with a price, per diamond of their price.
    [Theory]
    [InlineData(6)]
    [InlineData(19)]
    [InlineData(29)]
    [InlineData(45)]
    [InlineData(100)]
    public void A_bargain_is_worth_about_twice_its_price(int level)
    {
        for (var day = 0; day < 60; day++)
        {
            var all = OffersAt(today + day * Day, level);
            foreach (var offer in all.offers!.Concat(all.compositeOffers!.SelectMany(composite => composite.offers)).Where(offer => offer.tier > 0))
            {
                // A pack builder is valued by the first choice of each group; its other choices
                // aren't checked here.
                var goods = offer.packBuilderData?.rewardsGroups.Select(group => group.possibleRewards[0]) ?? offer.rewards;
                // Goods worth 1000 diamonds at a price of 500 give a share of 2, within the
                // limits.
                var share = goods.Sum(WorthOf) / economy.diamondsCostPerOfferTier[offer.tier];
                Assert.True(share is > 1.5f and < 3.1f, $"{offer.displayName} at level {level}: {share:0.00}, {string.Join(", ", goods)}");
            }
        }
    }

    [Fact]
    public void The_same_player_finds_the_same_and_the_neighbour_something_else()
    {
        Assert.Equal(Json("anna"), Json("anna"));
        Assert.NotEqual(Json("anna"), Json("ben"));
        Assert.Contains("Ein ", ((IOnlineOfferGenerator)book).OffersIn(Levels(today, 30), "anna", "de"));
        string Json(string user) => book.OffersIn(Levels(today, 30), user, "en");
    }

    static AllBackendOffersDto OffersAt(long now, int level) => BackendJsonSerializer.Read<AllBackendOffersDto>(book.OffersIn(Levels(now, level), "anna", "en"))!;
    static Dictionary<string, int> Levels(long now, int level) => book.WindowsAt(now).ToDictionary(window => window, _ => level);

    /// <summary>
    /// A hero picked by exactly one filter with exactly one rarity gets a fixed value here, 60 for
    /// Rare and 240 otherwise. Other rewards are valued by the conversion table.
    /// </summary>
    static float WorthOf(UnadjustedPlayerRewardDTO reward) => reward switch
    {
        { rewardType: RewardType.hero, selectionStrategy.filters: [{ value.rarities: [var rarity] }] } => rarity == Game.Characters.ObjectRarity.Rare ? 60 : 240,
        _ => diamondValues.GetDiamondConversionPriceForReward(new(reward.rewardType, reward.amount, reward.itemId), 1, considerAmount: true),
    };
}
