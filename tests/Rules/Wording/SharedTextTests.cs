/*
 * Pins down results of GameConsts helpers for prices, durations, gifts, shop limits, offers and
 * energy. Most tests are small tables of inputs chosen around a boundary, and each calls its
 * helpers directly. Texts are compared whole, so a change to the English wording or its markup has
 * to be repeated here. Only the test of the device key replaces shared state.
 */
using Game.Characters;
using Game.Rewards;
using Game.Shop;
using Game.Wording;
using Infrastructure.Device;
using Xunit;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Tests.Wording;

public class SharedTextTests
{
    /// <summary>
    /// Seconds are rounded up to minutes: 60 is still one minute, 61 begins the second. Zero and
    /// negative times cost nothing.
    /// </summary>
    [Theory]
    [InlineData(-10, 0)]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(60, 1)]
    [InlineData(61, 2)]
    [InlineData(3600, 60)]
    public void Each_minute_that_has_begun_costs_a_diamond(int seconds, int diamonds) => Assert.Equal(diamonds, GameConsts.Empire.GetDiamondCostForSeconds(seconds));

    /// <summary>
    /// A part that is zero is left out, and hours don't turn into days: 1500 minutes are 25 × 60
    /// and give "25H".
    /// </summary>
    [Theory]
    [InlineData(30, "30M")]
    [InlineData(60, "1H")]
    [InlineData(90, "1H 30M")]
    [InlineData(1500, "25H")]
    public void A_builder_stays_for_hours_and_minutes(int minutes, string expected)
        => Assert.Equal(expected, GameConsts.Empire.FormatHiredBuilderDuration(minutes, shorten: true));

    /// <summary>
    /// The version is whatever follows "whatsnew-". If nothing follows, it is empty but not null,
    /// and still brings 10 diamonds. Without the dash, or with another prefix, there is no version.
    /// </summary>
    [Theory]
    [InlineData("whatsnew-4.0.0", "4.0.0", "item 1074 x 500, item 1073 x 2000, item 1075 x 30, item 1076 x 5, item 1077 x 1")]
    [InlineData("whatsnew-", "", "diamond 0 x 10")]
    [InlineData("whatsnew", null, null)]
    [InlineData("news-4.0.0", null, null)]
    public void News_of_a_version_bring_its_gifts(string key, string? version, string? gifts)
    {
        Assert.Equal(version, GameConsts.System.WhatsNewFormats.GetVersionFromKey(key));
        // Rows without a version have no gifts to look up, so only the null from the key is
        // checked for them.
        if (version is not null) Assert.Equal(gifts, string.Join(", ", GameConsts.System.WhatsNewFormats.RewardsForAppVersion(version).AsEnumerable()));
    }

    /// <summary>
    /// The guaranteed number comes before the progress in the arguments, but after it in "12/50".
    /// </summary>
    [Fact]
    public void A_guarantee_tells_how_far_it_is()
        => Assert.Equal(
            "One <style=\"epic\">Epic</style> hero within 50 summons.\nSo far: 12/50 summons",
            GameConsts.Summon.StatsDialog.MERCY_TEXT_FOR_RARITY(ObjectRarity.Epic, 50, 12));

    /// <summary>
    /// All rows use a limit of 3 with 1 already bought. Even the unlimited type shows both numbers.
    /// </summary>
    [Theory]
    [InlineData(ShopItemLimitType.Unlimited, "3  (1/3)")]
    [InlineData(ShopItemLimitType.TotalPurchaseLimit, "LIMITED 1/3")]
    [InlineData(ShopItemLimitType.DailyPurchaseLimit, "3 per day (1/3)")]
    public void The_shop_tells_how_often_a_thing_is_sold(ShopItemLimitType type, string expected) => Assert.Equal(expected, GameConsts.Shop.PurchaseLimitText(type, 3, 1));

    [Fact]
    public void Bundles_and_offers_have_their_names()
    {
        Assert.Equal((false, true), (GameConsts.Shop.Offers.DoesServerBundleExist(11), GameConsts.Shop.Offers.DoesServerBundleExist(15)));
        // Checks the two ends of the list, which fixes that it runs from common to legendary but
        // not what lies between.
        Assert.Equal(["offer.upgrade.hero.common.1", "offer.upgrade.hero.legendary.1"], [GameConsts.Shop.HeroUpgradeOffer.ALL_OFFER_IDS[0], GameConsts.Shop.HeroUpgradeOffer.ALL_OFFER_IDS[^1]]);
    }

    [Fact]
    public void A_device_keeps_the_key_of_its_lost_rewards()
    {
        // A store of its own keeps the test away from other settings. The key is read twice, and
        // the second read must return the first one's value, so a key made anew on each read would
        // fail.
        using var settings = DeviceSettings.Replace(new SettingsStore());
        var key = GameConsts.RewardedAd.Recovery.RECORD_SIGNING_KEY;
        Assert.Equal((43, key), (key.Length, GameConsts.RewardedAd.Recovery.RECORD_SIGNING_KEY));
    }

    /// <summary>
    /// ItemIdToEnergyType gives PVE for 803 and 805 too, so its PVE doesn't prove that an item
    /// belongs to that energy. EnergyTypeForItemId tells them apart: Guild for 803, and null for
    /// 805.
    /// </summary>
    [Theory]
    [InlineData(800, EnergyType.PVE, EnergyType.PVE)]
    [InlineData(803, EnergyType.PVE, EnergyType.Guild)]
    [InlineData(813, EnergyType.TowersArena, EnergyType.TowersArena)]
    [InlineData(805, EnergyType.PVE, null)]
    public void Energy_and_its_refills_are_items(int itemId, EnergyType ofPoints, EnergyType? ofBoth)
        => Assert.Equal((ofPoints, ofBoth), (GameConsts.Energy.ItemIdToEnergyType(itemId), GameConsts.Energy.EnergyTypeForItemId(itemId)));

    /// <summary>
    /// The name must agree with the amount: one "Ticket", but two "Crystals".
    /// </summary>
    [Theory]
    [InlineData(807, 1, "1 Arena Ticket")]
    [InlineData(809, 2, "2 Phantom Crystals")]
    [InlineData(800, 1, "1 Energy")]
    public void A_counted_energy_fits_its_number(int itemId, int amount, string expected) =>
        Assert.Equal(expected, new PlayerReward(RewardType.energy, amount, itemId).DisplayName);

    /// <summary>
    /// Today's count appears with a limit of 100 but not with 101, nor with 0. Here 5 is the amount
    /// offered and 2 the count so far today.
    /// </summary>
    [Theory]
    [InlineData(0, "Arena Tickets: get 5 for diamonds?")]
    [InlineData(100, "Arena Tickets: get 5 for diamonds?\nToday: 2/100")]
    [InlineData(101, "Arena Tickets: get 5 for diamonds?")]
    public void A_limit_is_told_where_it_matters(int limit, string expected)
        => Assert.Equal(expected, GameConsts.Energy.BuyEnergyWithDiamonds(5, EnergyType.RuzOriArena, 2, limit));
}
