using Engine;
using Engine.Audio;
using Game.Players.Seasons;
using Game.Shell.Navigation;
using Infrastructure.Assets;
using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Game.Widgets.Audio;

public sealed partial class AudioManager : Component, IAudioManager
{
    const string Owner = nameof(AudioManager);
    internal const float MusicVolume = .7f;
    const float Breath = .5f;
    public const string ALLOW_MUSIC_SETTINGS_KEY_NAME = "allowMusic", ALLOW_SFX_SETTINGS_KEY_NAME = "allowSFX";
    readonly List<(AssetRef<Sound> Track, string ScreenId)> musicStack = [];
    [Inject] readonly AssetCache<Sound> clips = null!;
    [Inject] readonly ISeasonConfigManager? seasons = null;
    [Inject] readonly ISceneNavigationService? navigation = null;
    [Inject] readonly Application? application = null;

    public static AudioManager Instance => ProjectServicesLocator.Locate<AudioManager>();

    public static bool AllowMusic => DeviceSettings.Store.GetInt(ALLOW_MUSIC_SETTINGS_KEY_NAME, 1) == 1;
    public static bool AllowSfx => DeviceSettings.Store.GetInt(ALLOW_SFX_SETTINGS_KEY_NAME, 1) == 1;

    public AudioSource MusicAudioSource { get; } = new() { Group = VolumeGroup.Music, Loops = true, Volume = MusicVolume };
    AudioSource EffectsAudioSource { get; } = new();
    Mixer? Mixer => Object.GetInParents<Mixer>();
    bool IsSceneComing => navigation is { } scenes && (scenes.IsLoadingInProgress() || scenes.IsDisplayingLoadingProgressOverlay);

    /// True while a scene plays its own sounds. The music continues silently.
    public bool TemporaryMuteMusic
    {
        get => MusicAudioSource.IsMuted;
        set => MusicAudioSource.IsMuted = value;
    }

    public void PlayEffect(AssetRef<Sound>? clipRef) => clips.LoadAsset(Owner, clipRef, (clip, _) =>
    {
        if (clip is not null) PlayRawClip(clip);
    }, DestroyToken);

    public void PlayRawClip(Sound clip) => EffectsAudioSource.CheckAndPlaySFX(clip);

    /// Plays music for a screen. If other music is already playing, the new track starts in the next frame. So if several screens are activated together,
    /// only the top one's music is heard.
    public void PushMusic(AssetRef<Sound>? track, string screenId)
    {
        if (track is null) return;
        musicStack.Add((track, screenId));
        if (MusicAudioSource.IsPlaying) Loop.Later(0, PlayTopMusic, unscaled: true, DestroyToken);
        else PlayTopMusic();
    }

    /// Ends a screen's music, and returns to the previous track if the screen's track was the current one. That track starts when no scene is loading any
    /// more, so that it isn't heard for a moment between two screens.
    public void PopMusic(AssetRef<Sound>? track, string screenId)
    {
        var index = musicStack.FindLastIndex(entry => entry.ScreenId == screenId && entry.Track == track);
        if (index < 0) return;
        musicStack.RemoveAt(index);
        if (index == musicStack.Count) _ = Run(PlayTopMusicAfterLoading);
    }

    public void StopPlaying()
    {
        MusicAudioSource.Stop();
        EffectsAudioSource.Stop();
    }

    public void PauseMusic()
    {
        if (AllowMusic) MusicAudioSource.Pause();
    }

    public void ResumeMusic()
    {
        if (AllowMusic) MusicAudioSource.Resume();
    }

    public void PlayCurrentMusic() => MusicAudioSource.Play();

    /// Sets the volume of the music, from 0 to 1.
    public void SetMusicVolume(float value) => Mixer?.SetVolume(VolumeGroup.Music, value);
    public void SetSfxVolume(float value) => Mixer?.SetVolume(VolumeGroup.Effects, value);

    public void HandleLowMemory() => clips.UnloadAssets(Owner, clip =>
    {
        if (clip == MusicAudioSource.Clip || clip == EffectsAudioSource.Clip) return false;
        clip.Unload();
        return true;
    });

    protected override void OnCreate()
    {
        Object.Add(MusicAudioSource);
        Object.Add(EffectsAudioSource);
        SetSfxVolume(AllowSfx ? 1 : 0);
    }

    protected override void OnDestroy() => clips.UnloadAssets(Owner);

    async Task PlayTopMusicAfterLoading(CancellationToken token)
    {
        await Loop.Delay(Breath, unscaled: true, token);
        while (IsSceneComing)
        {
            await Loop.Until(() => !IsSceneComing, token);
            await Loop.Delay(Breath, unscaled: true, token);
        }
        PlayTopMusic();
    }

    /// Plays the current track. Doesn't restart it if it is already playing. If the track doesn't exist, the music stops. While the game is in the
    /// background, the track stays paused.
    void PlayTopMusic()
    {
        if (musicStack is not [.., var top]) return;
        clips.LoadAsset(Owner, top.Track, (clip, token) =>
        {
            if (token.IsCancellationRequested || musicStack is [.., var newest] && newest.Track != top.Track) return;
            if (clip is null) StopPlaying();
            else if (clip != MusicAudioSource.Clip || !MusicAudioSource.IsPlaying) MusicAudioSource.CheckAndPlayBGM(clip);
            if (application is { IsPaused: true }) PauseMusic();
        }, DestroyToken);
    }
}
