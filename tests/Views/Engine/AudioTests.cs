/*
 * Plays a computed tone through the mixer and judges it by the state of a source or by the samples
 * written to disk. The SDL hints choose the driver and its output file, so they are set before the
 * device that should use them is opened. Run advances the game's time while the device writes in
 * its own, which is why tests that read a file wait for it.
 */
using System.Runtime.InteropServices;
using Engine.Audio;
using Engine.Building;
using Engine.Platform;
using Xunit;
using static SDL.SDL3;

namespace Tests.Engine;

/// The audio driver is shared by the whole process.
[Collection(nameof(AudioDevice))]
public class AudioTests
{
    /// <summary>
    /// Counted in bytes of the output file: 100,000 bytes hold 50,000 samples of 16 bits.
    /// </summary>
    const int HalfSecond = 100_000;
    readonly string file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "heard");

    [Fact]
    public void A_source_pauses_goes_on_and_stops()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        var tone = new Tone(seconds: 10);                                 // the device continues while a busy machine delays the test
        using var audioDevice = new AudioDevice();
        var game = new HeadlessHost();
        game.Scene.Root.Add(new Mixer(audioDevice));
        var source = game.Scene.Root.Child("Drum").Add(new AudioSource { Clip = tone, Loops = true });
        List<bool> heard = [];
        foreach (var step in (Action[])[() => source.Play(), source.Pause, source.Resume, source.Stop, () => source.PlayOnce(tone), () => source.Enabled = false])
        {
            step();
            game.Run(seconds: .1);
            heard.Add(source.IsPlaying);
        }
        Assert.Equal([true, false, true, false, true, false], heard);
    }

    /// Another program may be using the device when the player returns.
    [Fact]
    public void Music_is_heard_again_when_the_device_can_be_had_again()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file + "1");
        var tone = new Tone(seconds: 1);
        using var audioDevice = new AudioDevice();
        var game = new HeadlessHost();
        game.Scene.Root.Add(new Mixer(audioDevice));
        var music = game.Scene.Root.Add(new AudioSource { Clip = tone, Loops = true });
        music.Play();
        Leave(true);
        // A directory cannot be opened as an output file, so the device cannot be had when the
        // player returns.
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, "/");
        Leave(false);
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        // The path is good again by now, but 10 seconds must be too short for the next attempt,
        // and 35 in all must be enough.
        game.Run(seconds: 10);
        Assert.False(File.Exists(file), "It asks again and again.");
        game.Run(seconds: 25);
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllBytes(file).Any(sample => sample != 0), TimeSpan.FromSeconds(20)));

        void Leave(bool isAway)
        {
            game.Application.Pause(isAway);
            if (isAway) music.Pause();
            else music.Resume();
            game.Run(seconds: .1);
        }
    }

    [Fact]
    public void A_loop_has_no_gap()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        using (var audioDevice = new AudioDevice())
        {
            var game = new HeadlessHost();
            game.Scene.Root.Add(new Mixer(audioDevice));
            game.Scene.Root.Add(new AudioSource { Clip = new Tone(seconds: .1), Loops = true }).Play();
            // A new FileInfo is needed each time, because it keeps the length it has once read.
            for (; new FileInfo(file).Length < 2 * HalfSecond; Thread.Sleep(10)) game.Run(seconds: .01);
        }
        var heard = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray().SkipWhile(sample => sample == 0).ToArray();
        // A chunk without a single sample of at least 100 counts as a gap. The cast to int
        // matters, as Math.Abs throws for the smallest short.
        Assert.DoesNotContain(heard.Chunk(200), chunk => chunk.All(sample => Math.Abs((int)sample) < 100));
    }

    [Theory]
    [InlineData(1, .3, .6)]
    [InlineData(40, .85, .91)]
    public void Many_sounds_at_once_do_not_distort(int kinds, double least, double most)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file);
        Tone[] blows = [.. Enumerable.Range(0, kinds).Select(_ => new Tone(seconds: .1))];
        using (var audioDevice = new AudioDevice())
        {
            var game = new HeadlessHost();
            var mixer = game.Scene.Root.Add(new Mixer(audioDevice));
            // One kind means the same tone 40 times, which may not grow much beyond its own peak
            // of half the range. With 40 kinds the plain sum would be 20 times the full range, and
            // it has to be held at .85 to .91.
            for (var i = 0; i < 40; i++) mixer.Play(blows[i % kinds]);
            game.Run(seconds: .1);
            while (new FileInfo(file).Length < HalfSecond) Thread.Sleep(10);
        }
        var heard = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file)).ToArray();
        Assert.InRange(heard.Max(), least * short.MaxValue, most * short.MaxValue);
    }

    /// <summary>
    /// Dividing i by Channels as whole numbers gives all channels the same value at one moment. The
    /// peak is half of what a short can hold.
    /// </summary>
    sealed class Tone(double seconds) : Sound
    {
        public override bool IsLoaded => true;

        public override IEnumerable<ArraySegment<short>> Read()
            => [Enumerable.Range(0, (int)(seconds * Rate) * Channels).Select(i => (short)(short.MaxValue / 2 * Math.Sin(i / Channels * .026))).ToArray()];
    }
}
