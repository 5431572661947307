namespace Game.Home;

/// Fades the HUD out, while a building is shown closely.
public readonly record struct FadeOutHudElementSignal(float durationSeconds);

public readonly record struct FadeInHudElementSignal(float durationSeconds);
