using Engine;

namespace Game.Battles.Board;

/// Lets the labels of one character rise one after the other. Those that follow closely begin lower, so that all can be read.
public sealed class QueueEmitter : Component, IUpdate
{
    const float DelaySeconds = .25f, LineHeight = 34, ClearAfterSeconds = .8f;
    const int Lines = 3;
    readonly Queue<Action<IPlaced>> waiting = [];
    double last = double.NegativeInfinity;
    int line;

    SceneObject[] Places => field ??= [.. Enumerable.Range(0, Lines).Select(AddPlace)];

    /// The action is told where its label begins.
    public void Enqueue(Action<IPlaced> emitAction)
    {
        waiting.Enqueue(emitAction);
        Update();
    }

    public void Update()
    {
        if (Loop.Time - last < DelaySeconds || !waiting.TryDequeue(out var emitAction)) return;
        line = Loop.Time - last > ClearAfterSeconds ? 0 : (line + 1) % Lines;
        last = Loop.Time;
        emitAction(Places[line]);
    }

    SceneObject AddPlace(int number)
    {
        var place = new SceneObject("Line") { Position = new(0, -number * LineHeight) };
        Object.Add(place);
        return place;
    }
}
