using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Layout;

namespace Game.Home;

/// Medals below a corner of the window. In a wide one they hang in short columns at its side, where nobody has built; else in rows in the sky,
/// as far as the castle in the middle.
sealed class HudIconsLayout : Arrangement
{
    public const float Size = 88;
    const float Step = 112, Edge = 16, HalfCastle = 136;

    /// From such a row on, all houses stand beside the columns, which end above what stands on the wall.
    const float BroadRow = 450, Foot = 265;

    bool IsAtRight { get; init; }

    /// So many places at the corner belong to others.
    int Taken { get; init; }

    /// So far below the window's upper edge.
    public static SceneObject Build(SceneObject hud, string name, float y, bool isAtRight = false, int taken = 0)
    {
        var medals = hud.Child(name);
        medals.Add(new HudIconsLayout { IsAtRight = isAtRight, Taken = taken });
        (medals.AnchorMin, medals.AnchorMax) = isAtRight ? (new Vector2(.5f, 1), Vector2.One) : (Vector2.UnitY, new Vector2(.5f, 1));
        medals.Pivot = new(isAtRight ? 1 : 0, 1);
        (medals.SizeDelta, medals.Position) = (new(-Edge - HalfCastle, 0), new(isAtRight ? -Edge : Edge, -y));
        return medals;
    }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var isBroad = Object.Size.X >= BroadRow;
        var line = Math.Max(1, (int)((isBroad ? Object.Parent!.Size.Y + Object.Position.Y - Foot : Object.Size.X + Step - Size) / Step));
        for (var i = 0; i < shown.Length; i++)
        {
            var (row, column) = Math.DivRem(i + Taken, line);
            if (isBroad) (row, column) = (column, row);
            var way = column * Step + Size / 2;
            shown[i].AnchorMin = shown[i].AnchorMax = new(IsAtRight ? 1 : 0, 1);
            shown[i].Pivot = new(.5f);
            shown[i].Position = new(IsAtRight ? -way : way, -row * Step - Size / 2);
        }
        Object.SizeDelta = Object.SizeDelta with { Y = isBroad ? Step : (shown.Length + Taken + line - 1) / line * Step };
    }
}
