namespace Game.Missions;

/// Fired when the player has logged in, or when a new list of quests has begun.
public readonly record struct LoginSignal;
