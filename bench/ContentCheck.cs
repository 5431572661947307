/*
 * Lists the mistakes in the game's content and records which texts count as translated. Run joins
 * the loader's mistakes with those of Translations and returns 1 if there are any, while Remember
 * ignores the loader's.
 */
using System.Diagnostics;
using Game.StaticData;
using Infrastructure.Content;
using Tests.Wording;

static class ContentCheck
{
    [Benchmark("content", "every mistake in the content, missing translations too, and how long the tables take to read")]
    public static int Run(string? folder = null)
    {
        var watch = Stopwatch.StartNew();
        folder = Path.GetFullPath(folder ?? ContentFile.Root);
        var content = GameContentLoader.Read(folder, out var found);
        // Taken before the translations are checked, so that it covers only the loader.
        var time = watch.ElapsedMilliseconds;
        string[] mistakes = [.. found, .. new Translations(content, folder).Mistakes()];
        foreach (var mistake in mistakes) Console.WriteLine(mistake);
        Console.WriteLine($"{mistakes.Length} mistakes, read in {time} ms");
        return mistakes.Length == 0 ? 0 : 1;
    }

    [Benchmark("content translated", "remembers that all translations say what the English texts say today, and names those that are new or have changed")]
    public static void Remember()
    {
        // The content is read from ContentFile.Root, but the path handed over is relative, so the
        // working directory matters.
        var remembered = new Translations(GameContentLoader.Read(ContentFile.Root, out _), ContentFile.Root).Remember($"content/{Translations.Sums}");
        foreach (var text in remembered) Console.WriteLine(text);
        Console.WriteLine($"{remembered.Count} texts are remembered as translated");
    }
}
