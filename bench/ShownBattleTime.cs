using System.Diagnostics;
using Engine.Platform;
using Game.Battles;
using Game.Battles.Hud;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Shell;
using Game.Shell.Navigation;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Wiring;
using SkiaSharp;

/// Measures the frames of a real battle with its scene, at the speed of a window: five against five, with two dragons.
sealed class ShownBattleTime
{
    const int StillFrames = 400;
    const double FrameMilliseconds = 1000 / 60.0;
    const string Scheduler = "/proc/thread-self/schedstat";
    static readonly string[] party = ["aldric", "lioba", "robin", "morwen", "vesper"];

    readonly HeadlessHost game;
    readonly Container services;
    readonly PlayerBattleConfig preferences;
    BattleInfo battle = null!;

    ShownBattleTime(HeadlessHost game)
    {
        this.game = game;
        (services, _) = GrownKingdom.Begin(game);
        game.Scene.Pictures.WaitsForSprites = false;
        preferences = services.Get<IBattlePreferencesProvider>().GetForConfigId("bench")!;
    }

    bool IsCovered => services.Get<ILoadingProgressOverlay>().IsDisplaying();
    Container Battle => services.Get<ISceneNavigationService>().GetLoadedSceneContainer(IGameSceneManager.BATTLE_SCENE)!;

    /// Returns the median time of a frame in milliseconds.
    public static double Print(HeadlessHost game) => new ShownBattleTime(game).Measure();

    /// Runs the first frames of an automatic battle. The caller draws them.
    public static void Watch(HeadlessHost game, int frames, Action drawFrame)
    {
        using var randomScope = GameRandom.ScopedOverride(seed: 1);
        var shown = new ShownBattleTime(game);
        shown.preferences.isAutoBattleEnabled = true;
        shown.Enter("CampaignStage-E02-S09");
        for (var i = 0; i < frames; i++) drawFrame();
    }

    double Measure()
    {
        using var randomScope = GameRandom.ScopedOverride(seed: 1);
        preferences.isAutoBattleEnabled = true;
        Console.WriteLine($"the first battle opens in {Enter("CampaignStage-E02-S09"):0} ms");
        Tell("the first battle", Fight());
        Console.WriteLine($"from \"next\" to the first hero walking: {Enter("CampaignStage-E02-S10"):0} ms");
        var frames = Fight();
        Tell("full battle", frames);

        preferences.isAutoBattleEnabled = false;
        Enter("CampaignStage-E02-S11");
        ShowGarbage();
        foreach (var error in game.Errors) Console.Error.WriteLine(error);
        return frames[frames.Length / 2];
    }

    double Enter(string stageId)
    {
        var (characters, known) = (services.Get<ICharacterFactory>(), DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas);
        var stage = DataLoader.gamesStaticData.Campaign.Stages[stageId];
        var dragons = known.Where(data => data.IsDragon).Take(2).Select(data => characters.CreateWithBaseInitials(data.id, null)).ToArray();
        var heroes = party.Select(name => characters.CreateCharacter(known.First(data => data.CharClass == name).id, 14, null, 2, 0, false)).ToArray();
        for (var i = 0; i < heroes.Length; i++) heroes[i].Position = i;

        var clock = Stopwatch.StartNew();
        battle = services.Get<IBattleInfoCreator>().CreateBattleInfo(new(stage, SagaDifficulty.Normal)
        {
            battleConfigKey = preferences.key,
            battleTitle = stage.TitleLocalized,
            playerPartyOverride = heroes,
            playerDragonOverride = dragons[0],
            enemyDragon = dragons[1],
        });
        services.Get<IBattleStarter>().StartBattle(battle);
        while (IsCovered) Step();
        return clock.Elapsed.TotalMilliseconds;
    }

    /// Returns the times of all frames of the battle, the longest last. Later frames aren't measured, since the result waits for the player.
    double[] Fight()
    {
        var frames = new List<double>();
        while (battle.result == BattleInfoResult.NotSet) frames.Add(Step());
        game.Run(seconds: 10);
        return [.. frames.Order()];
    }

    static void Tell(string what, double[] frames) => Console.WriteLine(
        $"{what}: {frames[frames.Length / 2]:0.00} ms a frame, {frames[frames.Length * 99 / 100]:0.0} at the 99th percentile, the longest {frames[^1]:0.0}; " +
        $"{frames.Count(time => time > 33)} of {frames.Length} over 33 ms");

    /// Measures the garbage of frames while the battle waits for the player.
    void ShowGarbage()
    {
        while (Battle.Get<BattleUIState>().HighlightPerTile.Count == 0) Step();
        for (var i = 0; i < StillFrames; i++) Step();
        using var nothing = new SKNoDrawCanvas((int)game.Stage.WindowBounds.Width, (int)game.Stage.Height);       // recording the drawing would create garbage itself
        nothing.Translate(-game.Stage.WindowBounds.Left, 0);
        var (collections, bytes) = (GC.CollectionCount(0), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < StillFrames; i++)
        {
            game.Run(seconds: 1 / 60.0);
            game.Stage.Draw(nothing);
        }
        Console.WriteLine($"while nothing new appears: {GC.CollectionCount(0) - collections} collections in {StillFrames} frames, " +
            $"{(GC.GetAllocatedBytesForCurrentThread() - bytes) / StillFrames} bytes a frame");
    }

    /// Runs a frame. While the battle waits for the player, or other threads draw pictures, it lasts as long as in a window.
    double Step()
    {
        var start = Stopwatch.GetTimestamp();
        var own = OwnTime(() => DrawingTime.Step(game));
        var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (taken < FrameMilliseconds && (IsCovered || game.Scene.Pictures.Unfinished.Length > 0)) Thread.Sleep((int)(FrameMilliseconds - taken));
        return own;
    }

    /// Measures the elapsed time, without the time in which this thread waited for a core.
    internal static double OwnTime(Action action)
    {
        var waited = MillisecondsInLine();
        var taken = SceneTime.Time(action);
        return Math.Max(0, taken - (MillisecondsInLine() - waited));
    }

    /// How long this thread has waited for a core that other programs used.
    internal static double MillisecondsInLine() => File.Exists(Scheduler) ? long.Parse(File.ReadAllText(Scheduler).Split(' ')[1]) / 1e6 : 0;
}
