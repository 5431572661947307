using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Fusion;

public static class DragonFusionUtils
{
    /// True if the dragon's fusion needs heroes of its class. The fusions of all other dragons need heroes of their faction.
    public static bool ShouldUseClassRestriction(CharacterBaseData? primaryBaseData) =>
        primaryBaseData is { Rarity: ObjectRarity.Legendary, classId: CharacterClasses.Valor };
}
