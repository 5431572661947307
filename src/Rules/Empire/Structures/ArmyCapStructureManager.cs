/*
 * Derives the hero capacity from the building's level definitions, with 0 if none applies, and
 * lists it as a bonus if the next level raises it.
 */
using Game.Empire.Catalogue;
using Infrastructure.Localization;

namespace Game.Empire.Structures;

/// A house or the castle. Provides space for heroes.
public class ArmyCapStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance) : StructureManager(deps, instance)
{
    public int ArmyCap => GetArmyCapForLevel(Level);

    /// <summary>
    /// At the maximum level NextLevel isn't above Level, so the list is empty.
    /// </summary>
    public override IReadOnlyList<BonusViewData> BonusViewDatas =>
        ArmyCap < GetArmyCapForLevel(NextLevel) ? [new ValueBonusViewData("Empire.Capacity".Translate(), ArmyCap, GetArmyCapForLevel(NextLevel))] : [];

    public int GetArmyCapForLevel(int level) => Instance.Definition.UpToLevel<ArmyCapLevelDefinition>(level)?.ArmyCap ?? 0;
}
