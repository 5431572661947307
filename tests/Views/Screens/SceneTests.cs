using System.Runtime.CompilerServices;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Home;
using Game.Kit;
using Game.Notifications.Toasts;
using Game.Screens.Tooltips;
using Game.Shell;
using Infrastructure.Localization;
using Tests.Guilds;
using Tests.Players;
using Xunit;

namespace Tests.Screens;

/// Tests that every scene must pass. Each feature has a subclass with its samples, and these run in parallel.
public abstract class SceneTests
{
    const float SmallestTarget = 40;
    static readonly float[] aspects = [.45f, .56f, 16 / 9f];

    /// Pictures are slow, so only the language with the longest words and one for each script are drawn.
    static readonly GameLanguages[] pictured = [GameLanguages.German, GameLanguages.Russian, GameLanguages.Japanese];

    public abstract IEnumerable<Sample> Samples { get; }

    /// The day of the grown player who opens the samples.
    protected internal virtual int Day => 30;

    /// Also saves a picture of each sample, and a small one of a wide window.
    [Fact]
    public void Every_button_can_be_reached() => Play((game, sample) =>
    {
        foreach (var aspect in aspects)
        {
            var stage = Resize(game, aspect);
            sample.Open(game);
            if (aspect == aspects[0]) game.SavePicture(sample.Name);
            if (aspect == aspects[^1]) game.SavePicture($"{sample.Name}-Wide", pixelsPerUnit: .75f);
            Assert.All(stage.Root.GetAll<Button>(includeInactive: false).Where(button => button.Enabled), button =>
            {
                Assert.True(IsInList(button) || IsToast(button) || SceneSheet.IsOnStage(button, stage), $"{button.GetPath()} leaves the stage at {aspect}");
                var size = button.Object.Size;
                Assert.True(Math.Min(size.X, size.Y) >= SmallestTarget, $"{button.GetPath()} has the size {size}: too small for a finger");
            });
            Assert.All(stage.Root.GetAll<Label>(includeInactive: false), label => Assert.DoesNotMatch("<[a-z]+[ =].*>", label.PlainText));
            sample.Leave(game);
        }
    });

    [Fact]
    public void Every_language_has_room() => Play((game, sample) =>
    {
        var overflowing = new List<string>();
        using var sheet = new SceneSheet(Resize(game, aspects[0]), pictured.Length, $"{sample.Name}-Languages");
        foreach (var language in Enum.GetValues<GameLanguages>())
        {
            using var stretch = Texts.Replace(language);
            Resize(game, aspects[0]);
            sample.Open(game);
            if (pictured.Contains(language)) sheet.Add();
            foreach (var aspect in aspects)
            {
                var labels = Resize(game, aspect).Root.GetAll<Label>(includeInactive: false);
                overflowing.AddRange(labels.Where(SceneSheet.Overflows).Select(label => $"{language}: {label.Text} in {label.Object.Size}"));
            }
            sample.Leave(game);
        }
        Assert.True(overflowing.Count == 0, string.Join('\n', overflowing.Distinct()));
    });

    [Fact]
    public void Each_opens_lives_a_while_and_leaves_nothing_behind()
    {
        var screens = new List<(string Name, WeakReference Screen)>();
        Play(then: game =>
        {
            GC.Collect();                                         // collected once for all samples if possible, since this stops all other tests
            for (var tries = 0; tries < 240 && screens.Exists(left => left.Screen.IsAlive); tries++)
            {
                game.Host.Run(seconds: .1);                       // a picture that is still being drawn refers to its screen
                Thread.Sleep(250);
                GC.Collect();
            }
            Assert.All(screens, left => Assert.False(left.Screen.IsAlive, $"Somebody still holds the screen of {left.Name}: a listener that was never taken off?"));
        }, visit: (game, sample) =>
        {
            screens.Add((sample.Name, Visit(game, sample)));      // the first time, objects shared by all screens may be created
            var before = Roots(game);
            screens.Add((sample.Name, Visit(game, sample)));
            Assert.All(Roots(game), root => Assert.True(before.Remove(root), $"{root} stays behind"));
        });
    }

