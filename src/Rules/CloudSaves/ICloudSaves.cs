namespace Game.CloudSaves;

/// The copy of the save in the cloud, which the player's devices share. Hears by itself of new saves that it should have.
public interface ICloudSaves
{
    /// When the cloud last got a save from this device.
    DateTime? LastUpload { get; }

    /// Takes the copy over if it is ahead of the save on this device. Ends at once where there is no cloud.
    Task<CloudComparison> UpdateLocalSave();

    void CheckMultiDeviceChanges();
    void SignOut();
}
