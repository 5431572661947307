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

/// What must hold for every scene. A feature names its samples in a class of this kind, and these classes run side by side.
public abstract class SceneTests
{
    const float SmallestTarget = 40;
    static readonly float[] aspects = [.45f, .56f, 16 / 9f];

    /// Drawing costs more than all else: the longest words, and one language for each script.
    static readonly GameLanguages[] pictured = [GameLanguages.German, GameLanguages.Russian, GameLanguages.Japanese];

    public abstract IEnumerable<Sample> Samples { get; }

    /// How long the player has played who opens them.
    protected internal virtual int Day => 30;

    /// Leaves a picture of each sample, and a small one of a wide window.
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
            GC.Collect();                                         // once for all, if it can be: it stops every test that runs beside this one
            for (var tries = 0; tries < 240 && screens.Exists(left => left.Screen.IsAlive); tries++)
            {
                game.Host.Run(seconds: .1);                       // a picture that is still being drawn holds the screen that asked for it
                Thread.Sleep(250);
                GC.Collect();
            }
            Assert.All(screens, left => Assert.False(left.Screen.IsAlive, $"Somebody still holds the screen of {left.Name}: a listener that was never taken off?"));
        }, visit: (game, sample) =>
        {
            screens.Add((sample.Name, Visit(game, sample)));      // the first time, it may bring along what all screens share
            var before = Roots(game);
            screens.Add((sample.Name, Visit(game, sample)));
            Assert.All(Roots(game), root => Assert.True(before.Remove(root), $"{root} stays behind"));
        });
    }

    /// Escape leads where the cross or the arrow leads; where nobody sees one, it still does something. Enter takes nothing that doesn't come back.
    [Fact]
    public void Keys_press_what_the_player_sees() => Play((game, sample) =>
    {
        var before = Open();
        if (before == "" || !CanBeLeft) return;                   // home and its lands are no screens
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

        // A resting mouse may have brought the card of whatever lies below.
        string Screens() => string.Join(' ', Enumerable.Range(0, game.Settled().Stack.ScreenCount).Select(index => game.Stack.GetScreenAt(index).Name)
            .Where(name => name != nameof(InfoTooltipScene)));
    });

    /// Not where something is to be seen first.
    protected virtual bool CanBeLeft => true;

    /// What the player needs beyond what he has on that day.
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

    /// At home, after so many days of play.
    internal StartedGame Start(int day, bool isOnline = false)
    {
        var started = new StartedGame(disk: GrownPlayer.Disk(day));
        started.Game.Host.Run(() => Task.FromResult(started.Player));
        if (isOnline) started.Game.SignIn();
        Prepare(started.Game);
        Sample.OpenKingdom(started.Game);
        return started;
    }

    /// In a method of its own, so that no variable of the test holds the screen.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Visit(PlayedGame game, Sample sample)
    {
        sample.Open(game);
        var screen = new WeakReference(game.Stack.TopScreen);
        sample.Leave(game);
        game.Open(() => game.Kingdom.Get<ILowMemoryHandler>().ReleaseUnusedScreens(null, force: true, null, ScreenEvictionReason.Forced));
        game.Host.Touches.At(default);                            // the stage remembers what it saw last, and no frame is drawn here
        return screen;
    }

    /// The travelling stage arrives by itself, at any moment.
    static List<string> Roots(PlayedGame game) => [.. game.Host.Scene.Root.Children.Select(child => child.Name).Where(name => name != "TravellingStage")];

    static Stage Resize(PlayedGame game, float aspect)
    {
        game.Host.Stage.Resize(aspect);
        game.Host.Run(seconds: .05);
        return game.Host.Stage;
    }

    /// The kit's own, unless a panel with a cross of its own has opened over them.
    static ActionButton? WayBack(PlayedGame game) => game.Stack.TopScreen!.Object.GetAll<ActionButton>(includeInactive: false)
        .Where(button => (button.Shortcut == Key.Escape || button.Color == Palette.Red && $"{button.Icon.Picture}".Contains("Name = close")) && game.Host.Touches.Reaches(button))
        .MinBy(button => button.Shortcut is not null);

    /// What lies in a list can be scrolled to.
    static bool IsInList(Button button) => button.Object.GetInParents<Viewport>() is not null;

    /// It may be gliding in.
    static bool IsToast(Button button) => button.Object.GetInParents<GameNotificationViewBase>() is not null;
}
