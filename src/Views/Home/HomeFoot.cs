using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;

namespace Game.Home;

/// Where the current task, "Battle" and people's talk stand: one above the other over the wall, or in a wide window side by side on it, to
/// the left and the right of home's tower, where they cover no house. Without a task, "Battle" stands on the tower.
sealed class HomeFoot : Component, ILayout
{
    const float TalkWidth = 640, TalkBesideHouses = 430, LeastWing = 300, Edge = 8, Gap = 14, WallTop = 120, TowerTop = 160, HalfTower = 98;

    (Vector2, bool HasTask) placed;

    public required SceneObject Task { get; init; }
    public required SceneObject Battle { get; init; }
    public required SceneObject Talk { get; init; }

    public void LayOut()
    {
        var (size, hasTask) = (Object.Size, Task.Children is [{ ActiveSelf: true }, ..]);
        if (placed == (size, hasTask)) return;
        placed = (size, hasTask);
        var button = Battle.SizeDelta * FitLowStage.ScaleAt(size.Y);
        if (Still.Wing(size.X) >= LeastWing) StandOnWall(button, size.X);
        else
        {
            Task.Bottom(y: 352);
            Battle.Bottom(y: 216 + .9f * (Battle.SizeDelta.Y - button.Y));       // a smaller one leaves its gap to the wall
            if (size.X > TalkWidth * 1.25f) Talk.BottomLeft(TalkBesideHouses, x: Edge, y: TowerTop);
            else Talk.Bottom(TalkWidth, y: TowerTop);
        }
    }

    void StandOnWall(Vector2 button, float width)
    {
        if (placed.HasTask) Battle.Bottom(x: -HalfTower - button.X / 2, y: WallTop);
        else Battle.Bottom(y: TowerTop + Edge);
        Task.Bottom(x: HalfTower + Task.SizeDelta.X / 2, y: WallTop + (button.Y - Task.SizeDelta.Y) / 2);
        Talk.BottomLeft(Math.Min(TalkBesideHouses, width / 2 - HalfTower - button.X - Gap - Edge), x: Edge, y: WallTop + 4);
    }
}
