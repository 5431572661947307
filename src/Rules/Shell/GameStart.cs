/*
 * Lists the same outcomes as SaveLoadResult, in the same order, but without OnlyInCloud.
 */
namespace Game.Shell;

public enum GameStart { Continued, New, Unreadable, DiskDoesNotAnswer, WrittenByNewerVersion }
