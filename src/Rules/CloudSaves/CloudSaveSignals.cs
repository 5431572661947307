namespace Game.CloudSaves;

/// Fired when a save has been uploaded to the cloud.
public readonly record struct CloudSaveSuccessSignal;

/// Enables or disables uploads. They are disabled while it is unclear to which account the save belongs.
public readonly record struct ToggleCloudSaveUploadSignal(bool isEnabled);

public readonly record struct RequestMultiDeviceCheckSignal;

/// Fired when the game must be restarted, for example to load a newer cloud save. textKey is the localization key of the reason, deviceName the device that
/// uploaded the newer save.
public readonly record struct CloudRestartRequiredSignal(string textKey, string deviceName = "");

/// Fired when the cloud has a save and this device has none, but the download has failed.
public readonly record struct CloudSaveDownloadFailedSignal;

/// Fired when the cloud save was made by a newer version of the game.
public readonly record struct CloudSaveTooNewSignal;
