using System.Diagnostics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Input;
using Engine.Platform;
using Game.Arena.Attack;
using Game.Battles.Preview;
using Game.Kit;
using Game.LiveEvents.Panel;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Shell.Start;
using Game.Tutorials;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Tests.Infrastructure;
using Tests.Players;
using Tests.Shell;
using Tests.Years;

/// Plays one session by random actions. It reports errors, and places from which no way leads home.
sealed partial class Monkey : IDisposable
{
    public const string FaultMark = "fault: ", StepMark = "step ";
    public const int TrailLength = 12;

    /// In seconds of game time. Calls to the backend time out after 60.
    const double LongestLock = 20, LongestWaiting = 90;

    /// The prefix of logged errors. They aren't reported while the backend is unreachable.
    const string Logged = "Logged";

    /// Errors about which the player is informed by a dialog: inviting somebody twice, and accepting an invitation while being in a guild.
    static readonly string[] toldRefusals = ["(512) (0) guilds-sendInvite()", "(504) (0) guilds-joinViaInvite()"];

    const int ClicksBetweenVisitsHome = 40, LongestBattle = 200;

    /// The limits for the way home: steps in total, steps outside of battles and tutorials, steps in which it still prefers unknown elements, and steps on the
    /// same screen. A start without the backend needs 50 of the last ones.
    const int MaxSteps = 600, MostStepsHome = 150, StepsOfCuriosity = 20, MostStepsOnAScreen = 100;

    const float PixelsPerUnit = .2f, PixelsPerUnitSeen = .4f;

    static readonly TimeSpan longestRealWait = TimeSpan.FromSeconds(30);
    static readonly int[] ages = [0, 7, 30, 180];
    readonly int seed;
    readonly Random random;
    readonly Witness witness = new();
    readonly FixedClock clock = new();
    readonly Computer computer = new();
    readonly Queue<string> trail = [];
    readonly DeadButtons deadButtons = new();
    readonly Travels travels = new();
    Purse? currencyPanel;
    bool isNew;
    int clicks, pictures;

    public Monkey(int seed)
    {
        (this.seed, random) = (seed, new(seed));
        aspect = AnyAspect();
        clock.Now = new DateTime(2026, 2, 1, 12, 0, 0).AddDays(random.Next(365));      // each season has its own events
        BugsnagWrapper.Start(witness);
        VududuzLogger.SetLogFormatter(new ErrorsOnly(witness));
        var age = ages[seed % ages.Length];
        isNew = age == 0;
        if (age > 0) computer.Disk = GrownPlayer.Disk(age, clock.Now);
        witness.TakeErrors();                                     // errors from creating the player aren't the game's
        TaskScheduler.UnobservedTaskException += (_, e) => witness.Report("Nobody has awaited this", $"{e.Exception}");
        Console.WriteLine($"seed {seed}: {(age == 0 ? "a new game" : $"the player of day {age}")}, in a window of {aspect:0.00}");
    }

    HeadlessHost Host => computer.Game.Host;
    IScreensStackManager Stack => computer.Game.Stack;

    /// False if a dialog above the loading screen waits for an answer.
    bool IsLoading => (computer.Get<ILoadingProgressOverlay>().IsDisplaying() || computer.Get<ISceneNavigationService>().IsLoadingInProgress()) && Stack.TopScreen is not CharacterAlertDialog;

    /// True while the game waits for the disk or for pictures. They need real time, which can be many seconds of game time on a busy machine.
    bool IsMachineBusy => IsLoading || !computer.Get<ISaveGameService>().IsAllWritten;

    /// At the beginning of the game, the first land counts as home.
    bool IsHome => computer.Get<Scenes>() is { Main.Name: IGameSceneManager.EMPIRE_SCENE or IGameSceneManager.EXPLORE_SCENE } scenes && scenes.Find(IGameSceneManager.BATTLE_SCENE) is null
        && Stack is { IsEmpty: true, IsScreenAboutToShow: false } && !IsLoading && !Host.Touches.IsLocked && !computer.Get<ITutorialService>().IsTutorialPlaying;

