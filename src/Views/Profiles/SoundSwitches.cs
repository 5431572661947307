/*
 * Mirrors the music and sound permissions in two toggles and, when the player flips one, stores
 * the choice as 1 or 0 and applies it to the audio manager. The handlers are attached in OnCreate,
 * while the shown state is read again from AudioManager on each enable and whenever a player
 * setting changes.
 */
using Engine;
using Engine.Input;
using Game.Settings;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The toggles for music and sounds.
public sealed class SoundSwitches : Component
{
    [Inject] readonly PlayerSettings settings = null!;
    [Inject] readonly AudioManager audio = null!;

    public required Toggle musicToggle { get; init; }
    public required Toggle soundsToggle { get; init; }

    protected override void OnCreate()
    {
        musicToggle.Changed += AllowMusic;
        soundsToggle.Changed += AllowSounds;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<PlayerSettingChangedSignal>(Refresh);
        Refresh();
    }

    void Refresh()
    {
        musicToggle.SetQuietly(AudioManager.AllowMusic);
        soundsToggle.SetQuietly(AudioManager.AllowSfx);
    }

    void AllowMusic(bool isAllowed)
    {
        settings.Set(PlayerSettings.Music, isAllowed ? 1 : 0);
        audio.SetMusicVolume(isAllowed ? 1 : 0);
        // Turning music off stops playback as well as setting the volume to 0, so turning it on
        // has to start the music again.
        if (isAllowed) audio.PlayCurrentMusic();
        else audio.StopPlaying();
    }

    void AllowSounds(bool isAllowed)
    {
        settings.Set(PlayerSettings.Sounds, isAllowed ? 1 : 0);
        audio.SetSfxVolume(isAllowed ? 1 : 0);
    }
}
