using Engine;

namespace Game.Shell.Loading;

/// The first picture shows the dawn, or the season that has a picture of its own.
public sealed class SeasonalSplashView : Component
{
    public required SplashLandscapeLayout Land { get; init; }
    public required SceneObject Logo { get; init; }

    public void ApplySeason()
    {
        var season = SeasonalSplashPicker.Pick();
        Land.Land = new(season?.splashImage ?? "dawn");
        Logo.SetActive(season?.hideGameLogo != true);
    }
}
