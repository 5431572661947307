using Engine.Drawing;
using Infrastructure.Wiring;

namespace Engine.Spare;

public enum SafeAreaEdge { Top = 0, Bottom = 1 }

/// Moves its object away from the upper or lower edge of the screen if rounded corners or a camera would cover it there. Done once, within limits.
public sealed class SafeRectOffsetAdjuster : Component
{
    [Inject] readonly Stage stage = null!;

    public SafeAreaEdge edge { get; init; }
    public required (int Min, int Max) offsetRange { get; init; }

    protected override void OnStart()
    {
        var y = edge == SafeAreaEdge.Bottom
            ? Math.Max(offsetRange.Max - stage.SafeAreaInsets.Bottom, offsetRange.Min)
            : Math.Min(stage.SafeAreaInsets.Top + offsetRange.Min, offsetRange.Max);
        Object.Position = Object.Position with { Y = y };
    }
}
