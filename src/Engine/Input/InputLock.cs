namespace Engine.Input;

/// Keeps all touches away for as long as it is among the locks.
sealed class InputLock(List<InputLock> locks) : IDisposable
{
    public void Dispose() => locks.Remove(this);
}
