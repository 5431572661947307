namespace Engine.Input;

/// Blocks all touches as long as it is in the list of locks.
sealed class InputLock(List<InputLock> locks) : IDisposable
{
    public void Dispose() => locks.Remove(this);
}
