namespace Game.Saves;

/// There is a new save, and the cloud should have it: soon, or with the next ones.
public readonly record struct RequestCloudSaveSignal(PlayerSaveData savedData, bool forceCloudSave);

/// The game goes to the background, or comes back.
public readonly record struct SaveOnQuitPauseSignal(bool pauseStatus);

/// The disk refuses the player's progress, or has taken it at last.
public readonly record struct SavingTroubleSignal(Exception? refusal)
{
    public bool isDiskRefusing => refusal != null;
}
