using Engine;

namespace Game.Shell.Loading;

/// The splash screen's landscape: that of the current season, or the default one.
public sealed class SeasonalSplashView : Component
{
    public required SplashBackgroundLayout Background { get; init; }
    public required SceneObject Logo { get; init; }

    public void ApplySeason()
    {
        var season = SeasonalSplashPicker.Pick();
        Background.Landscape = new(season?.splashImage ?? "dawn");
        Logo.SetActive(season?.hideGameLogo != true);
    }
}
