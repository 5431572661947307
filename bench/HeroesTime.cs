/*
 * Measures the screens for heroes with an army of 500 in a headless game. The constructor fills
 * the player's army and then loads the kingdom, which the instance methods share together with the
 * host. Print opens the party selection, turns hero cards, counts ratings and finally scrolls and
 * sorts the list. Clearing old screens happens outside the clock, and an opening is timed through
 * the first frame after it. CountRatings uses a simulated sky of its own instead of this army.
 */
using Engine.Platform;
using Game.Battles.Starts;
using Game.Characters;
using Game.Characters.Growth;
using Game.Completion.Actions;
using Game.Heroes.Army;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.PartySelection;
using Game.Players;
using Game.Ratings;
using Game.Screens;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Wiring;
using Tests.Cloud;
using static SceneTime;

/// Measures how quickly a large army can be filtered, sorted, scrolled and selected from. Frames are measured without rendering.
sealed class HeroesTime
{
    const int Heroes = 500, Rounds = 40, Frames = 600;
    readonly HeadlessHost game = new();
    readonly Container kingdom;

    HeroesTime()
    {
        var (services, player) = GrownKingdom.Begin(game);
        var kinds = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(kind => kind.type == CharacterTypes.CharacterTypeHero).ToArray();
        // A fixed seed creates the same army in each run, which keeps the figures comparable.
        // Adding, removing or reordering calls to random changes the army.
        var random = new Random(1);
        for (var i = 0; i < Heroes; i++)
        {
            // The upper bound is exclusive, so ranks run from 1 to 6.
            var rank = random.Next(1, 7);
            var levels = CharacterProgressionConfig.GetRankConfig(rank, isDragon: false);
            // Kinds are taken in turn, so they are spread evenly. The level stays below MaxLevel
            // because the bound is exclusive, and the last random number is from 0 to rank - 1:
            // for rank 3 it is 0, 1 or 2.
            player.AddCharacterToPlayer(services.Get<ICharacterFactory>().CreateCharacter(
                kinds[i % kinds.Length].id, random.Next(levels.BaseLevel, levels.MaxLevel), player, rank, random.Next(rank), shouldCacheStats: false), muteEvent: true);
        }
        // Loaded only after the army is complete, so the kingdom starts with all heroes.
        kingdom = game.Run(() => services.Get<IGameSceneManager>().LoadKingdomScene())!;
    }

    [Benchmark("heroes", "measures sorting, scrolling and selecting from 500 heroes, and switching between their cards")]
    public static void Print()
    {
        var army = new HeroesTime();
        army.ChooseParty();
        army.TurnCards();
        CountRatings();
        army.Browse();
    }

    void ChooseParty()
    {
        // Closing the old screens and drawing that frame come before the clock. The timed part
        // covers the battle info, the view model, the opening and one frame.
        var times = Enumerable.Range(0, Rounds).Select(_ =>
        {
            kingdom.Get<IScreensStackManager>().CloseAllScreens();
            DrawingTime.Step(game);
            return Time(() =>
            {
                var battle = kingdom.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("bench", "bench", forceDragonsSupport: false);
                var party = kingdom.Get<PartySelectionViewModel.Factory>().Create(battle, StageBattleStageFlowBottomActionsViewModel.Continue());
                game.Run(() => kingdom.Get<PartySelectionUIController>().Open(new(party)));
                DrawingTime.Step(game);
            });
        }).ToList();
        Console.WriteLine($"milliseconds to open the party selection: {Median(times):0.0}, the first time with its pictures {times[0]:0}");
    }

