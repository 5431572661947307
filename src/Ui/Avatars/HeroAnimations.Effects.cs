using System.Numerics;
using Engine;
using Game.Avatars.Vfx;

namespace Game.Avatars;

/// The part that plays the visual effects of an avatar, by name. Empty and unknown names show nothing.
partial class HeroAnimations
{
    const float EffectScale = AvatarAnimationParams.HumanHeight / 100;

    /// The point of a target at which attacks are aimed, in the coordinates of effects.
    static readonly Vector2 chest = new(0, 54);

    /// The effects attached to the avatar, which are removed with it. Effects on other characters end by themselves.
    readonly List<(VfxInstance Effect, int PlayId)> activeEffects = [];

    /// The pool of visual effects. Null outside of battles; effects are then created for a single use.
    BattleVfxPool? Pool => Object.Scene?.Services?.TryGet<BattleVfxPool>();

    /// The parent for objects that must not move with the avatar.
    SceneObject Ground => Reference.Parent ?? Reference;

    /// Plays an effect on the avatar, unless an ability is already showing the same one there. shouldOverrideStartPosition moves it by the offset that is
    /// defined for the effect.
    public void PlayVfx(string? effect, bool shouldOverrideStartPosition = false)
    {
        if (Pool?.IsPlayingAt(effect, this.WorldPosition) != true) PlayAttached(effect, shouldOverrideStartPosition);
    }

    /// Starts an effect on the avatar that continues until FadeAway is called. `shouldOverrideStartPosition` adds the effect's own offset. Null if the effect
    /// can't be played.
    public VfxInstance? StartVfxAndReturnInstance(string? effect, bool shouldOverrideStartPosition)
        => PlayAttached(effect, shouldOverrideStartPosition, lingers: true);

    /// Plays an effect at the target's position, mirrored if the attack comes from the right. `shouldOverridePosition` adds the effect's own offset.
    /// `direction` is that of the attack, by default from this character to the target. Null if the effect can't be played.
    public VfxInstance? PlayVfxOnTarget(string? effect, Vector2 targetPos, bool shouldOverridePosition = false, Vector2? direction = null)
    {
        if (Begin(effect, Ground, lingers: false) is not { } played) return null;
        var way = direction ?? targetPos - this.WorldPosition;
        played.Object.Scale = new(way.X < 0 ? -EffectScale : EffectScale, EffectScale);
        played.WorldPosition = targetPos;
        if (played.Effect.IsAimed) played.TurnAround(chest * EffectScale, way.X < 0 ? -ElevationOf(way) : ElevationOf(way));
        if (shouldOverridePosition) played.Object.Position += played.Effect.Offset * EffectScale;
        return played;
    }

    public void PlayFullscreenVfx(string? effect)
    {
        if (Begin(effect, Ground, lingers: false) is { } played) played.WorldPosition = this.WorldAt(Object.Scene!.Root.Size / 2);
    }

    VfxInstance? PlayAttached(string? effect, bool isOffset, bool lingers = false)
    {
        if (Begin(effect, Object, lingers) is not { } played) return null;
        played.Object.Scale = new(EffectScale * Math.Max(1, avatar.Template.Size * .8f));
        if (isOffset) played.Object.Position = played.Effect.Offset * played.Object.Scale;
        activeEffects.RemoveAll(static entry => !entry.Effect.IsPlaying(entry.PlayId));
        activeEffects.Add((played, played.PlayId));
        return played;
    }

    VfxInstance? Begin(string? effect, SceneObject parent, bool lingers)
    {
        if (!IsAlive || VfxLibrary.Find(effect, avatar.Template.Glow, lingers) is not { } template) return null;
        return Pool?.Acquire(template, parent) ?? VfxInstance.Create(template, pool: null).Begin(parent);
    }

    void ReleaseEffects()
    {
        foreach (var (effect, playId) in activeEffects)
            if (effect.IsPlaying(playId)) effect.End();
        activeEffects.Clear();
    }
}
