/*
 * Keeps two toggles and the audio state in step: a changed toggle writes its setting and adjusts
 * AudioManager, while Refresh goes the other way and sets the toggles from AudioManager's static
 * flags.
 */
using Engine;
using Engine.Input;
using Game.Settings;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

/// Music and sounds, on or off. Either counts at once.
public sealed class SoundSwitches : Component
{
    [Inject] readonly PlayerSettings settings = null!;
    [Inject] readonly AudioManager audio = null!;

    public required Toggle Music { get; init; }
    public required Toggle Sounds { get; init; }

    protected override void OnCreate()
    {
        Music.Changed += AllowMusic;
        Sounds.Changed += AllowSounds;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<PlayerSettingChangedSignal>(Refresh);
        // The signal is only listened to while this is on, so changes made before that have to be
        // picked up here.
        Refresh();
    }

    void Refresh()
    {
        Music.SetQuietly(AudioManager.AllowMusic);
        Sounds.SetQuietly(AudioManager.AllowSfx);
    }

    void AllowMusic(bool isAllowed)
    {
        // The setting is stored as a number, 1 for on and 0 for off, like the volume below.
        settings.Set(PlayerSettings.Music, isAllowed ? 1 : 0);
        audio.SetMusicVolume(isAllowed ? 1 : 0);
        if (isAllowed) audio.PlayCurrentMusic();
        else audio.StopPlaying();
    }

    void AllowSounds(bool isAllowed)
    {
        settings.Set(PlayerSettings.Sounds, isAllowed ? 1 : 0);
        audio.SetSfxVolume(isAllowed ? 1 : 0);
    }
}
