/*
 * Arranges the task, the Battle button and the chat at the foot of the home screen, and tells the
 * map how much is covered above and below. LayOut returns early while the size, the presence of a
 * task and the foot of the side icons are unchanged. Otherwise it picks PlaceInCorners or
 * PlaceOnTower, whose result becomes the map's lower cover.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Game.Widgets.Maps;

namespace Game.Home;

/// Places the current quest, the Battle button and the chat preview. In wide windows, they are in the corners above the main tab bar; in high ones, the
/// Battle button is in the centre. The map can be scrolled further by the height that they cover.
sealed class HomeHudLayout : Component, ILayout
{
    public const float HighStage = 1400, WallTop = 122;
    const float ChatWidth = 430, WideChat = 640, MinChat = 270;
    const float MinSide = 500, WideSide = 750, Edge = 8, Gap = 14, HalfTower = 98, Margin = 16;

    (Vector2, bool HasTask, float) placed;

    public required PinchableScrollRect Map { get; init; }
    public required SceneObject LeftIcons { get; init; }
    public required SceneObject RightIcons { get; init; }
    public required SceneObject TaskArea { get; init; }
    public required SceneObject Battle { get; init; }
    public required SceneObject ChatArea { get; init; }

    public void LayOut()
    {
        var (size, hasTask, sky) = (Object.Size, TaskArea.Children is [{ ActiveSelf: true }, ..], Math.Max(FootOf(LeftIcons), FootOf(RightIcons)));
        if (placed == (size, hasTask, sky)) return;
        // Must be stored before the placing below, since PlaceOnTower reads placed.HasTask.
        placed = (size, hasTask, sky);
        var beside = size.X / 2 - HalfTower - Edge;
        // A side of 500 needs a width of at least 1212, since 1212 / 2 - 98 - 8 = 500.
        var top = beside >= MinSide ? PlaceInCorners(beside) : PlaceOnTower(size);
        Map.Covered = new(Top: sky, Bottom: top + Margin);
    }

    static float FootOf(SceneObject medals) => medals.Size.Y - medals.Position.Y;

    float PlaceInCorners(float beside)
    {
        // Keeps at least 270 for the chat: with 500 beside the tower, a button wider than 216 is
        // shrunk.
        var scale = Math.Min(1, (beside - Gap - MinChat) / Battle.SizeDelta.X);
        var button = Battle.SizeDelta * scale;
        Battle.BottomRight(x: -Edge, y: WallTop).Scale = new(scale);
        var isWide = beside >= WideSide;
        TaskArea.BottomLeft(x: Edge, y: WallTop + (isWide ? ChatArea.SizeDelta.Y + Edge : 0)).Scale = new(Math.Min(1, beside / TaskArea.SizeDelta.X));
        if (isWide) ChatArea.BottomLeft(WideChat, x: Edge, y: WallTop);
        else ChatArea.BottomRight(Math.Min(ChatWidth, beside - button.X - Gap), x: -Edge - button.X - Gap, y: WallTop);
        return WallTop + button.Y;
    }

    float PlaceOnTower(Vector2 size)
    {
        // Below a height of 1400, the button moves right, beside the chat; otherwise it stands
        // centred above the chat.
        var (isLow, side) = (size.Y < HighStage, size.X / 2 - HalfTower - 2 * Edge);
        var scale = isLow ? Math.Min(1, side / Battle.SizeDelta.X) : 1;
        var (button, foot) = (Battle.SizeDelta * scale, WallTop + (isLow ? 0 : ChatArea.SizeDelta.Y + Edge));
        (isLow ? Battle.BottomRight(x: -Edge, y: foot) : Battle.Bottom(y: foot)).Scale = new(scale);
        TaskArea.Bottom(y: foot + button.Y + Gap).Scale = Vector2.One;
        ChatArea.BottomLeft(Math.Min(ChatWidth, side), x: Edge, y: WallTop);
        return foot + button.Y + (placed.HasTask ? Gap + TaskArea.SizeDelta.Y : 0);
    }
}
