/*
 * Runs the managed members through one pass for each Update or LateUpdate: the entry method starts
 * Pass, and Call says what one member gets.
 */
using Infrastructure.Waiting;

namespace Engine;

public sealed class UpdateManager : BaseUpdateManager<IManagedUpdatable>, IUpdate
{
    public void Update() => Pass();
    protected override void Call(IManagedUpdatable updatable) => updatable.OnManagedUpdate();
}

public sealed class LateUpdateManager : BaseUpdateManager<IManagedLateUpdatable>, ILateUpdate
{
    public void LateUpdate() => Pass();
    protected override void Call(IManagedLateUpdatable updatable) => updatable.OnManagedLateUpdate();
}
