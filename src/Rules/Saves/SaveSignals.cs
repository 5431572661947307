namespace Game.Saves;

/// Fired after each save, for the upload to the cloud. With forceCloudSave it is uploaded soon, otherwise together with later ones.
public readonly record struct RequestCloudSaveSignal(PlayerSaveData savedData, bool forceCloudSave);

/// Fired with true when the game goes to the background, and with false when it comes back.
public readonly record struct SaveOnQuitPauseSignal(bool pauseStatus);

/// Fired when saving fails because of the disk, and when it works again. `refusal` is the error, or null when saving works again.
public readonly record struct SavingTroubleSignal(Exception? refusal)
{
    public bool isDiskRefusing => refusal != null;
}
