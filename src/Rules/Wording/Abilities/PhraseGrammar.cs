using System.Text.RegularExpressions;
using Infrastructure.Localization;

namespace Game.Wording.Abilities;

/// Joins phrases to sentences. Where a language bends its words, a phrase carries all its forms, "{das/dem} Ziel", and the text
/// that takes it in asks for one by its number, "{[whom:2]}". The first stands in for every form that is missing or not asked for.
static partial class PhraseGrammar
{
    public static string TranslatePhrase(this string key, params PlaceholderValue[] values) => Wishes().Replace(key.Translate(values),
        wish => values.First(value => value.Name == wish.Groups[1].Value).Value.Inflected(int.Parse(wish.Groups[2].Value)));

    public static string Inflected(this string phrase, int number) =>
        Forms().Replace(phrase, forms => forms.Groups[1].Value.Split('/') is var all && number <= all.Length ? all[number - 1] : all[0]);

    public static string Sentence(this string clause) => "Phrases.Sentence".TranslatePhrase(("text", clause.Inflected(1)));

    /// Before several sentences it stands as their heading.
    public static string LeadsTo(this string lead, string sentences) => lead == "" || sentences == "" ? sentences
        : (sentences.Contains('\n') ? "Phrases.ThenAll" : "Phrases.Then").TranslatePhrase(("lead", lead.Inflected(1)), ("text", sentences));

    public static string Lines(params IEnumerable<string> lines) => string.Join('\n', lines.Where(line => line != ""));
    public static string And(params IEnumerable<string> words) => List("Phrases.And", [.. words]);
    public static string Commas(params IEnumerable<string> words) => List("Phrases.Comma", [.. words]);

    /// Conditions that lead to the same sentence.
    public static string Both(IEnumerable<string> leads) => List("Phrases.Both", [.. leads.Where(lead => lead != "")]);

    public static string Or(params IEnumerable<string> words) => List("Phrases.Or", [.. words]);

    /// Once all is joined, since some words change with those that follow: "bei dem", "il 8%", "y invisible".
    public static string Smooth(this string text) => Texts.Language switch
    {
        GameLanguages.German => GermanArticle().Replace(GermanChance().Replace(GermanAnd().Replace(text, " und wenn "), ", "), "m "),
        GameLanguages.Italian => ItalianArticle().Replace(text, "$1l’"),
        GameLanguages.Spanish => SpanishOr().Replace(SpanishAnd().Replace(text, " e "), " u "),
        GameLanguages.Ukrainian => UkrainianIn().Replace(text, "$1у "),
        _ => text,
    };

    static string List(string lastJoint, string[] words) => words.Length < 2 ? string.Concat(words)
        : lastJoint.TranslatePhrase(("first", List("Phrases.Comma", words[..^1])), ("second", words[^1]));

    [GeneratedRegex(@"\{\[(\w+):(\d)\]\}")]
    private static partial Regex Wishes();

    [GeneratedRegex(@"(?:(?<=\b(?:bei|zu))|(?<=\bvo)n) dem ")]
    private static partial Regex GermanArticle();

    /// One condition within another, of which only the last ends with a colon.
    [GeneratedRegex(@": wenn (?=[^.]*: )")]
    private static partial Regex GermanAnd();

    [GeneratedRegex(@": (?=(?:mit einer Chance|für den Rest)[^.]*: )")]
    private static partial Regex GermanChance();

    /// Before eight and eleven, which may stand within markup.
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
