namespace Game.CloudSaves;

/// An upload of the save has succeeded.
public readonly record struct CloudSaveSuccessSignal;

/// Uploads are switched off while it isn't clear to whose account the save belongs.
public readonly record struct ToggleCloudSaveUploadSignal(bool isEnabled);

public readonly record struct RequestMultiDeviceCheckSignal;

/// The game has to start again before it can go on. The text of this key says why.
public readonly record struct CloudRestartRequiredSignal(string textKey, string deviceName = "");

/// The cloud has a save and this device has none, but it could not be fetched.
public readonly record struct CloudSaveDownloadFailedSignal;

/// Another device has saved with a newer version of the game.
public readonly record struct CloudSaveNeedsUpdateSignal;
