namespace Game.Stages;

/// What a scene has in the air.
public sealed record EnvironmentEffectsConfig(EnvironmentEffectType effectType = EnvironmentEffectType.None);
