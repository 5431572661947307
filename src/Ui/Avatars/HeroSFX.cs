using Engine;
using Engine.Audio;
using Game.Avatars.Vfx;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Avatars;

/// Plays the sounds of a character's figure: steps, hits, abilities and his death.
public sealed class HeroSFX : Component, IUpdate
{
    public const int Melee = 1;
    const float WALK_STEP_INTERVAL = .35f;
    static readonly Sound[] melee = [Effects.Thud, Effects.Smack], miss = [Effects.Clank], walk = [Effects.Step, Effects.OtherStep];
    [Inject] readonly IAudioManager? audio = null;
    double nextStep = double.PositiveInfinity;

    /// The sounds of the character's ability effects, indexed by effect id. The first two entries aren't used, since id 1 is a melee hit.
    public IReadOnlyList<Sound> otherAbilities { get; init; } = [];

    public static IEnumerable<Sound> Sounds => [.. melee, .. miss, .. walk];

    public void StartWalking() => nextStep = 0;
    public void StopWalking() => nextStep = double.PositiveInfinity;
    public void Miss() => PlayAny(miss);
    public void FireProjectileSFX(Projectile proj) => Play(proj.fireSFX);
    public void Died() => Play(Object.FindComponentInChildren<AvatarAnimationParams>()?.HeroDiedSound);

    public void PlayAbilityEffect(int effectId)
    {
        if (effectId == Melee) PlayAny(melee);
        else if (effectId > Melee) Play(otherAbilities.ElementAtOrDefault(effectId));
    }

    public void Update()
    {
        if (Loop.Time < nextStep) return;
        nextStep = Loop.Time + WALK_STEP_INTERVAL;
        PlayAny(walk);
    }

    protected override void OnDisable() => StopWalking();

    void PlayAny(Sound[] sounds) => Play(sounds[Random.Shared.Next(sounds.Length)]);

    void Play(Sound? sound)
    {
        if (sound is not null) audio?.PlayRawClip(sound);
    }
}
