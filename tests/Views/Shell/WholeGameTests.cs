using Game.Shell.Start;
using SkiaSharp;
using Tests.Screens;
using Xunit;

namespace Tests.Shell;

[TestsScene(InitScene.Name)]
public sealed class WholeGameTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    string File => Path.Combine(home.FullName, "file");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task A_stranger_wins_by_hand_then_on_auto_leaves_in_the_middle_and_goes_on()
    {
        using (var game = new WholeGame(home))
        {
            game.Tell($"{Shot("1-splash")}\nawait hero\n{Shot("2-first-stage")}\ntap hero\nwait 3\n{Shot("3-hero-chosen")}\ntap x1\ntap x2");
            await Win(game, "target", "step", "hero", "End turn");
            game.Tell($"rest 2\n{Shot("4-won-by-hand")}\ntap Next\nawait hero\ntap Auto\nrest 1\n{Shot("5-on-auto")}");
            await Win(game);
            game.Tell($"rest 2\n{Shot("6-won-on-auto")}\ntap Next\ntap Auto\nawait hero\n{Shot("7-third-stage")}");
            Assert.Equal((0, ""), await game.Close());
        }

        using var again = new WholeGame(home);
        again.Tell($"await hero\n{Shot("8-started-again")}\ntap Auto");
        Assert.StartsWith("1-3", await again.See("1-1 The Broken Gate (Normal)", "1-2 Lantern Lane (Normal)", "1-3 The Crooked Yew (Normal)"));
        await Win(again);
        Assert.Equal((0, ""), await again.Close());
        Assert.All(Directory.GetFiles(Picture.Folder, "WholeGame-*"), file => Assert.True(SKBitmap.Decode(file).Pixels.Distinct().Count() > 100, $"{file} shows next to nothing"));
    }

    [Fact]
    public async Task The_game_fits_a_window_of_another_size()
    {
        using var game = new WholeGame(home);
        game.Tell($"ready\nsize 290 440\nwait 1\nsize 300 440\nrest 1\nready\npicture {File}");

        Assert.Equal((0, ""), await game.Close());
        using var picture = SKBitmap.Decode(File);
        Assert.Equal((300, 440), (picture.Width, picture.Height));
        Assert.NotEqual(picture.GetPixel(2, 2), picture.GetPixel(2, 220));        // no backdrop at the sides
    }

    [Fact]
    public async Task The_game_is_heard()
    {
        using var game = new WholeGame(home, audioDriver: "disk", audioFile: File);
        game.Tell("tap x1\nrest 1");
        await game.Close();
        Assert.Contains(await System.IO.File.ReadAllBytesAsync(File), sample => sample != 0);
    }

    [Fact]
    public async Task Without_a_sound_card_the_game_goes_on()
    {
        using var game = new WholeGame(home, audioDriver: "none");
        game.Tell("tap x1");
        var (exitCode, errors) = await game.Close();

        Assert.Equal(0, exitCode);
        Assert.Single(errors.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    /// Taps the first of these things that is seen, again and again. The dice are the game's own, so it may take a second try.
    static async Task Win(WholeGame game, params string[] moves)
    {
        for (var (taps, defeats) = (0, 0); await game.See(["Next", "Try again", .. moves]) is var next and not "Next"; taps++)
        {
            if (next == "Try again") defeats++;
            Assert.True(taps < 300 && defeats < 3, "The stage isn't won.");
            game.Tell(next == "Try again" ? $"rest 1\ntap {next}\nwait 1" : $"try {next}\nwait 1");      // the battle goes on meanwhile: a move may be gone
        }
    }

    static string Shot(string name) => $"picture {Path.Combine(Picture.Folder, $"WholeGame-{name}.png")}";
}
