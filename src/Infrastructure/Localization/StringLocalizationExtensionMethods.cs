using Infrastructure.Logging;

namespace Infrastructure.Localization;

public static class StringLocalizationExtensionMethods
{
    extension(string term)
    {
        /// A missing text is reported once and shows its key.
        public string Translate(params ReadOnlySpan<PlaceholderValue> values)
        {
            if (term.TryTranslate(values) is { } text) return text;
            VududuzLogger.LogReportedErrorOnce($"Translation for '{term}' not found", $"{term}.missing");
            return term;
        }

        /// For texts that may be missing.
        public string? TryTranslate(params ReadOnlySpan<PlaceholderValue> values)
            => Texts.Find(term) is var (text, language) ? Placeholders.Fill(text, language, values) : null;

        /// Scenes may write a key or a finished text.
        public string TranslateIfKey() => term.TryTranslate() ?? term;

        /// With a mark behind it, which stands apart in French, and is wide in Chinese and Japanese. Spanish opens with one, too,
        /// unless there is no term, and Turks write theirs before the number.
        public string With(char mark) => Texts.Language switch
        {
            GameLanguages.French when mark != '.' => $"{term}\u00A0{mark}",
            GameLanguages.Spanish when term != "" && mark is '!' or '?' => $"{(mark == '!' ? '¡' : '¿')}{term}{mark}",
            GameLanguages.Turkish when mark == '%' => term.Insert(Math.Max(0, term.AsSpan().IndexOfAnyInRange('0', '9')), "%"),
            _ when mark == '%' => $"{term}%",
            _ when Texts.Language.IsWrittenWithoutBlanks() => $"{term}{(mark == '.' ? '。' : (char)(mark - '!' + '！'))}",
            _ => $"{term}{mark}",
        };

        /// By the rules of the language: "İPTAL", "SCHLIESSEN".
        public string InCapitals() => term.Replace("ß", "ss").ToUpper(Texts.Language.GetCulture());

        /// For a text that is no key.
        public string ApplyParams(params ReadOnlySpan<PlaceholderValue> values) => Placeholders.Fill(term, Texts.Language, values);
    }
}
