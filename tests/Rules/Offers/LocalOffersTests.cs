/*
 * Checks when the game's own offers appear, how long they stay and when they return, in a whole
 * Household with the real content tables. A test usually moves home.Clock, calls Refresh with the
 * occasion that has just happened or with none, and then reads the panels through Titles and Panel
 * or the stored offers in allOffers. The list is brought up to date by Refresh, so a step that
 * changes the player or the clock needs one before its effect on the list can be seen. The
 * household lives on a copy of a shared disk, which lets a test close it and open it again.
 */
using Game.Characters;
using Game.Empire;
using Game.LiveEvents;
using Game.Missions;
using Game.Offers;
using Game.Offers.Panels;
using Game.Players;
using Game.Rewards;
using Game.Shop;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Offers.IShopRefreshContext;

namespace Tests.Offers;

/// Tests for the game's own offers, for a player on day 7.
public sealed class LocalOffersTests : IDisposable
{
    /// <summary>
    /// Built once for the class and only copied from, so that no test finds the changes of another.
    /// </summary>
    static readonly FakeDisk day7 = GrownPlayer.Disk(7);

    readonly FakeDisk disk = day7.Copy();
    /// <summary>
    /// Not readonly, because a test may put a reopened household here; Dispose then closes the one
    /// that is current.
    /// </summary>
    Household home;

    public LocalOffersTests() => home = Open();

    public void Dispose() => home.Dispose();

    [Fact]
    public void An_offer_comes_once_and_keeps_its_time_and_stock_whatever_the_clock_shows()
    {
        Assert.DoesNotContain("Level 30!", Titles());
        Refresh(new PlayerLeveledUp(29, 30));
        Assert.Contains("Level 30!", Titles());

        // Three years on the offer has run out of the list, yet setting the clock back must bring
        // it back with its old end.
        home.Clock.Now = home.Clock.Now.AddYears(3);
        Refresh();
        Assert.DoesNotContain("Level 30!", Titles());
        home.Clock.Now = home.Clock.Now.AddYears(-3);
        // Without saving, the household opened next from the same disk would not know of the
        // offer.
        home.Saves.Save();
        home.Dispose();
        home = Open();
        Refresh();
        // The times are in milliseconds, so 3,600,000 make an hour; rounding forgives the moments
        // that pass while the test runs.
        Assert.Equal(48, Math.Round((Panel("Level 30!").EndTime - home.Clock.Now.toTimestamp()) / 3600_000d));

        home.Player.AddDiamonds(1000);
        // TryPurchase returns null when nothing stood in the way of the purchase.
        Assert.Null(home.Get<PurchaseService>().TryPurchase(((IOfferPanelViewModel)Panel("Level 30!")).Offer));
        // The same occasion again must not bring back what has been bought.
        Refresh(new PlayerLeveledUp(29, 30));
        Assert.DoesNotContain("Level 30!", Titles());
    }

    [Fact]
    public void The_pass_of_an_event_is_forgotten_some_time_after_it()
    {
        // A negative number of days gives a pass that still runs: -2 ends two days from now. The
        // ids differ by that number, so the assertion can tell which passes are left.
        OfferData Pass(int daysAgo) => new()
        {
            uniqueId = $"client.event.pass.summon.{daysAgo}",
            analyticsId = "client.event.pass.summon.4",
            conditionType = OfferConditionType.TemplateOffer,
            wasOfferedToPlayer = true,
            endTime = home.Clock.Now.AddDays(-daysAgo).toTimestamp(),
        };
        home.Player.data.allOffers.AddRange([Pass(daysAgo: 20), Pass(daysAgo: 2), Pass(daysAgo: -2)]);
        Refresh();
        // Of the ends 20 days ago, 2 days ago and 2 days ahead, just the first is dropped, so an
        // ended pass is kept for a while. Other offers may have no id, hence the null check.
        Assert.Equal(["client.event.pass.summon.2", "client.event.pass.summon.-2"], home.Player.data.allOffers.Select(offer => offer.uniqueId).Where(id => id?.StartsWith("client.event.pass.summon") == true));
    }

