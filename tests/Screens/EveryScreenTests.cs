/*
 * Opens the sample screens one by one in a played game that the test cases share, and checks that
 * they leave nothing behind, that their buttons can be reached at several aspects and that their
 * labels fit in each language. The latter two hand their check to OpenAll, which resizes the
 * stage, reopens the kingdom and then opens, pictures, checks and leaves each screen.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Screens;

public class EveryScreenTests(PlayedGame game) : IClassFixture<PlayedGame>
{
    public static TheoryData<string> Names => [.. SceneSamples.Names];

    [Theory, MemberData(nameof(Names))]
    public void Opens_lives_a_while_and_leaves_nothing_behind(string scene)
    {
        // Read before the count, so that whatever the kingdom puts on the scene isn't taken for
        // something left behind.
        _ = game.Kingdom;
        var before = game.Host.Scene.Root.Children.Count;
        game.Open(scene);
        game.Leave(scene);
        Assert.Equal(before, game.Host.Scene.Root.Children.Count);
        Assert.Empty(game.Host.Errors);
    }

    [Theory]
    [InlineData(.45f)]
    [InlineData(.56f)]
    [InlineData(.75f)]
    public void Every_button_can_be_reached(float aspect) => OpenAll(aspect, $"{aspect}", root =>
    {
        foreach (var button in root.GetAll<Button>(includeInactive: false))
            Assert.True(IsInList(button) || SceneSheet.IsOnStage(button, game.Host.Stage), $"{button.Object.GetFullPath()} leaves the stage");
    });

    public static TheoryData<GameLanguages> Languages => [.. Enum.GetValues<GameLanguages>()];

    [Theory, MemberData(nameof(Languages))]
    public void Every_language_has_room(GameLanguages language)
    {
        using var stretch = Texts.Replace(language);
        OpenAll(aspect: .56f, $"{language}", root =>
        {
            // Labels that wrap or have a smallest size are left out. One unit of excess is
            // allowed: a label 100 wide may need 101, but not 102.
            foreach (var label in root.GetAll<Label>(includeInactive: false).Where(label => label is { Text: not "", SmallestSize: 0, Wraps: false }))
                Assert.True(label.Preferred.X <= label.Object.Size.X + 1, $"{label.Text} needs {label.Preferred.X}, has {label.Object.Size.X}");
        });
    }

    /// One after the other, all on one picture.
    void OpenAll(float aspect, string name, Action<SceneObject> check)
    {
        var (stage, scenes) = (game.Host.Stage, SceneSamples.Names.ToArray());
        stage.Resize(aspect);
        game.ReopenKingdom();
        using var sheet = new SceneSheet(stage, scenes.Length, $"Scenes-{name}");
        // Assert.All goes on after a screen that fails, and reports the failures together.
        Assert.All(scenes, scene =>
        {
            game.Open(scene);
            sheet.Add();
            check(stage.Root);
            game.Leave(scene);
        });
        Assert.Empty(game.Host.Errors);
    }

    /// What lies in a list can be scrolled to.
    static bool IsInList(Button button) => button.Object.GetInParents<Viewport>() is not null;
}
