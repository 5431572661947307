/*
 * Decides how the start continues; CheckState never returns Corrupted, which Report turns into
 * "Corrupted Data".
 */
namespace Game.Shell.Start;

public enum VersionStates { Normal = 0, Recommend = 1, Block = 2, Corrupted = 3 }
