using System.Numerics;
using Engine;
using Game.Art;

namespace Game.Avatars;

/// The part with the animations for moving, appearing and dying.
partial class HeroAnimations
{
    /// The speed of the walking animation, with which the legs keep up with the ground.
    const float LegSpeed = 2.5f;
    const float TeleportFadeSpeed = 4, DeathFadeSpeed = 2, FallSeconds = .7f, SilenceSeconds = .1f;

    /// The position at which the soul of a fallen character appears, in relation to the avatar's height.
    static readonly Vector2 onItsBack = new(-.55f, -.25f);
    bool manualMovementIsMoving;

    /// A list that callers can fill with a path, so that no new one has to be allocated.
    public List<Vector2> heroPathWorkBuffer { get; } = [];

    public Task MoveToTarget(IReadOnlyList<Vector2> path, CancellationToken cancellationToken, int delayMS = 0, float speedFactor = 1) => Play(async token =>
    {
        var (walk, sfx, initialLifetime) = (new Walk(Reference.WorldPosition, [.. path]), HeroSfx, lifetime);
        if (delayMS > 0) await Loop.Delay(delayMS / 1000.0, token: token);
        SetIsMoving(true);
        Animator.Speed = LegSpeed * speedFactor;
        sfx?.StartWalking();
        try
        {
            await Loop.Until(() =>
            {
                var before = walk.Position;
                walk.Advance(Loop.Delta * speedFactor);
                avatar.Facing.LookAtNextPosition(this.WorldPosition + walk.Position - before);
                Reference.WorldPosition = walk.Position;
                return walk.IsOver;
            }, token);
        }
        finally
        {
            sfx?.StopWalking();
            if (initialLifetime == lifetime)
            {
                SetIsMoving(false);
                Animator.Speed = 1;
            }
        }
    }, cancellationToken);

    /// Plays the walking animation while other code moves the avatar. Must be called in every frame in which it moves.
    public void AnimateMovementManually(bool isMoving, Vector2 origin, Vector2 destination, Vector2 velocity)
    {
        if (isMoving != manualMovementIsMoving) SetIsMoving(manualMovementIsMoving = isMoving);
        Animator.Speed = isMoving ? Math.Clamp(Vector2.Distance(origin, destination) / WorldUnit * 1000, .5f, 3) : 1;
        if (isMoving) avatar.Facing.LookByVelocity(velocity);
    }

    public Task TeleportToTarget(Vector2 target, CancellationToken cancellationToken, int delayMS = 0) => Play(async token =>
    {
        if (delayMS > 0) await Loop.Delay(delayMS / 1000.0, token: token);
        PlayVfxOnTarget("blink", this.WorldPosition);
        await avatar.Colors.FadeOut(token, TeleportFadeSpeed);
        Reference.WorldPosition = target;
        PlayVfx("blink");
        await avatar.Colors.FadeIn(token, TeleportFadeSpeed);
    }, cancellationToken);

    /// Plays the animation of a character's death. It includes the effects of being hit, since the last hit has no separate animation.
    public Task AnimateHeroDeath(CancellationToken cancellationToken) => Play(async token =>
    {
        avatar.Actor.Flash();
        HeroSfx?.PlayAbilityEffect(HeroSFX.Melee);
        await Loop.Next(token);
        SetIsMoving(false);
        TriggerDieOnce();
        await Loop.Delay(FallSeconds, token: token);
        var lies = avatar.Template.Body.Fall.Motion == FigureMotions.Death ? onItsBack * avatar.Height : Vector2.Zero;
        PlayVfxOnTarget("farewell", this.ToWorld(lies))?.Object.Scale *= Math.Max(1, avatar.Template.Size);
        await avatar.Colors.FadeOut(token, DeathFadeSpeed);
        await Loop.Delay(SilenceSeconds, token: token);
    }, cancellationToken);

    public Task FadeIn(float speed) => Play(token => avatar.Colors.FadeIn(token, speed), CancellationToken.None);

    /// Switches the ghost appearance on or off without an animation.
    public void HeroDead(bool isDead)
    {
        SetIsMoving(false);
        if (avatar.ShouldShowGhostTrail(isDead)) avatar.ActivateGhostTrail(isDead);
        avatar.Colors.ToggleGhost(isDead);
    }
}
