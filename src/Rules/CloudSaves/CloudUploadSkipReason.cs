namespace Game.CloudSaves;

/// The reason why the save can't be uploaded to the cloud now.
public enum CloudUploadSkipReason
{
    None = 0,
    UploadDisabled = 2,
    SavingDisabled = 3,
    RestartRequested = 4,
    CompletionUIShowing = 5,
    IntervalNotElapsed = 6,
    MultiDeviceIntervalNotElapsed = 7,
    UploadInProgress = 8,
    NoInternet = 9,
    FirebaseNotReady = 10,
    NoLocalPlayer = 11,
    NoUploadSnapshot = 12,
}
