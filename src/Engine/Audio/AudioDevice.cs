using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// The sound device of the system. Without one the game goes on in silence. Main thread only.
public sealed unsafe class AudioDevice : IDisposable
{
    /// Pinned, for the thread of the device.
    readonly Limiter[] limiter = GC.AllocateArray<Limiter>(1, pinned: true);
    SDL_AudioDeviceID device;

    public AudioDevice()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Problem = SDL_GetError();
        else if (!HasCard) Problem = "this machine has no sound card";
        else if (!Open()) Problem = SDL_GetError();
    }

    public bool IsSilent => Problem is not null;

    /// Why nothing can be heard.
    public string? Problem { get; private set; }

    /// The device that was there could not be opened again. It is left in peace until the next rest.
    internal bool IsRefused { get; private set; }

    internal SDL_AudioDeviceID Device
    {
        get
        {
            if (device == 0 && !IsSilent && !IsRefused) IsRefused = !Open();
            return device;
        }
    }

    /// ALSA itself would only find out with a dozen lines of complaints.
    static bool HasCard => SDL_GetCurrentAudioDriver() != "alsa" || Directory.Exists("/proc/asound/card0");

    /// Ends all that still plays. Another speaker may keep the devices going, and this one's would go on to write into its limiter.
    public void Dispose()
    {
        Rest();
        Problem ??= "the speaker is closed";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    /// Until the next sound: an open device wakes the machine many times a second, also in silence.
    internal void Rest()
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
        ((Limiter*)limiter)->Raise(new(samples, bytes / sizeof(float)), format->freq * format->channels);
}
