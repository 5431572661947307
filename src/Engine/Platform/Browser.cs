using static SDL.SDL3;

namespace Engine.Platform;

/// Shows a page of the web outside of the game.
public static class Browser
{
    public static Action<Uri> Open { get; set; } = page => SDL_OpenURL(page.AbsoluteUri);
}
