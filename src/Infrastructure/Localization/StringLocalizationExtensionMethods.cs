using Infrastructure.Logging;

namespace Infrastructure.Localization;

public static class StringLocalizationExtensionMethods
{
    extension(string term)
    {
        /// The localized text for this key, with its placeholders filled. A missing text is reported once and shows its key.
        public string Translate(params ReadOnlySpan<PlaceholderValue> values)
        {
            if (term.TryTranslate(values) is { } text) return text;
            VududuzLogger.LogReportedErrorOnce($"Translation for '{term}' not found", $"{term}.missing");
            return term;
        }

        /// The localized text for this key. Null if there is none.
        public string? TryTranslate(params ReadOnlySpan<PlaceholderValue> values)
            => Texts.Find(term) is var (text, language) ? Placeholders.Fill(text, language, values) : null;

        public string TranslateIfKey() => term.TryTranslate() ?? term;

        /// Adds a punctuation mark by the rules of the language: with a space in French, wide in Chinese and Japanese, also at the beginning in Spanish, and
        /// before the number for a Turkish percentage.
        public string With(char mark) => Texts.Language switch
        {
            GameLanguages.French when mark != '.' => $"{term}\u00A0{mark}",
            GameLanguages.Spanish when term != "" && mark is '!' or '?' => $"{(mark == '!' ? '¡' : '¿')}{term}{mark}",
            GameLanguages.Turkish when mark == '%' => term.Insert(Math.Max(0, term.AsSpan().IndexOfAnyInRange('0', '9')), "%"),
            _ when mark == '%' => $"{term}%",
            _ when Texts.Language.IsWrittenWithoutBlanks() => $"{term}{(mark == '.' ? '。' : (char)(mark - '!' + '！'))}",
            _ => $"{term}{mark}",
        };

        /// Converts to capitals by the rules of the language: "İPTAL", "SCHLIESSEN".
        public string InCapitals() => term.Replace("ß", "ss").ToUpper(Texts.Language.GetCulture());

        /// Fills the placeholders in a text that is already translated, not a localization key.
        public string ApplyParams(params ReadOnlySpan<PlaceholderValue> values) => Placeholders.Fill(term, Texts.Language, values);
    }
}
