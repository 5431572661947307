using System.Diagnostics;
using Game.StaticData;
using Infrastructure.Content;

static class ContentCheck
{
    [Benchmark("content", "every mistake in the content, and how long it takes to read")]
    public static int Run(string? folder = null)
    {
        var watch = Stopwatch.StartNew();
        GameContent.Read(folder ?? ContentFile.Root, out var mistakes);
        foreach (var mistake in mistakes) Console.WriteLine(mistake);
        Console.WriteLine($"{mistakes.Count} mistakes, read in {watch.ElapsedMilliseconds} ms");
        return mistakes.Count == 0 ? 0 : 1;
    }
}
