using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Battles.Map;
using Infrastructure.Logging;
using SkiaSharp;

namespace Game.Widgets.Backgrounds;

/// Shows the landscape of a scenery as the background of a panel.
public sealed class PanelBackgroundsLoader : Component
{
    const float FadeSeconds = .1f;
    static readonly SKColor initialBackgroundColor = new(23, 31, 51);
    BattleScenery? scenery;
    SpriteGraphic? loadedBackground;

    /// The type of the panel that has this background, for example "news" or "calendar". A key of PanelBackgroundsData.configs.
    public required string configName { get; init; }

    /// Completes when the background is visible. With forceRefresh, the previous image stays until then.
    public async Task ShowBackground(BattleScenery newScenery, bool grayScale = false, bool forceRefresh = false, bool shouldFadeIntoView = false)
    {
        if (!forceRefresh && scenery == newScenery && loadedBackground is { IsAlive: true }) return;
        if (scenery != newScenery) Object.Clear();
        scenery = newScenery;
        if (Find(newScenery) is not { } picture) return;
        var drawing = Object.Scene!.Pictures.Ready(picture, Object.Size);
        var isNew = !drawing.IsCompleted;
        await drawing;
        if (scenery != newScenery || !IsAlive) return;
        Object.Clear();
        loadedBackground = this.Paint(picture).Fill().Grey(grayScale);
        if (shouldFadeIntoView && isNew) loadedBackground.FadeIntoView(FadeSeconds, initialBackgroundColor, SKColors.White);
    }

    /// Creates the landscape behind this panel in advance, so that it is visible as soon as the panel opens.
    public Task PreloadBackground(BattleScenery battleScenery)
        => Find(battleScenery) is { } picture ? Object.Scene!.Pictures.Ready(picture, Object.Size) : Task.CompletedTask;

    PanelLandscapeBackground? Find(BattleScenery wanted)
    {
        var data = PanelBackgroundsData.All;
        if (!data.configs.TryGetValue(configName, out var height)) VududuzLogger.LogError($"Missing config data for config name '{configName}'");
        if (data.backgrounds.TryGetValue(wanted, out var landscape)) return new(landscape, height);
        VududuzLogger.LogError($"Missing background for scenery '{wanted}'");
        return null;
    }
}
