namespace Game.Saves;

public readonly struct SaveGameServiceTransaction(Action? end) : IDisposable
{
    public void Dispose() => end?.Invoke();
}
