namespace Game.CloudSaves;

/// A save counts as uploaded when an upload has succeeded that began after it was announced.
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

    /// What an upload covers that begins now.
    public int BeginUpload() => latestRequest;

    public void CompleteUpload(int coveredRequest) => uploadedRequest = Math.Max(uploadedRequest, coveredRequest);
}
