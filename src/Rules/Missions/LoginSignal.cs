namespace Game.Missions;

/// The player has come, or a new list of quests has begun.
public readonly record struct LoginSignal;
