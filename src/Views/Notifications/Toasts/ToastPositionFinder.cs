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

/// Finds room for a toast, where it covers no title, no button and no prize. Places count from the middle of the column's upper edge.
public sealed class ToastPositionFinder(Scene game, Stage stage, Scenes scenes, IScreensStackManager stack, GameNotificationsConfig config)
{
    /// Where nothing else is free, the purse is hidden for a moment.
    public static readonly Vector2 OverCurrencyBar = new(0, 2);

    /// Medals have their times below them.
    const float Gap = 28, Edge = 14;

    /// In shares of the stage: below lie the towers of the wall, and larger buttons are grounds and veils.
    const float Lowest = .8f, LargestButton = .5f;

    /// In a wide window beside the page, the road or the board, where nobody reads, else as high up as there is room.
    public Vector2? Find(SceneObject? page)
    {
        var size = GameNotificationViewBase.Largest * LowStageScaler.ScaleAt(stage.Height);
        (Vector2 Min, Vector2 Max)[] taken = [.. TakenBy(page).OrderBy(thing => thing.Min.Y)];
        var beside = stage.Width / 2 - stage.Window.Left - Edge - size.X / 2;
        return ((page is not null || IsAbroad) && beside - size.X / 2 > stage.Width / 2 ? FindBelow(beside) ?? FindBelow(-beside) : null) ?? FindBelow(0);

        Vector2? FindBelow(float x)
        {
            var free = new Vector2(x, page is null && IsAbroad ? config.OffsetBelowWords : ScreenBarExtensions.CurrencyPanelHeight);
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

    /// Others are loaded behind the home.
    bool IsAbroad => scenes.Find(IGameSceneManager.EMPIRE_SCENE) is not { Root.IsActive: true };

    IEnumerable<(Vector2 Min, Vector2 Max)> TakenBy(SceneObject? page)
    {
        foreach (var name in page?.GetAll<PageTitleMarker>(includeInactive: false) ?? []) yield return name.PointBounds;
        foreach (var title in page?.GetAll<ArchedLabel>(includeInactive: false) ?? []) yield return title.Object.Parent!.PointBounds;
        foreach (var button in (page ?? game.Root).GetAll<Button>(includeInactive: false))
            if (!IsOnMap(button) && SeenPartOf(button) is var (min, max) && max.Y > min.Y && max.Y - min.Y < stage.Height * LargestButton)
                yield return (min, max);
        foreach (var parts in page?.GetAll<VerticalSplitLayout>(includeInactive: false) ?? [])
            if (parts.IsAside) yield return parts.Lower.PointBounds;
        if (stack.TopScreen is InfoTooltipView card) yield return (new(0, card.mainTooltip.Reach.Top), new(stage.Width, card.mainTooltip.Reach.Bottom));
    }

    /// Houses and stages lie below it for two seconds, and are clicked all the same.
    static bool IsOnMap(Button button) => button.Object.GetInParents<PinchableScrollRect>() is not null || button.Object.GetInParents<Camera>() is not null;

    static (Vector2 Min, Vector2 Max) SeenPartOf(Button button)
    {
        var (min, max) = button.PointBounds;
        if (button.Object.GetInParents<Viewport>() is not { } list) return (min, max);
        var (first, last) = list.PointBounds;
        return (Vector2.Max(min, first), Vector2.Min(max, last));
    }
}
