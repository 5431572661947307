namespace Game.Profiles;

/// Requests the player's own profile, which also contains the settings and the account.
public readonly record struct MainProfileScreenRequestedSignal;
