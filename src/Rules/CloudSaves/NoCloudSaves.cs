/*
 * Implements cloud saves without a cloud: the local save is kept, nothing is uploaded.
 */
namespace Game.CloudSaves;

sealed class NoCloudSaves : ICloudSaves
{
    public DateTime? LastUpload => null;
    public Task<CloudComparison> UpdateLocalSave() => Task.FromResult(CloudComparison.Kept);
    public void CheckMultiDeviceChanges() { }
    public void SignOut() { }
}
