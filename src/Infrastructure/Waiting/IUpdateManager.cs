namespace Infrastructure.Waiting;

/// Calls whoever has registered once in each frame, in the order of registration.
public interface IUpdateManager<in T> where T : IBaseManagedUpdatable
{
    /// Who registers twice is called twice. In a running pass, changes count from its end on.
    void Register(T updatable);
    void Unregister(T updatable);
}

public interface IBaseManagedUpdatable;

public interface IManagedUpdatable : IBaseManagedUpdatable
{
    void OnManagedUpdate();
}

/// After all updates of the frame.
public interface IManagedLateUpdatable : IBaseManagedUpdatable
{
    void OnManagedLateUpdate();
}
