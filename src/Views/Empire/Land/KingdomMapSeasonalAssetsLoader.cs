using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Players.Seasons;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Empire.Land;

/// Changes the kingdom's appearance with the seasons. Whatever a season doesn't define stays unchanged.
public sealed class KingdomMapSeasonalAssetsLoader : Component
{
    [Inject] readonly ISeasonConfigManager seasonConfigManager = null!;

    /// The ground and the plants of the kingdom's map, which are tinted according to the season.
    public required IReadOnlyList<MultiResolutionGraphic> nature { get; init; }

    public required SpriteGraphic skyFirst { get; init; }
    public required SpriteGraphic skySecond { get; init; }

    /// The object to which the season's weather effects are added.
    public required SceneObject overlayContainer { get; init; }

    protected override void OnCreate()
    {
        if (seasonConfigManager.GetCurrentSeasonConfig() is not { } season) return;
        foreach (var tint in new[] { season.KingdomScreenBackground, season.KingdomScreenWater }.OfType<string>().Select(SeasonTint.Of))
            foreach (var picture in nature) picture.Picture = tint.Dye(picture.Picture);
        Fly(skyFirst, season.KingdomScreenSky);
        Fly(skySecond, season.KingdomScreenSky2);
        if (season.KingdomScreenOverlayTemplate is { } weather) _ = Run(_ => AddOverlay(weather));
    }

    /// Shows a seasonal object instead of a cloud in the sky above the kingdom. Null keeps the cloud.
    static void Fly(SpriteGraphic cloud, string? prop)
    {
        if (prop == null) return;
        var picture = new PropPicture(prop, Zoom: .45f);
        cloud.Object.SizeDelta = picture.Size;
        cloud.Show(picture);
    }

    async Task AddOverlay(string address)
    {
        var template = AssetLoader.Load<TemplateInstantiator<Component>>(address);
        await template.Done();
        if (IsAlive) template.Result?.Create(overlayContainer);
    }
}
