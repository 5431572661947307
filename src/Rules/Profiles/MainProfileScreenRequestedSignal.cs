namespace Game.Profiles;

/// The player wants to see the own profile, behind which lie settings and account.
public readonly record struct MainProfileScreenRequestedSignal;
