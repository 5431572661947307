using System.Numerics;
using Engine.Drawing;

namespace Engine.Input;

/// Passes each touch to the topmost object that handles it, at the beginning of the next frame. Points count from the upper left corner of the stage.
public sealed class TouchDispatcher
{
    /// Points of a rectangle at which a tap is tried, as shares of its size: if its middle is covered, an edge may still be free.
    static readonly Vector2[] tries = [new(.5f, .5f), new(.5f, .2f), new(.5f, .8f), new(.2f, .5f), new(.8f, .5f)];

    /// How far a pressed object may move away from the finger and still be clicked.
    const float Slip = 24;

    readonly Stage stage;
    readonly Queue<Touch> waiting = [];
    readonly List<Press> presses = [];
    readonly List<InputLock> locks = [];
    readonly AccidentalPressFilter pressFilter;
    SceneObject? hovered;

    public TouchDispatcher(Stage stage)
    {
        this.stage = stage;
        pressFilter = new(stage.Scene.Loop, this);
        stage.Scene.Loop.Input += Dispatch;
    }

    /// Raised before a press is handled, with the handler that was hit. Null if nothing was hit.
    public event Action<IPointerHandler?>? Pressed;

    /// The distance after which a press becomes a drag, in units of the stage.
    public float DragThreshold { get; set; } = 12;

    /// True to ignore presses that are probably accidental, such as a second click that hits a button which has just appeared. False for automated input.
    public bool FiltersPresses { get; set; }

    /// All pressed fingers, in the order of their touch.
    public IEnumerable<Pointer> Fingers => presses.Select(press => press.Pointer);

    public Vector2 Mouse { get; private set; }

    /// True while the mouse pointer is over a link.
    public bool IsOverLink { get; private set; }

    /// True if something else is drawn in place of the mouse pointer.
    public bool IsMouseHidden { get; set; }

    /// The position of the last touch or mouse movement, in stage coordinates.
    public Vector2 Point { get; private set; }

    public bool IsLocked => locks.Count > 0;

    /// When the player last moved the mouse or a finger, in unscaled seconds.
    public double LastUsed { get; private set; }

    public void Down(float x, float y, int finger = Pointer.First) => waiting.Enqueue(new(TouchKind.Down, new(x, y), finger));
    public void Move(float x, float y, int finger = Pointer.First) => waiting.Enqueue(new(TouchKind.Move, new(x, y), finger));
    public void Up(float x, float y, int finger = Pointer.First) => waiting.Enqueue(new(TouchKind.Up, new(x, y), finger));

    /// Simulates a turn of the mouse wheel at this point of the stage. The content there moves up by `distance`, or down if it is negative.
    public void Turn(float x, float y, float distance) => waiting.Enqueue(new(TouchKind.Turn, new(x, y), Pointer.First, distance));

    public void Click(float x, float y)
    {
        Down(x, y);
        Up(x, y);
    }

    /// A right click, which acts like a long press.
    public void RightClick(float x, float y) => waiting.Enqueue(new(TouchKind.RightClick, new(x, y), Pointer.First));

    /// Makes sure that the next press isn't ignored as accidental.
    public void ExpectPress() => pressFilter.Reset();

    /// Everything that can be touched at a point, topmost first.
    public IReadOnlyList<SceneObject> At(Vector2 point) => [.. stage.At(point.X, point.Y)];

    /// Blocks all touches until the returned lock and all others are disposed.
    public IDisposable Lock()
    {
        var newLock = new InputLock(locks);
        locks.Add(newLock);
        while (presses is [.., var last]) Remove(last).Cancel();
        return newLock;
    }

    void Dispatch()
    {
        if (hovered is { IsAlive: false }) hovered = null;     // otherwise its whole screen would stay in memory
        pressFilter.Watch();
        if (waiting.Count == 0) return;
        LastUsed = stage.Scene.Loop.UnscaledTime;
        var from = Mouse;
        while (waiting.TryDequeue(out var touch))
        {
            Point = touch.Point;
            if (touch.Finger == Pointer.First) Mouse = touch.Point;
            if (touch.Kind != TouchKind.Move) from = Mouse;       // a click moves the mouse pointer, too
            if (!IsLocked) Take(touch, presses.Find(press => press.Pointer.Finger == touch.Finger));
            else if (touch.Kind == TouchKind.Down) pressFilter.CountRepeat(touch.Point);
        }
        Hover(IsLocked ? null : (Handler<IHoverHandler>(Mouse) as Component)?.Object, from);
        IsOverLink = !IsLocked && Handler<IPointerHandler>(Mouse)?.IsLink(Mouse) == true;
    }

