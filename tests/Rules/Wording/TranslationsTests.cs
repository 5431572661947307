/*
 * Checks that Translations finds mistakes and remembers confirmed texts, using a temporary copy of
 * the game's texts that each test may damage. The constructor makes the copy, a test changes files
 * in it and then asks Texts for the mistakes, and Dispose deletes it. The expected lists are
 * complete, so the tests also depend on the real texts having no mistakes of their own.
 */
using Infrastructure.Content;
using Infrastructure.Localization;
using Xunit;

namespace Tests.Wording;

/// Tests with a copy of the game's texts that contains a mistake.
public sealed class TranslationsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public TranslationsTests()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(ContentFileReader.Root, "texts"), "*", SearchOption.AllDirectories))
        {
            // Keeps the path relative to the content root, so that Translations finds the same
            // layout, with the stored checksums, under the temporary folder.
            var copy = Path.Combine(folder, Path.GetRelativePath(ContentFileReader.Root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>
    /// Creates a new object at each use, because Translations caches what it has read and wouldn't
    /// notice files changed afterwards.
    /// </summary>
    Translations Texts => new(RealContent.Tables, folder);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("""{ "name": "Missions.AllDaily" }""", null)]
    [InlineData("""{ "localizationKey": "Consumable.EnergyRefill", "Missions.AllDialy": "St. Martin" }""", null)]
    [InlineData("""{ "name": "Missions.AllDialy" }""", "shop/shop.json, line 2: unknown text \"Missions.AllDialy\"; \"Missions.AllDaily\"?")]
    public void A_table_asks_only_for_texts_that_are_there(string row, string? mistake)
    {
        Directory.CreateDirectory(Path.Combine(folder, "shop"));
        File.WriteAllText(Path.Combine(folder, "shop/shop.json"), $"\n{row}");
        Assert.Equal(mistake is null ? [] : [mistake], Texts.Mistakes());
    }

    [Fact]
    public void Only_what_all_languages_have_is_remembered_and_each_such_text_is_named()
    {
        // Changes one English text, so that its checksum no longer fits, and adds one that only
        // English has. The next line adds one to all languages. That makes the three mistakes:
        // newer, missing and new.
        Change("en", text => text.Replace("Missions.AllDaily = ", "Missions.AllDaily = Nearly ") + "Missions.Half = Half\n");
        foreach (var language in Translations.Languages) Change(language.GetLanguageCode(), text => text + "Missions.Whole = Whole\n");
        string[] told = [.. Texts.Mistakes()];
        Assert.Equal(3, told.Length);
        Assert.Contains(told, line => line.Contains("Missions.AllDaily") && line.Contains("is newer than its translations"));
        Assert.Contains(told, line => line.Contains("Missions.Whole") && line.Contains("is new, and"));
        Assert.Contains(told, line => line.Contains("Missions.Half") && line.Contains("is missing in"));

        var remembered = Texts.Remember(Path.Combine(folder, Translations.Sums));
        Assert.Equal(["Missions.AllDaily", "Missions.Whole"], remembered.Select(line => line.Split(' ')[1]).Order());
        // The new object reads the checksums just written. Only the text with missing translations
        // is left, since Remember doesn't confirm those.
        Assert.Contains("Missions.Half", Assert.Single(Texts.Mistakes()));
    }

    void Change(string language, Func<string, string> change)
    {
        var file = Path.Combine(folder, "texts", language, "Missions.txt");
        File.WriteAllText(file, change(File.ReadAllText(file)));
    }
}
