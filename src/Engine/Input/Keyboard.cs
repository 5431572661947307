namespace Engine.Input;

/// Hands what is written to whoever writes, else the keys to the game; inside the next frame.
public sealed class Keyboard
{
    readonly FrameLoop loop;
    readonly TouchDispatcher touchDispatcher;
    readonly Queue<(Key Key, string? Text)> waiting = [];
    readonly HashSet<Key> wentDown = [], held = [];
    readonly AccidentalPressFilter pressFilter;

    /// Whoever touches something else has done with writing.
    public Keyboard(FrameLoop loop, TouchDispatcher touchDispatcher)
    {
        (this.loop, this.touchDispatcher, pressFilter) = (loop, touchDispatcher, new(loop, touchDispatcher));
        loop.Input += HandOut;
        touchDispatcher.Pressed += handler =>
        {
            if (handler != Writer) Writer = null;
        };
    }

    /// Another one writes, or nobody any more.
    public event Action? WriterChanged;

    public ITextInputHandler? Writer
    {
        get;
        set
        {
            if (field == value) return;
            var last = field;
            field = value;
            last?.OnLeft();
            WriterChanged?.Invoke();
        }
    }

    /// When a key was last down, in the unscaled time of the frames.
    public double LastUsed { get; private set; }

    public void Press(Key key) => waiting.Enqueue((key, null));
    public void Type(string text) => waiting.Enqueue((default, text));

    /// In this frame, and nobody was writing. Escape is the key that leads back. None does anything where touches do nothing.
    public bool WentDown(Key key) => !touchDispatcher.IsLocked && wentDown.Contains(key);

    /// The same for whoever acts on it: nobody else hears it in this frame.
    public bool Take(Key key) => WentDown(key) && wentDown.Remove(key);

    /// For Enter and Space, which press whatever is there: false where something else took them so lately that the player can't have seen this one yet.
    public bool IsMeantFor(Component target) => !pressFilter.Drops(target);

    /// Where the arrows turn pages: one back or on, or 0.
    public int PageStep => WentDown(Key.Left) ? -1 : WentDown(Key.Right) ? 1 : 0;

    /// For those that lead somebody as long as they are down. W, A, S and D count as the arrows.
    public void Hold(Key key, bool isDown) => _ = isDown ? held.Add(key) : held.Remove(key);

    public bool IsHeld(Key key) => Writer is null && held.Contains(key);

    /// Whoever writes chooses with it.
    public bool IsShiftHeld => held.Contains(Key.Shift);

    void HandOut()
    {
        wentDown.Clear();
        pressFilter.Watch();
        if (waiting.Count + held.Count > 0) LastUsed = loop.UnscaledTime;
        while (waiting.TryDequeue(out var stroke))
            if (Writer is Component writer && (stroke.Key >= Key.Tab || stroke is (Key.Enter, _) or (_, " ") && !IsMeantFor(writer))) continue;
            else if (stroke.Text is { } text) Writer?.OnText(text);
            else
            {
                if (Writer?.Shares(stroke.Key) != false) wentDown.Add(stroke.Key);
                Writer?.OnKey(stroke.Key);
            }
    }
}
