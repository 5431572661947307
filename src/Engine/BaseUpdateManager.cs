/*
 * Walks a list that stays unchanged during a pass: changes requested from inside a call wait in
 * two other lists until the pass ends. Subclasses start Pass and define in Call what each
 * updatable gets.
 */
using Infrastructure.Waiting;

namespace Engine;

/// Calls registered services once per frame. Components don't need it, since they have updates of their own.
public abstract class BaseUpdateManager<T> : Component, IUpdateManager<T> where T : IBaseManagedUpdatable
{
    readonly List<T> updatables = new(capacity: 512), pendingAdditions = [], pendingRemovals = [];
    bool isUpdating;

    public void Register(T updatable) => (isUpdating ? pendingAdditions : updatables).Add(updatable);

    public void Unregister(T updatable)
    {
        // If its turn is still to come, the updatable is called once more in this pass.
        if (isUpdating) pendingRemovals.Add(updatable);
        else updatables.Remove(updatable);
    }

    protected abstract void Call(T updatable);

    protected void Pass()
    {
        isUpdating = true;
        foreach (var updatable in updatables)
            try { Call(updatable); }
            catch (Exception e) { Loop.Report(e); }
        isUpdating = false;
        // Additions go before removals, so that an updatable registered and then unregistered
        // within one pass ends up gone; the other way round it would stay.
        updatables.AddRange(pendingAdditions);
        foreach (var updatable in pendingRemovals) updatables.Remove(updatable);
        pendingAdditions.Clear();
        pendingRemovals.Clear();
    }
}