    [Fact]
    public void The_booster_of_an_event_is_sold_until_the_event_ends()
    {
        var now = home.Clock.Now;
        // The event is in its middle, one day after its start and one day before its end, and has
        // a paid tier for which a booster can be sold.
        var data = new LiveEventData
        {
            id = "hunt",
            numericId = 7,
            missionType = MissionType.ArtifactHuntEvent,
            promotionTime = now.AddDays(-2).toTimestamp(),
            startTime = now.AddDays(-1).toTimestamp(),
            endTime = now.AddDays(1).toTimestamp(),
            paidTierData = new() { goals = [new()], paidTierOfferInfo = new() { tier = 3 } },
        };
        Refresh(new LiveEventsAdded([new LiveEvent(data, new(data), home.Clock)]));
        var booster = home.Get<IOffersManager>().TryGetLiveEventPassOffer(7, doublePass: false)!.Offer;
        Assert.True(booster.IsOnSale(quantity: 1));
        // One minute past the end of the event is enough to stop the sale, even without a refresh.
        home.Clock.Now = now.AddDays(1).AddMinutes(1);
        Assert.False(booster.IsOnSale(quantity: 1));
        // A year back the event has not even been announced, so the refresh has to take its
        // booster away.
        home.Clock.Now = now.AddYears(-1);                        // the clock was ahead before
        Refresh();
        Assert.Null(home.Get<IOffersManager>().TryGetLiveEventPassOffer(7, doublePass: false));
    }

    /// For example on a computer with an empty battery, until the time is corrected.
    [Fact]
    public void A_clock_that_stands_behind_ends_no_offer()
    {
        Join("aldric");
        var before = Ends();
        // The refresh at the earlier time must neither end an offer nor give it a new end, or the
        // two lists would differ once the clock is right again.
        home.Clock.Now = home.Clock.Now.AddDays(-20);
        Refresh();
        home.Clock.Now = home.Clock.Now.AddDays(20);
        Refresh();
        // Both lists are sorted by id and end, so a changed order of the panels doesn't matter.
        Assert.Equal(before, Ends());

        (string, long)[] Ends() => [.. home.Get<IOffersManager>().AllOfferPanelViewModels.Select(panel => (panel.Id, panel.EndTime)).Order()];
    }

    [Fact]
    public void A_look_through_the_offers_leaves_panels_and_listeners_as_they_were()
    {
        // The first refresh brings whatever is due, so that the following twenty have nothing new
        // to add.
        Refresh();
        var (panels, listeners) = (home.Get<IOffersManager>().AllOfferPanelViewModels, home.Get<ProjectSignalBus>().ListenerCount);
        for (var i = 0; i < 20; i++) Refresh();
        Assert.Equal(panels, home.Get<IOffersManager>().AllOfferPanelViewModels);
        // A panel that was rebuilt or subscribed again on each refresh would show here as a
        // growing count.
        Assert.Equal(listeners, home.Get<ProjectSignalBus>().ListenerCount);
    }

    [Fact]
    public void Offers_speak_the_language_of_now()
    {
        Join("aldric");
        using (Texts.Replace(GameLanguages.German))
        {
            // No refresh follows, so the signal itself has to bring the panels to the new texts.
            home.Get<IProjectContextSignalBus>().Fire(new LanguageChangedSignal(GameLanguages.German));
            Assert.Contains(Titles(), title => title.StartsWith("Für "));
        }
    }

    /// The new heroes and dragons, and the number of offers for them afterwards.
    [Fact]
    public void Of_several_heroes_of_a_kind_one_is_welcomed_and_each_dragon_once()
    {
        // Two epic heroes of the same class, which share one welcome when they arrive together.
        var (hero, other) = (Kin(ObjectRarity.Epic, isDragon: false)[0], Kin(ObjectRarity.Epic, isDragon: false)[1]);
        Refresh(new CharacterJoined([hero, other]));
        Assert.Equal(1, Welcomes());
        // 95 hours after the first welcome its offer is gone, but the other hero doesn't get one
        // yet. Two hours later, at 97, he does, so the pause ends between the two.
        home.Clock.Now = home.Clock.Now.AddHours(24 + 71);
        Refresh(new CharacterJoined([other]));
        Assert.Equal(0, Welcomes());
        home.Clock.Now = home.Clock.Now.AddHours(2);
        Refresh(new CharacterJoined([other]));
        Assert.Equal(1, Welcomes());

        var dragon = Kin(ObjectRarity.Epic, isDragon: true)[0];
        // The dragon is named twice in one signal, and Single below fails if that makes two
        // offers.
        Refresh(new CharacterJoined([dragon, dragon]));
        var offer = home.Player.data.allOffers.Single(offer => offer.uniqueId == $"charid.{dragon.id}.client.upgrade.dragon.epic.4");
        Assert.Contains(offer.rewards!, reward => reward.rewardType == RewardType.Shard && reward.itemId == dragon.id);
        // Unlike the heroes, a dragon isn't welcomed again however long the wait; a year is also
        // enough for the last hero's offer to end.
        home.Clock.Now = home.Clock.Now.AddYears(1);
        Refresh(new CharacterJoined([dragon]));
        Assert.Equal(0, Welcomes());

        int Welcomes() => Titles().Count(title => title.StartsWith("For "));
    }

