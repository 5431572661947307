namespace Game.Stages;

/// The weather effects of a scene.
public enum EnvironmentEffectType
{
    None = 0,
    Snow = 1,

    /// A weather effect with rising embers.
    Amber = 2,
    Rain = 3,
    Sand = 4,
    Fog = 5,
    Spores = 6,
}
