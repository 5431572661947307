using Engine.Drawing;
using Infrastructure.Device;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// The window opens as large as it was left.
public sealed unsafe partial class Window
{
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight", MaximizedKey = "WindowIsMaximized", FullScreenKey = "WindowFillsScreen";
    const int LeastWidth = 360, LeastHeight = 540;                        // below, nobody could read the pages

    /// The first time it suits the screen: wide on a wide one.
    static (int Width, int Height) LastSize()
    {
        SDL_Rect desk;
        Check(SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desk));
        var (wide, tall) = (desk.w * 9 / 10, desk.h * 9 / 10);
        return (Fitting(WidthKey, Math.Min(wide, (int)(tall * Stage.WidestWindow)), LeastWidth, desk.w), Fitting(HeightKey, tall, LeastHeight, desk.h));

        static int Fitting(string key, int usual, int least, int room) => Math.Min(Math.Max(DeviceSettings.Store.GetInt(key, usual), least), room);
    }

    /// Its size when it was last free, and whether it was maximized when it last didn't fill the screen.
    (int Width, int Height) free;
    bool isMaximized = DeviceSettings.Store.GetInt(MaximizedKey) == 1;

    bool IsMinimized => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    static SDL_WindowFlags LastState
        => StateOf(MaximizedKey, SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) | StateOf(FullScreenKey, SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    static SDL_WindowFlags StateOf(string key, SDL_WindowFlags flag) => DeviceSettings.Store.GetInt(key) == 1 ? flag : 0;

    bool Is(SDL_WindowFlags flag) => (SDL_GetWindowFlags(handle) & flag) != 0;

    void FollowWish(Application application)
    {
        if (application.IsFullScreen == isFullScreen) return;
        isFullScreen = application.IsFullScreen;
        SDL_SetWindowFullscreen(handle, isFullScreen);
    }

    /// Asked when the size has rested: the system tells a new one before it tells the reason.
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
        if (!IsMinimized) DeviceSettings.Store.SetInt(FullScreenKey, isFullScreen ? 1 : 0);      // a minimized one no longer knows
    }
}
