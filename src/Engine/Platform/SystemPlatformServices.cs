using Infrastructure.Device;
using static SDL.SDL3;

namespace Engine.Platform;

/// Only while there is a window.
public sealed class SystemPlatformServices : IPlatformServices
{
    static readonly string[] harmless = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, Uri.UriSchemeMailto];

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// Addresses may come from afar: none of them starts a program.
    public bool Open(Uri address) => harmless.Contains(address.Scheme) && SDL_OpenURL(address.AbsoluteUri);

    public void KeepAwake(bool isNeeded)
    {
        if (isNeeded) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }
}
