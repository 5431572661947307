/*
 * Plays whole journeys through the workshops, from the order to the collected hero or gear, by
 * tapping what a player would tap. The constructor starts a game from a grown player's disk, logs
 * in and goes home. Helpers then fill the stores, focus a building, place an order and collect it,
 * and game time is moved on instead of waited for. Taps follow See and Settled, so that a button
 * is there and at rest before it is pressed. Dispose checks that the running game met no errors.
 */
using Engine.Input;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Characters;
using Game.Cloud;
using Game.Empire;
using Game.Empire.Buildings;
using Game.GetMore;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Players;
using Game.Tutorials;
using Game.Widgets.Maps;
using Game.Workshops;
using Game.Workshops.Jobs;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Empire;
using Tests.Heroes;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;
using static Game.Empire.EmpireStructureType;

namespace Tests.Workshops;

public sealed class WorkshopJourneyTests : IDisposable
{
    /// <summary>
    /// Outlives a single game: the one started second reads what the first has written here.
    /// </summary>
    readonly FakeDisk disk = GrownPlayer.Disk(30);
    StartedGame started;

    public WorkshopJourneyTests() => started = Enter();

    /// <summary>
    /// Read through started each time, so after a restart Game and Player mean the new game and not
    /// the disposed one.
    /// </summary>
    PlayedGame Game => started.Game;
    IPlayer Player => started.Player;

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void A_hand_leads_to_an_order_and_the_gear_is_worn_when_the_game_is_opened_again()
    {
        // The order has to be paid for, so the stores are filled before the hand leads to it.
        Stock();
        Focus(Forge, StructureGuidanceType.Forge, level: 2);
        // The hand moves on with each click: the first opens the house's screen, the second the
        // dialog, and the click after the loop starts the job.
        foreach (var next in new[] { "Order", "StartJob" })
        {
            FollowHand();
            Game.See(next).Settled();
        }
        FollowHand();
        Game.Until(() => At(Forge).RunningLevel == 2, "work");
        // Writing must be done before the game is disposed, or the next one could start without
        // the order.
        started.LetDiskFinish();
        started.Dispose();

        started = Enter();
        var gear = started.Get<IPlayerArtifactsManager>();
        // The serial ids from before the collection. The first piece that isn't among them is the
        // new one.
        var old = gear.Artifacts.Keys.ToHashSet();
        TakeFromBubble(Forge);
        var piece = gear.Artifacts.Values.First(piece => !old.Contains(piece.serialId));

        // A hero who wears nothing has the slot free, whatever type the piece turns out to be.
        Game.OpenCard(Player.AllCharacters.First(hero => hero.EquippedArtifacts.Count == 0), CardViewMode.Editable);
        Game.Tap("Artifacts").Settled().Tap($"{piece.artifactType}Slot").Settled();
        Game.Do(() => Game.Shown<ArtifactEquipDialogView>()!.ViewModel!.OnArtifactSelected(piece));
        Game.Tap("Equip").Until(() => piece.IsEquipped, "wear it");
    }

    [Fact]
    public void A_hand_leads_to_a_higher_house_once()
    {
        Focus(Forge, StructureGuidanceType.Upgrade);
        FollowHand();
        Game.See("Needed").Settled();
        Assert.NotNull(Game.Shown<TutorialHandObject>());

        Game.Press(Key.Escape).Settled();
        GoHome(Game);
        // Focuses the house with the same guidance again. The way is then walked by hand, and no
        // hand may show at its end.
        Focus(Forge, StructureGuidanceType.Upgrade);
        Game.Tap("Elsewhere").Miss("Floating1").Settled().Tap("Forge").Tap("Floating1").See("Needed").Settled();
        Assert.Null(Game.Shown<TutorialHandObject>());
    }

