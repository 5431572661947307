/*
 * Plays the kingdom as a player would: building, hiring, speeding up, sending heroes to work and
 * moving about the map. Most tests hand their journey to Play, which starts a game from the save
 * of a given day, opens the kingdom, runs the journey and checks that the host has met no errors.
 * Two set up their own game, because one closes and restarts it and the other goes into a battle.
 * Journeys act through taps and visits and then compare the structures and the player's goods.
 * Where waiting would take days, they let the clock jump with Pass.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Battles.Flow;
using Game.Empire;
using Game.Empire.Builders;
using Game.Empire.Buildings;
using Game.Empire.Land;
using Game.Empire.Production;
using Game.Empire.Walkers;
using Game.Heroes.Card;
using Game.Home;
using Game.Players;
using Game.Rewards.Items;
using Game.Settings;
using Game.Shell;
using Game.StaticData;
using Game.Tutorials;
using Game.Tutorials.Tags;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests.Battles;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Tests.Shell;
using Xunit;
using static Game.Empire.EmpireStructureDialogInfoViewMode;

namespace Tests.Empire;

public sealed class KingdomJourneyTests
{
    [Fact]
    public void A_newcomer_builds_and_finds_his_mine_standing_when_he_comes_back()
    {
        // One computer carries both starts, so the second finds what the first has left behind.
        using var computer = new Computer();
        var game = computer.Start().Tap("I agree").Tap("New game");
        computer.GoHome();
        game.SavePicture("Kingdom-New");

        game.Tap("WoodMill").See("Needed").Settled().Tap("Build").See("Wood Mill 1");
        game.Tap("Castle").Settled().Tap("Upgrade").See("Needed").Settled().Tap("Upgrade").Miss("Needed").Pass(TimeSpan.FromMinutes(1));
        game.See("Hammers down!").See("Castle 2").Settled().Tap("GoldMine").See("Needed").Settled().Tap("Build");
        Assert.True(game.Structure("GoldMine").IsUnderConstruction);
        // The game is closed with the mine half built. The two hours after the restart must finish
        // it from what was saved.
        computer.Close();

        game = computer.Start();
        game.Pass(TimeSpan.FromHours(2));
        game.See("We kept busy*").Settled().Tap("Continue").See("Gold Mine 1").Settled().Tap("Battle").See("Click to start");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Neither_the_battle_button_nor_the_medals_hide_a_name() => Play(day: 30, (game, _) =>
    {
        // A lookup, because several labels may have the same text, as equal houses do.
        var (screen, names) = (game.Shown<KingdomScreen>()!, game.Host.Scene.Root.GetAll<Label>(includeInactive: false).ToLookup(label => label.Text));
        var (low, high) = screen.battleButton.Bounds;
        foreach (var id in (string[])["GoldMine", "WoodMill", "House1", "RecruitmentCenter"])
        {
            var building = game.Structure(id);
            var (min, max) = names[$"{building.LocalizedName} {building.Level}"].First().Bounds;
            // Two rectangles are apart if one lies wholly above, below, left or right of the
            // other. Y grows upwards, so min.Y > high.Y means that the name is above the button.
            Assert.True(min.Y > high.Y || max.Y < low.Y || max.X < low.X || min.X > high.X, $"The button lies over {id}.");
        }

        // Scrolled to its upper end, the map has the pillars closest to the medals.
        screen.map.pinchableScrollRect.Normalized = Vector2.One;
        var medals = screen.places[HomeHudSlot.Right].Children.Min(medal => medal.Bounds.Min.Y);
        Assert.True(names["Pillars of Power"].Single().Bounds.Max.Y < medals, "The medals lie over the pillars.");

        screen.map.pinchableScrollRect.Normalized = Vector2.Zero;
        // At its lower end the map lifts the last houses as far as it can, so even the lowest name
        // has to clear the button's upper edge here.
        var lowest = names.Where(name => name.Key.StartsWith("House", StringComparison.Ordinal)).SelectMany(houses => houses).Min(house => house.Bounds.Min.Y);
        Assert.True(lowest > high.Y, "The last houses can't be brought out from under the button.");
    });

    /// <summary>
    /// The narrow window has to show nine names, the wide one fifteen.
    /// </summary>
    [Theory]
    [InlineData(Stage.MinAspect, "Castle", "Altar of Souls", "Guild Hall", "Gold Mine", "Wood Mill", "Tavern", "Dragons’ Nest", "House", "Recruit Center")]
    [InlineData(16 / 9f, "Castle", "Diamond Mine", "Altar of Souls", "Guild Hall", "Pillars of Power", "Iron Foundry", "Gold Mine", "Wood Mill",
        "Forge", "Tavern", "Dragons’ Nest", "Training Grounds", "Dragon Pit", "House", "Recruit Center")]
    public void Home_opens_on_the_first_quarter_with_all_names(float aspect, params string[] places) => Play(day: 30, aspect: aspect, journey: (game, _) =>
    {
        game.Host.Run(seconds: .5);
        // Keeps names whose group is fully opaque. A label without a group compares null with 1
        // and is left out, too.
        var seen = game.Host.Scene.Root.GetAll<Label>(includeInactive: false).Where(label => label.Object.GetInParents<Group>()?.Alpha == 1);
        var shown = seen.Select(label => label.Text).ToList();
        // Names are followed by a level, as in Gold Mine 1, so just their beginning is compared.
        Assert.All(places, place => Assert.Contains(shown, name => name.StartsWith(place, StringComparison.Ordinal)));
    });

    [Fact]
    public void Who_lacks_something_is_told_or_led_there() => Play(day: 7, (game, player) =>
    {
        var gold = player.gold;
        // Go has to lead to the building that the castle is waiting for. A missing dialog gives a
        // null title, and the wait goes on.
        game.Visit("Castle", BuildOrUpgrade).Tap("Go").Until(() => game.Shown<Game.Empire.Dialog.EmpireStructureMainDialogView>()?.title.Text is not (null or "Castle"), "be led");

        var wood = player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID);
        player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, ConsumableItemSystem.WOOD_ITEM_ID, wood);
        game.Visit("House1", BuildOrUpgrade).Tap("Upgrade").See("Buy with diamonds");

        Assert.False(game.Structure("House1").IsUnderConstruction);
        // Gold may come in meanwhile, so it needn't be equal; it just mustn't have been spent on
        // the refused upgrade.
        Assert.True(player.gold >= gold);
    });

    [Fact]
    public void Names_and_green_arrows_open_their_buildings() => Play(day: 7, (game, _) =>
    {
        var nest = game.Host.Scene.Root.GetAll<Label>(includeInactive: false).Single(label => label.Text == "Dragons’ Nest");
        var arrow = game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).Single(view => view.StructureId == "WoodMill").Overlay.UpgradeIcon;
        // Tries three targets: the name, the arrow's parent and the arrow itself.
        foreach (var sign in (ISceneElement[])[nest, arrow.Object.Parent!, arrow])
        {
            // Worked out anew for each click, since the last visit may have moved the map.
            var point = sign.PointAt(sign.GetCenterWorldPoint());
            game.Click(point.X, point.Y);
            game.Until(() => !game.Stack.IsEmpty, "enter").Settled().Press(Key.Escape).Until(() => game.Stack.IsEmpty, "leave").Settled();
        }
    });

    [Fact]
    public void A_second_builder_is_offered_and_a_third_is_not() => Play(day: 7, (game, _) =>
    {
        // The mill keeps the first builder busy, so the house needs another. The price of 150 has
        // to be tapped twice, in the offer and in the question that follows.
        game.Visit("WoodMill", BuildOrUpgrade).Tap("Upgrade").Visit("House1", BuildOrUpgrade).Tap("Upgrade").See("Hire for*").Settled().Tap("150")
            .See("Hire a second builder for*").Settled().Tap("150");
        game.Until(() => game.Structure("House1").IsUnderConstruction, "the hired one begins").See("Collect").Settled().Tap("Collect").Miss("Collect");

        // With two at work no third is for hire; Go leads to the speed-ups instead, of which there
        // are none.
        game.Visit("GoldMine", BuildOrUpgrade).Tap("Upgrade").See("We’re both at work*").Settled().Tap("Go").See("You have no speed-ups.");
    });

    /// Otherwise Enter would start the next battle.
    [Fact]
    public void Enter_presses_what_a_hand_points_at() => Play(day: 7, (game, _) =>
    {
        game.Host.Scene.Root.GetAll<Button>(includeInactive: false).Single(button => button.Object.Name == "Builders").PointingHand();
        game.Press(Key.Enter).See("Builder1");
    });

    /// <summary>
    /// The first value is the level expected in the end, the rest are the buttons tapped in turn.
    /// House 1 starts at 8, so 9 means finished early and 8 means given up.
    /// </summary>
    [Theory]
    [InlineData(9, "Speed up", "Quick use", "Use")]
    [InlineData(9, "Speed up", "Use", "Use", "OK")]
    [InlineData(9, "At once", "9*")]
    [InlineData(8, "Stop", "Confirm")]
    public void Work_can_be_ended_early(int level, params string[] buttons) => Play(day: 7, (game, player) =>
    {
        player.AddItemToInventory(PurchaseableItemTypes.ConstructionSpeedup, ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_HOUR, 9);
        var building = game.Structure("House1");
        Assert.Null(game.Tap("Builders").See("Builder1").Miss("NextMission").Press(Key.Escape).Miss("Builder1").Stack.TopScreen);
        // Tapping an idle builder has to open a screen with something to build.
        game.Settled().Tap("Builders").Tap("Builder1").Until(() => game.Stack.TopScreen != null, "be led to work");
        // The first visit starts the work, and the second opens the dialog again, now with the
        // buttons for ending it.
        game.Visit("House1", BuildOrUpgrade).Tap("Upgrade").Visit("House1", BuildOrUpgrade);

        foreach (var button in buttons) game.Tap(button).Host.Run(seconds: .5);

        Assert.Equal((level, false), (building.Level, building.IsUnderConstruction));
    });

    /// <summary>
    /// The first value is the question that must be open when the time runs out, the rest are the
    /// buttons that lead to it.
    /// </summary>
    [Theory]
    [InlineData("Quick use", "Speed up")]
    [InlineData("Use", "Speed up", "Quick use")]
    [InlineData("OK", "Speed up", "Use")]
    [InlineData("Bring House*", "At once")]
    public void A_question_goes_when_the_building_is_finished_without_it(string question, params string[] buttons) => Play(day: 7, (game, player) =>
    {
        player.AddItemToInventory(PurchaseableItemTypes.ConstructionSpeedup, ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY, 1);
        var (building, diamonds) = (game.Structure("House1"), player.diamonds);
        game.Visit("House1", BuildOrUpgrade).Tap("Upgrade").Visit("House1", BuildOrUpgrade);
        foreach (var button in buttons) game.Tap(button).Settled();
        game.See(question);

        // One second more than is left, so the building is surely finished while the question is
        // open.
        game.Pass(TimeSpan.FromSeconds(building.SecondsUntilNextLevel + 1));

        game.Miss(question);
        Assert.Equal((9, diamonds), (building.Level, player.diamonds));
        // The one speed-up must still be there: a question that has become pointless may cost
        // neither items nor diamonds.
        Assert.Equal(1, player.itemAmount(PurchaseableItemTypes.ConstructionSpeedup, ConsumableItemSystem.ITEM_ID_CONSTRUCTION_SPEEDUP_1_DAY));
    });

    [Fact]
    public void Diamonds_are_asked_for_once_however_often_the_button_is_pressed() => Play(day: 7, (game, player) =>
    {
        var (building, skips) = (game.Structure("House1"), game.Kingdom.Get<ConstructionDiamondSkipService>());
        game.Visit("House1", BuildOrUpgrade).Tap("Upgrade").Open(() =>
        {
            // Asks twice before the first question can be answered, as quick presses would.
            skips.RequestSkipRunningConstruction(building);
            skips.RequestSkipRunningConstruction(building);
            return Task.CompletedTask;
        });
        // Worked out before paying, because the cost belongs to the work that is still running.
        var left = player.diamonds - building.InstantBuildDiamondsCost;
        game.See("Bring House*").Settled().Tap($"{building.InstantBuildDiamondsCost}").Settled();

        // The empty stack shows that the second request has left no question behind.
        Assert.Equal((9, left, true), (building.Level, player.diamonds, game.Stack.IsEmpty));
    });

    [Fact]
    public void Work_that_ends_while_giving_it_up_is_asked_about_pays_nothing_back() => Play(day: 7, (game, player) =>
    {
        game.Visit("House1", BuildOrUpgrade).Tap("Upgrade").Visit("House1", BuildOrUpgrade).Tap("Stop").See("Confirm").Pass(TimeSpan.FromDays(1));
        // Read after the day has passed, so that income from that day isn't taken for a refund.
        var gold = player.gold;
        game.Settled().Tap("Confirm").See("OK");

        Assert.Equal((9, gold), (game.Structure("House1").Level, player.gold));
    });

    /// <summary>
    /// House 2 carries the hammer and the wood mill the arrow. Both must go when gold or wood is
    /// used up, and return when the same amount is given back.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Hammer_and_arrow_follow_the_purse(bool isGold) => Play(day: 1, (game, player) =>
    {
        var goods = isGold ? KingdomResourceExtensions.Gold((int)player.gold) : KingdomResourceExtensions.Wood(player.WoodAmount);
        var views = game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).ToDictionary(view => view.StructureId, view => view.Overlay);
        Assert.Equal((true, true), Signs());

        if (isGold) player.SpendGold(goods.amount, "Test");
        else player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, goods.itemId, goods.amount);
        Assert.Equal((false, false), Signs());

        player.CollectReward(goods, new("Test"));
        Assert.Equal((true, true), Signs());

        (bool Hammer, bool Arrow) Signs()
        {
            // The signs follow the purse with some delay, so they are read after the screen has
            // settled.
            game.Settled();
            return (views["House2"].Bubble.Object.IsActive, views["WoodMill"].UpgradeIcon.Object.IsActive);
        }
    });

    [Fact]
    public void Heroes_put_to_work_make_a_mine_give_more() => Play(day: 7, (game, _) =>
    {
        var mine = (IProducingStructureManager)game.Structure("GoldMine");
        game.Visit("GoldMine").Tap("Workers").Tap("Edit").See("Done").Settled().Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").SavePicture("Workers-Chosen");
        game.Tap("Done").See("At full speed*").SavePicture("Workers");

        Assert.Equal((2, ProductionState.Optimal), (mine.AssignedTeam.Count, mine.ProductionState));
        game.See($"At full speed: {mine.Level}/{mine.Level}").Tap("Production");
        // Stops when a quarter of the round is left. With a round of 400 seconds and 390 to go,
        // 290 pass and 100 remain, which is 75 percent.
        game.Pass(TimeSpan.FromSeconds(mine.SecondsUntilNextPayout - mine.ProductionTimeInSeconds / 4));
        game.See("75.*").SavePicture("Mine-Percentage");

        // The padlock of an assigned hero opens the place where he works.
        game.Press(Key.Escape).OpenCard(mine.AssignedTeam[0], CardViewMode.Editable);
        // EDIT has to lead away from the hero's card to the workers, so the card's Skills must be
        // gone.
        game.Tap("Padlock").Settled().Tap("EDIT").See("Workers").Miss("Skills");
    });

    [Fact]
    public void The_builders_panel_follows_a_workshop_from_its_first_stone() => Play(day: 7, (game, _) =>
    {
        var pit = game.Structure("DragonPit");
        // Sets the saved level to zero, which turns the finished pit into an empty site for this
        // test.
        game.Kingdom.Get<IEmpireManager>().GetStructureData(pit.Instance).level = 0;
        game.Tap("Builders").Tap("HatchDragonEggs").See("Needed").Settled().Tap("Build").Until(() => pit.IsUnderConstruction, "begin");
        // The same entry does something else at each stage: it led to the building site before,
        // merely closes the panel during the work, and opens the orders once the pit stands.
        game.Settled().Tap("Builders").Tap("HatchDragonEggs").Miss("HatchDragonEggs").Pass(TimeSpan.FromSeconds(pit.SecondsUntilNextLevel + 1));
        game.Until(() => pit.Level == 1, "be built").Settled().Tap("Builders").Tap("HatchDragonEggs").See("Order");
    });

    [Fact]
    public void The_fog_leaves_a_quarter_when_the_castle_rises() => Play(day: 7, (game, _) =>
    {
        var (castle, quarter) = (game.Structure("Castle"), game.Structure("House4"));
        var clouds = Clouds();
        // Lifts House 1 to the castle's level by hand, so that the castle can be upgraded at once
        // and doesn't send the player elsewhere first.
        game.Kingdom.Get<IEmpireManager>().GetStructureData(game.Structure("House1").Instance).level = castle.Level;

        game.Visit("Castle", BuildOrUpgrade).Tap("Upgrade").Pass(TimeSpan.FromDays(1));

        // Exactly one cloud may go; the others still cover quarters that aren't open.
        game.Until(() => Clouds() == clouds - 1, "the fog lifts").Visit("House4").SavePicture("Kingdom-NewQuarter");
        Assert.True(quarter.IsReadyToConstruct);

        int Clouds() => game.Host.Scene.Root.GetAll<EmpireZoneShroudView>(includeInactive: false).Count(fog => fog.canvasGroup.Object.IsActive);
    });

    /// <summary>
    /// The castle and the tower are visited in the narrowest and the widest window, where land is
    /// most likely to run out at one side.
    /// </summary>
    [Theory]
    [InlineData("Castle", Overview, Stage.MinAspect)]
    [InlineData("ValorTower", BuildOrUpgrade, Stage.MaxAspect)]
    public void Beyond_the_last_buildings_the_land_goes_on_to_the_edge_of_the_screen(string id, EmpireStructureDialogInfoViewMode mode, float aspect) => Play(day: 365, (game, _) =>
    {
        var screen = game.Host.Stage.Root;
        game.Host.Stage.Resize(aspect);
        game.Visit(id, mode).Settled();
        var land = game.Host.Scene.Root.GetAll<MultiResolutionGraphic>(includeInactive: false).Where(picture => picture.Object.Name is "Tile" or "Beyond").ToList();
        Assert.All([screen.Min, screen.Min + screen.Size], corner => Assert.Contains(land, piece =>
        {
            // Turns the screen's corner into a distance from the piece's lower corner. Clamping
            // leaves it alone if it lies within the piece: for a size of 100 × 100, (120, 40)
            // becomes (100, 40) and so lies outside.
            var place = piece.ToLocal(Vector2.Transform(corner, screen.World)) - piece.Object.Min;
            return Vector2.Clamp(place, Vector2.Zero, piece.Object.Size) == place;
        }));
    });

    [Theory]
    [InlineData(Stage.MinAspect)]
    [InlineData(16 / 9f)]
    public void After_a_lesson_in_a_house_the_castle_stands_where_it_was(float aspect) => Play(day: 7, (game, _) =>
    {
        var map = game.Shown<KingdomScreen>()!.map.pinchableScrollRect;
        var place = map.Position;
        game.Open(() => game.Kingdom.Get<TutorialTagService>().Find("house-Tavern")!.Focus(default));
        // Without this check the last one would prove nothing, as a map that had never moved would
        // pass it, too.
        Assert.NotEqual(place, map.Position);
        game.Tap("Tavern").Settled().Press(Key.Escape).Settled();
        Assert.Equal(place, map.Position);
    }, aspect: aspect);

    [Fact]
    public void In_a_narrower_window_the_castle_stays_in_sight() => Play(day: 7, (game, _) =>
    {
        var map = game.Shown<KingdomScreen>()!.map.pinchableScrollRect;
        game.Do(() => map.Position -= new Vector2(500, 0));
        // Gives the map time to take in the new position before the window changes.
        game.Host.Run(seconds: .1);
        game.Host.Stage.Resize(Stage.MinAspect);
        game.Host.Run(seconds: .3);
        // The middle of the anchor must stay at least 100 from either side, so it can't be just a
        // sliver at the edge.
        var (min, max) = map.ResizeAnchor!.PointBounds;
        Assert.InRange((min.X + max.X) / 2, 100, game.Host.Stage.Width - 100);
    }, aspect: 16 / 9f);

    [Fact]
    public void No_hero_strolls_twice_and_no_more_than_the_player_allows() => Play(day: 180, (game, _) =>
    {
        var street = game.Shown<EmpireWanderingCharactersManager>()!;
        game.See("Walker").Open(() =>
        {
            // Spawns until the street refuses another hero, so the checks below see it full.
            while (street.TrySpawnNextWanderingCharacter()) { }
            return Task.CompletedTask;
        });
        game.SavePicture("Kingdom-Grown");
        // More than ten are needed here, or the limit of 10 set below would have nobody to send
        // away.
        Assert.InRange(street.Walkers.Count, 11, int.MaxValue);
        Assert.Distinct(street.Walkers.Select(walker => walker.Character));

        game.Kingdom.Get<PlayerSettings>().Set(PlayerSettings.Walkers, 10);
        game.Host.Run(seconds: .1);
        Assert.InRange(street.Walkers.Count, 1, 10);
    });

    [Fact]
    public void The_street_is_empty_before_a_battle_is_loaded_and_fills_again_afterwards()
    {
        using var started = new StartedGame(disk: GrownPlayer.Disk(7));
        // The -1 stands until the signal arrives, so a signal that never came can't be mistaken
        // for an empty street.
        var (game, walkers) = (started.Game, -1);
        Sample.OpenKingdom(game);
        game.See("Walker");
        var street = game.Shown<EmpireWanderingCharactersManager>()!;
        // Counts at the moment the scene is requested; afterwards the street could be empty for
        // other reasons.
        started.Get<IProjectContextSignalBus>().Subscribe<LoadSceneRequestedSignal>(_ => walkers = street.Walkers.Count);

        var battle = new ShownBattle(started, _ => started.Order());
        Assert.Equal(0, walkers);
        battle.Services.Get<BattleEngine>().Retreat();
        battle.RunToEnd();
        game.Until(() => !game.Stack.IsEmpty, "the defeat");
        game.Stack.CloseAllScreens();
        game.See("Walker");
    }

    [Fact]
    public void A_hero_who_is_tapped_stops_and_then_walks_on() => Play(day: 7, (game, _) =>
    {
        var street = game.Shown<EmpireWanderingCharactersManager>()!;
        EmpireWanderingCharacter? greeting = null;
        // Notes which walker was really hit. It becomes null when the press lands on something
        // else, such as a building.
        game.Host.Touches.Pressed += handler => greeting = street.Walkers.FirstOrDefault(walker => walker.clickCollider == handler);
        // Bodies load later than the walkers appear, and the greeting needs the animation
        // sayHiOnce.
        game.See("Walker").Until(() => game.Host.Scene.Root.GetAll<HeroAnimations>(includeInactive: false).All(hero => hero.Animator.Has("sayHiOnce")), "have bodies");
        var place = default(Vector2);
        // Ends when a hit hero is still at the same place 0.2 seconds after the tap. A miss leaves
        // greeting null, which differs from any place, so another of the six tries follows.
        for (var tries = 0; tries < 6 && greeting?.Object.Position != place; tries++)
        {
            // a hero who walks away before the pointer is pressed or released isn't clicked, but perhaps the building behind him
            if (!game.Settled().Stack.IsEmpty) game.Press(Key.Escape).Until(() => game.Stack.IsEmpty, "leave").Settled();
            game.Tap("Walker");
            place = greeting?.Object.Position ?? place;
            game.Host.Run(seconds: .2);
        }

        Assert.Equal(place, greeting!.Object.Position);
        game.Until(() => greeting.Object.Position != place, "walk on");
    });

    /// <summary>
    /// Runs a journey on the save of the given day; KingdomGuestsTests uses it, too. The player is
    /// fetched inside the host's run and before the kingdom opens. The error check comes last, so
    /// it is reached when the journey itself has passed.
    /// </summary>
    internal static void Play(int day, Action<PlayedGame, IPlayer> journey, Action<Container>? bindings = null, IGameStaticDataContainer? content = null,
        float aspect = Stage.MinAspect)
    {
        using var started = new StartedGame(aspect, disk: GrownPlayer.Disk(day), bindings: bindings, content: content);
        var player = started.Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(started.Game);
        journey(started.Game, player);
        Assert.Empty(started.Game.Host.Errors);
    }
}
