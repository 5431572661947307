namespace Game.Saves;

/// A save as it stands in its file.
public sealed record SaveCopy(byte[] bytes, long savesCounter);
