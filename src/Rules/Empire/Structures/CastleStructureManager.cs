/*
 * Adds the castle's own rules to a building with hero capacity. Its requirements come from the
 * next level's definition and are converted to rows that compare the required with the actual
 * level. The same rows decide whether an upgrade may start and how far the castle could rise.
 */
using Game.Empire.Catalogue;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Empire.Structures;

/// The castle. Its levels unlock buildings and zones, and require levels of other buildings.
public sealed class CastleStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance) : ArmyCapStructureManager(deps, instance)
{
    /// <summary>
    /// Counts levels from the first one and stops at the first with an unmet requirement. If levels
    /// 1, 2 and 4 are met but 3 isn't, the result is 2.
    /// </summary>
    public override int MaxUpgradableLevel
        => Levels.TakeWhile(level => level.Requirements.All(one => CreateRequirementsViewData(one).areRequirementsMet)).Count();

    public IReadOnlyList<EmpireStructureInstance> StructuresUnlockedAfterUpgrade => Next?.StructuresToUnlockOnLevel ?? [];

    public override IReadOnlyList<BonusViewData> BonusViewDatas => StructuresUnlockedAfterUpgrade is [_, ..] structures
        ? [.. base.BonusViewDatas, new StructureListBonusViewData("Empire.UnlockNewBuildings".Translate(), structures)]
        : base.BonusViewDatas;

    IEnumerable<CastleLevelDefinition> Levels => Instance.LevelDefinitions.Cast<CastleLevelDefinition>();
    CastleLevelDefinition? Next => Instance.Definition.AtLevel<CastleLevelDefinition>(Level + 1);

    public int GetLevelRequiredToUnlockZone(EmpireZoneInstance zone) => Deps.configProvider.GetLevelRequiredToUnlockZone(zone);

    /// <summary>
    /// Skipping Level definitions leaves the levels still ahead. Only the first of them that
    /// unlocks any zone counts, so zones of later levels give false.
    /// </summary>
    public bool IsZoneNextToUnlock(EmpireZoneInstance zone) =>
        Levels.Skip(Level).FirstOrDefault(level => level.ZonesToUnlockOnLevel.Count > 0)?.ZonesToUnlockOnLevel.Contains(zone) == true;

    /// <summary>
    /// Gives the castle level 1 without a construction or costs. Repeated calls do nothing, since
    /// the level is then above 0.
    /// </summary>
    internal void InitCastleIfNeeded()
    {
        if (Level > 0) return;
        Data.level = 1;
        SafeInvoker.Run(() => Deps.signalBus.TryFire(new EmpireStructureUpgradedSignal(this)));
    }

    /// <summary>
    /// Replaces the inherited castle level row, which the castle could never meet: at level 3 it
    /// would require castle level 4.
    /// </summary>
    protected override IEnumerable<RequirementsViewData> Prerequisites() => IsUpgradable ? Next!.Requirements.Select(CreateRequirementsViewData) : [];

    RequirementsViewData CreateRequirementsViewData(EmpireRequirement requirement)
    {
        if (requirement is not EmpireRequirementStructureLevel other) return new(RequirementViewType.PlayerLevel, requirement.RequiredLevel, Player.Level);
        var manager = Deps.empireManager.GetOrCreateStructureManager(other.StructureInstance);
        return new(RequirementViewType.StructureInstance, requirement.RequiredLevel, manager.Level, manager);
    }
}
