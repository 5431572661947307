using Engine.Input;
using Infrastructure.Device;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Platform;

/// The part that passes the system's input events to the stage.
unsafe partial class Window
{
    const float WheelStep = 80;
    static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_1] = Key.One,
        [SDL_Keycode.SDLK_2] = Key.Two,
        [SDL_Keycode.SDLK_3] = Key.Three,
        [SDL_Keycode.SDLK_4] = Key.Four,
        [SDL_Keycode.SDLK_5] = Key.Five,
        [SDL_Keycode.SDLK_6] = Key.Six,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_E] = Key.E,
    };

    /// Editing keys that are pressed together with Ctrl in a text field.
    static readonly Dictionary<SDL_Keycode, Key> edits = new()
    {
        [SDL_Keycode.SDLK_A] = Key.SelectAll,
        [SDL_Keycode.SDLK_C] = Key.Copy,
        [SDL_Keycode.SDLK_X] = Key.Cut,
        [SDL_Keycode.SDLK_V] = Key.Paste,
    };

    /// Movement keys by their position on the keyboard, whatever the layout.
    static readonly Dictionary<SDL_Scancode, Key> directionKeys = new()
    {
        [SDL_Scancode.SDL_SCANCODE_UP] = Key.Up,
        [SDL_Scancode.SDL_SCANCODE_W] = Key.Up,
        [SDL_Scancode.SDL_SCANCODE_LEFT] = Key.Left,
        [SDL_Scancode.SDL_SCANCODE_A] = Key.Left,
        [SDL_Scancode.SDL_SCANCODE_DOWN] = Key.Down,
        [SDL_Scancode.SDL_SCANCODE_S] = Key.Down,
        [SDL_Scancode.SDL_SCANCODE_RIGHT] = Key.Right,
        [SDL_Scancode.SDL_SCANCODE_D] = Key.Right,
        [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.Shift,
        [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.Shift,
    };

    bool TakeEvents(FrameLoop loop, TouchDispatcher touchDispatcher, Keyboard keyboard, Application application)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            if (e.Type is SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP && directionKeys.TryGetValue(e.key.scancode, out var direction))
                keyboard.Hold(direction, isDown: e.Type == SDL_EventType.SDL_EVENT_KEY_DOWN);
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    return false;
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    loop.Guard(() => Leave(application));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                    // ends all touches, since a button released outside of the window sends no event
                    loop.Guard(touchDispatcher, static held => held.Lock().Dispose());
                    loop.Guard(application, static game => game.Pause(true));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                    loop.Guard(application, static game => game.Pause(false));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    loop.Guard(application, static game => game.Focus(true));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    loop.Guard(application, static game => game.Focus(false));
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                    application.IsFullScreen = isFullScreen = e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11
                    || e.key.key == SDL_Keycode.SDLK_RETURN && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0:
                    if (!e.key.repeat) application.IsFullScreen = !application.IsFullScreen;
                    break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                    keyboard.Type(e.text.GetText() ?? "");
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when HasOnlyCtrl(e.key.mod) && edits.TryGetValue(e.key.key, out var edit):
                    keyboard.Press(edit);
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_SPACE && keyboard.FocusedInput is null:
                    if (!e.key.repeat) keyboard.Press(Key.Enter);     // outside of text fields, the space bar acts like Enter
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when keys.TryGetValue(e.key.key, out var key):
                    // Key repeat is ignored for Escape, Enter and paging keys: held down, they would close or turn one page after another.
                    if (!e.key.repeat || key is not (Key.Escape or >= Key.Tab) && (key != Key.Enter || keyboard.FocusedInput is not null)) keyboard.Press(key);
                    break;
                case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                    var first = ToStage(e.tfinger);
                    touchDispatcher.Down(first.X, first.Y, Number(e.tfinger));
                    break;
                case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                    var next = ToStage(e.tfinger);
                    touchDispatcher.Move(next.X, next.Y, Number(e.tfinger));
                    break;
                case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                    var last = ToStage(e.tfinger);
                    touchDispatcher.Up(last.X, last.Y, Number(e.tfinger));
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == LeftButton:
                    var down = ToStage(e.button.x, e.button.y);
                    touchDispatcher.Down(down.X, down.Y);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == RightButton:
                    var point = ToStage(e.button.x, e.button.y);
                    touchDispatcher.RightClick(point.X, point.Y);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    var now = ToStage(e.motion.x, e.motion.y);
                    touchDispatcher.Move(now.X, now.Y);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                    var under = ToStage(e.wheel.mouse_x, e.wheel.mouse_y);
                    touchDispatcher.Turn(under.X, under.Y, -e.wheel.y * WheelStep);
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == LeftButton:
                    var up = ToStage(e.button.x, e.button.y);
                    touchDispatcher.Up(up.X, up.Y);
                    break;
            }
        }
        return true;
    }

    /// Closes the game. A minimized window is restored first, so that the player sees it if the game asks for confirmation.
    void Leave(Application application)
    {
        application.AskToQuit();
        if (application.IsQuitting) return;
        ComeToFront();
        application.Pause(IsMinimized);                           // some systems send no event when a minimized window is restored
    }

    /// True if only Ctrl is held. Some systems report the right Alt key, which types letters in some languages, as Ctrl and Alt.
    static bool HasOnlyCtrl(SDL_Keymod held) => (held & SDL_Keymod.SDL_KMOD_CTRL) != 0 && (held & (SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_MODE)) == 0;

    /// Tells the system where the text is being written, so that it shows its input method there, for example for Chinese.
    void ListenTo(ITextInputHandler? inputHandler)
    {
        SDL_StopTextInput(handle);
        if (inputHandler is null) return;
        var (min, max) = inputHandler.Bounds;
        var (from, to) = (inputHandler.PointAt(new(min.X, max.Y)), inputHandler.PointAt(new(max.X, min.Y)));
        var (start, end) = (ToWindow(from.X, from.Y), ToWindow(to.X, to.Y));
        var place = new SDL_Rect { x = (int)start.X, y = (int)start.Y, w = (int)(end.X - start.X), h = (int)(end.Y - start.Y) };
        SDL_SetTextInputArea(handle, &place, 0);
        SDL_StartTextInput(handle);
    }

    /// Converts window coordinates to stage coordinates.
    SKPoint ToStage(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(handle);
        return new((x * density - Left) / Scale, (y * density - Top) / Scale);
    }

    /// Converts a touch to stage coordinates. SDL gives touches as shares of the window.
    SKPoint ToStage(SDL_TouchFingerEvent finger) => new((finger.x * width - Left) / Scale, (finger.y * height - Top) / Scale);

    static int Number(SDL_TouchFingerEvent finger) => 1 + (int)((ulong)finger.fingerID % int.MaxValue);

    SKPoint ToWindow(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(handle);
        return new((x * Scale + Left) / density, (y * Scale + Top) / density);
    }
}
