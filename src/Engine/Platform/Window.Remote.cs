/*
 * Queues simulated SDL events that take effect when TakeEvents next polls. Mouse methods convert
 * stage points with ToWindow, which TakeEvents reverses with ToStage; key methods search the
 * tables of TakeEvents backwards, from Key to SDL code.
 */
using System.Numerics;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// The part that simulates mouse input for automated tests. The input is sent as system events, so that it is handled like the player's. Points are in stage
/// coordinates.
unsafe partial class Window
{
    internal void PushButton(Vector2 point, bool isDown)
    {
        var (at, e) = (ToWindow(point.X, point.Y), Event(isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP));
        (e.button.x, e.button.y, e.button.button) = (at.X, at.Y, LeftButton);
        SDL_PushEvent(&e);
    }

    internal void PushMotion(Vector2 point)
    {
        var (at, e) = (ToWindow(point.X, point.Y), Event(SDL_EventType.SDL_EVENT_MOUSE_MOTION));
        (e.motion.x, e.motion.y) = (at.X, at.Y);
        SDL_PushEvent(&e);
    }

    /// <summary>
    /// TakeEvents negates the wheel value again and multiplies it by WheelStep, so 2 notches reach
    /// Turn as 160.
    /// </summary>
    internal void PushWheel(Vector2 point, float notches)
    {
        var (at, e) = (ToWindow(point.X, point.Y), Event(SDL_EventType.SDL_EVENT_MOUSE_WHEEL));
        (e.wheel.mouse_x, e.wheel.mouse_y, e.wheel.y) = (at.X, at.Y, -notches);
        SDL_PushEvent(&e);
    }

    internal static void PushKey(Key key)
    {
        var e = Event(SDL_EventType.SDL_EVENT_KEY_DOWN);
        // Throws for a key in neither table, such as Key.Shift.
        e.key.key = keys.Concat(edits).First(known => known.Value == key).Key;
        // TakeEvents looks in edits only while Ctrl is held; without it, SelectAll would arrive as
        // Key.A.
        if (edits.ContainsValue(key)) e.key.mod = SDL_Keymod.SDL_KMOD_LCTRL;
        SDL_PushEvent(&e);
    }

    internal static void PushDirectionKey(Key direction, bool isDown)
    {
        var e = Event(isDown ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP);
        // With no key code set, TakeEvents calls Hold but not Press.
        e.key.scancode = directionKeys.First(known => known.Value == direction).Key;
        SDL_PushEvent(&e);
    }

    internal static void PushMinimized(bool isMinimized)
    {
        var e = Event(isMinimized ? SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED : SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        SDL_PushEvent(&e);
    }

    static SDL_Event Event(SDL_EventType type) => new() { type = (uint)type };
}
