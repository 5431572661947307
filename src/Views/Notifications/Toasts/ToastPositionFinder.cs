using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Bars;
using Game.Kit;
using Game.Screens;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Widgets.Maps;

namespace Game.Notifications.Toasts;

/// Finds a position where a notification covers no titles, buttons or rewards. Positions are relative to the centre of the upper edge.
public sealed class ToastPositionFinder(Scene gameScene, Stage stage, Scenes scenes, IScreensStackManager stack, GameNotificationsConfig config)
{
    /// The position of a notification if no free one is found. It covers the top bar.
    public static readonly Vector2 OverCurrencyBar = new(0, 2);

    /// The minimum distances of a notification: Gap from buttons, which leaves room for their timers, and Edge from the edge of the window.
    const float Gap = 28, Edge = 14;

    /// The lowest position of a notification, and the height up to which a button must not be covered by one. Larger buttons count as backgrounds. Both
    /// values are relative to the screen's height.
    const float Lowest = .8f, LargestButton = .5f;

    /// Finds a free position for a notification: in wide windows preferably beside the screen's content, otherwise the highest one. Null if there is none.
    public Vector2? Find(SceneObject? page)
    {
        var size = GameNotificationViewBase.Largest * LowStageScaler.ScaleAt(stage.Height);
        (Vector2 Min, Vector2 Max)[] taken = [.. TakenBy(page).OrderBy(thing => thing.Min.Y)];
        var beside = stage.Width / 2 - stage.WindowBounds.Left - Edge - size.X / 2;
        return ((page is not null || IsOutsideKingdom) && beside - size.X / 2 > stage.Width / 2 ? FindBelow(beside) ?? FindBelow(-beside)
            : null) ?? FindBelow(0);

        Vector2? FindBelow(float x)
        {
            var free = new Vector2(x, page is null && IsOutsideKingdom ? config.OffsetBelowWords : ScreenBarElements.CurrencyPanelHeight);
            foreach (var thing in taken)
                if (IsInTheWay(thing, free)) free.Y = thing.Max.Y + Gap;
            return free.Y + size.Y <= stage.Height * Lowest ? free : null;
        }

        bool IsInTheWay((Vector2 Min, Vector2 Max) thing, Vector2 place)
        {
            var left = stage.Width / 2 + place.X - size.X / 2;
            return thing.Min.X < left + size.X && thing.Max.X > left && thing.Min.Y < place.Y + size.Y && thing.Max.Y > place.Y;
        }
    }

    /// True if the kingdom isn't visible, as in battles and while exploring.
    bool IsOutsideKingdom => scenes.Find(IGameSceneManager.EMPIRE_SCENE) is not { Root.IsActive: true };

    IEnumerable<(Vector2 Min, Vector2 Max)> TakenBy(SceneObject? page)
    {
        foreach (var name in page?.GetAll<PageTitleMarker>(includeInactive: false) ?? []) yield return name.PointBounds;
        foreach (var title in page?.GetAll<ArchedLabel>(includeInactive: false) ?? []) yield return title.Object.Parent!.PointBounds;
        foreach (var button in (page ?? gameScene.Root).GetAll<Button>(includeInactive: false))
            if (!IsOnMap(button) && VisiblePartOf(button) is var (min, max) && max.Y > min.Y && max.Y - min.Y < stage.Height * LargestButton)
                yield return (min, max);
        foreach (var parts in page?.GetAll<VerticalSplitLayout>(includeInactive: false) ?? [])
            if (parts.IsSideBySide) yield return parts.Lower.PointBounds;
        if (stack.TopScreen is InfoTooltipView tooltip)
            yield return (new(0, tooltip.mainTooltip.Reach.Top), new(stage.Width, tooltip.mainTooltip.Reach.Bottom));
    }

    /// True for buttons on a map. Notifications may cover them, since the map can be scrolled and the notification disappears soon.
    static bool IsOnMap(Button button) => button.Object.GetInParents<PinchableScrollRect>() is not null || button.Object.GetInParents<Camera>() is not null;

    static (Vector2 Min, Vector2 Max) VisiblePartOf(Button button)
    {
        var (min, max) = button.PointBounds;
        if (button.Object.GetInParents<Viewport>() is not { } list) return (min, max);
        var (first, last) = list.PointBounds;
        return (Vector2.Max(min, first), Vector2.Min(max, last));
    }
}
