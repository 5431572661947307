/*
 * Holds the current save in memory; PlayerData is read through it, and both are null until Set is
 * called.
 */
namespace Game.Saves;

public sealed class SavedDataProvider : ISavedDataProvider, IMutableSavedDataProvider
{
    public PlayerSaveData? SavedData { get; private set; }
    public PlayerData? PlayerData => SavedData?.playerData;

    public void Set(PlayerSaveData data) => SavedData = data;
}
