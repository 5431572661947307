/*
 * Switches the language in Texts and the default culture together, and remembers the player's
 * choice in the device settings. Restore applies the stored or system language without saving or
 * signalling, while ApplyLanguage also saves the choice and tells listeners. The current language
 * is kept only in Texts, from which the properties read it.
 */
using System.Globalization;
using Infrastructure.Device;
using Infrastructure.Signals;

namespace Infrastructure.Localization;

/// Sets the game's language on this device: texts, dates and numbers.
public sealed class LanguageChooser(IProjectContextSignalBus signals) : ILocalizationManager
{
    const string Setting = "language";

    public string CurrentLanguage => Texts.Language.GetLanguageName();
    public string CurrentLanguageCode => Texts.Language.GetLanguageCode();

    public GameLanguages GetCurrentLanguage() => Texts.Language;

    /// Restores the language that the player has chosen, or uses the system's.
    public void Restore()
    {
        var chosen = DeviceSettings.Store.GetString(Setting);
        // A stored code that isn't in the language table gives English and a warning.
        Use(chosen == "" ? GameLanguagesExtensions.FromSystemLanguage() : GameLanguagesExtensions.GetLanguageByCode(chosen));
    }

    public void ApplyLanguage(GameLanguages language)
    {
        // Comes before the signal, so that listeners who fetch texts in response already get the
        // new language.
        Use(language);
        DeviceSettings.Store.SetString(Setting, language.GetLanguageCode());
        DeviceSettings.Store.Save();
        signals.TryFire(new LanguageChangedSignal(language));
    }

    static void Use(GameLanguages language)
    {
        Texts.Choose(language);
        // Applies to threads that haven't been given a culture of their own.
        CultureInfo.DefaultThreadCurrentCulture = language.GetCulture();
    }
}