    /// True while the game connects to the backend, at the start or in a dialog. This can take a minute if the backend is silent.
    bool IsConnecting => Stack.TopScreen is CharacterAlertDialog { AcceptButton.IsLoading: true } || Host.Scene.Root.GetAll<StartupSignInMenu>(includeInactive: false).Any(menu => menu.loadingText.IsOn);

    /// The preview of abilities has no way home.
    bool IsInPreview => computer.Get<Scenes>().Main?.Name == AbilityTestScene.Name;

    bool IsInLand => computer.Get<Scenes>().Find(IGameSceneManager.EXPLORE_SCENE) is not null;

    string Place => $"{computer.Get<Scenes>().Active?.Name}{string.Concat(Enumerable.Range(0, Stack.ScreenCount).Select(index => $" > {Stack.GetScreenAt(index).Name}"))}";

    /// The name of the last picture, for reports about sessions that hang or crash.
    public static string LastSight(int seed) => $"Monkey-{seed}-last";

    public void Play(int count)
    {
        Start();
        GoHome();
        for (var deeds = 1; clicks < count; deeds++)
        {
            clicks++;
            Act();
            Rest();
            Judge();
            if (deeds % ClicksBetweenVisitsHome != 0) continue;
            Console.WriteLine($"{clicks} clicks, on {clock.Now:yyyy-MM-dd HH:mm}, {GC.GetTotalMemory(false) >> 20} MB");
            if (Board is not null && random.Next(4) > 0 || !GoHome()) continue;      // most battles are fought to their end
            CountPurse();
            if (hasChangedSeats && !IsInLand)
            {
                hasChangedSeats = false;
                Note("connect");
                ConnectToCloud(computer.Get<Scenes>().Main!.Services!).Forget();
            }
            if (isNew && random.Next(4) == 0) WinUnseen();
            Meddle();
        }
        travels.TellDeeds();
    }

    public void Dispose()
    {
        currencyPanel?.Dispose();
        computer.Dispose();
    }

    /// Starts the game, or the preview of all abilities instead.
    void Start(bool isPreview = false)
    {
        computer.Disk = computer.Disk.Copy();                     // discards what would only matter after a power failure
        if (isPreview) computer.StartOnly(AbilityTestScene.Name, OpenSettings);
        else computer.Start(OpenSettings, hasPrologue: true);
        Host.Stage.Resize(aspect);
    }

    /// Waits after an action, usually long enough to see its result.
    void Rest()
    {
        Run(random.Next(4) == 0 ? 1 / 60.0 : random.NextDouble() * .8);
        if (random.Next(5) > 0) Settle();
        if (random.Next(10) == 0) Draw();
        if (random.Next(20) == 0) AwaitAnswers();
        if (Host.Application.IsQuitting) Restart(isKilled: false);
    }

    /// Runs the game at 30 frames per second, since fewer frames take less time.
    void Run(double seconds)
    {
        const double Frame = 1 / 30.0;
        for (var frames = Math.Ceiling(seconds / Frame); frames > 0; frames--)
        {
            played += Frame;
            clock.Now += TimeSpan.FromSeconds(Frame);
            Host.Scene.Loop.Step((float)Frame);
            WatchPurse();
        }
    }

    void Draw()
    {
        using var picture = Host.Picture(PixelsPerUnitSeen);
        Tests.Picture.Save(picture, LastSight(seed));
    }