    [Fact]
    public void A_hand_leads_into_an_order_once()
    {
        Stock();
        Focus(Forge, StructureGuidanceType.Forge, level: 1);
        foreach (var next in new[] { "Order", "StartJob" })
        {
            FollowHand();
            Game.See(next).Settled();
        }
        Assert.NotNull(Game.Shown<TutorialHandObject>());

        // Escape closes the dialog and leaves the workshop open. When the dialog is opened a
        // second time, the hand must be gone.
        Game.Press(Key.Escape).Settled().Tap("Order").See("StartJob").Settled();
        Assert.Null(Game.Shown<TutorialHandObject>());
    }

    [Fact]
    public void An_order_tells_all_that_it_needs_also_when_the_gold_is_missing()
    {
        Focus(Forge);
        // Marks all gold as spent, so that the dialog opens for a player who can't pay.
        Game.Do(() => Player.data.goldSpent = Player.data.gold);
        Game.Tap("Floating0").See("Order").Settled().Tap("Order").See("StartJob").Settled();

        Assert.Equal(3, Game.Shown<WorkshopStartDialogView>()!.needs.Children.Count);
    }

    [Fact]
    public void A_house_in_which_somebody_works_can_still_be_hurried()
    {
        Order(Forge);
        GoHome(Game);
        // Writes a construction that ends in an hour straight into the building's data, because
        // the running order is to stay as it is.
        Game.Kingdom.Get<IEmpireManager>().GetStructureData(Game.Structure("Forge").Instance).construction =
            new() { completeAtRoundedTimestamp = GameClock.Current.Now.AddHours(1).toRoundedTimestamp(), targetLevel = Game.Structure("Forge").NextLevel };

        Focus(Forge);
        // Floating1 leads to the upgrade in other tests. It must be missing during construction,
        // while Floating2 offers to hurry.
        Game.Miss("Floating1").Tap("Floating2").See("Speed up");
    }

    [Fact]
    public void Escape_closes_what_a_house_offers_and_asks_nothing()
    {
        Focus(Forge);

        Assert.Null(Game.See("Floating0").Press(Key.Escape).Miss("Floating0").Stack.TopScreen);
    }

    [Fact]
    public void One_recruit_comes_at_once_for_diamonds_and_another_in_his_own_time()
    {
        Player.AddDiamonds(1000);
        var (heroes, diamonds) = (Player.AllCharacters.Count, Player.diamonds);
        Open(RecruitmentCenter).Tap("Order").See("StartJob").Settled();
        // The price is read from the button, as it is needed twice: as the name of the button that
        // confirms, and for the diamonds left at the end.
        var price = int.Parse(Game.Shown<WorkshopStartDialogView>()!.skipButton.PriceLabel.Text);
        Game.Tap("AtOnce").See("Finish at once?").Settled().Tap($"{price}").See("Collect").Settled().Tap("Collect").See("Order");
        Assert.Equal((heroes + 1, diamonds - price), (Player.AllCharacters.Count, Player.diamonds));

        Game.Settled().Tap("Order").See("StartJob").Settled().Tap("StartJob").Until(() => At(RecruitmentCenter).RunningLevel is not null, "work");
        // The second recruit waits for the clock, so together with the first there are two more
        // heroes than at the start.
        TakeFromBubble(RecruitmentCenter);
        Assert.Equal(heroes + 2, Player.AllCharacters.Count);
    }

    [Fact]
    public void An_egg_that_was_given_up_is_laid_again_and_nothing_else_hatches()
    {
        Order(DragonPit);
        var (gold, eggs) = (Player.gold, Player.data.DragonPitManagerData.PendingSummonRewardsPerLevel);
        // Single also checks that the order has drawn exactly one guest.
        var (level, guest) = eggs.Single();
        // Cancel at the second question leads back to the first and stops nothing. Only the second
        // round gives the order up.
        Game.Tap("Skip").See("Finish at once, or stop*").Settled().Tap("STOP").See("You get back all you paid.").Settled().Tap("Cancel").See("Finish at once, or stop*").Settled()
            .Tap("STOP").See("You get back all you paid.").Settled().Tap("STOP").Until(() => At(DragonPit).JobLevel is null, "stop");
        // gold was noted after the order was paid, so any refund makes it rise.
        Assert.True(Player.gold > gold);

        Game.Settled().Tap("Order").See("StartJob").Settled().Tap("StartJob").Until(() => At(DragonPit).RunningLevel == level, "begin anew");
        // The same object must still be there: giving up an egg must not draw another guest.
        Assert.Same(guest, eggs[level]);
        TakeFromBubble(DragonPit);
        // The guest may arrive as a hero or as shards, and either will do.
        Assert.True(Player.data.ShardsPerCharacterId.ContainsKey(guest.reward!.itemId) || Player.HasCharacterInArmy(guest.reward.itemId));
    }

