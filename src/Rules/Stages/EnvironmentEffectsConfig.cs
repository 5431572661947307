namespace Game.Stages;

/// The weather effect of a scene.
public sealed record EnvironmentEffectsConfig(EnvironmentEffectType effectType = EnvironmentEffectType.None);