    /// Waits until input is possible. Returns false if this takes too long in both game time and real time, since pictures are drawn by other threads.
    bool Settle()
    {
        var watch = Stopwatch.StartNew();
        for (double locked = 0, loading = 0; !Host.Application.IsQuitting; Run(.05))
            if (IsLoading)
            {
                Thread.Sleep(1);
                if ((loading += .05) > LongestWaiting && watch.Elapsed > longestRealWait) return GiveUp("it loads without end");
            }
            else if (!Host.Touches.IsLocked) return true;
            else
            {
                if (locked > 1) Thread.Sleep(1);
                if ((locked += .05) > LongestLock && watch.Elapsed > longestRealWait) return GiveUp("input stays locked");
            }
        return true;
    }

    /// Waits until all loading indicators disappear, and reports those that don't. If the backend is silent, the player may have to wait once, but not
    /// repeatedly, except when he retries in the arena.
    void AwaitAnswers()
    {
        var watch = Stopwatch.StartNew();
        for (var start = played; FindWaiting() is { } waiting && !Host.Application.IsQuitting; Run(1))
        {
            if (computer.Line.IsSilent && !IsMachineBusy && waiting.GetInParents<AttackTabView>() is not { retryButton.IsLoading: true }) waited++;
            if (Math.Max(played - start, waited) <= LongestWaiting) continue;
            if (waited <= LongestWaiting && watch.Elapsed < longestRealWait)
            {
                Thread.Sleep(1);                                  // other threads draw pictures
                continue;
            }
            Report($"{waiting.Parent?.Name}/{waiting.Name} {(played - start > LongestWaiting ? "waits without end" : "is one of too many waits")}");
            waited = 0;
            return;
        }
    }

    /// Finds a visible loading indicator. Those behind a dialog don't count, and neither do events that retry until there is a connection, since the player can
    /// leave them.
    SceneObject? FindWaiting() => Host.Scene.Root.GetAll<LoadingSpinner>(includeInactive: false)
        .FirstOrDefault(waiting => waiting.IsOn && waiting.Object.GetInParents<OfflineWarningView>() is null && !IsCovered(waiting.Object))?.Object;

    bool IsCovered(SceneObject thing) => thing.GetInParents<PresentableScreen>() is { } screen && (screen.Parent ?? screen) != Stack.TopScreen;

    /// Finds the way home with Escape and taps. Returns false if there is none.
    bool GoHome()
    {
        var (from, place, escapedFrom, strayed, stayed) = (Place, "", "", 0, 0);
        for (var steps = 0; steps < MaxSteps && strayed < MostStepsHome; steps++)
        {
            if (!Settle()) return false;
            if (stayed > MostStepsOnAScreen / 2) AwaitAnswers();
            if (Board is null && !computer.Get<ITutorialService>().IsTutorialPlaying)
            {
                strayed++;
                (stayed, place) = (Place == place ? stayed + 1 : 0, Place);
                if (stayed > MostStepsOnAScreen && FindWaiting() is null) return GiveUp($"nothing leads on from {place}");
            }
            else stayed = 0;
            if (Host.Application.IsQuitting || IsInPreview)
            {
                strayed = stayed = 0;                             // the game restarts, so the counters do, too
                Restart(isKilled: false);
            }
            else if (IsHome) return true;
            else if (IsConnecting) Run(5);
            else if ((steps % 3 == 0 || steps % 3 == 2 && Board is null && strayed > 2 * StepsOfCuriosity) && (Board is null || steps > LongestBattle || random.Next(20) == 0))      // in battles, Escape offers a retreat
            {
                escapedFrom = Place;
                Press(Key.Escape);
            }
            else if (steps % 3 == 1 && Place == escapedFrom && random.Next(2) == 0 && (Board is null ? FindButton(Palette.Green, Palette.Yellow, Palette.Slate) : FindWayOn()) is { } on)
                Tap(on, "the way on");                            // Escape doesn't close unread results, and after a summon the yellow button would summon again
            else if (Board is not null && steps > LongestBattle && FindButton(Palette.Red) is { } retreat) Tap(retreat, "the retreat");
            else if (random.Next(2) == 0 && TutorialHandTargetFinder.Find(Host) is { } hand) Tap(hand, "the hand");
            else if (random.Next(2) == 0 && (Host.StageInspector.PointOf("HomeButton") ?? Host.StageInspector.PointOf("CloseButton")) is { } home) Tap(home, "the way home");
            else if ((stayed > 5 || strayed > StepsOfCuriosity) && Host.StageInspector.Shuffled(random).FirstOrDefault() is { } any) Tap(any.Point, $"{any}");      // the way may be an element that it has tapped often
            else TapSomething();
            clicks++;
            Run(.4);
            Judge();
        }
        return GiveUp($"no way leads home from {from}, but to {Place}");
    }