    [Fact]
    public void Nobody_is_asked_whether_to_stop_what_has_ended()
    {
        Order(Forge);
        Game.Tap("Skip").See("Finish at once, or stop*").Settled().Tap("STOP").See("You get back all you paid.").Settled();

        // Moves the clock one second past the end of the job while the question is still open. It
        // must then close by itself and make room for Collect.
        Game.Pass(TimeSpan.FromSeconds(At(Forge).GetSecondsRemainingForLevel(At(Forge).JobLevel!.Value) + 1));

        Game.Miss("You get back all you paid.").See("Collect");
    }

    [Fact]
    public void Who_trains_rises_and_is_asked_before_he_fights()
    {
        var training = Game.Kingdom.Get<ITrainingGroundsManager>();
        Game.Tap("Builders").Settled().Tap("TrainingSlot").See("Choose hero").Settled().Tap("Action").Settled().Tap("AllHeroesCell#6").Until(() => training.GetSlotData(0).characterSerialId > 0, "begin");
        var hero = Player.GetCharacterBySerialId(training.GetSlotData(0).characterSerialId)!;
        var level = hero.Level;
        // Nine days of training, and yet one tap raises the hero by one level.
        Game.Pass(TimeSpan.FromDays(9));
        Game.Tap("Level up").Until(() => hero.Level == level + 1, "rise");

        GoHome(Game);
        started.OpenPartySelection();
        // The index counts from zero and the names of the cells from one, so index 5 is
        // AllHeroesCell#6.
        var index = Game.Host.Scene.Root.GetAll<AllHeroesCell>(includeInactive: false).ToList().FindIndex(cell => cell.Character == hero);
        Game.Settled().Tap($"AllHeroesCell#{index + 1}").See($"{hero.DisplayName} is training*").Settled().Tap("Remove").Until(() => !training.IsCharacterTraining(hero), "be free");

        GoHome(Game);
        Game.Tap("Builders").Settled().Tap("TrainingSlot").See("Choose hero").Settled();
        // Taking the hero out through the party selection must also empty his slot on this screen.
        Assert.False(Game.Shown<TrainingGroundsScreenView>()!.slotViews[0].heroHolder.Object.ActiveSelf);
    }

    [Fact]
    public void Who_looks_for_something_is_led_to_the_house_that_may_bring_it()
    {
        Assert.Equal((true, false), (Leads(GetMoreSourceType.Forge, 18), Leads(GetMoreSourceType.Forge, 23)));
        Assert.Equal((true, false), (Leads(GetMoreSourceType.Barracks, "pip"), Leads(GetMoreSourceType.Barracks, "rime")));
        // The barracks didn't offer this hero, so here the lead must come from another house.
        Assert.True(Leads(GetMoreSourceType.DragonPit, "rime"));

        bool Leads(GetMoreSourceType source, object wanted)
        {
            // A string is a hero's name and is turned into an id. Anything else is passed on as an
            // artifact set.
            var viewModel = Game.Kingdom.Get<GetMoreViewModelFactory>().Find(wanted is string name
                ? new(GetMoreType.SpecificCharacter, isInsufficientFunds: false, RealContent.IdOf(name))
                : new(GetMoreType.ArtifactSet, isInsufficientFunds: false, wanted))!;
            return Game.Kingdom.Get<GetMoreOptionsProvider>().FindRows(viewModel).Any(row => row.Type == source);
        }
    }

