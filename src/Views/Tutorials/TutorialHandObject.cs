using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Screens;

namespace Game.Tutorials;

/// The hand that points at its own position from one of four sides. Follows its parent.
public sealed class TutorialHandObject : PointingHand
{
    /// The mirroring and rotation for each side. The hand is drawn for the lower right.
    static readonly (Vector2 Mirror, int Angle)[] HAND_POSITIONS_MULT = [(new(1, 1), 0), (new(-1, 1), 0), (new(1, 1), 90), (new(1, -1), 90)];

    /// The part that is mirrored and rotated.
    public required SceneObject Arm { get; init; }

    /// Enlarges the hand twice, to draw attention to it.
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

    /// Changes the side without changing the size.
    public void SetRotation(HandPositions handPosition) => SetScaleAndRotation(Math.Abs(Object.Scale.X), handPosition);
}
