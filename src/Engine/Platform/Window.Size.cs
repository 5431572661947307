using Engine.Drawing;
using Infrastructure.Device;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// The window opens as large as it was left.
public sealed unsafe partial class Window
{
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight", MaximizedKey = "WindowIsMaximized";
    const int Least = 240;

    /// The first time it suits the screen: wide on a wide one.
    static (int Width, int Height) LastSize()
    {
        SDL_Rect desk;
        Check(SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desk));
        var (wide, tall) = (desk.w * 9 / 10, desk.h * 9 / 10);
        return (Fitting(WidthKey, Math.Min(wide, (int)(tall * Stage.WidestWindow)), desk.w), Fitting(HeightKey, tall, desk.h));

        static int Fitting(string key, int usual, int room) => Math.Min(Math.Max(DeviceSettings.Store.GetInt(key, usual), Least), room);
    }

    bool IsMinimized => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    static SDL_WindowFlags LastState => DeviceSettings.Store.GetInt(MaximizedKey) == 1 ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0;

    /// What a maximized window shrinks to stays as it was. A minimized one no longer knows whether it was maximized, and changes nothing.
    void KeepSize()
    {
        if (IsMinimized) return;
        var isMaximized = (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        DeviceSettings.Store.SetInt(MaximizedKey, isMaximized ? 1 : 0);
        if (isMaximized) return;
        int wide, tall;
        SDL_GetWindowSize(handle, &wide, &tall);
        DeviceSettings.Store.SetInt(WidthKey, wide);
        DeviceSettings.Store.SetInt(HeightKey, tall);
    }
}
