namespace Game.Stages;

/// The weather over a scene.
public enum EnvironmentEffectType
{
    None = 0,
    Snow = 1,

    /// Embers that rise.
    Amber = 2,
    Rain = 3,
    Sand = 4,
    Fog = 5,
    Spores = 6,
}
