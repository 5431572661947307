using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// Saves the game when Windows shuts down. Windows ends the program as soon as its window has handled that message, and SDL doesn't pass it on.
static unsafe partial class WindowsShutdownHandler
{
    const uint Message = 0x16;                                            // WM_ENDSESSION
    const int WindowProcedure = -4;
    static Action save = () => { };
    static nint originalProcedure;

    public static void Watch(SDL_Window* window, Action saveAll)
    {
        if (!OperatingSystem.IsWindows()) return;
        save = saveAll;
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        originalProcedure = SetWindowLongPtrW(handle, WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&HandleMessage);
    }

    [UnmanagedCallersOnly]
    static nint HandleMessage(nint window, uint message, nint isEnding, nint reason)
    {
        if (message == Message && isEnding != 0) save();
        return CallWindowProcW(originalProcedure, window, message, isEnding, reason);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport("user32")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
