/*
 * Checks which music the audio manager plays as screens push and pop their tracks, and which
 * sounds clicks make. Each test gets a headless host with a mixer on a dummy audio device. The
 * tests either look at the clip of the music source or collect what the mixer begins, and they run
 * frames in between because some changes take effect only with time.
 */
using Engine.Audio;
using Engine.Building;
using Engine.Input;
using Engine.Platform;
using Game.Players.Seasons;
using Game.Sounds;
using Game.Spare;
using Game.Widgets.Audio;
using Game.Widgets.Presses;
using Infrastructure.Assets;
using Infrastructure.Device;
using Infrastructure.Wiring;
using Xunit;
using static SDL.SDL3;

namespace Tests.Widgets;

[Collection(nameof(AudioDevice))]
public class AudioManagerTests : IDisposable
{
    static readonly AssetRef<Sound> kingdom = new(nameof(MusicTracks.Kingdom)), battle = new(nameof(MusicTracks.Battle));
    readonly HeadlessHost game = new();
    readonly AudioDevice audioDevice;
    readonly AudioManager audio;

    public AudioManagerTests()
    {
        // The hint has to be set before the device is opened, so that no real sound hardware is
        // needed.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        audioDevice = new();
        AssetLoader.Provide(SoundsLibraryObject.Find);
        game.Services.Bind<AssetCache<Sound>>();
        game.Scene.Root.Add(new Mixer(audioDevice));
        audio = game.Scene.Root.Add(new AudioManager());
    }

    [Fact]
    public void The_music_of_the_screen_below_comes_back()
    {
        var heard = new List<Sound?>();
        // Performs one step, gives the change .6 seconds to finish and notes the current clip, so
        // the list has one entry for each step.
        void Do(Action step)
        {
            game.Run(() =>
            {
                step();
                return Task.CompletedTask;                        // the frames run while the test waits
            });
            game.Run(seconds: .6);
            heard.Add(audio.MusicAudioSource.Clip);
        }
        Do(() => audio.PushMusic(kingdom, "EmpireScene"));
        Do(() => audio.PushMusic(battle, "BattleScene"));
        // A pop counts only if track and screen both match. This pair was never pushed together,
        // so the battle music stays, and only the next pop brings the kingdom back.
        Do(() => audio.PopMusic(battle, "EmpireScene"));
        Do(() => audio.PopMusic(battle, "BattleScene"));
        Do(() => audio.PushMusic(battle, "BattleScene"));
        // Removes the entry below the top, which changes nothing audible. The last pop then
        // empties the stack, and the battle music keeps playing because nothing replaces it.
        Do(() => audio.PopMusic(kingdom, "EmpireScene"));
        Do(() => audio.PopMusic(battle, "BattleScene"));
        Assert.Equal([MusicTracks.Kingdom, MusicTracks.Battle, MusicTracks.Battle, MusicTracks.Kingdom, MusicTracks.Battle, MusicTracks.Battle, MusicTracks.Battle], heard);
        Assert.True(audio.MusicAudioSource.IsPlaying);
    }

    [Fact]
    public void Between_two_screens_the_music_below_is_not_heard()
    {
        audio.PushMusic(kingdom, "EmpireScene");
        audio.PushMusic(battle, "BattleScene");
        game.Run(seconds: .6);
        var playedSounds = new List<Sound>();
        // Attached after both tracks have been pushed and run, so only what begins from here on is
        // collected.
        game.Scene.Root.Get<Mixer>()!.Began += playedSounds.Add;
        audio.PopMusic(battle, "BattleScene");
        // Shorter than the delay before the music below returns. The next screen pushes its own
        // within that gap, so the kingdom must not begin at all.
        game.Run(seconds: .2);
        audio.PushMusic(new(nameof(MusicTracks.Story)), "CutsceneScene");
        game.Run(seconds: 1);
        Assert.Equal([MusicTracks.Story], playedSounds);
    }

    [Fact]
    public void Of_screens_that_wake_together_only_the_topmost_is_heard()
    {
        audio.PushMusic(battle, "BattleScene");
        // The battle music is pushed before the listener is attached and so isn't collected. The
        // two later pushes share a frame, and the first of them must leave no trace.
        var playedSounds = new List<Sound>();
        game.Scene.Root.Get<Mixer>()!.Began += playedSounds.Add;
        audio.PushMusic(kingdom, "EmpireScene");
        audio.PushMusic(new(nameof(MusicTracks.Story)), "CutsceneScene");
        game.Run(seconds: .1);
        Assert.Equal([MusicTracks.Story], playedSounds);
    }

