using Game.Characters;

namespace Game.Fusion;

/// A hero that the player must give for a fusion, in which several heroes are exchanged for another hero or a dragon.
public interface IFusionRequirementConfig
{
    enum RequirementType { SpecificHero, FactionAndRarity }

    RequirementType Type { get; }

    /// The id of the hero that must be given for the fusion. 0 if any hero with certain properties is accepted.
    int CharacterId { get; }
    int Rank { get; }

    /// The rarity of the hero that the player must give for the fusion. Only used if no specific hero is required.
    ObjectRarity Rarity { get; }
}

public sealed record FusionRequirementConfig(int CharacterId, int Rank) : IFusionRequirementConfig
{
    public IFusionRequirementConfig.RequirementType Type => IFusionRequirementConfig.RequirementType.SpecificHero;
    public ObjectRarity Rarity => default;
}

/// A hero that the fusion of a dragon requires: any hero of this rarity and rank who has the dragon's faction or class.
public sealed record DragonFusionRequirementTemplate(ObjectRarity Rarity, int Rank) : IFusionRequirementConfig
{
    public IFusionRequirementConfig.RequirementType Type => IFusionRequirementConfig.RequirementType.FactionAndRarity;
    public int CharacterId => 0;
}
