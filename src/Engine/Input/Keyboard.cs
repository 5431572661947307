namespace Engine.Input;

/// Passes text to the focused text field, and keys to the game, at the beginning of the next frame.
public sealed class Keyboard
{
    readonly FrameLoop loop;
    readonly TouchDispatcher touchDispatcher;
    readonly Queue<(Key Key, string? Text)> waiting = [];
    readonly HashSet<Key> wentDown = [], held = [];
    readonly AccidentalPressFilter pressFilter;

    /// Creates the keyboard. Touching anything outside of a text field takes the keyboard focus from it.
    public Keyboard(FrameLoop loop, TouchDispatcher touchDispatcher)
    {
        (this.loop, this.touchDispatcher, pressFilter) = (loop, touchDispatcher, new(loop, touchDispatcher));
        loop.Input += Dispatch;
        touchDispatcher.Pressed += handler =>
        {
            if (handler != FocusedInput) FocusedInput = null;
        };
    }

    public event Action? FocusedInputChanged;

    public ITextInputHandler? FocusedInput
    {
        get;
        set
        {
            if (field == value) return;
            var last = field;
            field = value;
            last?.OnFocusLost();
            FocusedInputChanged?.Invoke();
        }
    }

    /// When a key was last pressed, in unscaled seconds.
    public double LastUsed { get; private set; }

    public void Press(Key key) => waiting.Enqueue((key, null));
    public void Type(string text) => waiting.Enqueue((default, text));

    /// True if the key was pressed in this frame and no text field had the focus. Always false while touches are locked.
    public bool WentDown(Key key) => !touchDispatcher.IsLocked && wentDown.Contains(key);

    /// True if the key was pressed in this frame. Consumes it, so that nobody else reacts to it.
    public bool Take(Key key) => WentDown(key) && wentDown.Remove(key);

    /// True if Enter or Space may press this control. False if it appeared so shortly after the previous press that the player can't have seen it yet. Must
    /// be called once for each press.
    public bool IsMeantFor(Component target) => !pressFilter.Ignores(target);

    /// The direction in which the arrow keys turn pages: -1, 1 or 0.
    public int PageStep => WentDown(Key.Left) ? -1 : WentDown(Key.Right) ? 1 : 0;

    /// Records whether a direction key is held down. W, A, S and D count as arrows.
    public void Hold(Key key, bool isDown) => _ = isDown ? held.Add(key) : held.Remove(key);

    public bool IsHeld(Key key) => FocusedInput is null && held.Contains(key);

    /// True while Shift is held, which selects text.
    public bool IsShiftHeld => held.Contains(Key.Shift);

    void Dispatch()
    {
        wentDown.Clear();
        pressFilter.Watch();
        if (waiting.Count + held.Count > 0) LastUsed = loop.UnscaledTime;
        while (waiting.TryDequeue(out var stroke))
            if (FocusedInput is Component inputComponent && (stroke.Key >= Key.Tab || stroke is (Key.Enter, _) or (_, " ") && !IsMeantFor(inputComponent)))
                continue;
            else if (stroke.Text is { } text) FocusedInput?.OnText(text);
            else
            {
                if (FocusedInput?.PassesThrough(stroke.Key) != false) wentDown.Add(stroke.Key);
                FocusedInput?.OnKey(stroke.Key);
            }
    }
}
