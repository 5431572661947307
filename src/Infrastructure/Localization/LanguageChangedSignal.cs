/*
 * Carries the new language to listeners on the signal bus; LanguageChooser fires it after
 * switching and saving.
 */
namespace Infrastructure.Localization;

public readonly record struct LanguageChangedSignal(GameLanguages language);
