namespace Game.Saves.Files;

/// The backup lacks one deed at most; the copy of a day may lack hours of play.
public readonly record struct SaveRestoration(bool HadMainFile, bool IsDayCopy);
