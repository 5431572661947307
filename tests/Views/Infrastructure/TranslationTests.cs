/*
 * Compares the texts of each language with English and with the fonts. The tests read the same
 * Translations object, gather what is wrong in a list, and show it whole in the message, so one
 * run names all that has to be corrected. Marks and Forms define what a translation must share
 * with English and what depends on its own grammar.
 */
using System.Text.RegularExpressions;
using Infrastructure.Content;
using Infrastructure.Localization;
using SkiaSharp;
using Tests.Wording;
using Xunit;

namespace Tests.Infrastructure;

/// Checks that all texts exist in all languages.
public partial class TranslationTests
{
    /// <summary>
    /// Has to stand before the next field, since static fields are set in the order of the text.
    /// </summary>
    static readonly Translations texts = new(RealContent.Tables, ContentFileReader.Root);
    static readonly IReadOnlyDictionary<string, string> english = texts.English;

    public static TheoryData<GameLanguages> Languages => [.. Translations.Languages];

    [Theory, MemberData(nameof(Languages))]
    public void Each_language_keeps_the_placeholders_and_tags_of_English(GameLanguages language)
    {
        var problems = texts.Read(language).CountBy(text => text.Key).Where(text => text.Value > 1).Select(text => $"{text.Key} stands twice").ToList();
        foreach (var (source, key, text) in texts.Read(language))
        {
            if (LocalizedTextCatalog.SourceOf(key) != source) problems.Add($"{key} stands in {source}, not in {LocalizedTextCatalog.SourceOf(key)}");
            // Marks are compared as sets: a translation may reorder or repeat them, but not lose
            // or add one.
            if (!english.TryGetValue(key, out var original)) problems.Add($"{key} is unknown in English");
            else if (!Marks(text).SetEquals(Marks(original))) problems.Add($"{key} = {text}");
            // Each word after a "|" is one capture, so "{[days|day|days]}" has two, which suits
            // German but not Ukrainian with its three.
            if (Choices().Matches(text).Any(choice => choice.Groups[1].Captures.Count != Forms(language))) problems.Add($"{key} needs {Forms(language)} words: {text}");
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void Each_language_has_every_text_that_the_game_asks_for() => Assert.True(!texts.Mistakes().Any(), string.Join('\n', texts.Mistakes()));

    /// Otherwise players could confuse the action with the button that cancels it, as in "Cancel the job?".
    [Theory, MemberData(nameof(Languages))]
    public void No_question_is_asked_in_the_word_that_declines_it(GameLanguages language)
    {
        var all = texts.Read(language).ToList();
        var cancel = all.Single(text => text.Key == "General.Cancel").Text;
        // Dropping the last letter also finds inflected forms: "Abbrechen" is sought as
        // "Abbreche". At least two characters stay, so a word of two signs is sought whole.
        var stem = cancel[..Math.Max(2, cancel.Length - 1)];
        Assert.DoesNotContain(all, text => text.Text[^1] is '?' or '？' && text.Text.Contains(stem, StringComparison.OrdinalIgnoreCase));
    }

    /// For systems without fonts for a language. Reminders are shown by the system itself.
    [Theory, MemberData(nameof(Languages))]
    public void The_games_own_fonts_have_every_sign(GameLanguages language)
    {
        SKFont[] fonts = [.. Directory.EnumerateFiles(Path.Combine(ContentFileReader.Root, "fonts"), "*.otf").Select(file => new SKFont(SKTypeface.FromFile(file)))];
        // One font must have all signs of a text; two that complement each other don't count.
        // Spaces are left out first.
        var boxes = texts.Read(language).Where(text => !text.Key.StartsWith("Notifications.")).Select(text => string.Concat(text.Text.Where(character => !char.IsWhiteSpace(character))))
            .Where(text => !Array.Exists(fonts, font => font.ContainsGlyphs(text)));
        Assert.True(!boxes.Any(), $"tools/fonts has to be run for:\n{string.Join('\n', boxes)}");
    }

    /// <summary>
    /// How many words a number has to choose from, as A_number_chooses_its_word shows for several
    /// languages.
    /// </summary>
    static int Forms(GameLanguages language) => language switch
    {
        GameLanguages.Ukrainian or GameLanguages.Russian => 3,
        GameLanguages.Turkish => 1,
        _ => language.IsAsianLanguage() ? 1 : 2,
    };

    /// The placeholders, tags and icons in a text. Words that follow a number are excluded, since not every language needs them.
    static HashSet<string> Marks(string text) => [.. MarksIn().Matches(text).Select(mark => mark.Value)];

    /// <summary>
    /// Finds "name" in "{[name]}", "&lt;style" in "&lt;style=Epic&gt;" and "@" with its icon name.
    /// A placeholder followed by "|" gives nothing, and the value of a tag isn't compared.
    /// </summary>
    [GeneratedRegex(@"(?<=\{\[)[^\]|:]+(?=[\]:])|</?\w+|@[\w-]+")]
    private static partial Regex MarksIn();

    /// <summary>
    /// Needs at least one "|", so a plain placeholder isn't taken for a choice of words.
    /// </summary>
    [GeneratedRegex(@"\{\[[^\]|]+(?:\|([^\]|]*))+\]\}")]
    private static partial Regex Choices();
}
