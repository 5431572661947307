/*
 * Drives a ScreensStackManager on a headless host with small pages named by one letter, and
 * compares what is open, focused and covered with a short text. The constructor wires the manager
 * to its signal bus, tutorial, home and tab bar, and then places the pages. Do turns one step of a
 * script into one call on the stack, and Shown reads the result back. The pages write their
 * callbacks into one shared list, so the order between different screens can be checked too. xUnit
 * makes a new instance for each test and each row, so the open screens of one script don't reach
 * the next.
 */
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Game.Kit;
using Game.Players;
using Game.Saves;
using Game.Screens;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Screens.Sorting;
using Game.Spare;
using Game.Tutorials;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using Tests.Analytics;
using Xunit;

namespace Tests.Screens;

public class ScreensStackTests
{
    readonly HeadlessHost game = new();
    readonly ScreensStackManager stack;
    readonly MainTabBar tabs = new() { myCanvas = new Canvas(), tabs = new(), badges = [] };
    readonly Tutorial tutorial = new();
    readonly Home home = new();
    /// <summary>
    /// Shared by all pages, so that the callbacks of two screens stand in the order in which they
    /// came.
    /// </summary>
    readonly List<string> told = [];
    readonly Dictionary<char, Page> pages;

    public ScreensStackTests()
    {
        IProjectContextSignalBus signals = new ProjectSignalBus();
        stack = new(signals, tutorial, home, new HeardAnalytics(), game.Application, game.Stage, game.Scene.Loop);
        stack.SetMainTabBar(tabs);
        // The same object was given to the manager above as its save service; here it is also
        // registered to hear that the stack is empty.
        stack.RegisterForEmptyStack(home);
        game.Services.BindInstance<IScreensStackManager>(stack);
        game.Services.BindInstance<ILocalPlayerProvider>(new LocalPlayerProvider());
        game.Services.BindInstance<IProjectContextSignalBus>(signals);
        game.Services.BindInstance(new CharacterAlertDialog.Factory(game.Scene));
        game.Services.BindInstance(new MapScreensManager(signals));
        ProjectServicesLocator.Replace(game.Services);
        // A and i have names of their own because i is placed inside A. A stands before i in the
        // array, since the loop below needs A's object when it comes to i.
        Page a = new('A'), inner = new('i');
        pages = new[]
        {
            a, inner, new('B'), new('p'), new('q'),
            new('S') { Single = true }, new('K') { KeepsTabs = true }, new('T') { Type = TutorialScreenType.HeroCard },
            new('d') { Full = false }, new('t') { Full = false, Transient = true }, new('h') { Full = false, Stays = true },
            new('m') { Full = false, IsSystemModal = true },
        }.ToDictionary(page => page.Letter);
        foreach (var page in pages.Values)
        {
            page.Told = told;
            // Equal sizes and touch targets let Shown find out with one touch in the middle of the
            // stage which pages are covered.
            var place = new global::Engine.SceneObject($"{page.Letter}") { SizeDelta = new(100) };
            place.Add(new TouchArea { IsTouchTarget = true });
            place.Add(page);
            (page == inner ? a.Object : game.Scene.Root).Add(place);
        }
        // Lets t close itself when the signal comes over the bus that the manager was given, as in
        // "+A +t +d", where t is gone once d is open.
        signals.Subscribe<CloseAllTooltipsSignal>(_ => pages['t'].CloseIfShowing());
    }

