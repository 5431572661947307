namespace Game.Home;

/// What stands over the kingdom makes way for a close look at a building, and comes back.
public readonly record struct FadeOutHudElementSignal(float durationSeconds);

public readonly record struct FadeInHudElementSignal(float durationSeconds);
