using System.Numerics;
using Engine.Drawing;
using Engine.Layout;

namespace Engine.Building;

/// Splits its object into an upper and a lower part. The lower one gets the height it needs plus a share of the whole, up to a maximum, and the upper one the
/// rest.
public sealed class VerticalSplitLayout : Component, ILayout
{
    public const float MinUpperWidth = 680;
    bool? wasAside;

    /// Raised at first, and whenever the layout changes between placing the upper and the lower part below each other and side by side. True if they are side
    /// by side.
    public event Action<bool>? Changed;

    public required SceneObject Upper { get; init; }
    public required SceneObject Lower { get; init; }
    public float Height { get; init; }
    public float Share { get; init; }
    public float MaxShare { get; init; } = 1;

    /// If set, the two parts into which this layout divides its object stand side by side in a wide window, and this share of the height stays free below the
    /// upper part.
    public float? SideBySideBottomShare { get; init; }

    /// The height of the layout's lower part while both parts are side by side, as a share of the whole height. Less than 1, so that the tabs of that part
    /// don't cover the currency bar.
    public float SideBySideHeightShare { get; init; } = .86f;

    /// How far the upper part of this split layout extends below the dividing line. LowerReach is how far the lower part extends above it.
    public float UpperReach { get; init; }
    public float LowerReach { get; init; }

    /// True while the upper and the lower part of the layout are placed side by side.
    public bool IsSideBySide { get; private set; }

    public void LayOut()
    {
        Split();
        if (IsSideBySide == wasAside) return;
        wasAside = IsSideBySide;
        Changed?.Invoke(IsSideBySide);
    }

    void Split()
    {
        var width = SideBySideBottomShare is null ? 0 : SidePanelLayout.WidthBeside(Object, MinUpperWidth);
        IsSideBySide = width > 0;
        if (IsSideBySide)
        {
            var covered = Math.Max(0, Object.Size.X + width - this.WindowSize.X);
            // the upper part takes the remaining width
            Split(Upper, from: SideBySideBottomShare!.Value * Object.Size.Y, x: -width / 2, sides: covered / 2);
            SidePanelLayout.PlaceAtBottom(Lower, width, SideBySideHeightShare * Object.Size.Y);
            return;
        }
        var line = Math.Min(Height + Share * Object.Size.Y, MaxShare * Object.Size.Y);
        Split(Upper, from: Math.Max(0, line - UpperReach));
        Lower.DockBottom(line + LowerReach).Scale = Vector2.One;
    }

    static void Split(SceneObject part, float from, float x = 0, float sides = 0) => part.Fill(sides, ends: from / 2).Move(x, from / 2);
}
