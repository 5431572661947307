using Game.Characters;

namespace Game.Fusion;

/// Somebody whom a fusion asks for.
public interface IFusionRequirementConfig
{
    enum RequirementType { SpecificHero, FactionAndRarity }

    RequirementType Type { get; }

    /// 0 where it isn't a certain hero.
    int CharacterId { get; }
    int Rank { get; }

    /// Only where it isn't a certain hero.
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
