namespace Game.Home;

/// Fade the HUD out while a building is shown closely, and in again afterwards.
public readonly record struct FadeOutHudElementSignal(float durationSeconds);

public readonly record struct FadeInHudElementSignal(float durationSeconds);
