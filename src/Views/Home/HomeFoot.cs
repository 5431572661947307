using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;

namespace Game.Home;

/// Where the current task, "Battle" and people's talk stand: one above the other over the wall, or in a wide window side by side on it, to
/// the left and the right of home's tower, where they cover no house.
sealed class HomeFoot : Component, ILayout
{
    const float TalkWidth = 640, TalkBesideHouses = 430, LeastWing = 300, Edge = 8, Gap = 14, WallTop = 120, TowerTop = 160, HalfTower = 98;

    Vector2 placed;

    public required SceneObject Task { get; init; }
    public required SceneObject Battle { get; init; }
    public required SceneObject Talk { get; init; }

    public void LayOut()
    {
        if (placed == Object.Size) return;
        placed = Object.Size;
        var button = Battle.SizeDelta * FitLowStage.ScaleAt(placed.Y);
        if (Still.Wing(placed.X) >= LeastWing) StandOnWall(button);
        else
        {
            Task.Bottom(y: 352);
            Battle.Bottom(y: 216 + .9f * (Battle.SizeDelta.Y - button.Y));       // a smaller one leaves its gap to the wall
            if (placed.X > TalkWidth * 1.25f) Talk.BottomLeft(TalkBesideHouses, x: Edge, y: TowerTop);
            else Talk.Bottom(TalkWidth, y: TowerTop);
        }
    }

    void StandOnWall(Vector2 button)
    {
        Battle.Bottom(x: -HalfTower - button.X / 2, y: WallTop);
        Task.Bottom(x: HalfTower + Task.SizeDelta.X / 2, y: WallTop + (button.Y - Task.SizeDelta.Y) / 2);
        Talk.BottomLeft(Math.Min(TalkBesideHouses, placed.X / 2 - HalfTower - button.X - Gap - Edge), x: Edge, y: WallTop + 4);
    }
}
