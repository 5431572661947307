using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Screens;

namespace Game.Tutorials;

/// The hand that points at its own place, from one of four sides. Made a child of something, it follows that.
public sealed class TutorialHandObject : PointingHand
{
    /// It is drawn at the lower right.
    static readonly (Vector2 Mirror, int Angle)[] HAND_POSITIONS_MULT = [(new(1, 1), 0), (new(-1, 1), 0), (new(1, 1), 90), (new(1, -1), 90)];

    /// It is mirrored and turned by itself.
    public required SceneObject Arm { get; init; }

    /// Swells twice: here, not there. Nobody sees one that is hidden.
    public void Pulse()
    {
        const float Seconds = .7f, Growth = .45f;
        if (IsOn)
            _ = Run(token => AnimationUtils.Over(Seconds,
                share => Arm.Scale = new(1 + Growth * MathF.Abs(MathF.Sin(2 * MathF.PI * share))), token, unscaled: true));
    }

    public void SetScaleAndRotation(float scaleFactor, HandPositions handPosition)
    {
        var (mirror, angle) = HAND_POSITIONS_MULT[(int)handPosition];
        (Object.Scale, Object.Rotation) = (mirror * scaleFactor, angle);
    }

    /// Keeps its size, but not how it was mirrored before.
    public void SetRotation(HandPositions handPosition) => SetScaleAndRotation(Math.Abs(Object.Scale.X), handPosition);
}
