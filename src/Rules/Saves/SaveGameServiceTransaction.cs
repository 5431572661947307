namespace Game.Saves;

/// Saves several changes together when it is disposed. Never await within a transaction, since the game could be closed in between.
public readonly struct SaveGameServiceTransaction(ISaveGameService? service, bool forceCloudSave) : IDisposable
{
    public void Dispose() => service?.Save(forceCloudSave);
}