    [Fact]
    public void The_second_builder_is_offered_once_until_he_is_there()
    {
        Refresh(new EmpireCastleStructureLevelUp(10));
        // The castle grows twice while the offer stands, and that must not add a second one.
        Refresh(new EmpireCastleStructureLevelUp(11));
        Assert.Single(Titles(), "A Second Builder");
        var offer = home.Get<IOffersManager>().TryGetExtraBuilderOfferViewModel()!;
        Assert.True(offer is { IsIndefinite: true, IsExpired: false });
        // The builder is handed over without a purchase, which shows that having him ends the
        // offer, not the act of buying it.
        home.Player.CollectReward(offer.Rewards[0], new("Test"));
        Refresh(new EmpireCastleStructureLevelUp(12));
        Assert.Null(home.Get<IOffersManager>().TryGetExtraBuilderOfferViewModel());
    }

    [Fact]
    public void No_builder_is_offered_where_nothing_is_left_to_build()
    {
        Refresh(new EmpireCastleStructureLevelUp(10));
        Assert.NotNull(home.Get<IOffersManager>().TryGetExtraBuilderOfferViewModel());
        var empire = home.Get<IEmpireManager>();
        // With all structures at their highest level a further builder would have no work, so the
        // next refresh withdraws an offer that already stands.
        foreach (var building in empire.Structures) empire.GetStructureData(building.Instance).level = building.MaxLevel;
        Refresh();
        Assert.Null(home.Get<IOffersManager>().TryGetExtraBuilderOfferViewModel());
    }

    [Fact]
    public void Whoever_lacks_something_finds_it_offered()
    {
        var tooth = new MissingResource(RewardType.item, 1030, Game.Rewards.Items.PurchaseableItemTypes.DragonSkillCurrency);
        Refresh(new InsufficientFunds([tooth]));
        var templates = home.Get<OfferTemplatesManager>();
        // The panel is found by what is missing. Nobody reported a lack of gold, so the same
        // search finds nothing for it.
        Assert.Equal(1030, templates.GetOfferPanelForOutOf(home.Get<IOffersManager>().AllOfferPanelViewModels, tooth)!.Rewards[0].itemId);
        Assert.Null(templates.GetOfferPanelForOutOf(home.Get<IOffersManager>().AllOfferPanelViewModels, MissingResource.Gold));

        home.Clock.Now = home.Clock.Now.AddDays(5);
        Refresh();
        // This looks at the stored data and not at the panels: after five days the entry itself
        // has to be gone from the player's save.
        Assert.DoesNotContain(home.Player.data.allOffers, offer => offer.TemplateId == "offer.outof.tooth.epic");
    }

    [Fact]
    public void A_new_prestige_brings_its_offers_anew()
    {
        Refresh(new PrestigeLeveledUp(9, 10));
        var offer = home.Player.data.allOffers.Single(offer => offer.uniqueId == "client.prestige.10");
        home.Get<PurchasedLocalOffers>().LogOfferPurchased("client.prestige.10");
        // Called right after the offer came, this leaves its mark as offered in place. Called
        // again three days later, it lets the same level bring the offer once more, despite the
        // logged purchase.
        home.Get<LocalOffers>().BeginPrestige();
        Assert.True(offer.wasOfferedToPlayer);
        home.Clock.Now = home.Clock.Now.AddDays(3);
        home.Get<LocalOffers>().BeginPrestige();
        Refresh(new PrestigeLeveledUp(9, 10));
        Assert.Contains("A New Beginning", Titles());
    }

