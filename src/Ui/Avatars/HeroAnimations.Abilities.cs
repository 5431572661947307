using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Avatars.Vfx;
using Game.Battles.Atomics;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Waiting;
using static Game.Characters.Abilities.AbilityVfxBaseData;

namespace Game.Avatars;

/// The part with the animations of abilities and damage.
partial class HeroAnimations
{
    /// The maximum time to wait for the key frame of an attack animation, at which the ability takes effect, in seconds of game time. Prevents figures
    /// without an attack animation from blocking the battle.
    const float KeyFrameTimeout = 2;

    /// The maximum time to wait until an effect hits, in seconds.
    const float LongestRise = .3f;
    bool attackAnimationKeyFrameWasSet;

    enum DamageType { Plain = 0, Critical = 1, Blocked = 2 }

    /// Plays the animation of the ability's first step without a target.
    public Task PlayAbility(CancellationToken cancellationToken, CharacterAbility ability, bool shouldPlayFullscreenVfx)
        => AnimatePerformAbility([], ability.Steps is [var first, ..] ? first.GetVfx(ability) : null, null, cancellationToken, shouldPlayFullscreenVfx);

    /// Plays the animation of an ability, with its effects at the positions of the targets. Completes when the last target is hit, or immediately if vfxData
    /// is null.
    public Task AnimatePerformAbility(IReadOnlyList<Vector2> potentialTargets, AbilityVfxBaseData? vfxData, Action<Vector2>? onProjectileHit,
        CancellationToken cancellationToken, bool shouldPlayFullscreenVfx = true)
    {
        if (vfxData is null || cancellationToken.IsCancellationRequested) return Task.CompletedTask;
        Vector2[] targets = [.. potentialTargets];
        var look = AbilityVfxDefaultsResolver.Fit(vfxData, avatar.Template);
        return Play(async token =>
        {
            await WindUp(targets, look, shouldPlayFullscreenVfx, token);
            if (targets.Length > 0 && VfxLibrary.FindProjectile(look.ProjectileTemplateRef) is { } projectile)
                await FireProjectile(projectile, targets, look, onProjectileHit, token);
            else await PlayVfxOnTargets(targets, look, onProjectileHit, token);
        }, cancellationToken);
    }

    public Task AnimateHeroHit(AbilityVfxBaseData? vfxData, BattleAttackHitResult hitResult, CancellationToken cancellationToken) => Play(token =>
    {
        var type = hitResult.isCritical ? DamageType.Critical : hitResult.isBlocked ? DamageType.Blocked : DamageType.Plain;
        attackAnimationKeyFrameWasSet = false;
        SetTakeDamageType((int)type);
        TriggerTakeDamageOnce();
        avatar.Actor.Flash();
        if (type == DamageType.Blocked) HeroSfx?.Miss();
        else HeroSfx?.PlayAbilityEffect(HeroSFX.Melee);
        if (type != DamageType.Plain) PlayVfx(type == DamageType.Critical ? "critical" : "parry");
        if (vfxData?.ShouldShakeCameraOnTarget == true) ShakeCamera();
        return KeyFrame(token);
    }, cancellationToken);

    /// Shakes the camera for a moment. The shaking ends by itself, even if the avatar is removed.
    public void ShakeCamera()
    {
        if (Object.GetInParents<Camera>() is { IsShaking: false } camera) camera.Shake(strength: 6, roughness: 10, rise: .1f, fall: .5f);
    }

    /// The direction to the first target in degrees: 90 for upwards, -90 for downwards, otherwise 0, which means straight ahead.
    public float GetSelfRotationToTarget(IReadOnlyList<Vector2> potentialTargets)
        => potentialTargets is not [var first, ..] ? 0 : (this.ToLocal(first).Y / WorldUnit) switch { > .5f => 90, < -.5f => -90, _ => 0 };

    async Task WindUp(Vector2[] targets, AbilityVfxBaseData vfxData, bool shouldPlayFullscreenVfx, CancellationToken token)
    {
        if (targets is [var first, ..]) LookAt(first);
        else avatar.Actor.Aim = 0;
        attackAnimationKeyFrameWasSet = false;
        if (Character?.IsAlive == false) return;                  // an ability triggered by the character's death is shown without an attack animation
        SetAttackType((int)vfxData.AnimationType);
        TriggerAttackOnce();
        if (shouldPlayFullscreenVfx) PlayFullscreenVfx(vfxData.ActingFullscreenEffectRef);
        if (PlayAttached(vfxData.ActingCharacterEffectRef, vfxData.OverrideActingEffectPos) is { } effect && vfxData.ActingEffectLookAtTarget)
            effect.Object.Rotation = GetSelfRotationToTarget(targets);
        await KeyFrame(token);
        if (vfxData.ShouldShakeCameraOnActor) ShakeCamera();
    }

    Task KeyFrame(CancellationToken token)
    {
        var end = Loop.Time + KeyFrameTimeout;
        return Loop.Until(() => attackAnimationKeyFrameWasSet || !IsOn || Loop.Time >= end, token);
    }

    async Task PlayVfxOnTargets(Vector2[] targets, AbilityVfxBaseData vfxData, Action<Vector2>? onHit, CancellationToken token)
    {
        VfxInstance? effect = null;
        foreach (var target in targets) effect = PlayVfxOnTarget(vfxData.TargetCharacterEffectRef, target, vfxData.OverrideTargetEffectPos);
        if (effect is not null) await Loop.Delay(Math.Min(effect.Effect.Impact, LongestRise), token: token);
        foreach (var target in targets) onHit?.Invoke(target);
    }

    async Task FireProjectile(ProjectileConfig shot, Vector2[] targets, AbilityVfxBaseData vfxData, Action<Vector2>? onHit, CancellationToken token)
    {
        var chest = new Vector2(0, Ground.ToWorld(new(0, AvatarAnimationParams.HumanHeight / 2)).Y - Ground.WorldPosition.Y);
        var start = this.ToWorld(new Vector2(0, avatar.Height / 2)
            + (vfxData.OverrideProjectilePos ? shot.Offset * avatar.Template.Size * EffectScale : default));
        var launched = new List<Projectile>();
        foreach (var target in vfxData.projectileType == ProjectileType.Single ? targets[..1] : targets)
        {
            var projectile = Projectile.Create(shot, avatar.Template.Glow, Ground, start, EffectScale);
            launched.Add(projectile);
            HeroSfx?.FireProjectileSFX(projectile);
            if (vfxData.projectileType == ProjectileType.FromRandomLocations)
                projectile.FireAtTargetFromRandomPosition(target + chest, true, Land, token).Forget();
            else projectile.FireAtTarget(target + chest, true, Land, token).Forget();
            if (vfxData.projectileType != ProjectileType.Chain) continue;
            await Loop.Until(() => !projectile.isTravelling, token);
            start = target + chest;

            void Land()
            {
                onHit?.Invoke(target);
                PlayVfxOnTarget(vfxData.TargetCharacterEffectRef, target, vfxData.OverrideTargetEffectPos, projectile.Direction);
            }
        }
        await Loop.Until(() => launched.TrueForAll(static projectile => !projectile.isTravelling), token);
    }
}
