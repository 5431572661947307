using System.Numerics;
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Building;

/// Parts its object in two. The lower part gets the height that it needs and a share of the whole, but never more than it may have, and
/// the upper one the rest.
public sealed class VerticalSplitLayout : Component, ILayout
{
    public const float LeastUpper = 680;
    bool? wasAside;

    /// Whether they stand side by side, at first and whenever that changes.
    public event Action<bool>? Changed;

    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }
    public float Height { get; init; }
    public float Share { get; init; }
    public float MostShare { get; init; } = 1;

    /// If given, the lower part stands beside the upper one where the window has room for it, and this share of the height is left
    /// free below the upper one.
    public float? FreeBelowAside { get; init; }

    /// So high it is there. What juts out above it, as tabs, needs room below the purse.
    public float ShareAside { get; init; } = .86f;

    /// How far each reaches over the line between them.
    public float UpperReach { get; init; }
    public float LowerReach { get; init; }

    /// They stand side by side.
    public bool IsAside { get; private set; }

    public void LayOut()
    {
        Part();
        if (IsAside == wasAside) return;
        wasAside = IsAside;
        Changed?.Invoke(IsAside);
    }

    void Part()
    {
        var width = FreeBelowAside is null ? 0 : SidePanelLayout.WidthBeside(Object, LeastUpper);
        IsAside = width > 0;
        if (IsAside)
        {
            var covered = Math.Max(0, Object.Size.X + width - this.WindowSize.X);
            Part(Upper, from: FreeBelowAside!.Value * Object.Size.Y, x: -width / 2, sides: covered / 2);      // fills what is left
            SidePanelLayout.Stand(Lower, width, ShareAside * Object.Size.Y);
            return;
        }
        var line = Math.Min(Height + Share * Object.Size.Y, MostShare * Object.Size.Y);
        Part(Upper, from: Math.Max(0, line - UpperReach));
        Lower.Foot(line + LowerReach).Scale = Vector2.One;
    }

    static void Part(SceneObject part, float from, float x = 0, float sides = 0) => part.Fill(sides, ends: from / 2).Move(x, from / 2);
}