    [Fact]
    public void A_pack_of_several_days_stays_until_its_last_day_and_comes_again()
    {
        Refresh();
        var panel = (IOfferPanelViewModel)Panel("A Week of Brews");
        home.Player.AddDiamonds(1000);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(panel.Offer));
        // Ten days cover all seven parts of the pack, so the loop can collect them one after
        // another while the clock stands still.
        home.Clock.Now = home.Clock.Now.AddDays(10);
        for (var day = 1; day <= 7; day++)
        {
            Refresh();
            // Checked before each collection, so the panel has to be there on the seventh round
            // too and may go only after it.
            Assert.True(Panel("A Week of Brews").IsCollectingOffer);
            home.Player.CollectRewardPack(home.Player.GetRewardPack(20)!);
        }
        Refresh();
        Assert.DoesNotContain("A Week of Brews", Titles());

        home.Clock.Now = home.Clock.Now.AddDays(19);              // three weeks after its end
        Refresh();
        // 29 days after the purchase the pack is for sale again, with an end that lies ahead and
        // nothing left to collect.
        Assert.True(Panel("A Week of Brews") is { IsCollectingOffer: false, EndTime: var end } && end > home.Clock.Now.toTimestamp());
    }

    [Fact]
    public void A_pack_that_was_opened_while_the_clock_stood_ahead_goes_on_tomorrow()
    {
        Refresh();
        home.Player.AddDiamonds(1000);
        Assert.Null(home.Get<PurchaseService>().TryPurchase(((IOfferPanelViewModel)Panel("A Week of Brews")).Offer));
        // The part is collected 400 days ahead. Back in the present, the next one must open
        // tomorrow and not after those 400 days.
        home.Clock.Now = home.Clock.Now.AddDays(400);
        home.Player.CollectRewardPack(home.Player.GetRewardPack(20)!);
        home.Clock.Now = home.Clock.Now.AddDays(-400);
        Refresh();
        Assert.Equal(home.Clock.Today.AddDays(1).toRoundedTimestamp(), Panel("A Week of Brews").NextUnlock);
    }

    [Fact]
    public void Nothing_is_offered_before_its_stage_is_won()
    {
        // An empty disk gives a new player, who has won no stage yet; the castle level alone must
        // not start an offer.
        using var young = new Household(new FakeDisk(), content: RealContent.Tables);
        young.Get<LocalOffers>().Refresh(new EmpireCastleStructureLevelUp(5));
        Assert.Empty(young.Player.data.allOffers);
    }

    Household Open() => new(disk, content: RealContent.Tables);
    /// <summary>
    /// Waits for the refresh, so that tests can stay synchronous; GetResult throws the error of a
    /// failed refresh as it is, not wrapped in another.
    /// </summary>
    void Refresh(IShopRefreshContext? context = null) => home.Get<IOffersManager>().Refresh(context, BackendOffersRefreshType.SkipRefresh).GetAwaiter().GetResult();
    void Join(string name) => Refresh(new CharacterJoined([DataLoader.GetCharactersBaseDataByID(RealContent.IdOf(name))]));
    IReadOnlyList<string> Titles() => [.. home.Get<IOffersManager>().AllOfferPanelViewModels.Cast<AbstractOfferPanelViewModel>().Select(panel => panel.TitleText)];
    /// <summary>
    /// Throws if the title is missing or appears twice, so each use also checks that there is
    /// exactly one such panel.
    /// </summary>
    IBaseOfferPanelViewModel Panel(string title) => home.Get<IOffersManager>().AllOfferPanelViewModels.Cast<AbstractOfferPanelViewModel>().Single(panel => panel.TitleText == title);

    /// <summary>
    /// The first class with at least two members of that rarity and kind, so that callers may use
    /// [0] and [1]. Throws if the tables hold no such class.
    /// </summary>
    static Game.Characters.Definitions.CharacterBaseData[] Kin(ObjectRarity rarity, bool isDragon) =>
    [
        .. RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(known => known.Rarity == rarity && !known.shouldExcludeFromSummon && known.type == (isDragon ? CharacterTypes.CharacterTypeDragon : CharacterTypes.CharacterTypeHero))
            .GroupBy(known => known.classId).First(kin => kin.Count() > 1),
    ];
}
