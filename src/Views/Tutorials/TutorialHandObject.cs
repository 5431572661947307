using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Screens;

namespace Game.Tutorials;

/// A hand that touches its parent. Its own place is the tip of the finger, which never leaves the parent, and it shrinks with that.
public sealed class TutorialHandObject : PointingHand, ILateUpdate
{
    internal const float FullSize = 96;
    const float LeastSize = 50;

    /// Of the parent's shorter side. The tip stays near the parent's edge, so that its words can be read.
    const float Size = .8f, Inset = .3f;

    /// The picture comes from the lower right. The anchor is where the tip touches the parent, but for the inset.
    static readonly (Vector2 Mirror, int Angle, Vector2 Anchor)[] HAND_POSITIONS_MULT =
        [(new(1, 1), 0, new(1, .32f)), (new(-1, 1), 0, new(0, .32f)), (new(1, 1), 90, new(1, .68f)), (new(1, -1), 90, new(0, .68f))];

    float pulse = 1;

    public required SceneObject Arm { get; init; }

    public void LateUpdate()
    {
        var shorterSide = Math.Min(Object.Parent!.Size.X, Object.Parent.Size.Y);
        Object.Position = new((Object.AnchorMin.X == 0 ? Inset : -Inset) * shorterSide, 0);
        Arm.Scale = new(pulse * Math.Clamp(Size * shorterSide, LeastSize, FullSize) / FullSize);
    }

    /// Swells twice: here, not there. Nobody sees one that is hidden.
    public void Pulse()
    {
        const float Seconds = .7f, Growth = .45f;
        if (IsOn)
            _ = Run(token => AnimationUtils.Over(Seconds,
                share => pulse = 1 + Growth * MathF.Abs(MathF.Sin(2 * MathF.PI * share)), token, unscaled: true));
    }

    public void SetScaleAndRotation(float scaleFactor, HandPositions handPosition)
    {
        var (mirror, angle, anchor) = HAND_POSITIONS_MULT[(int)handPosition];
        (Object.Scale, Object.Rotation, Object.AnchorMin, Object.AnchorMax) = (mirror * scaleFactor, angle, anchor, anchor);
    }

    /// Keeps its size, but not how it was mirrored before.
    public void SetRotation(HandPositions handPosition) => SetScaleAndRotation(Math.Abs(Object.Scale.X), handPosition);
}
