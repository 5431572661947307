using Engine;
using Engine.Animation;
using Game.Characters;

namespace Game.Avatars;

/// Turns what happens in the game into what an avatar does. Points are places of feet in the world.
public sealed partial class HeroAnimations : Component
{
    /// Speeds and distances of avatars count in these units of the stage; a tile is three and a half.
    public const float WorldUnit = 32;
    readonly AvatarAnimationParams avatar;
    HeroParticleEffects? heroParticleEffects;
    IdleAnimationVariant idleAnimationVariant;
    CancellationTokenSource loan = new();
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

    /// What moves when the avatar walks: itself, or something that carries it.
    SceneObject Reference => reference ?? Object;

    /// Each time that the pool hands the avatar out.
    public void Init(ICharacter? character, SceneObject? referenceTransform, HeroParticleEffects? particleEffects, HeroSFX? sfx)
    {
        StopEffects();
        (Character, reference, heroParticleEffects, HeroSfx) = (character, referenceTransform, particleEffects, sfx);
        idleAnimationVariant = IdleAnimationVariant.Default;
        avatar.ResetSpine();
        ReloadAnimationParams();
        SubscribeStatusAnimationsEvents();
    }

    /// Ends all that it does and shows: whoever gets the avatar next must not find it on the way to somewhere.
    public void StopEffects()
    {
        var ended = loan;
        loan = new();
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

    public void LookAt(ISceneElement target) => avatar.Facing.LookAtNextPosition(target.WorldPosition);
    public void LookRight(bool isRight) => avatar.Facing.shouldLookRight = isRight;

    protected override void OnDestroy() => StopEffects();

    /// The caller hears of his own cancellation. When the avatar is handed back or destroyed, the flow just ends.
    async Task Play(Func<CancellationToken, Task> flow, CancellationToken cancellationToken)
    {
        if (!IsAlive) return;
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, loan.Token);
        try { await flow(either.Token); }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested) { }
    }
}
