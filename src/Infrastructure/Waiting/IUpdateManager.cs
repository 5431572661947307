namespace Infrastructure.Waiting;

/// Calls registered objects once per frame, in the order of registration.
public interface IUpdateManager<in T> where T : IBaseManagedUpdatable
{
    /// Registers an object to be called once per frame. If it is registered twice, it is called twice. Changes during a frame's calls take effect after them.
    void Register(T updatable);
    void Unregister(T updatable);
}

public interface IBaseManagedUpdatable;

public interface IManagedUpdatable : IBaseManagedUpdatable
{
    void OnManagedUpdate();
}

/// Updated after all normal updates of the frame.
public interface IManagedLateUpdatable : IBaseManagedUpdatable
{
    void OnManagedLateUpdate();
}
