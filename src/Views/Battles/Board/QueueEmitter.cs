using Engine;

namespace Game.Battles.Board;

/// Lets the labels of one character rise one after the other.
public sealed class QueueEmitter : Component, IUpdate
{
    const float DelaySeconds = .25f;
    readonly Queue<Action<ISceneElement>> waiting = [];
    double last = double.NegativeInfinity;

    /// The action is told where its label begins.
    public void Enqueue(Action<ISceneElement> emitAction)
    {
        waiting.Enqueue(emitAction);
        Update();
    }

    public void Update()
    {
        if (Loop.Time - last < DelaySeconds || !waiting.TryDequeue(out var emitAction)) return;
        last = Loop.Time;
        emitAction(this);
    }
}
