/*
 * Reports the current language to analytics as a user property, or null if no localization manager
 * can be located.
 */
using Game.Analytics;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Languages;

public static class LanguageProperties
{
    extension(IAnalyticsManager analytics)
    {
        public void SetLanguageProperties() => analytics.UpdateUserProperty("Language", ProjectServicesLocator.TryLocate<ILocalizationManager>()?.CurrentLanguage);
    }
}
