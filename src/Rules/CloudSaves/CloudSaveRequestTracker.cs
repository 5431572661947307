namespace Game.CloudSaves;

/// Tracks which saves still need an upload. An upload covers only the saves that were requested before it began.
public sealed class CloudSaveRequestTracker
{
    int latestRequest, latestForcedRequest, uploadedRequest;

    public bool HasPendingRequest => uploadedRequest < latestRequest;
    public bool HasPendingForcedRequest => uploadedRequest < latestForcedRequest;

    public void Request(bool isForced)
    {
        latestRequest++;
        if (isForced) latestForcedRequest = latestRequest;
    }

    /// Returns the number of the last save that an upload covers if it begins now.
    public int BeginUpload() => latestRequest;

    public void CompleteUpload(int coveredRequest) => uploadedRequest = Math.Max(uploadedRequest, coveredRequest);
}