    /// Starts checking the player's goods as soon as the save is loaded.
    void WatchPurse()
    {
        if (IsInPreview || computer.Player is not { } player || player == currencyPanel?.Owner) return;
        currencyPanel?.Dispose();
        currencyPanel = new(player, computer.Disk, witness, currencyPanel);
        CountPurse();
    }

    void CountPurse()
    {
        foreach (var error in currencyPanel?.FindFaults() ?? []) Report(error);
    }

    /// Reports all errors after an action as one.
    void Judge()
    {
        travels.Look(computer.Get<Scenes>(), Stack.TopScreen);
        var errors = Host.Errors.Skip(frameErrors).Select(error => $"{error}").ToList();
        frameErrors += errors.Count;
        errors.AddRange(witness.TakeErrors().Where(error => !IsOffline || !error.StartsWith(Logged, StringComparison.Ordinal)));
        errors.AddRange(deadButtons.FindNew(Host.Scene.Root).Select(button => $"Nothing happens at {button}"));
        if (errors.Count > 0) Report(string.Join("\n    and ", errors.Select(Brief).Distinct()));
    }

    /// The message of an error with the first lines of the game's code in its stack trace.
    static string Brief(string error)
    {
        var lines = error.Split('\n');
        var places = lines.Where(line => line.TrimStart().StartsWith("at ", StringComparison.Ordinal) && line.Contains(":line ", StringComparison.Ordinal)).Take(8)
            .Select(line => Regex.Replace(line.Trim(), @"\) in .*/", ") in "));
        return string.Join("\n    ", [string.Join(' ', lines.TakeWhile(line => !line.TrimStart().StartsWith("at ", StringComparison.Ordinal)).Select(line => line.Trim())), .. places]);
    }

    bool GiveUp(string error)
    {
        Report(error);
        Restart(isKilled: true);
        return false;
    }

    void Report(string error)
    {
        var name = $"Monkey-{seed}-{clicks}-{++pictures}";
        try { computer.Game.SavePicture(name, pixelsPerUnit: .7f); }
        catch (Exception e) { name = $"no picture: {e.Message}"; }
        Console.WriteLine($"{FaultMark}seed {seed}, click {clicks}, {name}.png: {error}\n    at {Place}\n    after {string.Join("\n          ", trail)}");
    }

    void Note(string step)
    {
        travels.Count(DeedOf(step));
        Console.WriteLine($"{StepMark}{clicks} {Place}: {step}");
        trail.Enqueue(step.Length > 100 ? step[..100] : step);
        if (trail.Count > TrailLength) trail.Dequeue();
    }

    /// The type of an action for statistics: its first word, for some actions also the details.
    static string DeedOf(string step) => step.StartsWith("press") || step.StartsWith("go") || step.StartsWith("backend") ? step : step.Split(' ')[0];

    sealed class ErrorsOnly(Witness witness) : ILogFormatter
    {
        public void LogFormatted(LogType logType, string message, string tag, int lineNumber, string caller, string filePath)
        {
            if (logType != LogType.Error || toldRefusals.Any(refusal => message.StartsWith(refusal, StringComparison.Ordinal))) return;
            witness.Report(Logged, DefaultLogFormatter.Line(message, tag, lineNumber, caller, filePath));
        }
    }
}
