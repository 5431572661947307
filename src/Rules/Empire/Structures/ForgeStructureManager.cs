/*
 * Adds the artifact cap to the workshop's bonuses, and shows it only if the next level really
 * raises the cap that applies to the player.
 */
using Game.Empire.Catalogue;
using Game.StaticData;
using Game.Workshops;
using Infrastructure.Localization;

namespace Game.Empire.Structures;

/// The forge: a workshop that also increases the number of artifacts the player can have.
public class ForgeStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance, Lazy<WorkshopRegistry> workshops)
    : WorkshopStructureManager(deps, instance, workshops)
{
    public override IReadOnlyList<BonusViewData> BonusViewDatas => ShouldShowArtifactCapForLevel(NextLevel)
        ? [new ValueBonusViewData("Empire.Bonus.ArtifactCap".Translate(), GetArtifactCapForLevel(Level), GetArtifactCapForLevel(NextLevel)),
            .. base.BonusViewDatas]
        : base.BonusViewDatas;

    protected override string SpeedName => "Empire.Structure.Forge.Bonus.Speed".Translate();

    public int GetArtifactCapForLevel(int level) => Instance.Definition.UpToLevel<ForgeLevelDefinition>(level)?.ArtifactCap ?? 0;
    public int GetTotalArtifactCapAtLevel(int level) => DataLoader.GameEconomyData.artifactsData.maxArtifactsInInventory + GetArtifactCapForLevel(level);
    /// <summary>
    /// The player's explicit cap wins if it is higher than the base cap plus the forge's share.
    /// </summary>
    public int GetCurrentEffectiveArtifactCap() => Math.Max(GetTotalArtifactCapAtLevel(Level), Player.data.explicitArtifactCap);
    /// <summary>
    /// With a base of 100, an explicit cap of 150 and a share of 40 at the given level, 140 isn't
    /// above 150, so the bonus stays hidden.
    /// </summary>
    public bool ShouldShowArtifactCapForLevel(int level) => GetTotalArtifactCapAtLevel(level) > GetCurrentEffectiveArtifactCap();
}
