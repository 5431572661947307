namespace Game.Missions;

/// Fired when the player has logged in. Fired again when a new list of quests has begun, since its first quest only requires the login.
public readonly record struct LoginSignal;
