using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Layout;

namespace Game.Home;

/// Arranges the round buttons below an upper corner: in columns in wide windows, otherwise in rows beside the castle.
sealed class HudIconsLayout : Arrangement
{
    public const float Size = 88;
    const float Step = 112, Edge = 16, HalfCastle = 136;

    /// WideRow is the width from which the round buttons on the kingdom's screen are arranged in columns. Foot is the distance of these columns from the
    /// lower edge of the screen.
    const float WideRow = 450, Foot = 265;

    bool IsAtRight { get; init; }

    /// The number of places that stay free at the beginning of the first row of round buttons on the kingdom's screen, for example for the button that opens
    /// the construction panel.
    int ReservedPlaces { get; init; }

    /// Creates a group of round buttons in the kingdom. `y` is its distance from the upper edge of the screen, `taken` the number of places at its beginning
    /// that stay free for other buttons.
    public static SceneObject Build(SceneObject hud, string name, float y, bool isAtRight = false, int taken = 0)
    {
        var medals = hud.Child(name);
        medals.Add(new HudIconsLayout { IsAtRight = isAtRight, ReservedPlaces = taken });
        (medals.AnchorMin, medals.AnchorMax) = isAtRight ? (new Vector2(.5f, 1), Vector2.One) : (Vector2.UnitY, new Vector2(.5f, 1));
        medals.Pivot = new(isAtRight ? 1 : 0, 1);
        (medals.SizeDelta, medals.Position) = (new(-Edge - HalfCastle, 0), new(isAtRight ? -Edge : Edge, -y));
        return medals;
    }

    protected override void Arrange(ReadOnlySpan<SceneObject> shown)
    {
        var isWide = Object.Size.X >= WideRow;
        var line = Math.Max(1, (int)((isWide ? Object.Parent!.Size.Y + Object.Position.Y - Foot : Object.Size.X + Step - Size) / Step));
        for (var i = 0; i < shown.Length; i++)
        {
            var (row, column) = Math.DivRem(i + ReservedPlaces, line);
            if (isWide) (row, column) = (column, row);
            var distance = column * Step + Size / 2;
            shown[i].AnchorMin = shown[i].AnchorMax = new(IsAtRight ? 1 : 0, 1);
            shown[i].Pivot = new(.5f);
            shown[i].Position = new(IsAtRight ? -distance : distance, -row * Step - Size / 2);
        }
        Object.SizeDelta = Object.SizeDelta with { Y = isWide ? Step : (shown.Length + ReservedPlaces + line - 1) / line * Step };
    }
}
