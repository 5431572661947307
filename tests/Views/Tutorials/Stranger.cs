using System.Numerics;
using Engine;
using Engine.Input;
using Game.Artifacts;
using Game.Artifacts.Picking;
using Game.Battles;
using Game.Battles.Board;
using Game.Campaign;
using Game.Empire;
using Game.Explore;
using Game.Explore.Hud;
using Game.Screens;
using Game.Shell;
using Game.Shell.Navigation;
using Game.Tutorials;
using Game.Tutorials.Timelines;
using Game.Widgets.Stories;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using Tests.Explore;
using Tests.Shell;

namespace Tests.Tutorials;

/// Plays the beginning like somebody who has never seen the game: he reads dialogs, clicks on highlights and where hands point, and otherwise on the most
/// obvious element.
sealed class Stranger(Computer pc, int seed = 1)
{
    public const string End = "over";

    /// The sections of the beginning, in order.
    public static readonly string[] Rows =
        ["the last night", "seven years later", "the road", "1-1", "1-2", "1-3", "home", "wood and walls", "the map", "1-4", "the weapon", "the evening", "1-5", End];

    const double LettersPerSecond = 15, ClickSeconds = 1.5, Look = .1, LongestIdle = 6, LongIdle = 2, LongestRow = 900, CooldownSeconds = 5;
    const int NewGameClick = 2, FirstBlowClick = 4;
    const float Frame = 1 / 30f;

    /// The elements that a player chooses without guidance, by text or name. The first visible one is used.
    static readonly string[] usual =
    [
        "General.IAgree", "Loading.NewGame", "Loading.Continue", "General.Collect", "NextPage", "HomeButton",
        "General.Continue", "Battle.Menu.Continue", "General.Battle", "Blocking",
    ];

    /// A player who has skipped the tutorial equips artifacts by himself.
    static readonly string[] toWear = ["HeroCard.Artifacts.Equip", nameof(ArtifactPickerItemView), "WeaponSlot"];

    readonly Random random = new(seed);
    readonly Dictionary<string, (double Seconds, int Clicks)> spent = [];
    readonly List<string> logWriter = [];
    string read = "";
    int reached;
    string? header;
    double idle, began;

    /// Reads and clicks without delay, for tests that measure no times.
    public bool IsHasty { get; init; }

    /// Once in each section, when something leads the player for the first time.
    public bool FallsInEachRow { get; init; }

    /// The percentage of actions that miss their target or skip a text.
    public int Strays { get; init; }

    /// Raised when a section leads the player for the first time, or when nothing has led him for a while.
    public event Action<string>? RowSeen;

    public double Seconds => spent.Values.Sum(row => row.Seconds);
    public int Clicks => spent.Values.Sum(row => row.Clicks);
    public (double Seconds, int Clicks) Spent(string row) => spent.GetValueOrDefault(row);

    /// The time from "New game" until the first attack.
    public double? FirstBlow { get; private set; }

    /// The times from the end of a guided click to the next guidance, if nothing opens in between.
    public List<double> Gaps { get; } = [];

    PlayedGame Game => pc.Game;

    /// The section that the player has reached. It never goes back.
    public string Row => Rows[reached = Math.Max(reached, Array.IndexOf(Rows, Now()))];

    /// His last actions.
    public string Diary => string.Join('\n', logWriter.TakeLast(30));

    /// The section reached so far, without checking the game.
    public string LastRow => Rows[reached];

    /// Plays until this section. Returns false if nothing leads further.
    public bool PlayTo(string row)
    {
        while (Row is var now && reached < Array.IndexOf(Rows, row))
        {
            if (Spent(now).Seconds > LongestRow) return false;
            Do();
        }
        return true;
    }

    /// Ends the game like a power failure, and starts it again.
    public void FallAndStartAgain()
    {
        var aspect = Game.Host.Stage.WindowBounds.Width / Game.Host.Stage.Height;
        pc.Kill();
        pc.Start(hasPrologue: true).Host.Stage.Resize(aspect);
        Game.Pass(TimeSpan.FromSeconds(Seconds));
        (idle, read) = (0, "");
    }

    /// Performs one click, or waits.
    public void Do()
    {
        var (row, deed) = (Row, Next());
        if (header != row && !IsLoading && (deed is { IsLed: true } || Spent(row).Seconds > CooldownSeconds))
        {
            header = row;
            Pass(row, .5);
            RowSeen?.Invoke(row);
            if (FallsInEachRow)
            {
                FallAndStartAgain();
                return;
            }
        }
        if (deed is null)
        {
            Pass(row, Look);
            idle += Look;
            if (idle < LongestIdle || IsLoading || row == Rows[0]) return;
            Game.Host.Keyboard.Press(Key.Escape);                 // wherever he is, he knows Escape
            idle = 0;
            return;
        }
        if (deed.IsLed && idle is > 0 and < 1) Gaps.Add(idle);
        idle = 0;
        Pass(row, (IsHasty ? .1 : ClickSeconds) + TimeToRead());
        if (random.Next(100) < Strays) Stray();
        else if (Next() is { } now)
        {
            logWriter.Add($"{row}, {Spent(row).Seconds:0} s: {now.What}");
            now.Act();
        }
        var (seconds, clicks) = Spent(row);
        spent[row] = (seconds, ++clicks);
        if (row == Rows[0] && clicks == NewGameClick) began = seconds;
        if (row == Rows[0] && clicks == FirstBlowClick) FirstBlow ??= seconds - began;
        Pass(row, Frame);
    }

