/*
 * Runs the real program in a temporary home and judges it from outside: by its exit code, its
 * error text, its save, its pictures and its sound. Commands are told as lines of text, and Close
 * ends the game and returns the code and errors. Each test has its own home, which is deleted
 * afterwards, while the pictures made by Shot go to a shared folder and remain.
 */
using Game.Campaign;
using Game.Saves.Files;
using SkiaSharp;
using Xunit;

namespace Tests.Shell;

public sealed class WholeGameTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("thornvale-home-");

    /// <summary>
    /// Takes the place of the name System.IO.File within this class, which is why that one is
    /// written in full below.
    /// </summary>
    string File => Path.Combine(home.FullName, "file");

    public void Dispose() => home.Delete(recursive: true);

    [Fact]
    public async Task A_stranger_wins_by_hand_leaves_in_the_middle_of_the_next_battle_and_finds_all_again()
    {
        using (var game = new WholeGame(home))
        {
            game.Tell($"{Shot("1-splash")}\ntap I agree\ntap New game\n{WholeGame.Prologue}await Skip\nrest 1\n{Shot("2-road")}\nminimize\nrestore\ntap Skip\nwalk up 6\ntap road-stage-1\nawait Stage 1-1");
            game.Tell($"tap Battle\nawait hero\n{Shot("3-first-stage")}\ntap Skip\ntap x1\ntap x2");
            // The order is a priority: a target is tapped before a step or a hero, and the turn is
            // ended only when none of the others is visible.
            await Win(game, "Skip", "target", "step", "hero", "End turn");
            // The second battle is begun but not finished, so the save must still count one won
            // stage.
            game.Tell($"rest 2\n{Shot("4-won-by-hand")}\ntap Continue\nawait Party\nrest 1\ntap road-stage-1\nawait Stage 1-1\ntap Battle\nawait hero\n{Shot("5-once-more")}");
            Assert.Equal((0, ""), await game.Close());
        }
        var left = Saved();
        Assert.Equal(1, left.WonStages);

        // The first round starts from the save as it was left. The second cuts the main file to
        // its first 400 bytes, and the game must still come back with the same gold, heroes and
        // stages.
        foreach (var isCutInHalf in new[] { false, true })
        {
            var main = Path.Combine(home.FullName, "Thornvale", SaveFileStore.PLAYER_DATA_FILE_NAME);
            if (isCutInHalf) await System.IO.File.WriteAllBytesAsync(main, (await System.IO.File.ReadAllBytesAsync(main))[..400]);
            using var again = new WholeGame(home);
            again.Tell($"await Party\nrest 1\n{Shot("6-started-again")}");
            Assert.Equal(0, (await again.Close()).ExitCode);
            Assert.Equal(left, Saved());
        }
        // A blank or nearly uniform picture has few colours; more than 100 different ones show
        // that something was drawn.
        Assert.All(Directory.GetFiles(Picture.Folder, "WholeGame-*"), file => Assert.True(SKBitmap.Decode(file).Pixels.Distinct().Count() > 100, $"{file} shows next to nothing"));
    }

    [Fact]
    public async Task The_game_fits_a_window_that_is_made_as_small_as_it_can_be()
    {
        using var game = new WholeGame(home);
        // A size of 3 by 1 is far below what the window allows, so it ends at the minimum of 360
        // by 540 that is checked below.
        game.Tell($"await I agree\nsize 390 540\nwait 1\nsize 3 1\nrest 1\nready\npicture {File}");

        Assert.Equal((0, ""), await game.Close());
        using var picture = SKBitmap.Decode(File);
        Assert.Equal((360, 540), (picture.Width, picture.Height));
        Assert.NotEqual(picture.GetPixel(2, 2), picture.GetPixel(2, 270));        // the background also covers the sides
    }

    [Fact]
    public async Task The_game_is_heard()
    {
        // The disk driver writes the mixed sound to a file instead of playing it, and silence
        // there consists of zeros.
        using var game = new WholeGame(home, audioDriver: "disk", audioFile: File);
        game.Tell("tap I agree");
        await game.See("New game");
        // Looks up to 300 times, 100 ms apart, so for about 30 seconds. The check after Close
        // decides.
        for (var looks = 0; looks < 300 && !IsHeard(); looks++) await Task.Delay(100);      // sound is mixed by another thread
        await game.Close();
        Assert.True(IsHeard());

        bool IsHeard() => System.IO.File.ReadAllBytes(File).Any(sample => sample != 0);
    }

    [Fact]
    public async Task Without_a_sound_card_the_game_goes_on()
    {
        using var game = new WholeGame(home, audioDriver: "none");
        game.Tell("tap I agree");
        var (exitCode, errors) = await game.Close();

        Assert.Equal(0, exitCode);
        // The missing sound is reported in exactly one line, not again for each sound.
        Assert.Single(errors.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    /// Taps the first visible one of these elements, repeatedly.
    static async Task Win(WholeGame game, params string[] moves)
    {
        // Continue comes first in the list, so it ends the loop as soon as it is visible, even
        // beside other elements.
        for (var taps = 0; await game.See(["Continue", .. moves]) is var next and not "Continue"; taps++)
        {
            Assert.True(taps < 300, "The stage isn't won.");
            game.Tell($"try {next}\nwait 1");                     // the battle continues meanwhile, so the element may be gone
        }
    }

    (long Gold, int Heroes, int WonStages) Saved()
    {
        // Reads from disk, so the game must be closed before. The tuple is compared by value,
        // which lets two readings be checked with one Equal.
        using var reader = WholeGame.ReadSave(home);
        var won = RealContent.Tables.Campaign.Stages.Keys.Count(stage => reader.Get<ISagaProgressManager>().DidCompleteStage(stage, SagaDifficulty.Normal));
        return (reader.Player.gold, reader.Player.AllCharacters.Count, won);
    }

    static string Shot(string name) => $"picture {Path.Combine(Picture.Folder, $"WholeGame-{name}.png")}";
}
