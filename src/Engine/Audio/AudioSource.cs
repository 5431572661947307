namespace Engine.Audio;

/// Plays sounds: a main clip, and others on top of it. Stops them when it is disabled.
public sealed class AudioSource : Component
{
    readonly List<Voice> voices = [];

    public Sound? Clip { get; set; }
    public bool Loops { get; set; }
    public VolumeGroup Group { get; init; } = VolumeGroup.Effects;

    /// From 0 to 1.
    public float Volume
    {
        get;
        set
        {
            field = value;
            UpdateVolumes();
        }
    } = 1;

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            UpdateVolumes();
        }
    }

    public bool IsPlaying => voices.Exists(voice => !voice.IsOver && !voice.IsPaused);

    float Loudness => IsMuted ? 0 : Volume;

    /// Plays the main clip from its beginning. With a fade, what was playing fades out while the new clip fades in.
    public void Play(float fadeSeconds = 0)
    {
        if (fadeSeconds > 0) FadeOut(fadeSeconds);
        else Stop();
        if (Clip is null || Begin(Clip, Loops) is not { } voice || fadeSeconds <= 0) return;
        (voice.Presence, voice.Fade) = (0, 1 / fadeSeconds);
    }

    /// Plays a sound once, in addition to those that are already playing.
    public void PlayOnce(Sound sound) => Begin(sound, loops: false);

    public void Stop()
    {
        foreach (var voice in voices) voice.IsStopped = true;
        voices.Clear();
    }

    public void Pause() => Pause(true);
    public void Resume() => Pause(false);

    protected override void OnDisable() => Stop();

    Voice? Begin(Sound sound, bool loops)
    {
        voices.RemoveAll(voice => voice.IsOver);
        var voice = Object.GetInParents<Mixer>()?.Begin(sound, Group, Loudness, loops: loops);
        if (voice is not null) voices.Add(voice);
        return voice;
    }

    void FadeOut(float seconds)
    {
        foreach (var voice in voices) voice.Fade = -1 / seconds;
    }

    void Pause(bool isPaused)
    {
        foreach (var voice in voices) voice.IsPaused = isPaused;
    }

    void UpdateVolumes()
    {
        foreach (var voice in voices) voice.Volume = Loudness;
    }
}