    void Take(Touch touch, Press? press)
    {
        var (kind, point, finger, distance) = touch;
        switch (kind)
        {
            case TouchKind.Down:
                if (press is not null) Remove(press).Cancel();
                var draggable = Draggable(point);
                var pressed = draggable is [var nearest, ..] && nearest.TryStopMovement() ? null : Handler<IPointerHandler>(point);
                if (draggable.Count == 0 && pressed is null && OnlyList() is { } list) draggable.Add(list);
                var isAccidental = pressFilter.Ignores(pressed, point);
                if (isAccidental) pressed = null;
                press = new(new(finger, point, point), pressed, draggable);
                presses.Add(press);
                if (!isAccidental) Pressed?.Invoke(pressed);      // other clicks may take the keyboard focus from a text field, but accidental ones don't
                press.Begin();
                break;
            case TouchKind.Move:
                press?.Move(point, DragThreshold);
                break;
            case TouchKind.Up when press is not null:
                Remove(press).End(point, IsOn(press, point));
                break;
            case TouchKind.RightClick when press is null && Handler<IPointerHandler>(point) is ILongPressHandler handler and Component part:
                if (!Group.IsDisabled(part.Object)) handler.OnLongPress();
                break;
            case TouchKind.Turn:
                ExpectPress();                                    // something else may be at the same place now
                (Draggable(point).For(upOrDown: true) ?? OnlyList())?.OnWheel(new(finger, point, point), distance);
                break;
        }
    }

    /// True if the press still counts for its object. The object may have moved a little or be covered for a moment, but not by a dialog, and its list must
    /// not have been scrolled.
    bool IsOn(Press press, Vector2 point) => Handler<IPointerHandler>(point) == press.Pressed
        || press.Pressed is Component part && Vector2.Distance(point, press.Pointer.Start) < DragThreshold && IsNear(part, point)
            && FindTouchPoint(part) is not null;

    static bool IsNear(Component part, Vector2 point) => part.PointBounds is var (min, max) && Vector2.Distance(point, Vector2.Clamp(point, min, max)) <= Slip;

    Press Remove(Press press)
    {
        presses.Remove(press);
        return press;
    }

    void Hover(SceneObject? next, Vector2 from)
    {
        if (next == hovered) return;
        var last = hovered;
        hovered = next;
        for (var i = 0; i < last?.Components.Count; i++) (last.Components[i] as IHoverHandler)?.OnExit();
        for (var i = 0; i < next?.Components.Count; i++)
            if (next.Components[i] is IHoverHandler handler && next.Components[i].IsOn) handler.OnEnter(new(Pointer.First, from, Mouse));
    }

    /// The handler that a touch at this point reaches, searched from the topmost object upwards.
    internal T? Handler<T>(Vector2 point) where T : class
    {
        stage.RebuildDrawList();
        return CachedHandler<T>(point);
    }

    /// All drag handlers at this point, innermost first.
    List<IDragHandler> Draggable(Vector2 point)
    {
        List<IDragHandler> found = [];
        for (var o = Handler<IDragHandler>(point) is Component first ? first.Object : null; o is not null; o = o.Parent)
            foreach (var part in o.Components)
                if (part is IDragHandler handler && part.IsOn) found.Add(handler);
        return found;
    }

    /// The only scrollable list that can be reached. Null if there are none or several. Wheel and drag beside the list scroll it, since a wide window has
    /// much empty space.
    Scroll? OnlyList()
    {
        var lists = stage.VisibleGraphics().OfType<Scroll>().Where(list => list.CanDrag(upOrDown: true)).ToList();
        lists.RemoveAll(list => list.Object.Parent!.PointBounds is var (min, max) && Draggable((min + max) / 2).For(upOrDown: true) != list);
        return lists is [var only] ? only : null;
    }

    /// The handler that a touch at this point reaches. Reuses the draw list of this moment, for testing many points at once.
    internal T? CachedHandler<T>(Vector2 point) where T : class
    {
        for (var o = stage.CachedAt(point.X, point.Y).FirstOrDefault(); o is not null; o = o.Parent)
            for (var i = 0; i < o.Components.Count; i++)
                if (o.Components[i] is T handler && o.Components[i].IsOn) return handler;
        return null;
    }

    /// True if a click could reach the button now: it is enabled and not covered by another object, and input isn't blocked.
    public bool CanClick(Button button)
    {
        if (IsLocked || !button.IsOn || Group.IsDisabled(button.Object)) return false;
        stage.RebuildDrawList();
        return FindTouchPoint(button) is not null;
    }

    /// A point at which a touch would reach this handler now. Null if it is covered.
    internal Vector2? FindTouchPoint(Component handler)
    {
        var parent = handler.Object;
        var (first, last) = parent.WindowBounds;
        foreach (var share in tries)
        {
            var point = parent.PointAt(parent.ToWorld(parent.Min + parent.Size * share));
            if (point == Vector2.Clamp(point, first, last) && CachedHandler<IPointerHandler>(point) == handler) return point;
        }
        return null;
    }

    enum TouchKind { Down, Move, Up, Turn, RightClick }

    readonly record struct Touch(TouchKind Kind, Vector2 Point, int Finger, float Way = 0);
}
