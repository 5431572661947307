using Engine.Drawing;
using Infrastructure.Device;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// The part that remembers the window's size and mode, and restores them at the next start.
public sealed unsafe partial class Window
{
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight", MaximizedKey = "WindowIsMaximized", FullScreenKey = "WindowFillsScreen";
    const int MinWidth = 360, MinHeight = 540;                        // the smallest size in which pages can be read

    /// The window's size in the last run. At the first start it depends on the screen: wide on a wide one.
    static (int Width, int Height) LastSize()
    {
        SDL_Rect usableBounds;
        Check(SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usableBounds));
        var (wide, tall) = (usableBounds.w * 9 / 10, usableBounds.h * 9 / 10);
        return (Fitting(WidthKey, Math.Min(wide, (int)(tall * Stage.MaxWindowAspect)), MinWidth, usableBounds.w),
            Fitting(HeightKey, tall, MinHeight, usableBounds.h));

        static int Fitting(string key, int defaultValue, int least, int room)
            => Math.Min(Math.Max(DeviceSettings.Store.GetInt(key, defaultValue), least), room);
    }

    /// The size of the window when it was last neither maximized nor full screen.
    (int Width, int Height) free;
    bool isMaximized = DeviceSettings.Store.GetInt(MaximizedKey) == 1;

    bool IsMinimized => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    static SDL_WindowFlags LastState
        => StateOf(MaximizedKey, SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) | StateOf(FullScreenKey, SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    static SDL_WindowFlags StateOf(string key, SDL_WindowFlags flag) => DeviceSettings.Store.GetInt(key) == 1 ? flag : 0;

    bool Is(SDL_WindowFlags flag) => (SDL_GetWindowFlags(handle) & flag) != 0;

    void ApplyFullScreen(Application application)
    {
        if (application.IsFullScreen == isFullScreen) return;
        isFullScreen = application.IsFullScreen;
        SDL_SetWindowFullscreen(handle, isFullScreen);
    }

    /// Stores the window's normal size for the next start. Only called when the size hasn't changed for a moment, since the system reports a new size before
    /// it reports that the window was maximized or made full screen.
    void NoteSize()
    {
        if (isFullScreen || Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        isMaximized = Is(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        if (isMaximized) return;
        int wide, tall;
        SDL_GetWindowSize(handle, &wide, &tall);
        free = (wide, tall);
    }

    void KeepSize()
    {
        NoteSize();
        DeviceSettings.Store.SetInt(WidthKey, free.Width);
        DeviceSettings.Store.SetInt(HeightKey, free.Height);
        DeviceSettings.Store.SetInt(MaximizedKey, isMaximized ? 1 : 0);
        if (!IsMinimized) DeviceSettings.Store.SetInt(FullScreenKey, isFullScreen ? 1 : 0);      // a minimized window doesn't tell whether it was full screen
    }
}
