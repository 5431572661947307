/*
 * Plays one optional sound when the component is enabled and another when it is disabled; a clip
 * left null stays silent.
 */
using Engine;
using Engine.Audio;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

public sealed class ModalPopupSFX : Component
{
    [Inject] readonly IAudioManager audio = null!;

    public Sound? onOpenClip { get; init; }
    public Sound? onCloseClip { get; init; }

    public void PlayClip(Sound? clip)
    {
        if (clip is not null) audio.PlayRawClip(clip);
    }

    protected override void OnEnable() => PlayClip(onOpenClip);
    protected override void OnDisable() => PlayClip(onCloseClip);
}
