using Engine;
using Engine.Input;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Plays a sound from the sound library when a button is clicked.
public sealed class SoundPlayingButton : Component
{
    [Inject] readonly ISoundsLibrary? soundsLibrary = null;

    public required Button button { get; init; }
    public required string soundId { get; init; }

    protected override void OnEnable() => ListenWhileOn(() => button.Clicked += PlaySound, () => button.Clicked -= PlaySound);

    void PlaySound() => AudioManager.Instance.PlayEffect(soundsLibrary?.GetSound(soundId));
}
