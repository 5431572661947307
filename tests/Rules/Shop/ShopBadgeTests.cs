/*
 * Checks which goods, offers and reward packs make ShopNotificationHelper report a badge for a
 * shop tab. The services come from one Household with real content tables; xUnit builds the class
 * anew for each case, so changes to its player or clock stay within that case. The first test goes
 * through a purchase and a day of waiting, the offer theory puts a SampleOffers list in place of
 * the household's own, and the pack tests write to the player's data.
 */
using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Notifications;
using Tests.Players;
using Tests.Saves;
using Xunit;

namespace Tests.Shop;

public sealed class ShopBadgeTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_free_brew_has_a_badge_until_it_is_taken_and_then_a_reminder()
    {
        var (reminders, badges) = (new Reminders(), home.Get<ShopNotificationHelper>());
        var goods = home.Get<ShopLayoutData>().tabs[0];
        Assert.True(badges.DoesShopTabHaveNotification(goods));
        using var reminding = home.Create<FreeBrewReminders>(reminders);
        reminding.Initialize();
        Assert.Equal("FreeKingsBrew 86400", string.Join(", ", reminders.Due));

        // Once the free items are taken the daily reminder joins the other one. Both are due in
        // 86400 seconds, which is the day that the clock is moved below.
        foreach (var item in home.Get<NonFiatIAPBroker>().AllInstances.Where(item => item.IsFree)) home.Get<PurchaseService>().TryPurchase(item);

        Assert.False(badges.DoesShopHaveNotifications());
        Assert.Equal("FreeDailyBrew 86400, FreeKingsBrew 86400", string.Join(", ", reminders.Due));
        Assert.Equal(home.Clock.Now.AddDays(1).toTimestamp(), badges.NextGiftTimestamp);
        home.Clock.Now = home.Clock.Now.AddDays(1);
        Assert.True(badges.DoesShopHaveNotifications());
    }

    /// <summary>
    /// A free offer counts until DidPurchase is set, a paid one only while its extra gift is
    /// uncollected, and ShouldShowInShop = false silences even a free one. The NextUnlock of the
    /// collected offer is about 4.6e12, far ahead of the clock.
    /// </summary>
    public static TheoryData<IBaseOfferPanelViewModel, bool> Offers => new()
    {
        { new SampleOffer("gift") { IsFree = true }, true },
        { new SampleOffer("collected") { IsFree = true, DidPurchase = true, NextUnlock = long.MaxValue / 2_000_000 }, false },
        { new SampleOffer("paid"), false },
        { new SampleOffer("paid with a gift on it") { ExtraGiftData = new() { lastGiftTimestamp = 5 } }, true },
        { new SampleOffer("its gift is taken") { ExtraGiftData = new() { lastGiftTimestamp = 5, didCollect = true } }, false },
        { new SampleComposite("a free part") { IsCurrentFree = true }, true },
        { new SampleOffer("elsewhere") { IsFree = true, ShouldShowInShop = false }, false },
    };

    [Theory]
    [MemberData(nameof(Offers))]
    public void Offers_have_a_badge_for_what_costs_nothing(IBaseOfferPanelViewModel offer, bool hasBadge)
    {
        var badges = home.Create<ShopNotificationHelper>(new SampleOffers(offer));
        Assert.Equal(hasBadge, badges.DoesShopTabHaveNotification(new() { displayName = "", type = ShopLayoutData.TabData.Type.LocalOffers }));
        // No sample sets IsBackendOffer, so the tab for remote offers must stay without a badge in
        // each row.
        Assert.False(badges.DoesShopTabHaveNotification(new() { displayName = "", type = ShopLayoutData.TabData.Type.RemoteOffers }));
    }

    /// <summary>
    /// Each case adds the same open pack with five gold, so the id alone decides.
    /// </summary>
    [Theory]
    [InlineData("a pack of an offer", true)]
    [InlineData("client.diamonds.daily.10", false)]
    [InlineData("client.guild.shop.daily.20", false)]
    public void A_day_of_a_pack_counts_but_for_those_that_have_a_place_of_their_own(string id, bool hasBadge)
    {
        home.Player.data.rewardPacks.Add(new() { id = id, tiers = [new([new(RewardType.gold, 5)], 1)] });
        Assert.Equal(hasBadge, home.Get<ShopNotificationHelper>().DoesShopTabHaveNotification(new() { displayName = "", type = ShopLayoutData.TabData.Type.LocalOffers }));
    }

    [Fact]
    public void A_pack_that_waits_for_the_end_of_another_has_no_badge()
    {
        // Both packs share an id. The second has nextUnlock 0 and would be open by itself, but the
        // locked first one holds it back.
        foreach (var nextUnlock in (long[])[long.MaxValue / 2_000_000, 0])
            home.Player.data.rewardPacks.Add(new() { id = "week", nextUnlock = nextUnlock, tiers = [new([new(RewardType.gold, 5)], 1)] });
        Assert.False(home.Get<ShopNotificationHelper>().DoesShopTabHaveNotification(new() { displayName = "", type = ShopLayoutData.TabData.Type.LocalOffers }));
    }
}
