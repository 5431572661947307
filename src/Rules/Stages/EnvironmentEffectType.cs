namespace Game.Stages;

/// The weather over a scene.
public enum EnvironmentEffectType
{
    None = 0,
    Snow = 1,
    Amber = 2,
}
