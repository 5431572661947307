using Engine;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Music for as long as a screen is there.
public sealed class ScreenMusic(AudioManager.MusicType tune) : Component
{
    [Inject] readonly AudioManager? audio = null;
    [Inject] readonly ILocalPlayerProvider? players = null;
    AudioManager.MusicType? heard;
    bool wasHeard;

    /// For a screen that is only passed through when it wakes again.
    public bool IsHeardOnce { get; init; }

    /// For home, which somebody who is on his way into a land only passes through.
    public bool IsSilentAbroad { get; init; }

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
        if (IsHeardOnce && wasHeard || IsSilentAbroad && players?.LocalPlayer?.data.shouldLoadIntoExplore == true) return;
        (heard, wasHeard) = (tune, true);
        audio?.PushMusic(tune);
    }

    protected override void OnDisable()
    {
        if (heard is { } last) audio?.PopMusic(last);
        heard = null;
    }
}
