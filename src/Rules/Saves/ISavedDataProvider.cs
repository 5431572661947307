namespace Game.Saves;

/// The save for those who need it before there is a player.
public interface ISavedDataProvider
{
    PlayerSaveData? SavedData { get; }
    PlayerData? PlayerData { get; }
}

public interface IMutableSavedDataProvider
{
    void Set(PlayerSaveData data);
}
