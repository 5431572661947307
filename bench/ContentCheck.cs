using System.Diagnostics;
using Game.StaticData;

/// Tells every mistake in a folder of content, and how long it takes to read.
static class ContentCheck
{
    public static int Run(string folder)
    {
        var watch = Stopwatch.StartNew();
        GameContent.Read(folder, out var mistakes);
        foreach (var mistake in mistakes) Console.WriteLine(mistake);
        Console.WriteLine($"{mistakes.Count} mistakes, read in {watch.ElapsedMilliseconds} ms");
        return mistakes.Count == 0 ? 0 : 1;
    }
}
