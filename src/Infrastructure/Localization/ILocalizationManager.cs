namespace Infrastructure.Localization;

public interface ILocalizationManager
{
    /// In English: "German".
    string CurrentLanguage { get; }
    string CurrentLanguageCode { get; }
}
