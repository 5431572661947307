using Engine;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Music for as long as a screen is there.
public sealed class ScreenMusic(AudioManager.MusicType tune) : Component
{
    [Inject] readonly AudioManager? audio = null;

    protected override void OnEnable() => audio?.PushMusic(tune);
    protected override void OnDisable() => audio?.PopMusic(tune);
}
