using Engine;

namespace Game.Battles.Board;

/// Shows the labels above a character in battle, such as the damage, one after another.
public sealed class QueueEmitter : Component, IUpdate
{
    const float DelaySeconds = .25f;
    readonly Queue<Action<ISceneElement>> waiting = [];
    double last = double.NegativeInfinity;

    /// Adds a label above a character in battle, which is shown after those that are already waiting. `emitAction` creates the label at the object that it
    /// receives.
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
