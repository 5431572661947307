using Engine;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// The same for anything that can be clicked.
public sealed class SoundPlayingClickableObject : Component
{
    [Inject] readonly ISoundsLibrary? soundsLibrary = null;

    public required ClickableObject clickableObject { get; init; }
    public required string soundId { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn(() => clickableObject.onObjectClicked += PlaySound, () => clickableObject.onObjectClicked -= PlaySound);
    }

    void PlaySound(SceneObject clicked) => AudioManager.Instance.PlayEffect(soundsLibrary?.GetSound(soundId));
}
