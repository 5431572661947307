using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Screens.Sorting;

namespace Game.Widgets.Hints;

/// A short text on a dark background, in front of the rest of the screen. Near the edges of the screen, it is moved so that it stays completely visible.
public sealed class TooltipScreenSpace : Component, IUpdate
{
    const float FADE_DURATION_SECONDS = 2, LongestLine = 480;
    const int BeforeTheRest = 20;

    static readonly Vector2 padding = new(36, 20);

    public enum Orientation { Center = 0, Left = 1 }

    double fadeEnd;

    public required Label label { get; init; }
    public required Group canvasGroup { get; init; }

    public static TooltipScreenSpace CreateToolTip(ISceneElement parent)
    {
        var plate = parent.Paint(new DarkPanel()).Free().Hidden();
        plate.Object.Add(new Canvas { Layer = SortingLayer.UI, Order = ScreensStackManager.STARTING_BASE_SORTING_INDEX - 1, IsUnclipped = true });
        plate.Object.Add(new SortingLayerController { sortingIndexOffset = BeforeTheRest });
        return plate.Object.Add(new TooltipScreenSpace
        {
            label = plate.Text("", TextStyles.Light(24)).Wrapped().Fill(),
            canvasGroup = plate.Object.Add(new Group())
        });
    }

    /// Shows a short text. Can also be called while the previous one is fading out.
    public void ShowTooltip(string text, Vector2 localPosition, float fontSize, float hideDelaySeconds, Orientation orientation)
    {
        label.Style = TextStyles.Light(fontSize);
        var room = label.Says(text).Rich().Measure(LongestLine);
        label.Center(room.X + 1, room.Y);
        Object.Center(room.X + padding.X, room.Y + padding.Y, localPosition.X, localPosition.Y).Pivot = new(orientation == Orientation.Left ? 0 : .5f, 0);
        Object.ClampToScreenEdges();
        (canvasGroup.Alpha, fadeEnd) = (1, Loop.UnscaledTime + hideDelaySeconds + FADE_DURATION_SECONDS);
        Object.SetActive(true);
    }

    public void Update()
    {
        canvasGroup.Alpha = Math.Min(1, (float)(fadeEnd - Loop.UnscaledTime) / FADE_DURATION_SECONDS);
        if (canvasGroup.Alpha <= 0) Object.SetActive(false);
    }
}
