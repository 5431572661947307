using Engine;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Music for as long as a screen is there.
public sealed class ScreenMusic(AudioManager.MusicType tune) : Component
{
    [Inject] readonly AudioManager? audio = null;
    AudioManager.MusicType? heard;

    /// A screen with several rooms may change it.
    public AudioManager.MusicType Tune
    {
        get => tune;
        set
        {
            tune = value;
            if (heard is not { } last || last == value) return;
            OnEnable();
            audio?.PopMusic(last);
        }
    }

    protected override void OnEnable()
    {
        heard = tune;
        audio?.PushMusic(tune);
    }

    protected override void OnDisable()
    {
        audio?.PopMusic(tune);
        heard = null;
    }
}
