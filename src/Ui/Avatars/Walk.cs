using System.Numerics;

namespace Game.Avatars;

/// The movement of an avatar along a path, with constant speed and a smooth stop at the end.
sealed class Walk(Vector2 start, Vector2[] path)
{
    const float Pace = 16 * HeroAnimations.WorldUnit, Near = .01f * HeroAnimations.WorldUnit, SmoothSeconds = .1f;
    int next;

    public Vector2 Position { get; private set; } = start;
    public bool IsOver => next == path.Length;

    /// Moves the walking character along its path. The remaining time at a corner is used for the next section, so that the speed doesn't depend on the frame
    /// rate.
    public void Advance(float seconds)
    {
        for (; !IsOver; next++)
        {
            var delta = path[next] - Position;
            var (length, isLast) = (delta.Length(), next == path.Length - 1);
            var step = isLast ? Approach(length, seconds) : Pace * seconds;
            if (step < length - Near)
            {
                Position += delta * (step / length);
                return;
            }
            Position = path[next];
            seconds = Math.Max(0, seconds - length / Pace);
        }
    }

    /// Returns how far a character moves in this time if the rest of his path has the given length. Brakes at a constant rate before the end.
    static float Approach(float length, float seconds)
    {
        const float braking = Pace / (2 * SmoothSeconds), brakingWay = Pace * SmoothSeconds;
        var even = Math.Clamp((length - brakingWay) / Pace, 0, seconds);
        var left = Math.Max(0, MathF.Sqrt(2 * (length - even * Pace) / braking) - (seconds - even));
        return length - braking * left * left / 2;
    }
}
