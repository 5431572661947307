using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// The system's sound device. The game stays silent if there is none. Main thread only.
public sealed unsafe class AudioDevice : IDisposable
{
    /// pinned, because the audio thread writes to it
    readonly Limiter[] limiter = GC.AllocateArray<Limiter>(1, pinned: true);
    SDL_AudioDeviceID device;

    public AudioDevice()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Problem = SDL_GetError();
        else if (!HasCard) Problem = "this machine has no sound card";
        else if (!Open()) Problem = SDL_GetError();
    }

    public bool IsSilent => Problem is not null;

    /// Why no sound can be played. Null if the device works.
    public string? Problem { get; private set; }

    /// True if the last attempt to open the audio device has failed. The next attempt is made after a pause.
    internal bool IsRefused { get; private set; }

    internal SDL_AudioDeviceID Device
    {
        get
        {
            if (device == 0 && !IsSilent && !IsRefused) IsRefused = !Open();
            return device;
        }
    }

    /// True if the computer has a sound card. Checked first, because ALSA prints a dozen errors on a machine without one.
    static bool HasCard => SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound/card0");

    /// Stops all sounds and closes the sound system. Otherwise, another open stream could keep the sound device running, which would go on to write into this
    /// object's memory.
    public void Dispose()
    {
        CloseUntilNeeded();
        Problem ??= "the speaker is closed";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// Closes the sound device until the next sound is played. An open device wakes the processor many times a second, even in silence.
    internal void CloseUntilNeeded()
    {
        if (device != 0) SDL_CloseAudioDevice(device);
        (device, IsRefused) = (0, false);
    }

    bool Open()
    {
        device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return device != 0 && SDL_SetAudioPostmixCallback(device, &Limit, (nint)Unsafe.AsPointer(ref limiter[0]));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Limit(nint limiter, SDL_AudioSpec* format, float* samples, int bytes) =>
        ((Limiter*)limiter)->Amplify(new(samples, bytes / sizeof(float)), format->freq * format->channels);
}
