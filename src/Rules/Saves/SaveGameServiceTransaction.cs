namespace Game.Saves;

/// Changes that belong together. Never awaits anything: the game may end before the answer.
public readonly struct SaveGameServiceTransaction(ISaveGameService? service, bool forceCloudSave) : IDisposable
{
    public void Dispose() => service?.Save(forceCloudSave);
}
