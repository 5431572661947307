/*
 * Plays requests for more of a good from the signal to the screen it leads to.
 * GetMoreViewModelFactory.Find turns a GenericGetMoreRequestedSignal into a view model,
 * GetMoreOptionsProvider.FindRows lists the ways to get that good, and HandleGetMoreClick follows
 * one of them. The tests run inside KingdomJourneyTests.Play, whose day sets how far the player
 * has come. Some fire the signal and tap through the dialog as a player would, others call the
 * factory and the provider directly. The last two journeys start elsewhere, at the potion exchange
 * and at a house, and check stock or the final screen.
 */
using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Empire;
using Game.Empire.Dialog;
using Game.Explore;
using Game.GetMore;
using Game.Missions.Templates;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Summons;
using Game.Summons.Featured;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Analytics;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.GetMore;

public sealed class GetMoreJourneyTests
{
    /// One request of each kind, as the game sends them.
    static readonly GenericGetMoreRequestedSignal[] all =
    [
        .. new (GetMoreType, object?)[]
        {
            (GetMoreType.SummonTokens, SummonCurrency.PREMIUM), (GetMoreType.Heroes, null), (GetMoreType.HeroSoul, 0), (GetMoreType.Potion, (PotionClass.Faith, (PotionType?)null)),
            (GetMoreType.XpTome, CharacterClasses.Force), (GetMoreType.PillarsCurrency, null), (GetMoreType.SkillScroll, ObjectRarity.Epic), (GetMoreType.Shard, 734),
            (GetMoreType.Accessories, null), (GetMoreType.RewardBooster, RewardsBoosterType.Booster2X), (GetMoreType.ArtifactSet, 2), (GetMoreType.ArtifactType, ArtifactType.Boots),
            (GetMoreType.Gold, 5000), (GetMoreType.SpecificArtifact, (2, ArtifactType.Weapon)), (GetMoreType.TalentItem, (CharacterRoleCategory.Tank, (TalentItemType?)TalentItemType.Expert)),
            (GetMoreType.DragonCoins, null), (GetMoreType.DragonTooth, null), (GetMoreType.DragonFood, null), (GetMoreType.DragonEggs, SummonCurrency.DRAGON_COMMON),
            (GetMoreType.SpecificCharacter, RealContent.IdOf("aldric")), (GetMoreType.GenericCharacter, (ObjectRarity.Rare, (CharacterFaction?)null, (CharacterClasses?)CharacterClasses.Faith)),
            (GetMoreType.GuildCurrency, null), (GetMoreType.Wood, 900_000), (GetMoreType.Iron, 900_000), (GetMoreType.ConstructionSpeedup, null), (GetMoreType.JokerShards, ObjectRarity.Epic),
            (GetMoreType.Glyphs, null),
        }.Select(one => new GenericGetMoreRequestedSignal(one.Item1, isInsufficientFunds: true, one.Item2)),
    ];

    /// <summary>
    /// Goes through the whole list in one game, so each round must leave the stack empty for the
    /// next one.
    /// </summary>
    [Fact]
    public void Every_wish_opens_and_each_open_way_leads_to_its_screen() => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        var (viewModels, optionsProvider, router) = (game.Kingdom.Get<GetMoreViewModelFactory>(), game.Kingdom.Get<GetMoreOptionsProvider>(), game.Kingdom.Get<MapScreensManager>());
        // The wish must yield a view model in any case. Only requests that the router knows are
        // opened and clicked through.
        foreach (var request in all)
        {
            var viewModel = viewModels.Find(request);
            Assert.NotNull(viewModel);
            if (!router.HasRoute(request)) continue;

            InFrame(() => router.Open(request));
            game.Until(() => game.Stack.TopScreen is not null, $"{request.type} opens");
            CloseAll();
            // FindRows runs once, after the dialog is closed, and the rows are then clicked
            // without it. DistinctBy keeps the first open row of each type, so several rows of one
            // type cost only one visit. The filter is lazy: a row's lock is read when the loop
            // reaches it, after the earlier clicks.
            foreach (var row in optionsProvider.FindRows(viewModel).Where(row => !row.IsOptionLocked).DistinctBy(row => row.Type))
            {
                InFrame(() => optionsProvider.HandleGetMoreClick(viewModel, row));
                // Forge, Barracks and DragonPit are recognised by the floating hand and not by a
                // screen. For other types an empty stack doesn't count as arrival, nor does the
                // GetMore dialog itself.
                game.Until(
                    () => row.Type is GetMoreSourceType.Forge or GetMoreSourceType.Barracks or GetMoreSourceType.DragonPit
                        ? game.Host.StageInspector.Sees("Floating0")                   // a hand points at the button
                        : game.Stack.TopScreen is not (null or GetMoreGenericView),
                    $"{request.type} leads to {row.Type}");
                // A screen left open here would fulfil the condition of the next row at once, even
                // if its click did nothing.
                CloseAll();
                game.Host.Run(seconds: 1.5);                                     // the map scrolls back
            }
        }

