namespace Game.Saves;

/// The way to save: after each change, or once after several that belong together.
public interface ISaveGameService
{
    void Save(bool forceCloudSave = false);

    /// Saves when it is disposed of. Never hold one across an await.
    SaveGameServiceTransaction BeginTransaction(bool forceCloudSave = false);

    /// The game may end at any moment from here on.
    void AppGoingToBackgroundSave();

    bool IsSavingEnabled { get; }
}
