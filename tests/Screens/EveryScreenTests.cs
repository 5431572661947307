using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Infrastructure.Localization;
using SkiaSharp;
using Xunit;

namespace Tests.Screens;

public class EveryScreenTests(PlayedGame game) : IClassFixture<PlayedGame>
{
    public static TheoryData<string> Names => [.. SceneSamples.Names];

    [Theory, MemberData(nameof(Names))]
    public void Opens_lives_a_while_and_leaves_nothing_behind(string scene)
    {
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
            Assert.True(IsInList(button) || IsOnStage(button.Object, root.Size / 2), $"{button.Object.GetFullPath()} leaves the stage");
    });

    public static TheoryData<GameLanguages> Languages => [.. Enum.GetValues<GameLanguages>()];

    [Theory, MemberData(nameof(Languages))]
    public void Every_language_has_room(GameLanguages language)
    {
        using var stretch = Texts.Replace(language);
        OpenAll(aspect: .56f, $"{language}", root =>
        {
            foreach (var label in root.GetAll<Label>(includeInactive: false).Where(label => label is { Text: not "", SmallestSize: 0, Wraps: false }))
                Assert.True(label.Preferred.X <= label.Object.Size.X + 1, $"{label.Text} needs {label.Preferred.X}, has {label.Object.Size.X}");
        });
    }

    /// One after the other, all on one picture.
    void OpenAll(float aspect, string name, Action<SceneObject> check)
    {
        const int columns = 5;
        const float scale = .5f;
        var (stage, scenes) = (game.Host.Stage, SceneSamples.Names.ToArray());
        stage.Resize(aspect);
        game.ReopenKingdom();
        var (width, height) = (stage.Width * scale, stage.Height * scale);
        using var sheet = new SKBitmap((int)width * columns, (int)height * ((scenes.Length - 1) / columns + 1));
        using var canvas = new SKCanvas(sheet);
        Assert.All(scenes, (scene, place) =>
        {
            game.Open(scene);
            canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, place % columns * width, place / columns * height));
            stage.Draw(canvas);
            check(stage.Root);
            game.Leave(scene);
        });
        Picture.Save(sheet, $"Scenes-{name}");
        Assert.Empty(game.Host.Errors);
    }

    /// What lies in a list can be scrolled to.
    static bool IsInList(Button button) => button.Object.GetInParents<Viewport>() is not null;

    static bool IsOnStage(SceneObject button, Vector2 edge)
    {
        var middle = Vector2.Transform(button.Min + button.Size / 2, button.World);
        return Math.Abs(middle.X) < edge.X && Math.Abs(middle.Y) < edge.Y;
    }
}