    string Now()
    {
        if (pc.Player is null) return Rows[0];
        if (pc.Get<Scenes>().Find(YearsLaterScene.Name) is not null) return Rows[1];
        if (!Won(1)) return IsInBattleOf(1) ? "1-1" : pc.Get<IExploreOrchestrator>().IsInExplore ? "the road" : Rows[0];
        if (!Won(2)) return "1-2";
        if (!Won(3)) return "1-3";
        if (!Had(TutorialType.Summon)) return "home";
        if (pc.Get<IEmpireManager>().CastleManager is { Level: < 2, IsUnderConstruction: false }) return "wood and walls";
        if (!Won(4)) return IsInBattleOf(4) ? "1-4" : "the map";
        if (Won(5)) return End;
        return !Had(TutorialType.ArtifactUpgrade) ? "the weapon" : Had(TutorialType.FinalTutorial) ? "1-5" : "the evening";
    }

    bool IsLoading => Game.Host.Touches.IsLocked || pc.Get<ILoadingProgressOverlay>().IsDisplaying() || pc.Get<ISceneNavigationService>().IsLoadingInProgress();

    bool HasWeapon => pc.Player is null || pc.Get<IPlayerArtifactsManager>().Artifacts.Values.Any(piece => piece.IsEquipped);
    bool Won(int stage) => pc.Get<ISagaProgressManager>().DidCompleteStage($"CampaignStage-E01-S{stage:00}", SagaDifficulty.Normal);
    bool Had(TutorialType lesson) => pc.Get<IGameProgressManager>().DidCompleteTutorial(lesson);
    bool IsInBattleOf(int stage) => pc.Get<IBattleOrchestrator>().currBattleInfo?.StageData?.StageID == $"CampaignStage-E01-S{stage:00}";

    /// Dialogs have priority, then hands and highlights.
    Deed? Next()
    {
        if (IsLoading) return null;
        if (Find("Touch") is { } speech) return At(speech, "speech", hasTutorialHand: true);
        if (TutorialHandTargetFinder.Find(Game.Host) is { } hand) return At(hand, "hand", hasTutorialHand: true);
        if (Stack.TopScreen is { TutorialScreenType: TutorialScreenType.Tooltip }) return At(new(20, Game.Host.Stage.Height - 20), "beside the card");
        if (IsAtHome) return (Find("NextMission") ?? Find("General.Battle")) is { } errand ? At(errand, "errand") : null;
        foreach (var name in HasWeapon ? usual : [.. usual, .. toWear])
            if (Find(name) is { } button) return At(button, name);
        if (pc.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE)?.Services is { } battle) return FightOn(battle);
        return pc.Get<IExploreOrchestrator>().IsInExplore && Stack.IsEmpty && Game.Shown<ExploreQuestArrow>() is { } arrow && arrow.TryGetTargetPosition(out var goal)
            ? new($"walk to {goal}", () => Walk(goal)) : null;
    }

    IScreensStackManager Stack => pc.Get<IScreensStackManager>();
    bool IsAtHome => Stack.IsEmpty && pc.IsAtHome && !pc.Get<IExploreOrchestrator>().IsInExplore && pc.Get<Scenes>().Find(IGameSceneManager.BATTLE_SCENE) is null;

    /// Sometimes ends the turn, since moving alone changes little.
    Deed? FightOn(Container battle)
    {
        if (Find("Battle.Use") is { } use) return At(use, "use");
        foreach (var name in (string[])["target", "step", "hero"])
            if (RemoteControlTileLocator.Find(battle, name) is { } point && (name == "target" || random.Next(4) > 0)) return At(point, name);
        return Find("Battle.EndTurn") is { } end ? At(end, "end of turn") : null;
    }

    Deed At(Vector2 point, string what, bool hasTutorialHand = false) => new($"{what} at {point}", () => Click(point), hasTutorialHand);

    Vector2? Find(string thing) => Game.Host.StageInspector.PointOf(thing.TryTranslate()?.Replace('\n', ' ') ?? thing);

    void Click(Vector2 point) => Game.Host.Click(point.X, point.Y);

    void Stray()
    {
        if (random.Next(3) == 0 && Find("General.Skip") is { } skip) Click(skip);
        else Click(new(random.Next((int)Game.Host.Stage.Width), random.Next((int)Game.Host.Stage.Height)));
    }

    /// Walks for half a second, then checks again.
    void Walk(Vector2 goal)
    {
        for (var frames = .5 / Frame; frames > 0 && Stack.IsEmpty && Game.Shown<ExploreQuestArrow>() is not null && Hiker.NextTile(Game.Land, Game.Wanderer.Place, goal) is { } next; frames--)
        {
            Game.Head(next - Game.Wanderer.Place);
            Pass(Row, Frame);
        }
        Game.Head(Vector2.Zero);
    }

    /// Each line counts once.
    double TimeToRead()
    {
        var text = string.Concat(Game.Host.Scene.Root.GetAll<CharacterStoryDialogView>(includeInactive: false).Select(speech => speech.sayingText.PlainText));
        if (text == read) return 0;
        read = text;
        return IsHasty ? 0 : text.Length / LettersPerSecond;
    }

    /// Loading uses other threads, so it takes its real time. Battles also wait for pictures, without a loading screen.
    void Pass(string row, double seconds)
    {
        for (var left = seconds; left > 0; left -= Frame)
        {
            if (IsLoading || pc.Player is null) Thread.Sleep(IsHasty ? 5 : (int)(Frame * 1000));
            else if (idle > LongIdle) Thread.Sleep(5);
            Game.Host.Scene.Loop.Step(Frame);
        }
        var (spentBefore, clicks) = Spent(row);
        spent[row] = (spentBefore + seconds, clicks);
    }

    sealed record Deed(string What, Action Act, bool IsLed = false);
}
