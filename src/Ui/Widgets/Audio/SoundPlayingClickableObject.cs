/*
 * Ties the click event of a ClickableObject to a sound ID, which is looked up in the library anew
 * at each click.
 */
using Engine;
using Game.Widgets.Presses;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Plays a sound from the sound library when an object is clicked.
public sealed class SoundPlayingClickableObject : Component
{
    [Inject] readonly ISoundsLibrary? soundsLibrary = null;

    public required ClickableObject clickableObject { get; init; }
    public required string soundId { get; init; }

    protected override void OnEnable()
    {
        ListenWhileOn(() => clickableObject.onObjectClicked += PlaySound, () => clickableObject.onObjectClicked -= PlaySound);
    }

    /// <summary>
    /// Without a library, or with an unknown ID, the lookup gives null, and PlayEffect receives
    /// that null.
    /// </summary>
    void PlaySound(SceneObject clicked) => AudioManager.Instance.PlayEffect(soundsLibrary?.GetSound(soundId));
}
