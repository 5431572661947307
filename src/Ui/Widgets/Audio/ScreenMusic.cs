using Engine;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Plays music while a screen is active.
public sealed class ScreenMusic(AudioManager.MusicType tune) : Component
{
    [Inject] readonly AudioManager? audio = null;
    [Inject] readonly ILocalPlayerProvider? players = null;
    AudioManager.MusicType? heard;
    bool wasHeard;

    /// True to play the music only the first time, for screens that are later only active for a moment.
    public bool IsHeardOnce { get; init; }

    /// True to play no music while the player is on his way to the exploration scene.
    public bool IsSilentAbroad { get; init; }

    /// The music to play. Can be changed while the screen is active.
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
