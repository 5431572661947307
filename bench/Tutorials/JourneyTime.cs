/*
 * Lets a simulated newcomer play the real program in a new temporary home folder, and prints the
 * minutes until each of two goals. The program is closed before its error file is read. The result
 * is 1 if there were any errors, and otherwise the program's own exit code.
 */
using System.Diagnostics;
using Tests;
using Tests.Shell;

/// Plays from the first start to the second land in the real program. The tests only cover the beginning.
static class JourneyTime
{
    [Benchmark("journey", "lets a newcomer play the real program up to the second land, while its window changes its size")]
    public static int Print() => Play().GetAwaiter().GetResult();

    static async Task<int> Play()
    {
        var (home, clock) = (Directory.CreateTempSubdirectory("thornvale-home-"), Stopwatch.StartNew());
        try
        {
            // Declared inside the try block, so the game is disposed before the finally block
            // deletes its folder.
            using var game = new WholeGame(home);
            var newcomer = new Newcomer(game);
            newcomer.Begin();
            foreach (var goal in (string[])[Newcomer.Farewell, Newcomer.SecondLand])
            {
                await newcomer.PlayTo(goal);
                Console.WriteLine($"\"{goal}\" after {clock.Elapsed.TotalMinutes:0.0} minutes");
            }
            var (exitCode, errors) = await game.Close();
            var file = Path.Combine(home.FullName, WholeGame.FolderOf(server: null), "errors.txt");
            if (File.Exists(file)) errors += await File.ReadAllTextAsync(file);
            Console.WriteLine($"errors: {(errors == "" ? "none" : errors)}; pictures are in {Picture.Folder}");
            return errors == "" ? exitCode : 1;
        }
        finally { home.Delete(recursive: true); }
    }
}
