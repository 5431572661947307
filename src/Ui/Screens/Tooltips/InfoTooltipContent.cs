using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Game.Widgets.Presses;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Screens.Tooltips;

/// The content of a tooltip. It is placed beside its owner so that it is completely visible, and can be scrolled if it is too long.
public sealed class InfoTooltipContent : Component
{
    const float DefaultWidth = 380, OFFSET_Y = 35, StageMargin = 8, PointMargin = 48;

    [Inject] readonly IColorsLibrary colorsLibrary = null!;

    public event Action<InfoTooltipContent>? OnTooltipClicked;

    /// The area that the tooltip finally covers on the screen, even while it is still appearing.
    public SKRect Reach { get; private set; }

    public required SpriteGraphic background { get; init; }
    public required ClickableObject clickableObject { get; init; }

    /// The labels of the tooltip. Excludes those in a scrollable area that is above or below the point, since they could be scrolled out of view.
    public IEnumerable<Label> LabelsAt(Vector2 point) => Object.GetAll<Label>(includeInactive: false)
        .Where(label => label.Object.GetInParents<Viewport>()?.PointBounds is not var (min, max) || (point.Y >= min.Y && point.Y <= max.Y));

    public void Show(InfoTooltipPayload payload)
    {
        var properties = payload.Properties;
        var anchor = TooltipAnchor.Of(payload.OwnerRectTransform, properties.StandsAbove).Moved(properties.PositionOffset);
        var stage = Object.StageSize;
        var width = Math.Min(properties.WidthOverride < 1 ? DefaultWidth : properties.WidthOverride, stage.X - 2 * StageMargin);
        var room = (anchor.IsCardBelow ? stage.Y - anchor.Point.Y : anchor.Point.Y) - OFFSET_Y - StageMargin;

        Object.SetActive(false);
        Object.DestroyAllChildern();
        var size = new Vector2(width, new TooltipCardBuilder(properties, colorsLibrary, width).Write(Object, room));
        var corner = anchor.Point - new Vector2(width / 2, anchor.IsCardBelow ? -OFFSET_Y : OFFSET_Y + size.Y);
        var (first, last) = Object.WindowBounds;
        corner = Vector2.Clamp(corner, first + new Vector2(StageMargin), last - size - new Vector2(StageMargin));
        Place(corner, size, MathF.Round(Math.Clamp(anchor.Point.X - corner.X, PointMargin, width - PointMargin)), anchor.IsCardBelow);
        Object.SetActive(true);
    }

    protected override void OnCreate() => clickableObject.onObjectClicked += _ => OnTooltipClicked?.Invoke(this);

    /// Positions the tooltip. `corner` is its upper left corner, and `point` the distance of its tip from the left edge. When it appears, it grows from the
    /// tip.
    void Place(Vector2 corner, Vector2 size, float point, bool pointsUp)
    {
        Reach = SKRect.Create(corner.X, corner.Y, size.X, size.Y);
        background.Show(new TooltipBackground(point / size.X, PointsDown: !pointsUp));
        Object.TopLeft(size.X, size.Y, corner.X + point, corner.Y + (pointsUp ? 0 : size.Y)).Pivot = new(point / size.X, pointsUp ? 1 : 0);
    }
}
