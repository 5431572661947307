using Engine;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Plays music while a screen is active.
public sealed class ScreenMusic(AudioManager.MusicType track) : Component
{
    [Inject] readonly AudioManager? audio = null;
    [Inject] readonly ILocalPlayerProvider? players = null;
    AudioManager.MusicType? currentMusic;
    bool wasHeard;

    /// True to play the music only the first time, for screens that are later only active for a moment.
    public bool PlaysOnce { get; init; }

    /// If true, the screen's music isn't played when the game goes directly from this screen to the land that the player explores.
    public bool IsSilentBeforeExplore { get; init; }

    /// The music to play. Can be changed while the screen is active.
    public AudioManager.MusicType MusicType
    {
        get => track;
        set
        {
            track = value;
            if (currentMusic is not { } last || last == value) return;
            OnEnable();
            audio?.PopMusic(last);
        }
    }

    protected override void OnEnable()
    {
        if (PlaysOnce && wasHeard || IsSilentBeforeExplore && players?.LocalPlayer?.data.shouldLoadIntoExplore == true) return;
        (currentMusic, wasHeard) = (track, true);
        audio?.PushMusic(track);
    }

    protected override void OnDisable()
    {
        if (currentMusic is { } last) audio?.PopMusic(last);
        currentMusic = null;
    }
}
