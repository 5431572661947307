/*
 * Loads the current season's pictures and overlay once the component is created, and puts them
 * into the paintings it was given. OnCreate starts Dress without waiting for it, so the kingdom
 * keeps its existing look until each asset arrives. Without a current season, nothing is loaded.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Players.Seasons;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Widgets.Maps;

/// Dresses the kingdom for the season. What a season doesn't name stays as it is.
public sealed class KingdomMapSeasonalAssetsLoader : Component
{
    [Inject] readonly ISeasonConfigManager seasonConfigManager = null!;

    public required Painting background { get; init; }
    public required Painting waterLayer { get; init; }
    public required Painting skyFirst { get; init; }
    public required Painting skySecond { get; init; }

    /// For snow, leaves and fireflies; if there is none, they lie on the background, below all else on it.
    public SceneObject? overlayContainer { get; init; }

    protected override void OnCreate()
    {
        if (seasonConfigManager.GetCurrentSeasonConfig() is { } season) _ = Run(_ => Dress(season));
    }

    async Task Dress(SeasonConfig season)
    {
        // The steps run one after another, so an exception in one of them skips those that follow.
        await Show(background, season.KingdomScreenBackground);
        await Show(waterLayer, season.KingdomScreenWater);
        await AddOverlay(season.KingdomScreenOverlay);
        await Show(skyFirst, season.KingdomScreenSky);
        await Show(skySecond, season.KingdomScreenSky2);
    }

    async Task Show(Painting place, string? address)
    {
        // The painting may have been destroyed during loading, so it is checked after the await. A
        // null address gives no picture and leaves the painting unchanged.
        if (await Load<Still>(address) is { } picture && place.IsAlive) place.Show(picture);
    }

    async Task AddOverlay(string? address)
    {
        if (await Load<TemplateRef<Component>>(address) is not { } template || !IsAlive) return;
        var overlay = template.Create(overlayContainer ?? background.Object);
        // Index 0 puts the overlay before the background's other children, so that they are drawn
        // over it. In a container of its own it keeps the place it was created in.
        if (overlayContainer is null) overlay.Object.Index = 0;
    }

    static async Task<T?> Load<T>(string? address) where T : class
    {
        if (address is null) return null;
        var handle = AssetLoader.Load<T>(address);
        await handle.Done();
        return handle.Result;
    }
}
