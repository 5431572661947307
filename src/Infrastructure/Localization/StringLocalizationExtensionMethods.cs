using Infrastructure.Logging;

namespace Infrastructure.Localization;

public static class StringLocalizationExtensionMethods
{
    extension(string term)
    {
        /// A missing text is reported once and shows its key.
        public string Translate(params ReadOnlySpan<TextValue> values)
        {
            if (term.TryTranslate(values) is { } text) return text;
            VududuzLogger.LogReportedErrorOnce($"Translation for '{term}' not found", $"{term}.missing");
            return term;
        }

        /// For texts that may be missing.
        public string? TryTranslate(params ReadOnlySpan<TextValue> values)
            => Texts.Find(term) is var (text, language) ? Placeholders.Fill(text, language, values) : null;

        /// Scenes may write a key or a finished text.
        public string TranslateIfKey() => term.TryTranslate() ?? term;

        /// With a mark behind it, which stands apart in French, and is wide in Chinese and Japanese.
        public string With(char mark) => Texts.Language switch
        {
            GameLanguages.French => $"{term}\u00A0{mark}",
            GameLanguages.Japanese or GameLanguages.SimplifiedChinese or GameLanguages.TraditionalChinese => $"{term}{(char)(mark - '!' + '！')}",
            _ => $"{term}{mark}",
        };

        /// For a text that is no key.
        public string ApplyParams(params ReadOnlySpan<TextValue> values) => Placeholders.Fill(term, Texts.Language, values);
    }
}
