using System.Numerics;
using Engine.Particles;

namespace Game.Explore.Party;

/// Lets a character follow the one in front of him, with smooth movements and a minimum distance. Distances are in tiles.
public sealed class Trail(Vector2 leader, Vector2 direction)
{
    public const float FOLLOW_DISTANCE = 1.05f;
    const float MIN_STACK_DISTANCE = .65f, FOLLOW_SMOOTH_TIME = .12f, MAX_FOLLOW_SPEED = 12, SEPARATION_PUSH = .35f;
    const float SPEED_JITTER_MIN = .9f, SPEED_JITTER_MAX = 1.15f, STOP_SPACING_VARIATION_MIN = .95f, STOP_SPACING_VARIATION_MAX = 1.08f;
    const float STOP_ENTER_SPEED = .08f, STOP_EXIT_SPEED = .18f, STOP_POSITION_TOLERANCE = .12f, Moving = .0001f;

    /// The distance over which a following character changes his direction. Small steps of the one in front don't turn him.
    const float DIRECTION_SMOOTH_LENGTH = .5f;

    readonly float speedFactor = Between(SPEED_JITTER_MIN, SPEED_JITTER_MAX);
    Vector2 drift, leaderAtStop;
    float stopSpacing = 1;

    public Vector2 Place { get; private set; } = leader - direction * FOLLOW_DISTANCE;
    public Vector2 Velocity { get; private set; }

    /// The position that this character is approaching while he follows the leader of the party through a land.
    public Vector2 Goal { get; private set; }

    /// The direction in which the party member in front of this one is walking.
    public Vector2 Direction { get; private set; } = direction;
    public bool IsStopped { get; private set; }

    static float Between(float least, float most) => float.Lerp(least, most, ParticleRandom.Next());

    public void Follow(Vector2 leader, Vector2 leaderVelocity, float seconds)
    {
        var turn = MathF.Atan2(Direction.X * leaderVelocity.Y - Direction.Y * leaderVelocity.X, Vector2.Dot(Direction, leaderVelocity));
        var share = 1 - MathF.Exp(-seconds * leaderVelocity.Length() / DIRECTION_SMOOTH_LENGTH);
        Direction = Vector2.Normalize(Vector2.Transform(Direction, Matrix3x2.CreateRotation(turn * share)));
        Goal = leader - Direction * FOLLOW_DISTANCE;

        if (IsStopped)
        {
            if (leaderVelocity.Length() > STOP_EXIT_SPEED || Vector2.Distance(leader, leaderAtStop) > STOP_POSITION_TOLERANCE)
                (IsStopped, drift) = (false, default);
            return;
        }
        var (before, speedBefore) = (Place, Velocity.Length());
        Place = Approach(Place, Goal, seconds);
        var gap = Place - leader;
        if (gap.Length() is < MIN_STACK_DISTANCE and var distance)
            Place += (distance > Moving ? gap / distance : -Direction) * (MIN_STACK_DISTANCE - distance) * SEPARATION_PUSH;
        Velocity = seconds > 0 ? (Place - before) / seconds : default;
        if (leaderVelocity.Length() >= STOP_ENTER_SPEED || speedBefore >= STOP_ENTER_SPEED) return;
        IsStopped = true;
        leaderAtStop = leader;
        drift = default;
        stopSpacing = Between(STOP_SPACING_VARIATION_MIN, STOP_SPACING_VARIATION_MAX);
        PlaceBehind(leader);
    }

    void PlaceBehind(Vector2 leader) => (Place, Velocity) = (leader - Direction * (stopSpacing * FOLLOW_DISTANCE), default);

    /// Returns the next position on the way from `from` to `goal`. The movement slows down smoothly before the goal, like that of a critically damped spring.
    Vector2 Approach(Vector2 from, Vector2 goal, float seconds)
    {
        const float stiffness = 2 / FOLLOW_SMOOTH_TIME;
        var (offset, farthest) = (from - goal, MAX_FOLLOW_SPEED * speedFactor * FOLLOW_SMOOTH_TIME);
        if (offset.Length() > farthest) offset *= farthest / offset.Length();
        var (pull, fade) = (drift + stiffness * offset, MathF.Exp(-stiffness * seconds));
        drift = (drift - stiffness * pull * seconds) * fade;
        return from - offset + (offset + pull * seconds) * fade;
    }
}
