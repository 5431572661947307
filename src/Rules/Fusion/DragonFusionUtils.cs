using Game.Characters;
using Game.Characters.Definitions;

namespace Game.Fusion;

public static class DragonFusionUtils
{
    /// Such a dragon asks for heroes of its class; any other for those of its faction.
    public static bool ShouldUseClassRestriction(CharacterBaseData? primaryBaseData) =>
        primaryBaseData is { Rarity: ObjectRarity.Legendary, classId: CharacterClasses.Valor };
}
