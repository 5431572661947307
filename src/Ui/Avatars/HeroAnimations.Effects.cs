using System.Numerics;
using Engine;
using Game.Avatars.Vfx;

namespace Game.Avatars;

/// The effects that an avatar brings about. They go by their names; none, or one that nobody knows, shows nothing.
partial class HeroAnimations
{
    const float EffectScale = AvatarAnimationParams.HumanHeight / 100;

    /// What it wears, and takes along when it goes. What it has cast on others ends by itself.
    readonly List<(VfxInstance Effect, int PlayId)> worn = [];

    /// Outside of battles there is none, and effects are made for one use.
    BattleVfxPool? Pool => Object.Scene?.Services?.TryGet<BattleVfxPool>();

    /// Where things stay when the avatar walks on.
    SceneObject Ground => Reference.Parent ?? Reference;

    /// On the avatar itself. What an ability still shows there isn't shown once more.
    public void PlayVfx(string? effect, bool shouldOverrideStartPosition = false)
    {
        if (Pool?.IsPlayingAt(effect, this.WorldPosition) != true) Wear(effect, shouldOverrideStartPosition);
    }

    /// It lingers until it is told to fade away.
    public VfxInstance? StartVfxAndReturnInstance(string? effect, bool shouldOverrideStartPosition)
        => Wear(effect, shouldOverrideStartPosition, lingers: true);

    /// It comes from the side on which the avatar stands.
    public VfxInstance? PlayVfxOnTarget(string? effect, Vector2 targetPos, bool shouldOverridePosition = false)
    {
        if (Begin(effect, Ground, lingers: false) is not { } played) return null;
        played.Object.Scale = new(targetPos.X < this.WorldPosition.X ? -EffectScale : EffectScale, EffectScale);
        played.WorldPosition = targetPos;
        if (shouldOverridePosition) played.Object.Position += played.Effect.Offset * EffectScale;
        return played;
    }

    public void PlayFullscreenVfx(string? effect)
    {
        if (Begin(effect, Ground, lingers: false) is { } played) played.WorldPosition = this.WorldAt(Object.Scene!.Root.Size / 2);
    }

    VfxInstance? Wear(string? effect, bool isOffset, bool lingers = false)
    {
        if (Begin(effect, Object, lingers) is not { } played) return null;
        played.Object.Scale = new(EffectScale * Math.Max(1, avatar.Template.Size * .8f));
        if (isOffset) played.Object.Position = played.Effect.Offset * played.Object.Scale;
        worn.RemoveAll(static entry => !entry.Effect.IsPlaying(entry.PlayId));
        worn.Add((played, played.PlayId));
        return played;
    }

    VfxInstance? Begin(string? effect, SceneObject parent, bool lingers)
    {
        if (!IsAlive || VfxLibrary.Find(effect, avatar.Template.Glow, lingers) is not { } template) return null;
        return Pool?.Acquire(template, parent) ?? VfxInstance.Create(template, pool: null).Begin(parent);
    }

    void ReleaseEffects()
    {
        foreach (var (effect, playId) in worn)
            if (effect.IsPlaying(playId)) effect.End();
        worn.Clear();
    }
}
