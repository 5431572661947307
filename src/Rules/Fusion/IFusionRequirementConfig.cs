using Game.Characters;

namespace Game.Fusion;

/// A hero whom a fusion needs.
public interface IFusionRequirementConfig
{
    enum RequirementType { SpecificHero, FactionAndRarity }

    RequirementType Type { get; }

    /// 0 if it needn't be a certain hero.
    int CharacterId { get; }
    int Rank { get; }

    /// Only used if it needn't be a certain hero.
    ObjectRarity Rarity { get; }
}

public sealed record FusionRequirementConfig(int CharacterId, int Rank) : IFusionRequirementConfig
{
    public IFusionRequirementConfig.RequirementType Type => IFusionRequirementConfig.RequirementType.SpecificHero;
    public ObjectRarity Rarity => default;
}

/// Any hero of this rarity who shares the dragon's faction, or its class.
public sealed record DragonFusionRequirementTemplate(ObjectRarity Rarity, int Rank) : IFusionRequirementConfig
{
    public IFusionRequirementConfig.RequirementType Type => IFusionRequirementConfig.RequirementType.FactionAndRarity;
    public int CharacterId => 0;
}