    [Fact]
    public void The_music_of_a_season_ends_with_its_screen_also_when_the_season_is_over()
    {
        var seasons = new OneSeason { Now = new() { Id = "winter", KingdomScreenMusic = nameof(MusicTracks.Winter) } };
        game.Services.BindInstance<ISeasonConfigManager>(seasons);
        // A second manager, added only after the season is bound, since the one from the
        // constructor was created without it.
        var seasonal = game.Scene.Root.Add(new AudioManager());
        seasonal.PushMusic(battle, "BattleScene");
        seasonal.PushMusic(AudioManager.MusicType.Kingdom);
        game.Run(seconds: .1);
        Assert.Equal(MusicTracks.Winter, seasonal.MusicAudioSource.Clip);
        // The season ends while its music is playing. The pop by type must still remove the winter
        // track that the push had chosen, or the battle music would not come back.
        seasons.Now = null;
        game.Run(() =>
        {
            seasonal.PopMusic(AudioManager.MusicType.Kingdom);
            return Task.CompletedTask;                            // the frames run while the test waits
        });
        game.Run(seconds: .6);
        Assert.Equal(MusicTracks.Battle, seasonal.MusicAudioSource.Clip);
    }

    [Fact]
    public void What_the_player_forbids_is_not_heard()
    {
        // Device settings are static, so they are replaced for this test alone and put back when
        // it ends.
        using var _ = DeviceSettings.Replace(new SettingsStore());
        DeviceSettings.Store.SetInt(AudioManager.ALLOW_MUSIC_SETTINGS_KEY_NAME, 0);
        audio.PushMusic(kingdom, "EmpireScene");
        // A forbidden track still becomes the current clip, which is why it can be started later
        // without another push.
        Assert.Equal((MusicTracks.Kingdom, false), (audio.MusicAudioSource.Clip, audio.MusicAudioSource.IsPlaying));
        DeviceSettings.Store.SetInt(AudioManager.ALLOW_MUSIC_SETTINGS_KEY_NAME, 1);
        audio.PlayCurrentMusic();
        Assert.True(audio.MusicAudioSource.IsPlaying);
    }

    [Fact]
    public void Out_of_sight_no_music_begins()
    {
        audio.PushMusic(kingdom, "EmpireScene");
        game.Application.Pause(true);
        audio.PauseMusic();
        // Pushed while the application is paused: the clip changes at once, but playing waits for
        // the resume.
        audio.PushMusic(battle, "BattleScene");
        Assert.Equal((MusicTracks.Battle, false), (audio.MusicAudioSource.Clip, audio.MusicAudioSource.IsPlaying));
        game.Application.Pause(false);
        audio.ResumeMusic();
        Assert.True(audio.MusicAudioSource.IsPlaying);
    }

    [Fact]
    public void What_is_clicked_can_have_a_sound_of_its_own()
    {
        game.Services.Bind<ISoundsLibrary, SoundsLibraryObject>();
        game.Services.BindInstance(audio);
        using var located = ProjectServicesLocator.Replace(game.Services);
        var playedSounds = new List<Sound>();
        game.Scene.Root.Get<Mixer>()!.Began += playedSounds.Add;
        var button = game.Scene.Root.Child("Bell").Center(100, 100).Add(new TouchArea()).Touchable();
        // The second target is a plain clickable object instead of a button, since each kind has
        // its own sound component.
        var place = new ClickableObject();
        game.Scene.Root.Child("Drum").Center(100, 100, y: 300).Add(new TouchArea()).Touchable(place);
        button.Object.Add(new SoundPlayingButton { button = button, soundId = nameof(Effects.Done) });
        place.Object.Add(new SoundPlayingClickableObject { clickableObject = place, soundId = nameof(Effects.Tap) });
        game.Run(seconds: .1);
        game.Click(360, 800);
        game.Run(seconds: .3);
        // The drum lies 300 above the centre, and click coordinates grow downwards: 800 - 300 =
        // 500.
        game.Click(360, 500);
        game.Run(seconds: .3);
        Assert.Equal([Effects.Done, Effects.Tap], playedSounds);
    }

    public void Dispose() => audioDevice.Dispose();

    /// <summary>
    /// A season source whose current season can be changed in the middle of a test.
    /// </summary>
    sealed class OneSeason : ISeasonConfigManager
    {
        public SeasonConfig? Now { get; set; }
        public IReadOnlyList<SeasonConfig> AllSeasons => [];
        public SeasonConfig? GetCurrentSeasonConfig() => Now;
        public SeasonConfig? GetNextSeasonConfig() => null;
    }
}