    Workshop At(EmpireStructureType building) => Game.Kingdom.Get<WorkshopRegistry>().Of(building);

    StartedGame Enter()
    {
        var game = new StartedGame(disk: disk);
        // Set before the kingdom opens, so that the request for a rating doesn't cover what the
        // tests look for.
        game.Game.Do(() => game.Player.data.didShowAskForRatingPopup = true);
        Sample.OpenKingdom(game.Game);
        var online = game.Get<IFirebaseManager>();
        game.Game.Do(() => online.AuthenticateAnonymously());
        // Login comes after the anonymous sign-in has been confirmed, which takes some frames.
        game.Game.Until(() => online.IsAuthenticated, "the server").Open(() => online.Login(game.Player));
        GoHome(game.Game);
        return game;
    }

    /// <summary>
    /// Stops at the button that orders. Order goes on from here and starts the job.
    /// </summary>
    PlayedGame Open(EmpireStructureType building)
    {
        Stock();
        Focus(building);
        return Game.Tap("Floating0").See("Order").Settled();
    }

    void Stock() => Player.AwardProducingResourceSilently(50_000, 50_000, 500_000);

    /// <summary>
    /// Asks for the house by the game's own signal. Without guidance no special hand is requested,
    /// and level is handed on as extra data.
    /// </summary>
    void Focus(EmpireStructureType building, StructureGuidanceType guidance = default, int? level = null)
    {
        Game.Do(() => Game.Kingdom.Get<IProjectContextSignalBus>().TryFire(
            new FocusOnStructureInstanceSignal(Game.Structure($"{building}").Instance, guidanceType: guidance, additionalGuidanceData: level)));
        Game.Settled();
    }

    /// <summary>
    /// Clicks the button that holds the hand, so it needs a hand on the screen and fails without
    /// one.
    /// </summary>
    void FollowHand() => Game.Do(() => Game.Shown<TutorialHandObject>()!.Object.GetInParents<Button>()!.Click());

    void Order(EmpireStructureType building) =>
        Open(building).Tap("Order").See("StartJob").Settled().Tap("StartJob").Until(() => At(building).RunningLevel is not null, "work").Settled();

    void TakeFromBubble(EmpireStructureType building)
    {
        // Needs a job in the house. One second more than what remains makes sure that it has
        // ended.
        Game.Pass(TimeSpan.FromSeconds(At(building).GetSecondsRemainingForLevel(At(building).JobLevel!.Value) + 1));
        GoHome(Game);
        var place = Game.Host.Scene.Root.GetAll<StructureView>(includeInactive: false).First(place => place.StructureId == $"{building}");
        // The bubble can be tapped only where it is in view, so the map first moves to the house.
        Game.Do(() => Game.Kingdom.Get<IProjectContextSignalBus>().TryFire(new FocusPinchableScrollRectSignal(place.button)));
        // The job is gone as soon as the bubble is taken, and the window with Collect comes after
        // that.
        Game.Settled().Tap($"{building}Bubble").Until(() => At(building).JobLevel is null, "take what came").See("Collect").Settled().SavePicture($"Workshop-{building}");
        Game.Tap("Collect").Settled();
    }

    /// Goes home, and waits until no popup has opened for a minute.
    static void GoHome(PlayedGame game)
    {
        do
        {
            game.Do(() =>
            {
                // Renewed in each round, so that the pause between popups starts from now.
                game.Player.data.lastPopupTime = GameClock.Current.Now.toRoundedTimestamp();
                game.Stack.CloseAllScreens();
            });
            // A popup may already be on its way. It gets a second to appear, and if it does, the
            // loop closes it too.
            game.Host.Run(seconds: 1);
            game.Until(() => !game.Stack.IsScreenAboutToShow, "see what is on its way");
        }
        while (game.Stack.TopScreen is not null);
    }
}
