using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Characters;

namespace Game.Avatars;

/// Plays the animations of an avatar. Positions are those of its feet in world coordinates.
public sealed partial class HeroAnimations : Component
{
    /// The length of one unit of the speeds and distances of avatars, in scene coordinates. A tile has a size of 3.5 units.
    public const float WorldUnit = 32;
    readonly AvatarAnimationParams avatar;
    HeroParticleEffects? heroParticleEffects;
    IdleAnimationVariant idleAnimationVariant;
    CancellationTokenSource lifetime = new();
    SceneObject? reference;

    public HeroAnimations(AvatarAnimationParams avatar)
    {
        this.avatar = avatar;
        avatar.OnAttackKeyFrame += () => attackAnimationKeyFrameWasSet = true;
    }

    public AvatarAnimationParams AnimationParams => avatar;
    public Animator Animator => avatar.Animator;
    public ICharacter? Character { get; private set; }
    public HeroSFX? HeroSfx { get; private set; }

    /// The object that moves when the avatar walks: the avatar itself or one of its parents.
    SceneObject Reference => reference ?? Object;

    /// Prepares the avatar for a character when it is taken from the pool. referenceTransform is the object that moves when the character walks, by default
    /// the avatar itself. All arguments are null when the avatar is returned.
    public void Init(ICharacter? character, SceneObject? referenceTransform, HeroParticleEffects? particleEffects, HeroSFX? sfx)
    {
        StopEffects();
        (Character, reference, heroParticleEffects, HeroSfx) = (character, referenceTransform, particleEffects, sfx);
        idleAnimationVariant = IdleAnimationVariant.Default;
        avatar.ResetSpine();
        ReloadAnimationParams();
        SubscribeStatusAnimationsEvents();
    }

    /// Ends all running animations and effects before the avatar is used for another character.
    public void StopEffects()
    {
        var ended = lifetime;
        lifetime = new();
        ended.Cancel();
        UnsubscribeStatusAnimationsEvents();
        StopAnimatingCurrentStatus();
        ResetAnimator();
        manualMovementIsMoving = false;
        heroParticleEffects?.ClearEffects();
        ReleaseEffects();
    }

    public void ResetAnimator() => Animator.Reset();

    public void ReloadAnimationParams()
    {
        SetIsFlyer(Character?.MovementType == CharacterMoveType.Fly);
        SetIdleVariant(idleAnimationVariant);
    }

    public bool IsIdleOrGone() => !IsOn || Animator.Tag == "Idle";

    public Task WaitForAnimationsToFinish(CancellationToken cancellationToken)
        => IsIdleOrGone() ? Task.CompletedTask : Loop.Until(IsIdleOrGone, cancellationToken);

    /// Ends the current animation, such as a cheer, so that the avatar can walk away at once.
    public void Interrupt() => Animator.Play("Idle");

    public void LookAt(ISceneElement target) => LookAt(target.WorldPosition);
    public void LookRight(bool isRight) => avatar.Facing.shouldLookRight = isRight;

    /// Turns the avatar to the left or right, and lets it attack or be pushed back in the exact direction.
    void LookAt(Vector2 place)
    {
        avatar.Facing.LookAtNextPosition(place);
        avatar.Actor.Aim = ElevationOf(place - this.WorldPosition);
    }

    /// The angle of a direction above the horizontal line in degrees, whether it leads to the left or right.
    static float ElevationOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, Math.Abs(direction.X)));

    protected override void OnDestroy() => StopEffects();

    /// Runs an animation. Throws only if the caller's own token is cancelled. If the avatar is returned to the pool or destroyed, the animation just ends.
    async Task Play(Func<CancellationToken, Task> flow, CancellationToken cancellationToken)
    {
        if (!IsAlive) return;
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, lifetime.Token);
        try { await flow(linked.Token); }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested) { }
    }
}
