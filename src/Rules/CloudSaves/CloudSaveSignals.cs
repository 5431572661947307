namespace Game.CloudSaves;

/// The cloud has the save.
public readonly record struct CloudSaveSuccessSignal;

/// Uploads rest while it is open whose account the save belongs to.
public readonly record struct ToggleCloudSaveUploadSignal(bool isEnabled);

public readonly record struct RequestMultiDeviceCheckSignal;

/// The game cannot go on until it has started again; the text of this key says why.
public readonly record struct CloudRestartRequiredSignal(string textKey, string deviceName = "");

/// The cloud has a save and this device has none, but it could not be fetched.
public readonly record struct CloudSaveDidNotArriveSignal;

/// Another device plays with a newer program.
public readonly record struct CloudSaveNeedsUpdateSignal;
