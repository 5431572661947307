using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Screens;

namespace Game.Tutorials;

/// The hand that points at its parent from one of four sides. Its own position is the fingertip, which stays within the parent while the hand moves.
public sealed class TutorialHandObject : PointingHand, ILateUpdate
{
    internal const float FullSize = 96;
    const float MinSize = 50;

    /// The hand's size and the fingertip's distance from the parent's edge, as shares of the parent's shorter side.
    /// They keep the parent's text and its neighbours visible.
    const float Size = .8f, Inset = .3f;

    /// The mirroring and rotation of the tutorial hand for each side from which it points, and the anchor of its fingertip. The original picture is drawn for
    /// the lower right.
    static readonly (Vector2 Mirror, int Angle, Vector2 Anchor)[] HAND_POSITIONS_MULT =
        [(new(1, 1), 0, new(1, .32f)), (new(-1, 1), 0, new(0, .32f)), (new(1, 1), 90, new(1, .68f)), (new(1, -1), 90, new(0, .68f))];

    /// The space that the hand needs beside and below its fingertip.
    const float Reach = 80;

    float pulse = 1;
    HandPositions wantedSide;

    /// The part of the tutorial's pointing hand that is scaled to fit the object at which it points.
    public required SceneObject Arm { get; init; }

    public void LateUpdate()
    {
        var shorterSide = Math.Min(Object.Parent!.Size.X, Object.Parent.Size.Y);
        Turn(FindVisibleSide());
        Object.Position = new((Object.AnchorMin.X == 0 ? Inset : -Inset) * shorterSide, 0);
        Arm.Scale = new(pulse * Math.Clamp(Size * shorterSide, MinSize, FullSize) / FullSize);
    }

    /// Enlarges the tutorial hand twice for a moment, to draw attention to it.
    public void Pulse()
    {
        const float Seconds = .7f, Growth = .45f;
        if (IsOn)
            _ = Run(token => AnimationUtils.Over(Seconds,
                share => pulse = 1 + Growth * MathF.Abs(MathF.Sin(2 * MathF.PI * share)), token, unscaled: true));
    }

    public void SetScaleAndRotation(float scaleFactor, HandPositions handPosition)
    {
        wantedSide = handPosition;
        Object.Scale = new(scaleFactor);
        Turn(handPosition);
    }

    /// Changes the side from which the hand points, without changing the hand's size.
    public void SetRotation(HandPositions handPosition) => SetScaleAndRotation(Math.Abs(Object.Scale.X), handPosition);

    void Turn(HandPositions side)
    {
        var (mirror, angle, anchor) = HAND_POSITIONS_MULT[(int)side];
        (Object.Scale, Object.Rotation, Object.AnchorMin, Object.AnchorMax) = (mirror * Math.Abs(Object.Scale.X), angle, anchor, anchor);
    }

    /// The side from which the hand points. Mirrored if the window or a list would cut it off there, but not on the opposite side.
    HandPositions FindVisibleSide()
    {
        var (min, max) = Object.Parent!.PointBounds;
        var (first, last) = Object.WindowBounds;
        if (Object.GetInParents<Viewport>() is { } list)
            (first, last) = (Vector2.Max(first, list.PointBounds.Min), Vector2.Min(last, list.PointBounds.Max));
        var inset = Inset * Math.Min(max.X - min.X, max.Y - min.Y);
        var reach = Reach * Arm.Scale.X * Math.Abs(Object.Scale.X) - inset;
        var (fitsLeft, fitsRight) = (min.X - reach >= first.X, max.X + reach <= last.X);
        return wantedSide switch
        {
            HandPositions.BottomRight when !fitsRight && fitsLeft => HandPositions.BottomLeft,
            HandPositions.TopRight when !fitsRight && fitsLeft => HandPositions.TopLeft,
            HandPositions.BottomLeft when !fitsLeft && fitsRight => HandPositions.BottomRight,
            HandPositions.TopLeft when !fitsLeft && fitsRight => HandPositions.TopRight,
            _ => wantedSide,
        };
    }
}
