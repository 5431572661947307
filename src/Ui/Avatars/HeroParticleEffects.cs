using Engine;
using Game.Avatars.Vfx;

namespace Game.Avatars;

/// Plays particle effects on a character. An effect is played immediately, or created in advance and played by PresentEffectIfAvailable.
public sealed class HeroParticleEffects : Component
{
    VfxInstance? prewarmedEffect;

    /// The names of the particle effects that can be played on a character. Their ids are their positions in this list, starting at 1.
    public IReadOnlyList<string> effects { get; init; } = [];
    public float CurrentEffectDurationSeconds { get; private set; }

    public void PlayEffect(string? effect, bool immediate)
    {
        ClearEffects();
        if (VfxLibrary.Find(effect) is not { } template) return;
        prewarmedEffect = VfxInstance.Create(template, pool: null);
        CurrentEffectDurationSeconds = prewarmedEffect.Effect.Length;
        Object.Add(prewarmedEffect.Object);
        if (immediate) PresentEffectIfAvailable();
    }

    public void PresentEffectIfAvailable() => Present(Object);
    public void PlayEffectOnSelf(int effectId, bool immediate) => PlayEffect(effects.ElementAtOrDefault(effectId - 1), immediate);
    public void PlayEffectOnObject(int effectId, SceneObject targetObject) => PlayEffectOnObject(effects.ElementAtOrDefault(effectId - 1), targetObject);

    public void PlayEffectOnObject(string? effect, SceneObject targetObject)
    {
        PlayEffect(effect, immediate: false);
        Present(targetObject);
    }

    /// Removes the visual effect that was prepared for the character but not played yet. Effects that are already playing end by themselves.
    public void ClearEffects()
    {
        prewarmedEffect?.End();
        prewarmedEffect = null;
    }

    void Present(SceneObject parent)
    {
        prewarmedEffect?.Begin(parent);
        prewarmedEffect = null;
    }
}
