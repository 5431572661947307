namespace Game.Saves;

/// Saves once, at its end. Nothing is rolled back: changes that end with an exception are saved as far as they came.
/// Nothing may be awaited meanwhile, since the game may end before the answer.
public readonly struct SaveGameServiceTransaction(ISaveGameService? service, bool forceCloudSave) : IDisposable
{
    public void Dispose() => service?.Save(forceCloudSave);
}
