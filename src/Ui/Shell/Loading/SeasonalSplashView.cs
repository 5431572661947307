using Engine;

namespace Game.Shell.Loading;

/// The splash screen's landscape: that of the current season, or the default one.
public sealed class SeasonalSplashView : Component
{
    public required SplashBackgroundLayout Land { get; init; }
    public required SceneObject Logo { get; init; }

    public void ApplySeason()
    {
        var season = SeasonalSplashPicker.Pick();
        Land.Land = new(season?.splashImage ?? "dawn");
        Logo.SetActive(season?.hideGameLogo != true);
    }
}
