using Infrastructure.Device;
using static SDL.SDL3;

namespace Engine.Platform;

/// The system's functions, through SDL. Only while there is a window.
public sealed class SystemPlatformServices : IOperatingSystemServices
{
    static readonly string[] harmless = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, Uri.UriSchemeMailto];

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// Opens an address outside of the game, for example in the browser. Only allows harmless kinds of addresses, since some come from other players. False
    /// if the address wasn't opened.
    public bool Open(Uri address) => harmless.Contains(address.Scheme) && SDL_OpenURL(address.AbsoluteUri);

    public void KeepAwake(bool isNeeded)
    {
        if (isNeeded) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }
}
