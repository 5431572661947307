namespace Game.Saves;

/// Provides the loaded save before the player is created.
public interface ISavedDataProvider
{
    PlayerSaveData? SavedData { get; }
    PlayerData? PlayerData { get; }
}

public interface IMutableSavedDataProvider
{
    void Set(PlayerSaveData data);
}
