namespace Game.Saves;

/// Saves several changes together when it is disposed. Nothing is rolled back: after an exception, the changes made until then are saved.
/// Never await within a transaction, since the game could be closed in between.
public readonly struct SaveGameServiceTransaction(ISaveGameService? service, bool forceCloudSave) : IDisposable
{
    public void Dispose() => service?.Save(forceCloudSave);
}