        void CloseAll()
        {
            game.Settled();
            InFrame(() => game.Stack.CloseAllScreens());
        }

        // Runs the action within a frame, since its effects depend on frames.
        void InFrame(Action action) => game.Host.Run(() =>
        {
            action();
            return Task.CompletedTask;
        });
    });

    /// For each size, colour, rank and role. Seasonal items come from the season's boss.
    [Theory, InlineData(30), InlineData(180)]
    public void Whatever_a_grown_player_lacks_there_is_a_way_to_more(int day) => KingdomJourneyTests.Play(day, (game, _) =>
    {
        // Subjects travel as object, so their exact type matters when they are unboxed. A pair
        // with a PotionType isn't the same type as a pair with a PotionType?, hence the casts to
        // the nullable type inside the tuples. Sets with a faction are left out here.
        var (viewModels, optionsProvider) = (game.Kingdom.Get<GetMoreViewModelFactory>(), game.Kingdom.Get<GetMoreOptionsProvider>());
        (GetMoreType Type, object? Subject)[] goods =
        [
            .. Of(GetMoreType.SummonTokens, SummonCurrency.COMMON, SummonCurrency.UNCOMMON, SummonCurrency.PREMIUM, SummonCurrency.VALOR, SummonCurrency.HERO_POOL),
            .. Of(GetMoreType.DragonEggs, SummonCurrency.DRAGON_COMMON, SummonCurrency.DRAGON_FEATURED),
            .. Of(GetMoreType.HeroSoul, 1, 2, 3, 4, 5),
            .. Of(GetMoreType.XpTome, CharacterClassesExtensions.VALUES),
            .. Of(GetMoreType.SkillScroll, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary),
            .. Of(GetMoreType.JokerShards, ObjectRarity.Epic, ObjectRarity.Legendary),
            .. Of(GetMoreType.RewardBooster, RewardsBoosterType.Booster2X, RewardsBoosterType.Booster5X),
            .. from kind in Enum.GetValues<PotionClass>() from size in Enum.GetValues<PotionType>() select (GetMoreType.Potion, (object?)(kind, (PotionType?)size)),
            .. from role in Enum.GetValues<CharacterRoleCategory>() from size in Enum.GetValues<TalentItemType>() select (GetMoreType.TalentItem, (object?)(role, (TalentItemType?)size)),
            .. Of(GetMoreType.ArtifactSet, RealContent.Tables.ArtifactSets.Where(set => set.Faction is null).Select(set => set.Id)),
        ];
        // Gathers the failures into one text, so that a red test names all of them, such as
        // "HeroSoul 3, JokerShards Legendary", and not just the first. A null wish ends the
        // condition before FindRows is called. All is true for an empty list, so a good without
        // any rows fails just like one whose rows are all locked.
        Assert.Equal("", string.Join(", ", from good in goods
                                           let wish = viewModels.Find(new GenericGetMoreRequestedSignal(good.Type, isInsufficientFunds: true, good.Subject))
                                           where wish is null || optionsProvider.FindRows(wish).All(row => row.IsOptionLocked)
                                           select $"{good.Type} {good.Subject}"));

        // Pairs one type with each subject. The params sequence takes single values as well as a
        // ready list or query, as for the artifact sets.
        static IEnumerable<(GetMoreType, object?)> Of<T>(GetMoreType type, params IEnumerable<T> subjects) => subjects.Select(subject => (type, (object?)subject));
    });

    /// Only one legendary hero can be summoned at a time.
    [Fact]
    public void Shards_of_a_hero_who_answers_no_brew_come_from_the_call() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        // The time comes from the game's own clock, because the event below must be running by
        // that clock: it began a day ago and ends in a day.
        var (viewModels, optionsProvider, now) = (game.Kingdom.Get<GetMoreViewModelFactory>(), game.Kingdom.Get<GetMoreOptionsProvider>(), game.Kingdom.Get<ITimeProvider>().Now);
        // Replaces the whole list, so no other event from the saved player can offer a further
        // hero.
        player.data.allFeaturedSummonEvents =
        [
            new()
            {
                id = "call",
                summonId = (int)SummonId.HeroesPool,
                eventType = FeaturedSummonType.BoostedHero,
                featuredHeroData = new() { heroId = RealContent.IdOf("noctis"), weightMultiplier = 1 },
                startTime = now.AddDays(-1).toTimestamp(),
                endTime = now.AddDays(1).toTimestamp(),
                minAppVersion = "1.0",
            },
        ];
        // The event was written straight into the player's data, so the manager has to refresh
        // before the rows are asked for.
        game.Kingdom.Get<IPlayerSummonManager>().RefreshFeaturedSummonEvents();

        // In order: noctis is the hero of the event and has one summon row, ivy has one without
        // being featured, and zephyra has none.
        Assert.Equal([1, 1, 0], new[] { "noctis", "ivy", "zephyra" }.Select(name => Calls(Shards(name)).Count()));
        // Ivy's row must lead to the event too, which the title of the opened screen shows. Single
        // also fails if there were two summon rows.
        game.Do(() => optionsProvider.HandleGetMoreClick(Shards("ivy"), Calls(Shards("ivy")).Single()));
        game.See("Legend of the week");

        // Builds a new view model on each call, so the rows always reflect the present state of
        // the game.
        GetMoreGenericViewModel Shards(string name) => viewModels.Find(new(GetMoreType.Shard, isInsufficientFunds: false, RealContent.IdOf(name)))!;
        IEnumerable<GetMoreGenericListItemViewModel> Calls(GetMoreGenericViewModel viewModel) => optionsProvider.FindRows(viewModel).Where(row => row.Type == GetMoreSourceType.Summon);
    });

    [Fact]
    public void Who_has_errands_in_a_land_can_only_buy_build_and_craft() => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        // Create receives Errands as the zone manager, whereas Get would return the kingdom's own
        // provider. The other services still come from the kingdom.
        var (gold, optionsProvider) = (game.Kingdom.Get<GetMoreViewModelFactory>().Find(new(GetMoreType.Gold, isInsufficientFunds: false))!, game.Kingdom.Create<GetMoreOptionsProvider>(new Errands()));
        var rows = optionsProvider.FindRows(gold);

        // Compares the order as well: Campaign has to come before DailyQuests among the rows, and
        // no third row may be locked.
        Assert.Equal([GetMoreSourceType.Campaign, GetMoreSourceType.DailyQuests], rows.Where(row => row.IsOptionLocked).Select(row => row.Type));
        // The quick menu leaves out the locked rows. With seven rows, two of them locked, it would
        // offer five.
        Assert.Equal(rows.Count - 2, optionsProvider.CreateQuickGoMenuOptions(gold).Count);
    });

    /// For most goods, only purchases and closing the dialog are reported.
    [Theory]
    [InlineData(GetMoreType.Gold, 0)]
    [InlineData(GetMoreType.Heroes, 1)]
    public void Reports_tell_of_the_ways_to_heroes(GetMoreType type, int count) => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        // Stands in for the analytics of this one provider and keeps the reports as text, so they
        // can be counted after the click.
        var heard = new HeardAnalytics();
        var optionsProvider = game.Kingdom.Create<GetMoreOptionsProvider>(heard);
        var viewModel = game.Kingdom.Get<GetMoreViewModelFactory>().Find(new(type, isInsufficientFunds: false))!;
        // First and not Single, because a good may have several campaign rows. The report is the
        // same for the purpose of this test.
        game.Do(() => optionsProvider.HandleGetMoreClick(viewModel, optionsProvider.FindRows(viewModel).First(row => row.Type == GetMoreSourceType.Campaign)));
        // The same click is made for both goods. Gold must leave no such report, Heroes exactly
        // one. Only the beginning is compared, so details that follow the source's name don't
        // matter.
        Assert.Equal(count, heard.Events.Count(report => report.StartsWith("GetMoreDialog SuggestionClicked=Campaign")));
    });

    /// <summary>
    /// Declining to open the dungeon must not cost the player the dialog he came from.
    /// </summary>
    [Fact]
    public void Who_leaves_a_closed_dungeon_closed_still_sees_where_else_its_potions_are() => KingdomJourneyTests.Play(day: 30, (game, _) =>
    {
        var (optionsProvider, request) = (game.Kingdom.Get<GetMoreOptionsProvider>(), new GenericGetMoreRequestedSignal(GetMoreType.Potion, isInsufficientFunds: false, (PotionClass.Wisdom, (PotionType?)null)));
        var viewModel = game.Kingdom.Get<GetMoreViewModelFactory>().Find(request)!;
        // The signal opens the real dialog, while the view model above serves only for the click.
        // The dialog must be on top before the click, or there would be nothing to come back to.
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(request);
        game.Until(() => game.Stack.TopScreen is GetMoreGenericView, "the dialog").Settled();

        optionsProvider.HandleGetMoreClick(viewModel, optionsProvider.FindRows(viewModel).Single(row => row.Type == GetMoreSourceType.Rovuvode));
        // Escape answers the question about opening the dungeon with no. The dialog must then be
        // the top screen again.
        game.See("Open Duskspire*").Settled().Press(Key.Escape).Until(() => game.Stack.TopScreen is GetMoreGenericView, "the way back");
    });

    /// <summary>
    /// Follows a purchase from the request to the player's stock and checks both sides of the
    /// trade.
    /// </summary>
    [Fact]
    public void Missing_wood_is_bought_with_diamonds_once() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        // Both amounts are read before the request, since the request and the final check are
        // reckoned from them. With 1,200 wood the request asks for 1,250, so exactly 50 are
        // missing whatever the player owns.
        var wood = player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID);
        var diamonds = player.diamonds;
        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new GenericGetMoreRequestedSignal(GetMoreType.Wood, isInsufficientFunds: true, wood + 50));
        game.See("Buy with diamonds").Settled();
        var viewModel = game.Kingdom.Get<GetMoreViewModelFactory>().Find(new(GetMoreType.Wood, true, wood + 50))!;
        // The offer is asked for separately to learn the price, which is also the text on the
        // button tapped below.
        var (goods, price) = game.Kingdom.Get<MissingResourcePurchaseService>().FindOffer(viewModel)!.Value;

        Assert.Equal(50, goods.amount);
        var optionsProvider = game.Kingdom.Get<GetMoreOptionsProvider>();
        optionsProvider.HandleGetMoreClick(viewModel, optionsProvider.FindRows(viewModel).Single(row => row.Type == GetMoreSourceType.SubstituteForDiamonds));
        game.Settled().Tap($"{price}").Settled();

        // Exact sums show that the trade took place once. A second one would leave wood + 100 and
        // take the price twice.
        Assert.Equal((wood + 50, diamonds - price), (player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID), player.diamonds));
    });

    [Fact]
    public void Nine_lesser_potions_become_three_greater_ones_for_gold() => KingdomJourneyTests.Play(day: 30, (game, player) =>
    {
        var family = new PotionExchangeMixerItem(PotionClass.Courage);
        // Clears the lesser potions first, so the ten added next are the whole stock and the
        // result doesn't depend on what the saved player owned.
        player.SubtractItemFromInventory(family.ItemType, family.IdOf(ExchangeMixerItemType.Basic), 999);
        player.AddItemToInventory(family.ItemType, family.IdOf(ExchangeMixerItemType.Basic), 10);
        var (greater, gold) = (player.itemAmount(family.ItemType, family.IdOf(ExchangeMixerItemType.Advanced)), player.gold);

        game.Kingdom.Get<IProjectContextSignalBus>().Fire(new ItemMergeRequestedSignal(family));
        // Max chooses as many exchanges as the stock allows. The button is then found by its
        // price: 600 gold for three potions, 200 for each.
        game.See("Max").Settled().Tap("Max").Settled().Tap("600").Settled();

        // Three lesser potions make one greater. Of ten, nine are used for three greater ones, and
        // one remains because it can't fill another group.
        Assert.Equal((1, greater + 3, gold - 600),
            (player.itemAmount(family.ItemType, family.IdOf(ExchangeMixerItemType.Basic)), player.itemAmount(family.ItemType, family.IdOf(ExchangeMixerItemType.Advanced)), player.gold));
    });

    [Fact]
    public void Who_lacks_wood_for_a_house_is_led_from_its_dialog_to_the_mill() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        // Takes all wood away, so the upgrade surely fails for lack of it and the dialog offers
        // the way to the mill.
        player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID, int.MaxValue);
        game.Visit("House1", EmpireStructureDialogInfoViewMode.BuildOrUpgrade).Tap("Upgrade").See("Upgrade Wood Mill").Settled().Tap("Go");

        // Shown gives null while no such dialog is open. The comparison with true makes that count
        // as not yet there, so the wait goes on.
        game.Until(() => game.Shown<EmpireStructureMainDialogView>()?.title.Text.StartsWith("Wood Mill") == true, "come to the mill");
    });

    /// <summary>
    /// Reports that the player is in a zone. A zone that isn't null is enough to lock the rows that
    /// lead elsewhere, its content stays empty.
    /// </summary>
    sealed class Errands : IExploreZonesManager
    {
        public ExploreZoneData? GetCurrentExploreZoneData() => new();
        public bool IsFirstZoneMissions(MissionConfigsDataObject? missionsConfig) => false;
    }
}
