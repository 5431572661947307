/*
 * Runs one of three content tasks chosen by the arguments: printing the parts of abilities,
 * remembering texts as translated, or listing mistakes, where any mistake makes the exit code 1.
 */
using Game.StaticData;
using Infrastructure.Content;
using Tests.Wording;

switch (args)
{
    case ["words", .. var about]:
        ContentWords.Print(string.Join(' ', about));
        return 0;
    case ["translated"]:
        var remembered = new Translations(GameContentLoader.Read(ContentFileReader.Root, out _), ContentFileReader.Root).Remember($"content/{Translations.Sums}");
        foreach (var text in remembered) Console.WriteLine(text);
        Console.WriteLine($"{remembered.Count} texts are remembered as translated");
        return 0;
    // Whatever is no known command is taken as the folder to check, with the content root as
    // default.
    default:
        var folder = Path.GetFullPath(args.FirstOrDefault() ?? ContentFileReader.Root);
        var content = GameContentLoader.Read(folder, out var found);
        string[] mistakes = [.. found, .. new Translations(content, folder).Mistakes()];
        foreach (var mistake in mistakes) Console.WriteLine(mistake);
        Console.WriteLine($"{mistakes.Length} mistakes");
        return mistakes.Length == 0 ? 0 : 1;
}
