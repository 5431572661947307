using Engine;

namespace Game.Battles.Board;

/// Lets the labels of one character rise one after the other. Those that follow closely begin lower, so that all can be read.
public sealed class QueueEmitter : Component, IUpdate
{
    const float DelaySeconds = .25f, ClearAfterSeconds = .8f;

    /// The first above the health bar, the others below it.
    static readonly float[] lines = [8, -78, -112];
    readonly Queue<Action<IPlaced>> waiting = [];
    double last = double.NegativeInfinity;
    int line;

    SceneObject[] Places => field ??= [.. lines.Select(AddPlace)];

    /// The action is told where its label begins.
    public void Enqueue(Action<IPlaced> emitAction)
    {
        waiting.Enqueue(emitAction);
        Update();
    }

    public void Update()
    {
        if (Loop.Time - last < DelaySeconds || !waiting.TryDequeue(out var emitAction)) return;
        line = Loop.Time - last > ClearAfterSeconds ? 0 : (line + 1) % lines.Length;
        last = Loop.Time;
        emitAction(Places[line]);
    }

    SceneObject AddPlace(float height)
    {
        var place = new SceneObject("Line") { Position = new(0, height) };
        Object.Add(place);
        return place;
    }
}
