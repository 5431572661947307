/*
 * Opens the sample of each scene in one shared game and checks that it leaves nothing behind, that
 * its buttons can be reached and that its texts fit. Because the game is a class fixture, all
 * cases run in it one after the other, and each has to leave its scenes and restore the stage for
 * the next. The first test visits a single scene per case; the other two go through all scenes
 * with OpenAll, which differs only in the check it is given.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Shell;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Screens;

public class EveryScreenTests : IClassFixture<PlayedGame>
{
    const float SmallestTarget = 40;
    /// <summary>
    /// The order matters: the language test opens its scenes at the last ratio, and its loop also
    /// ends there.
    /// </summary>
    static readonly float[] aspects = [.45f, .75f, .56f];
    readonly PlayedGame game;

    public EveryScreenTests(PlayedGame game)
    {
        this.game = game;
        // The constructor runs again for each case, while the game stays the same.
        game.Enter();
    }

    public static TheoryData<string> Names => [.. SceneSamples.Names];
    public static TheoryData<float> Aspects => [.. aspects];
    public static TheoryData<GameLanguages> Languages => [.. Enum.GetValues<GameLanguages>()];

    [Theory, MemberData(nameof(Names))]
    public void Opens_lives_a_while_and_leaves_nothing_behind(string scene)
    {
        // Unloads what earlier cases left in the cache. Otherwise a scene going away during the
        // visit would spoil the count of children.
        game.Open(game.Kingdom.Get<ILowMemoryHandler>().FreeMemoryAsync);
        var before = game.Host.Scene.Root.Children.Count;
        var screen = Visit(scene);
        Assert.Equal(before, game.Host.Scene.Root.Children.Count);
        // A weak reference stays alive until a collection, even if nobody holds the screen any
        // more.
        GC.Collect();
        Assert.False(screen.IsAlive, $"Somebody still holds the screen of {scene}: a listener that was never taken off?");
        Assert.Empty(game.Host.Errors);
    }

    [Theory, MemberData(nameof(Aspects))]
    public void Every_button_can_be_reached(float aspect) => OpenAll(aspect, $"{aspect}", stage => Assert.All(stage.Root.GetAll<Button>(includeInactive: false), button =>
    {
        // A button outside the stage is allowed if a viewport is among its parents.
        Assert.True(IsInList(button) || SceneSheet.IsOnStage(button, stage), $"{button.GetPath()} leaves the stage");
        Assert.True(Math.Min(button.Object.Size.X, button.Object.Size.Y) >= SmallestTarget, $"{button.GetPath()} is too small for a finger");
    }));

    [Theory, MemberData(nameof(Languages))]
    public void Every_language_has_room(GameLanguages language)
    {
        using var stretch = Texts.Replace(language);
        OpenAll(aspects[^1], $"{language}", stage =>
        {
            foreach (var aspect in aspects)
            {
                stage.Resize(aspect);
                // Labels get their new sizes only when frames have run after the resize.
                game.Host.Run(seconds: .05);
                Assert.Empty(stage.Root.GetAll<Label>(includeInactive: false).Where(SceneSheet.Overflows).Select(label => $"{label.Text} in {label.Object.Size}"));
            }
        });
    }

    /// In a method of its own, so that no variable of the test holds the screen.
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference Visit(string scene)
    {
        game.Open(scene);
        var screen = new WeakReference(game.Stack.TopScreen);
        game.Leave(scene);
        return screen;
    }

    /// One after the other, all on one picture.
    void OpenAll(float aspect, string name, Action<Stage> check)
    {
        var (stage, scenes) = (game.Host.Stage, SceneSamples.Names.ToArray());
        stage.Resize(aspect);
        game.ReopenKingdom();
        using var sheet = new SceneSheet(stage, scenes.Length, $"Scenes-{name}");
        // Assert.All goes on after a failure and reports all failing scenes together, so a scene
        // must be left properly even when its check throws.
        Assert.All(scenes, scene =>
        {
            game.Open(scene);
            sheet.Add();
            try { check(stage); }
            finally
            {
                // The check may have resized the stage.
                stage.Resize(aspect);
                game.Leave(scene);
            }
        });
        Assert.Empty(game.Host.Errors);
    }

    /// What lies in a list can be scrolled to.
    static bool IsInList(Button button) => button.Object.GetInParents<Viewport>() is not null;
}