    /// <summary>
    /// Measures two things: opening the card of the first hero, and then moving from hero to hero
    /// within the open card.
    /// </summary>
    void TurnCards()
    {
        var (heroes, stack) = (kingdom.Get<ILocalPlayerProvider>().LocalPlayer!.AllCharacters, kingdom.Get<IScreensStackManager>());
        var times = Enumerable.Range(0, Rounds).Select(round =>
        {
            stack.CloseAllScreens();
            DrawingTime.Step(game);
            return Time(() =>
            {
                var card = kingdom.Get<HeroCardViewModel.Factory>().Create(heroes[0], heroes, CardViewMode.Editable);
                game.Run(() => kingdom.Get<HeroCardUIController>().Show(new(), state: card));
                DrawingTime.Step(game);
            });
        }).ToList();
        Console.WriteLine($"milliseconds to open the card: {Median(times):0.0}, the first time with its pictures {times[0]:0}");

        game.Scene.Pictures.WaitsForSprites = false;                    // as in the game's window, where frames never wait for pictures
        // The last round above leaves its card open, and the turns below are made on it.
        var view = (HeroCardView)stack.TopScreen!;
        // A turn lasts from the click until the avatar on the pedestal is the character of the
        // view model, which can take several frames. Only the longest frame is kept: 6, 21 and 9
        // ms give 21.
        var longest = Enumerable.Range(0, Rounds).Select(_ =>
        {
            var frame = Time(() =>
            {
                game.Scene.Loop.Post(_ => view.nextCharacter.Click(), null);
                DrawingTime.Step(game);
            });
            while (view.pedestal.characterAvatar.Character != view.ViewModel!.Character) frame = Math.Max(frame, Time(() => DrawingTime.Step(game)));
            return frame;
        }).ToList();
        // The median describes a usual turn, the maximum the worst one of all rounds.
        Console.WriteLine($"the longest frame until the next hero stands: {Median(longest):0.0} ms, of all {Rounds} turns {longest.Max():0.0}");
        // Restored because Browse runs later on the same host.
        game.Scene.Pictures.WaitsForSprites = true;
        stack.CloseAllScreens();
    }

    /// Measures client and server together, from the call to the displayed numbers.
    static void CountRatings()
    {
        // This world is separate from the kingdom above, so the number of heroes printed is that
        // of its scores, not 500.
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var times = Enumerable.Range(0, Rounds).Select(_ => Time(() => device.Run(() => device.Get<IHeroRatingsBackendServices>().GetAllCharactersRatingsCount(default))));
        Console.WriteLine($"milliseconds for the rating counts of {sky.Scores.Count} heroes: {Median(times):0.0}");
    }

    void Browse()
    {
        game.Run(() => kingdom.Get<HeroesScreenUIController>().Open(null));
        var grid = ((HeroesScreen)kingdom.Get<IScreensStackManager>().TopScreen!).allHeroesVisuals;
        // The result of this first pass is dropped. It gets the pictures drawn, so that the next
        // pass measures the scrolling alone.
        Roll(game, grid.SmartScroll.ScrollRect, share: 1, Frames);
        var (frames, bytes) = Roll(game, grid.SmartScroll.ScrollRect, share: 1, Frames);
        // With share 0 the list doesn't move. The bytes still counted are a baseline to compare
        // with those of scrolling.
        Console.WriteLine($"standing still, with what the measuring itself leaves: {Roll(game, grid.SmartScroll.ScrollRect, share: 0, Frames).Bytes / Frames} bytes a frame");
        Console.WriteLine($"scrolling through all, once their pictures are drawn: {Median(frames):0.00} ms a frame, the longest {frames.Max():0.0}; {bytes / Frames} bytes a frame");

        // Sorting method and filter are set before the clock starts, so the rounds below time only
        // a change of order.
        grid.Filter.SetSortingMethod(HeroSortOption.Power.Key);
        grid.Filter.Select(HeroFilterType.CharacterAssignment, CharacterAssignmentType.NotAssigned);
        var times = Enumerable.Range(0, Rounds).Select(round => Time(() =>
        {
            // Even rounds sort ascending and odd ones descending, so each round after the first
            // reverses the order instead of asking for the same one again.
            grid.Filter.SelectAscendingOrder(round % 2 == 0);
            DrawingTime.Step(game);
        })).ToList();
        var all = grid.PresentedCharacters.ToList();
        // The earlier times only set the number of repetitions here; their values are ignored.
        // Each repetition computes the power of all presented heroes, to show how much of the
        // sorting time it may explain.
        Console.WriteLine($"of the next figure, their power takes {Median(times.Select(_ => Time(() => all.ForEach(hero => hero.PrecalculatePower())))):0.0}");
        Console.WriteLine($"milliseconds to sort and show {grid.PresentedCharacters.Count} heroes: {Median(times):0.0}");
    }
}
