using System.Numerics;
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Building;

/// Parts its object in two. The lower part gets the height that it needs, but never more than its share, and the upper one the rest.
public sealed class LowerPart : Component, ILayout
{
    const float LowerShare = .78f, UpperFoot = .08f;

    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }
    public float Height { get; init; } = float.PositiveInfinity;
    public required float MostShare { get; init; }

    /// Where the window has room, the lower part stands beside the upper one, and each is nearly as high as the window.
    public bool GoesAside { get; init; }

    /// How far each reaches over the line between them.
    public float UpperReach { get; init; }
    public float LowerReach { get; init; }

    public void LayOut()
    {
        var (beside, line) = (GoesAside ? (this.WindowSize.X - Object.Size.X) / SideColumn.Width : 0, Math.Min(Height, MostShare * Object.Size.Y));
        if (beside >= SideColumn.Scale) StandAside(Math.Min(1, beside));
        else
        {
            Part(Upper, from: line - UpperReach);
            Lower.Foot(line + LowerReach).Scale = Vector2.One;
        }
    }

    /// The upper part stands in the middle of what the lower one leaves free.
    void StandAside(float scale)
    {
        var (width, height) = (scale * SideColumn.Width, LowerShare * Object.Size.Y);
        Part(Upper, from: UpperFoot * Object.Size.Y, x: -width / 2);
        Lower.Bottom(SideColumn.Width, height / scale, x: (this.WindowSize.X - width) / 2).Scale = new(scale);
    }

    static void Part(SceneObject part, float from, float x = 0) => part.Fill(sides: 0, ends: from / 2).Move(x, from / 2);
}
