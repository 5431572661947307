using Engine;
using Engine.Drawing;

namespace Game.Shell.Loading;

/// Dresses the first picture for the season: it is the dawn in all others.
public sealed class SeasonSplash : Component
{
    public required SplashLand Land { get; init; }
    public required SceneObject Logo { get; init; }

    public void Dress()
    {
        var season = SeasonalSplashPicker.Pick();
        Land.Land = new(season?.splashImage ?? "dawn");
        Logo.SetActive(season?.hideGameLogo != true);
    }
}
