namespace Infrastructure.Localization;

public interface ILocalizationManager
{
    /// The language's English name, such as "German".
    string CurrentLanguage { get; }
    string CurrentLanguageCode { get; }
}