    /// +A opens, -A closes, +A/p opens a panel in it, &lt; is the back key, 0 closes all, x destroys. In the result, a number is the sorting order, * has the
    /// focus, ~ is covered, = are the tabs.
    [Theory]
    [InlineData("+A", "A500*")]
    [InlineData("+A +B", "A500~ B550*")]
    [InlineData("+A +d", "A500 d550*")]
    [InlineData("+A +i", "A500 i550*")]                           // opens inside of the screen
    [InlineData("+A +t", "A500* t550*")]                          // shown for a moment, without taking the focus
    [InlineData("+A +t -t", "A500*")]
    [InlineData("+A +t +d", "A500 d550*")]                        // closes before other screens open
    [InlineData("+A +B +t -B", "A500*")]
    [InlineData("+A +d +B -d", "A500~ B600*")]
    [InlineData("+A +d +B -d +d -d +K", "A500~ B600~ K650*")]
    [InlineData("+A +B +d -B", "A500 d600*")]
    [InlineData("+A +B +B/p -B", "A500*")]
    [InlineData("+A +B +B/p +B/q -B/p +d", "A500~ B550 q650 d700*")]
    [InlineData("+A +A/p +A/p <", "=")]
    [InlineData("+A +B +B/q +d +A/p", "A500~ p700 B750 q800 d850*")]      // opens late, and stays below newer ones
    [InlineData("+S +S", "S550* S550*")]
    [InlineData("+S +B +S -S", "S500~ B550*")]
    [InlineData("+S +S -S -S", "=")]
    [InlineData("+d", "d500*")]
    [InlineData("+K", "K500* =")]
    [InlineData("+K +A", "K500~ A550*")]
    [InlineData("+K +A <", "K500* =")]
    [InlineData("+h <", "h500*")]
    [InlineData("+m +A -m < 0", "m500*")]
    [InlineData("+A +B +d 0", "=")]
    [InlineData("+A +B xB", "A500*")]
    [InlineData("+A +d xA", "d550*")]
    [InlineData("+A -B", "A500*")]
    public void What_is_open(string script, string expected)
    {
        // Sorting orders begin at 500 and go up by 50. In "+A +B +B/p +B/q -B/p +d", p gets 600
        // and q 650; when p closes, q keeps 650 and d takes 700, so gaps aren't filled. In "+A +B
        // +B/q +d +A/p", p opens at 700 and B, q and d, which were at 550, 600 and 650, move above
        // it to 750, 800 and 850.
        foreach (var step in script.Split(' ')) Do(step);
        game.Run(seconds: .1);
        Assert.Equal(expected, Shown());
        // A page's object must be active exactly while the stack displays it. Pages destroyed by
        // an x step are left out, as they have no object to ask.
        foreach (var page in pages.Values.Where(page => page.IsAlive)) Assert.Equal(page.IsDisplayedInStack, page.Object.IsActive);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// No frame runs between the steps, so the callbacks must come during the calls themselves. S
    /// only loses the focus to d and gets it back; it doesn't start a second time.
    /// </summary>
    [Fact]
    public void Each_screen_hears_its_story_in_order()
    {
        Do("+S");
        Do("+d");
        Do("-d");
        Assert.Equal("S start, S focus, S lost, d start, d focus, d lost, d closing, d stop, S focus", string.Join(", ", told));
    }

    /// <summary>
    /// S is a single instance, so one object serves both of its openings. What the lower one showed
    /// can only come back through SaveState and LoadState.
    /// </summary>
    [Fact]
    public void One_that_opened_over_itself_comes_back_to_what_it_showed()
    {
        pages['S'].Shows = "first";
        Do("+S");
        stack.PresentScreen(pages['S'], "second");
        Assert.Equal("second", pages['S'].Shows);
        Do("-S");
        Assert.Equal("first", pages['S'].Shows);

        // Has to come before the assignment below: it keeps "first" for the opening that is still
        // there, while "third" already belongs to the next one.
        stack.KeepState(pages['S']);
        pages['S'].Shows = "third";                               // set before the screen opens
        Do("+S");
        Do("-S");
        Assert.Equal("first", pages['S'].Shows);
    }

    /// <summary>
    /// t is transient and leaves the focus with A, so "seen" still arrives. d takes the focus,
    /// which ends the writing, and " or not" is lost.
    /// </summary>
    [Fact]
    public void Nobody_writes_on_in_a_field_over_which_something_has_opened()
    {
        var field = pages['A'].WritingField("");
        Do("+A");
        field.Write();
        Do("+t");
        game.Keyboard.Type("seen");
        game.Run(seconds: .1);
        Do("+d");
        game.Keyboard.Type(" or not");
        game.Run(seconds: .1);
        Assert.Equal(("seen", false), (field.Text, field.IsWriting));
    }

    [Theory]
    [InlineData("+T", "T500*")]
    [InlineData("+A +T", "A500~ T550*")]                          // a screen without a type opens above others of this kind
    [InlineData("+T +A", "T500*")]
    public void A_tutorial_lets_only_one_kind_open(string script, string expected)
    {
        // Only T has the allowed type, as A's is null. A still opens on an empty stack, but is
        // turned away when T is already there.
        tutorial.IsTutorialPlaying = true;
        tutorial.AllowedScreenType = TutorialScreenType.HeroCard;
        foreach (var step in script.Split(' ')) Do(step);
        Assert.Equal(expected, Shown());
    }

    [Fact]
    public void Home_is_told_once_nothing_is_open_and_nothing_will_be()
    {
        Do("+A");
        using (stack.AnnounceScreen())
        {
            // The stack is empty now, but the announcement is held until the end of the using
            // block, so Home must not hear of it yet.
            Do("-A");
            game.Run(seconds: .1);
            Assert.Equal(0, home.Returns);
        }
        game.Run(seconds: .1);
        Assert.Equal(1, home.Returns);                            // the announced screen has never opened
        Do("+A");
        Do("-A");
        // B opens before a frame has run, so the short gap after A isn't reported and the count
        // stays at 1.
        Do("+B");
        game.Run(seconds: .1);
        Assert.Equal(1, home.Returns);
        // The first back key closes B. The second finds nothing open, which saves the game and
        // brings up a dialog.
        Do("<");
        Do("<");
        Assert.Equal(1, home.Saved);
        Assert.IsType<CharacterAlertDialog>(stack.TopScreen);
    }

    [Fact]
    public void The_parts_of_a_screen_are_sorted_with_it()
    {
        Do("+A");
        var list = pages['B'].Child("List").Add(new SortingLayerUpdaterRelay { sortingIndexOffset = 2 });
        var row = list.Child("Row").Add(new SortingLayerUpdaterRelay { sortingIndexOffset = 4 });
        SortingLayerController[] parts =
        [
            row.Child("Sign").Add(new SortingLayerController { sortingIndexOffset = 3 }),
            list.Child("Menu").Add(new SortingLayerController { displayAboveSubScreens = 1 }),
            row.Child("Error").Add(new SortingLayerController { sortingIndexOffset = 5, ShouldForceDisplayOnTopOfEverything = true }),
        ];
        // A lazy query: each assertion reads the canvases anew, so the second one sees the orders
        // after SetValues.
        var orders = parts.Select(part => part.Object.Get<Canvas>()!.Order);
        Do("+B");
        // B stands at 550. The sign adds the offsets on its way, 2 + 4 + 3, which makes 559. The
        // menu goes one step of 50 higher and adds the list's 2, which makes 602. The error is
        // forced to the top and counts only its own 5 above 30,000.
        Assert.Equal([559, 602, 30_005], orders);
        // Moves the list to A's 500 with an offset of 1, and its parts follow: 500 + 1 + 4 + 3 is
        // 508, and 500 + 50 + 1 is 551.
        list.SetValues(pages['A'], 1);
        Assert.Equal([508, 551, 30_005], orders);
    }

    /// <summary>
    /// Reads a step by position: the sign at 0, the page at 1 and, after the slash, the panel at 3.
    /// "&lt;" and "0" have no page, so they are handled before page is used.
    /// </summary>
    void Do(string step)
    {
        var page = step.Length > 1 ? pages[step[1]] : null!;
        var panel = step.Length > 3 ? pages[step[3]] : null;
        if (step == "<") stack.HandleBackPressed();
        else if (step == "0") stack.CloseAllScreens();
        else if (step[0] == 'x')
        {
            page.Object.Destroy();
            game.Run(seconds: .1);
        }
        else if (step[0] == '+' && panel is not null) stack.PresentSubScreenOnce(page, panel);
        else if (step[0] == '+') page.Show();
        else if (panel is not null) stack.CloseSubScreen(page, panel);
        else stack.CloseScreen(page);
    }

    string Shown()
    {
        var seen = game.Touches.At(new(game.Stage.Width / 2, game.Stage.Height / 2));
        var open = Enumerable.Range(0, stack.ScreenCount).Select(stack.GetScreenAt).ToList();
        // Panels aren't among the screens that the stack counts, so they are found by their parent
        // and merged in by sorting order. A page that is open twice is listed twice with its
        // present order, hence "S550* S550*".
        var panels = pages.Values.Where(page => page is { IsDisplayedInStack: true, Parent: not null });
        var all = open.Concat(panels).OrderBy(screen => screen.GetCanvasesArgs()!.Value.baseSortingIndex).Select(screen =>
            $"{screen.Name}{screen.GetCanvasesArgs()!.Value.baseSortingIndex}{(screen.IsFocused ? "*" : "")}{(seen.Contains(screen.Object) ? "" : "~")}");
        return string.Join(' ', tabs.IsShown ? all.Append("=") : all);
    }

    /// <summary>
    /// A screen whose answers to the stack are set by the test. The defaults make a plain full
    /// screen, and each special page changes just what its rows are about.
    /// </summary>
    sealed class Page(char letter) : PresentableScreen
    {
        public char Letter => letter;
        public List<string> Told { get; set; } = [];
        public bool Full { get; init; } = true;
        public bool Transient { get; init; }
        public bool Single { get; init; }
        public bool KeepsTabs { get; init; }
        public bool Stays { get; init; }
        public TutorialScreenType? Type { get; init; }
        public string Shows { get; set; } = "";

        public override bool IsFullScreen => Full;
        public override bool IsTransientPopup => Transient;
        public override bool IsSingleInstance => Single;
        public override bool ShouldHideMainTabBar => !KeepsTabs && base.ShouldHideMainTabBar;
        public override TutorialScreenType? TutorialScreenType => Type;
        /// <summary>
        /// False refuses the back key, which is why h is still open after "+h &lt;".
        /// </summary>
        public override bool OnBackCloseAttempt() => !Stays;
        public override object SaveState() => Shows;
        public override void LoadState(object state) => Shows = (string)state;

        protected override void OnScreenStart() => Told.Add($"{letter} start");
        protected override void OnGainedFocus() => Told.Add($"{letter} focus");
        protected override void OnLostFocus() => Told.Add($"{letter} lost");
        protected override void OnScreenClosing() => Told.Add($"{letter} closing");
        protected override void OnScreenStop() => Told.Add($"{letter} stop");
    }

    sealed class Tutorial : ITutorialService
    {
        public bool IsTutorialPlaying { get; set; }
        public TutorialScreenType AllowedScreenType { get; set; }
    }

    /// <summary>
    /// Counts what the stack tells it. The durable saves are complete at once, so nothing in a test
    /// waits for them.
    /// </summary>
    sealed class Home : IEmptyScreenStackListener, ISaveGameService
    {
        public int Returns { get; private set; }
        public int Saved { get; private set; }
        public SaveBlockReasonTracker Blocks { get; } = new();
        public bool IsAllWritten => true;
        public void OnNoScreensDisplayed() => Returns++;
        public void Save(bool forceCloudSave) => Saved++;
        public Task SaveDurably(bool forceCloudSave) => Task.CompletedTask;
        public Task<bool> TrySaveDurably(bool forceCloudSave) => Task.FromResult(true);
        public void AppGoingToBackgroundSave() { }
    }
}
