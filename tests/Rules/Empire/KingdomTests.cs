/*
 * Plays the kingdom by written orders such as "build WoodMill" or "wait 4", which Realm.Do carries
 * out, and compares levels, goods, builders and the announcements collected in Heard. A table of
 * short games covers the single rules, and a long random game checks that no goods appear or
 * vanish. The other tests reach past the orders to speed-ups, listeners that throw, the forge and
 * the checker of the kingdom's configuration. They start either from an empty disk, or from that
 * of a player who has played one day; Reports collects the messages that errors leave.
 */
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Rewards.Items;
using Infrastructure.Content;
using Infrastructure.Signals;
using Tests.Infrastructure;
using Tests.Players;
using Xunit;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Empire;

public sealed class KingdomTests
{
    const int Minute = ITEM_ID_CONSTRUCTION_SPEEDUP_1_MIN, FiveMinutes = ITEM_ID_CONSTRUCTION_SPEEDUP_5_MIN, Hour = ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR;

    /// The first mill costs 200 gold, 48 wood and 4 seconds, and produces 15 wood in 600 seconds. The second castle level costs 760 gold, 180 wood and 60
    /// seconds.
    [Theory]
    [InlineData("build WoodMill, wait 3", "castle 1, mill 0; -200 -48 0; 0 of 1 free", "Starting")]
    [InlineData("build WoodMill, wait 4", "castle 1, mill 1; -200 -48 0; 1 of 1 free", "Starting Upgraded")]
    [InlineData("build WoodMill, quit 2, wait 2", "castle 1, mill 1; -200 -48 0; 1 of 1 free", "Starting Starting Upgraded")]
    [InlineData("build WoodMill, quit 60", "castle 1, mill 1; -200 -48 0; 1 of 1 free", "Starting Upgraded")]
    [InlineData("build WoodMill, cancel WoodMill, wait 9, quit 0", "castle 1, mill 0; 0 0 0; 1 of 1 free", "Starting Canceled")]
    [InlineData("build WoodMill, wait 4, cancel WoodMill", "castle 1, mill 1; -200 -48 0; 1 of 1 free", "Starting Upgraded")]
    [InlineData("build WoodMill, skip WoodMill, skip WoodMill", "castle 1, mill 1; -200 -48 -1; 1 of 1 free", "Starting Upgraded Skipped NothingToDo")]
    [InlineData("build Castle, buy Castle", "castle 1, mill 0; 0 0 0; 1 of 1 free", "RequirementMissing RequirementMissing")]
    [InlineData("buy WoodMill, build WoodMill", "castle 1, mill 1; -200 -48 -1; 1 of 1 free", "Upgraded RequirementMissing")]
    [InlineData("buy WoodMill, build Castle, hurry Castle", "castle 2, mill 1; -960 -228 -1; 1 of 1 free", "Upgraded Starting Upgraded")]
    [InlineData("build WoodMill, build GoldMine", "castle 1, mill 0; -200 -48 0; 0 of 1 free", "Starting NoBuilderFree")]
    [InlineData("hire, build WoodMill, build GoldMine, build House1", "castle 1, mill 0; -400 -96 -150; 0 of 2 free", "Builders Starting Starting NoBuilderFree")]
    [InlineData("hire, hire, wait 345599", "castle 1, mill 0; 0 0 -300; 2 of 2 free", "Builders")]
    [InlineData("hire, quit 60, wait 172740", "castle 1, mill 0; 0 0 -150; 1 of 1 free", "Builders Builders")]
    [InlineData("hire, wait -864000, wait 172800", "castle 1, mill 0; 0 0 -150; 1 of 1 free", "Builders Builders")]
    [InlineData("hire, wait -864000, wait 864060", "castle 1, mill 0; 0 0 -150; 2 of 2 free", "Builders Builders")]
    [InlineData("buy WoodMill, wait 599", "castle 1, mill 1; -200 -48 -1; 1 of 1 free", "Upgraded")]
    [InlineData("buy WoodMill, wait 600, wait 600", "castle 1, mill 1; -200 -18 -1; 1 of 1 free", "Upgraded")]
    [InlineData("buy WoodMill, quit 3600, quit 0", "castle 1, mill 1; -200 42 -1; 1 of 1 free", "Upgraded Summary")]
    [InlineData("buy WoodMill, quit 604800", "castle 1, mill 1; -200 1032 -1; 1 of 1 free", "Upgraded Summary")]
    [InlineData("buy WoodMill, minimise 3600", "castle 1, mill 1; -200 42 -1; 1 of 1 free", "Upgraded Summary")]
    [InlineData("buy WoodMill, wait 590, minimise 20", "castle 1, mill 1; -200 -33 -1; 1 of 1 free", "Upgraded")]
    [InlineData("buy WoodMill, wait 604800", "castle 1, mill 1; -200 1032 -1; 1 of 1 free", "Upgraded")]
    [InlineData("buy WoodMill, wait -86400, wait 600", "castle 1, mill 1; -200 -33 -1; 1 of 1 free", "Upgraded")]
    [InlineData("build WoodMill, quit -86400, wait 4", "castle 1, mill 1; -200 -48 0; 1 of 1 free", "Starting Starting Upgraded")]
    public void A_newcomer_gives_orders(string orders, string result, string heard)
    {
        using var realm = new Realm(new());
        // A save without heroes would be replaced by a new game, and the orders that quit have to
        // find this one again.
        realm.Home.Recruit(RealContent.IdOf("aldric"));
        // The one-minute item is what "hurry" uses up: it finishes the 60 seconds of the castle
        // without costing a diamond.
        realm.Give(diamonds: 500, Minute);
        // Cleared, and the purse counted, only after the gifts, so that the result shows nothing
        // but the orders.
        realm.Heard.Clear();
        var before = Purse();

        // Orders run one after another on the same clock, and negative seconds set it back. Two
        // hires of 172800 seconds add up, so both builders are still there after 345599. After ten
        // days back, a hire ends within another 172800 seconds, but it still runs if the clock
        // jumps straight to a minute after the hire.
        foreach (var order in orders.Split(", ")) realm.Do(order);

        // The change is in gold, wood and diamonds. A mill bought and run for 3600 seconds yields
        // 6 times 15 wood, so -48 becomes 42. After 604800 seconds it is 1032, which is 1080 wood
        // or 72 rounds: production stops after twelve hours without a visit.
        var (builders, change) = (realm.Kingdom.GetBuildersState(), string.Join(' ', Purse().Zip(before, (now, then) => now - then)));
        Assert.Equal(result, $"castle {realm["Castle"].Level}, mill {realm["WoodMill"].Level}; {change}; {builders.availableBuilders} of {builders.totalBuilders} free");
        // The order counts too. A restart in the middle of the work makes "Starting" heard a
        // second time, whereas work finished during the absence is only reported as "Upgraded".
        Assert.Equal(heard, string.Join(' ', realm.Heard));

        long[] Purse() => [realm.Home.Player.gold, realm.Wood, realm.Home.Player.diamonds];
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_is_ordered_every_coin_is_accounted_for(int seed)
    {
        // The seed fixes the whole game, so a failure can be repeated with the same number.
        var random = new Random(seed);
        using var realm = new Realm(GrownPlayer.Disk(day: 1));
        realm.Give(diamonds: 3000, Minute, Minute, FiveMinutes, FiveMinutes, Hour, Hour);
        realm.Do("wait 5400");                                    // the first raid is over, and no other one takes gold
        using (realm.Home.Saves.BeginTransaction()) realm.Home.Player.data.EmpireData.TowerAttacks.State.lastScheduledCooldownMinutes = int.MaxValue;
        var wealth = Wealth();
        string[] deeds = ["build", "build", "build", "buy", "skip", "cancel", "hurry"];

        for (var turn = 0; turn < 250; turn++)
        {
            // Looked up anew each turn, because every deed changes what can be done. The list must
            // not be empty, or picking from it would throw.
            var busy = realm.Kingdom.Structures.Where(one => one.IsUnderConstruction || one.IsUpgradable).ToList();
            // Of 30 numbers, one hires, one quits, six wait and 22 do something to a building.
            // Quits and waits can also go back in time, and building is drawn three times as often
            // as any other deed.
            realm.Do(random.Next(30) switch
            {
                0 => "hire",
                1 => $"quit {random.Next(-2000, 30_000)}",
                < 8 => $"wait {random.Next(-100, 2000)}",
                _ => $"{deeds[random.Next(deeds.Length)]} {busy[random.Next(busy.Count)].StructureId}",
            });

            // Checked after every turn, so the order that breaks the sum is the last one given. A
            // mill for 200 gold only moves them from the purse to the buildings. Diamonds are not
            // part of the sum and just may not fall below zero.
            Assert.Equal(wealth, Wealth());
            Assert.True(realm.Home.Player.diamonds >= 0);
        }

        var state = State();
        // A restart in which no time passes must read back the same wood, levels and remaining
        // seconds.
        realm.Do("quit 0");
        Assert.Equal(state, State());
        // Shows that the game has really built something; otherwise the sum could hold simply
        // because all orders were refused.
        Assert.Contains("Upgraded", realm.Heard);

        ResourcesTriplet Wealth() => KingdomBooks.Wealth(realm.Home.Player, realm.Kingdom, realm.Mined);

        string State() => $"{realm.Wood} {string.Join(' ', realm.Kingdom.Structures.Select(one => (one.Level, one.SecondsUntilNextLevel)))}";
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void Only_a_speed_up_chosen_by_hand_gives_change(bool isQuick, int minutesBack)
    {
        using var realm = new Realm(GrownPlayer.Disk(day: 1));
        var (mill, speedups) = (realm["WoodMill"], realm.Home.Get<ConstructionSpeedupItemService>());
        // The player's own speed-ups go first, so that BestChoice can only pick from the two given
        // next and the final sum is known.
        foreach (var (id, amount) in speedups.Owned) realm.Home.Player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionSpeedup, id, amount);
        realm.Give(diamonds: 0, FiveMinutes, Hour);
        realm.Do("build WoodMill");
        // Leaves exactly 150 seconds of work. The five-minute item then overshoots by 150 seconds,
        // of which two whole minutes come back if it is chosen by hand and none by quick use.
        realm.Do($"wait {mill.SecondsUntilNextLevel - 150}");

        Assert.True(speedups.IsOverspending(mill, speedups.BestChoice(mill)));
        Assert.True(isQuick ? speedups.QuickUse(mill) : speedups.Use(mill, speedups.BestChoice(mill)));

        Assert.False(mill.IsUnderConstruction);
        // The hour must remain untouched in both cases: 3720 seconds are left by hand, 3600 by
        // quick use.
        Assert.Equal(minutesBack * 60 + 3600, speedups.Owned.Sum(choice => choice.Seconds));
    }

    [Fact]
    public void A_house_opens_even_if_somebody_who_hears_of_its_new_level_fails()
    {
        using var realm = new Realm(new());
        realm.Home.Recruit(RealContent.IdOf("aldric"));
        realm.Give(diamonds: 500, Minute);
        // This listener throws as soon as the mill is upgraded; the mill's own event must be
        // raised all the same.
        realm.Home.Get<IProjectContextSignalBus>().Subscribe<EmpireStructureUpgradedSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        var isOpen = false;
        realm["WoodMill"].OnConstructionComplete += () => isOpen = true;
        realm.Do("buy WoodMill");
        Assert.True(isOpen);
    }

    [Fact]
    public void A_mine_goes_on_even_if_somebody_who_hears_of_its_goods_fails()
    {
        using var realm = new Realm(new());
        realm.Home.Recruit(RealContent.IdOf("aldric"));
        realm.Give(diamonds: 500);
        realm.Do("buy WoodMill");
        var wood = realm.Wood;
        ((IProducingStructureManager)realm["WoodMill"]).OnShowRewardNeeded += _ => throw new InvalidOperationException("Broken on purpose");
        realm.Do("wait 600");
        // The second round is the real test: the listener has already thrown in the first, and
        // production must neither stop nor lose those 15 wood.
        realm.Do("wait 600");
        Assert.Equal(wood + 30, realm.Wood);
    }

    [Fact]
    public void Whoever_sends_the_player_for_his_own_level_or_to_a_house_without_a_name_is_reported()
    {
        using var realm = new Realm(GrownPlayer.Disk(day: 1));
        using var reports = new Reports();
        foreach (var type in new[] { RequirementViewType.PlayerLevel, RequirementViewType.StructureInstance })
        {
            realm.Home.Get<IStructureRequirementGetHandler>().HandleStructureRequirementGet(new(type, amountRequired: 9, currentAmount: 1));
            // Messages of both rounds gather in the same reports, so only the last one belongs to
            // the type just tried.
            Assert.StartsWith($"Unhandled enum value {type}", reports.Messages.Last());
        }
    }

    [Fact]
    public void A_workshop_tells_how_much_faster_it_has_become()
    {
        using var realm = new Realm(GrownPlayer.Disk(day: 1));
        var forge = realm.Kingdom.ForgeManager;
        // Levels 0 and 1 have no benefit to tell, and a level above the highest gives an empty
        // text instead of failing. Level 3, set below, still shows the 5.00% of level 2.
        Assert.Equal(["", "", "5.00%", "10.00%", ""], new[] { 0, 1, 2, 4, forge.MaxLevel + 1 }.Select(forge.GetSpeedBenefitTextForLevel));
        realm.Kingdom.GetStructureData(forge.Instance).level = 3;
        Assert.Equal("5.00%", forge.CurrentLevelBenefitDescription);
    }

    [Fact]
    public void A_forge_above_its_ladder_works_like_the_highest_and_is_reported_once()
    {
        using var realm = new Realm(GrownPlayer.Disk(day: 1));
        var forge = realm.Kingdom.ForgeManager;
        realm.Kingdom.GetStructureData(forge.Instance).level = forge.MaxLevel + 1;
        using var reports = new Reports();
        // Read twice on purpose: the single message expected below would become two if each read
        // reported the level again.
        for (var times = 0; times < 2; times++) Assert.Same(forge.Instance.LevelDefinitions[^1], forge.CurrentLevelDefinition);
        Assert.StartsWith($"ForgeStructureManager: Level {forge.Level} exceeds definitions count ({forge.MaxLevel}).", Assert.Single(reports.Messages));
    }

    [Theory]
    [InlineData("\"House3\":", "\"House2\":", "House2 lies in two zones")]
    [InlineData("\"House1\":", "\"Hut\":", "the castle asks for House1, which lies in no zone")]
    [InlineData("\"House2\": {", "\"House2\": { \"opensAt\": 2,", "opens before its zone Force")]
    [InlineData("\"House\": { \"levels\": 20", "\"House\": { \"levels\": 21", "House has more levels than the castle")]
    [InlineData("\"IronFoundry\", \"opensAt\": 2", "\"IronFoundry\", \"opensAt\": 9", "a dead end: Castle")]
    [InlineData("\"levelsPerStar\": 8", "\"levelsPerStar\": -8", "needs fewer stars at level")]
    [InlineData("\"gives\": 1, \"step\": 4", "\"gives\": 1, \"step\": 40", "which its rank")]
    public void The_checker_finds_a_planted_mistake(string right, string wrong, string text)
    {
        var folder = Directory.CreateTempSubdirectory();
        using var original = new StreamReader(ContentFileReader.Open(KingdomConfig.File));
        // The file name includes this folder, and writing a file does not create missing folders.
        folder.CreateSubdirectory("empire");
        // The replaced text must match the content file to the letter, spaces included. If it is
        // not found, the copy stays unchanged and the expected mistake is missing.
        File.WriteAllText(Path.Combine(folder.FullName, KingdomConfig.File), original.ReadToEnd().Replace(right, wrong));
        var config = TableSet.Read(new ContentReader(folder.FullName), [typeof(KingdomConfig)]).Get<KingdomConfig>();
        // The folder can go already, since the checker works on the configuration that has been
        // read.
        folder.Delete(recursive: true);

        // One planted mistake may bring about others, so the text only has to occur somewhere
        // among them.
        Assert.Contains(text, string.Join('\n', new KingdomConfigValidator(config).Mistakes()));
    }
}
