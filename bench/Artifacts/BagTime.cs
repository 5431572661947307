/*
 * Times the artifact dialog of a headless game whose player owns a full inventory. The constructor
 * starts a grown kingdom, adds a hero, loads the scene and fills the bag; Print then runs Open,
 * Sift and Browse on the same game. Their order matters: Open leaves the dialog on the screen
 * stack, and the other two work on it.
 */
using Engine.Platform;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Artifacts.Picking;
using Game.Characters;
using Game.Saves;
using Game.Screens;
using Game.Screens.Routing;
using Game.Shell;
using Game.StaticData;
using Infrastructure.Wiring;
using static SceneTime;

/// Measures the inventory with the maximum number of artifacts: how quickly it opens, filters and scrolls. Frames are measured without rendering.
sealed class BagTime
{
    const int Pieces = 2400, Rounds = 40, Frames = 600;
    readonly HeadlessHost game = new();
    readonly Container kingdom;
    readonly ICharacter hero;

    /// <summary>
    /// The hero joins the player before the kingdom scene loads, and Fill comes last because it
    /// takes its services from that scene's container.
    /// </summary>
    BagTime()
    {
        var (services, player) = GrownKingdom.Begin(game);
        hero = services.Get<ICharacterFactory>().CreateWithBaseInitials(DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.First(kind => kind.CharClass == "aldric").id, player);
        player.AddCharacterToPlayer(hero, muteEvent: true);
        kingdom = game.Run(() => services.Get<IGameSceneManager>().LoadKingdomScene())!;
        Fill();
    }

    ArtifactPickerViewModel Picker => kingdom.Get<ArtifactPickerViewModel>();

    [Benchmark("artifacts bag", "measures how quickly an inventory of 2,400 artifacts opens, filters and scrolls")]
    public static void Print()
    {
        var bag = new BagTime();
        bag.Open();
        bag.Sift();
        bag.Browse();
    }

    /// <summary>
    /// Adds random artifacts until the number of unequipped ones reaches Pieces, so any that the
    /// player already has count too. The fixed seed repeats the same choices of set, type, rank 1
    /// to 6 and 0 to 4 extra modifiers. One transaction spans all additions and ends with the
    /// method.
    /// </summary>
    void Fill()
    {
        var (artifacts, random) = (kingdom.Get<IPlayerArtifactsManager>(), new Random(1));
        var sets = kingdom.Get<IArtifactDataProvider>().AllArtifactSets;
        using var transaction = kingdom.Get<ISaveGameService>().BeginTransaction();
        while (artifacts.UnequippedArtifactsCount < Pieces)
            artifacts.AddArtifactToPlayer(artifacts.CreateNewArtifact(sets[random.Next(sets.Count)].Id, (ArtifactType)random.Next(6), random.Next(1, 7), random.Next(5)), new("Bench"));
    }

    /// <summary>
    /// Closing the previous dialog and the frame after it stay outside the timed part. The first
    /// opening also loads pictures, so it is printed separately; the median hardly feels it among
    /// 40 rounds.
    /// </summary>
    void Open()
    {
        var times = Enumerable.Range(0, Rounds).Select(_ =>
        {
            kingdom.Get<IScreensStackManager>().CloseAllScreens();
            DrawingTime.Step(game);
            return Time(() =>
            {
                game.Run(() => kingdom.Get<IRoute<ShowArtifactEquipDialogSignal>>().Open(new(ArtifactType.Weapon, hero)));
                DrawingTime.Step(game);
            });
        }).ToList();
        Console.WriteLine($"milliseconds to open the dialog: {Median(times):0.0}, the first time with its pictures {times[0]:0}");
    }

    /// <summary>
    /// Rounds alternate between rank 6 and null, so each one changes the filter. As Rounds is even,
    /// the last one passes null, and Browse gets the unfiltered list.
    /// </summary>
    void Sift()
    {
        var times = Enumerable.Range(0, Rounds).Select(round => Time(() =>
        {
            Picker.OnFilterButtonClicked(ArtifactPickerViewModel.FilterType.Rank, round % 2 == 0 ? 6 : null);
            DrawingTime.Step(game);
        })).ToList();
        Console.WriteLine($"milliseconds to sift and show them: {Median(times):0.0}, the longest {times.Max():0.0}");
    }

    void Browse()
    {
        // The cast needs the equip dialog on top of the stack, and Single needs exactly one picker
        // in it.
        var list = ((ArtifactEquipDialogView)kingdom.Get<IScreensStackManager>().TopScreen!).Object.GetAll<ArtifactPickerView>(includeInactive: true).Single().smartScroll;
        // The result of this first pass is dropped on purpose: it draws the pictures, so that the
        // second pass measures scrolling alone.
        Roll(game, list.ScrollRect, share: 1, Frames);
        var (frames, bytes) = Roll(game, list.ScrollRect, share: 1, Frames);
        // A share of 0 moves nothing, so these bytes show what the measuring costs and can be set
        // against the bytes of scrolling.
        Console.WriteLine($"standing still, with what the measuring itself leaves: {Roll(game, list.ScrollRect, share: 0, Frames).Bytes / Frames} bytes a frame");
        Console.WriteLine($"scrolling through all, once their pictures are drawn: {Median(frames):0.00} ms a frame, the longest {frames.Max():0.0}; {bytes / Frames} bytes a frame");
    }
}
