using Infrastructure.Waiting;

namespace Engine;

/// Calls registered services once per frame. Components don't need it, since they have updates of their own.
public abstract class BaseUpdateManager<T> : Component, IUpdateManager<T> where T : IBaseManagedUpdatable
{
    readonly List<T> updatables = new(capacity: 512), coming = [], going = [];
    bool isUpdating;

    public void Register(T updatable) => (isUpdating ? coming : updatables).Add(updatable);

    public void Unregister(T updatable)
    {
        if (isUpdating) going.Add(updatable);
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
        updatables.AddRange(coming);
        foreach (var updatable in going) updatables.Remove(updatable);
        coming.Clear();
        going.Clear();
    }
}
