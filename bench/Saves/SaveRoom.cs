using System.Diagnostics;
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Clocks;
using Infrastructure.Storage;
using Tests.Analytics;

/// A temporary folder for saves, and processes that write to it.
sealed class SaveRoom : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("thornvale-saves-");

    public string Folder => folder.FullName;

    public void Dispose() => folder.Delete(recursive: true);

    /// Starts a process that prints the number of each save as soon as it is written to the disk.
    public Process Start(string task) =>
        Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), ["save", task, Folder]) { RedirectStandardOutput = true })!;

    [Benchmark("save write", "saves endlessly; used by the other benchmarks of the save")]
    public static void WriteForever(string folder)
    {
        var clock = new LocalTimeProvider();
        var blocks = new SaveBlockReasonTracker();
        blocks.Lift(SaveBlockReason.Starting);
        var files = new SaveFileStore(new Disk(), folder, clock);
        var save = new SaveFileReader(files, new HeardAnalytics()).Load(out var found) ? found : Veteran.Create();
        var writer = new SaveFileWriter(files, blocks, clock);
        while (writer.Save(save)) Console.WriteLine(save.savesCounter);
    }
}
