using System.Text.RegularExpressions;
using Infrastructure.Localization;

namespace Game.Wording.Abilities;

/// Combines phrases to sentences. For languages with inflection, a phrase contains all its forms, such as "{das/dem} Ziel", and the surrounding text selects
/// one by its number, as in "{[whom:2]}". The first form is the default.
static partial class PhraseGrammar
{
    public static string TranslatePhrase(this string key, params PlaceholderValue[] values) => InflectedPlaceholder().Replace(key.Translate(values),
        match => values.First(value => value.Name == match.Groups[1].Value).Value.Inflected(int.Parse(match.Groups[2].Value)));

    public static string Inflected(this string phrase, int number) =>
        Forms().Replace(phrase, forms => forms.Groups[1].Value.Split('/') is var all && number <= all.Length ? all[number - 1] : all[0]);

    public static string Sentence(this string clause) => "Phrases.Sentence".TranslatePhrase(("text", clause.Inflected(1)));

    /// Puts a condition before a sentence in the description of an ability, or as a heading above several sentences.
    public static string LeadsTo(this string lead, string sentences) => lead == "" || sentences == "" ? sentences
        : (sentences.Contains('\n') ? "Phrases.ThenAll" : "Phrases.Then").TranslatePhrase(("lead", lead.Inflected(1)), ("text", sentences));

    public static string Lines(params IEnumerable<string> lines) => string.Join('\n', lines.Where(line => line != ""));
    public static string And(params IEnumerable<string> words) => List("Phrases.And", [.. words]);
    public static string Commas(params IEnumerable<string> words) => List("Phrases.Comma", [.. words]);

    /// Joins several conditions in the description of an ability that apply to the same sentence.
    public static string Both(IEnumerable<string> leads) => List("Phrases.Both", [.. leads.Where(lead => lead != "")]);

    public static string Or(params IEnumerable<string> words) => List("Phrases.Or", [.. words]);

    /// Corrects words that depend on the following one, such as "bei dem", "il 8%" or "y invisible". Must be applied to the complete text.
    public static string Smooth(this string text) => Texts.Language switch
    {
        GameLanguages.German => GermanArticle().Replace(GermanChance().Replace(GermanAnd().Replace(text, " und wenn "), ", "), "m "),
        GameLanguages.Italian => ItalianArticle().Replace(text, "$1l’"),
        GameLanguages.Spanish => SpanishOr().Replace(SpanishAnd().Replace(text, " e "), " u "),
        GameLanguages.Ukrainian => UkrainianIn().Replace(text, "$1у "),
        _ => text,
    };

    static string List(string lastSeparator, string[] words) => words.Length < 2 ? string.Concat(words)
        : lastSeparator.TranslatePhrase(("first", List("Phrases.Comma", words[..^1])), ("second", words[^1]));

    [GeneratedRegex(@"\{\[(\w+):(\d)\]\}")]
    private static partial Regex InflectedPlaceholder();

    [GeneratedRegex(@"(?:(?<=\b(?:bei|zu))|(?<=\bvo)n) dem ")]
    private static partial Regex GermanArticle();

    /// Finds ": wenn" between two conditions of a German sentence, which is replaced by "und wenn".
    [GeneratedRegex(@": wenn (?=[^.]*: )")]
    private static partial Regex GermanAnd();

    [GeneratedRegex(@": (?=(?:mit einer Chance|für den Rest)[^.]*: )")]
    private static partial Regex GermanChance();

    /// Finds Italian articles before the numbers 8 and 11, where they are shortened to "l’", even if there is markup in between.
    [GeneratedRegex(@"(?:\bil|(?<=\b(?:de|a|da|ne|su))(l)) (?=(?:<[^>]*>)*(?:8|11(?!\d)))")]
    private static partial Regex ItalianArticle();

    [GeneratedRegex(@" y (?=(?:<[^>]*>|\u00A0)*h?i(?![ae]))", RegexOptions.IgnoreCase)]
    private static partial Regex SpanishAnd();

    [GeneratedRegex(@" o (?=(?:<[^>]*>|\u00A0)*h?o)", RegexOptions.IgnoreCase)]
    private static partial Regex SpanishOr();

    [GeneratedRegex(@"((?:^|[ \n])(?:<[^>]*>)*)в (?=(?:<[^>]*>)*[вфВФ])")]
    private static partial Regex UkrainianIn();

    [GeneratedRegex(@"\{([^{}]*/[^{}]*)\}")]
    private static partial Regex Forms();
}