    /// Escape has the same effect as the visible close or back button, and always some effect. Enter never uses up anything that isn't refilled.
    [Fact]
    public void Keys_press_what_the_player_sees() => Play((game, sample) =>
    {
        var before = Open();
        if (before == "" || !CanBeLeft) return;                   // home and lands aren't screens
        var way = WayBack(game);
        if (way is not null) game.Click(way);
        var byHand = way is null ? null : Screens();
        Open();
        var words = game.Host.StageInspector.Words;
        game.Press(Key.Escape).Settled();
        if (byHand is not null) Assert.Equal(byHand, Screens());
        else Assert.False(Screens() == before && game.Host.StageInspector.Words.SequenceEqual(words), "Escape does nothing.");

        Open();
        var (player, diamonds) = (game.Player, game.Player.diamonds);
        var heroes = player.AllCharacters.ToList();
        for (var i = 0; i < 3; i++) game.Press(Key.Enter).Settled();
        Assert.True(player.diamonds >= diamonds && heroes.TrueForAll(player.AllCharacters.Contains), "Enter has taken something.");
        if (game.Shown<KingdomScreen>() is null) Sample.OpenKingdom(game);

        string Open()
        {
            sample.Leave(game);
            sample.Open(game);
            game.Settled();
            return Screens();
        }

        // The mouse may have opened a tooltip of an element below.
        string Screens() => string.Join(' ', Enumerable.Range(0, game.Settled().Stack.ScreenCount).Select(index => game.Stack.GetScreenAt(index).Name)
            .Where(name => name != nameof(InfoTooltipScene)));
    });

    /// False for samples that the player can't close at once.
    protected virtual bool CanBeLeft => true;

    /// Gives the player what the samples need, in addition to the save of that day.
    protected internal virtual void Prepare(PlayedGame game) { }

    void Play(Action<PlayedGame, Sample> visit, Action<PlayedGame>? then = null)
    {
        if (!Samples.Any()) return;
        using var started = Start(Day);
        var game = started.Game;
        Assert.All(Samples, sample =>
        {
            try { visit(game, sample); }
            finally { sample.Leave(game); }
        });
        Assert.Empty(game.Host.Errors);
        then?.Invoke(game);
    }

    /// Starts the game at home, with a player of this day.
    internal StartedGame Start(int day, bool isOnline = false)
    {
        var started = new StartedGame(disk: GrownPlayer.Disk(day));
        started.Game.Host.Run(() => Task.FromResult(started.Player));
        if (isOnline) started.Game.SignIn();
        Prepare(started.Game);
        Sample.OpenKingdom(started.Game);
        return started;
    }

    /// A separate method, so that no local variable of the test refers to the screen.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Visit(PlayedGame game, Sample sample)
    {
        sample.Open(game);
        var screen = new WeakReference(game.Stack.TopScreen);
        sample.Leave(game);
        game.Open(() => game.Kingdom.Get<ILowMemoryHandler>().ReleaseUnusedScreens(null, force: true, null, ScreenEvictionReason.Forced));
        game.Host.Touches.At(default);                            // otherwise the stage still refers to the last touched element
        return screen;
    }

    /// Without the travelling stage, which can appear at any time.
    static List<string> Roots(PlayedGame game) => [.. game.Host.Scene.Root.Children.Select(child => child.Name).Where(name => name != "TravellingStage")];

    static Stage Resize(PlayedGame game, float aspect)
    {
        game.Host.Stage.Resize(aspect);
        game.Host.Run(seconds: .05);
        return game.Host.Stage;
    }

    /// The visible close or back button. If a panel with its own one is open, that.
    static ActionButton? WayBack(PlayedGame game) => game.Stack.TopScreen!.Object.GetAll<ActionButton>(includeInactive: false)
        .Where(button => (button.Shortcut == Key.Escape || button.Color == Palette.Red && $"{button.Icon.Picture}".Contains("Name = close")) && game.Host.Touches.CanClick(button))
        .MinBy(button => button.Shortcut is not null);

    /// Elements of lists can be scrolled into view.
    static bool IsInList(Button button) => button.Object.GetInParents<Viewport>() is not null;

    /// A toast may still be moving.
    static bool IsToast(Button button) => button.Object.GetInParents<GameNotificationViewBase>() is not null;
}
