/*
 * Each round starts a process that saves endlessly into one shared folder, kills it after a random
 * delay, and loads what is left. The process prints a save's number after writing it, so the
 * highest number read must still be loadable. The first loss ends the run with exit code 1. Later
 * rounds continue from the save that the previous one left.
 */
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Storage;
using Tests.Analytics;

/// Kills a process during its saves many times, and checks the remaining files.
static class SaveKills
{
    [Benchmark("save kill", "kills the game while it saves, and checks the files")]
    public static int Run(int times)
    {
        var random = new Random();
        long written = 0;
        using var room = new SaveRoom();
        for (var i = 1; i <= times; i++)
        {
            using var program = room.Start("write");
            // Waiting for the first number means that the kill is timed from a finished save, not
            // from the start of the process.
            written = long.Parse(program.StandardOutput.ReadLine()!);
            // The kill comes after 1 to 199 ms, while this thread goes on reading until the output
            // ends. A number cut short, such as 12 of 128, can't lower the highest one, since the
            // larger is kept.
            var isKilled = Task.Delay(random.Next(1, 200)).ContinueWith(_ => program.Kill());
            while (program.StandardOutput.ReadLine() is { } line) written = long.TryParse(line, out var number) ? Math.Max(written, number) : written;
            isKilled.Wait();
            program.WaitForExit();

            var isMainThere = File.Exists(Path.Combine(room.Folder, SaveFileStore.PLAYER_DATA_FILE_NAME));
            var found = new SaveFileReader(new(new Disk(), room.Folder, new LocalTimeProvider()), new HeardAnalytics()).Load(out var save) ? save.savesCounter : 0;
            // More than the printed number is fine, because the kill can fall between the write
            // and its line: with 41 printed, 41 or 42 passes and 40 fails.
            if (isMainThere && found >= written) continue;
            Console.WriteLine($"kill {i}: save {written} was on the disk, {found} is left{(isMainThere ? "" : ", and the main file is missing")}");
            return 1;
        }
        Console.WriteLine($"killed {times} times while writing, {written} saves, nothing lost");
        return 0;
    }
}
