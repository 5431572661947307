using Game.Empire;
using Game.Empire.Buildings;
using Game.GetMore;
using Game.QuickGo;
using Game.Rewards;
using Game.Summons;
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;
using Infrastructure.Localization;

namespace Game.Workshops;

/// Lists workshops in the dialog that shows where to get more of something. Selects the job with the highest chance for the artifact set or character.
sealed class WorkshopsGetMoreSource(
    ForgeManager forge, RecruitCenterManager recruits, DragonPitManager pit, IEmpireManager empire, IPlayerSummonManager summons,
        DestinationNavigator destinationNavigator)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.Forge, GetMoreSourceType.Barracks, GetMoreSourceType.DragonPit];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
    [
        type switch
        {
            GetMoreSourceType.Forge => Craft(viewModel),
            GetMoreSourceType.Barracks => Row(type, empire.RecruitmentCenterManager, StructureGuidanceType.Train, BestLevel(recruits, viewModel)),
            _ => Row(type, empire.DragonPitManager, StructureGuidanceType.Hatch, BestLevel(pit, viewModel)),
        },
    ];

    GetMoreGenericListItemViewModel? Craft(GetMoreGenericViewModel viewModel)
    {
        if (forge.MaxLevelUnlocked == 0) return null;
        var level = viewModel is { Type: GetMoreType.ArtifactSet, Subject: int set } ? forge.FindBestCraftingLevelForSet(set) : forge.MaxLevelUnlocked;
        return Row(GetMoreSourceType.Forge, empire.ForgeManager, StructureGuidanceType.Forge,
            level, $" - {"Forge.ListItem.Title".Translate(("level", level ?? 0))}");
    }

    GetMoreGenericListItemViewModel? Row(GetMoreSourceType type, IStructureManager building, StructureGuidanceType guidance, int? level,
        string titleEnd = "") =>
        level is null ? null
        : new(type, building.LocalizedName + titleEnd, StructurePicture.Of(building.Instance, building.Level),
            destinationNavigator.Structure(building.Instance, guidance, level))
        {
            Closes = ClosedScreensKind.Dialog,                          // closes only the dialog, as for all buildings
        };

    /// The unlocked job level of a workshop at which the character that the player needs is most likely. If several are equal, the lowest one. Null if no
    /// level can give him.
    int? BestLevel(SummonWorkshop workshop, GetMoreGenericViewModel viewModel) => Enumerable.Range(1, Math.Min(workshop.LevelCount, workshop.MaxLevelUnlocked))
        .Select(level => (Level: (int?)level, Chance: workshop.SummonOf(level) is { } summon ? ChanceOf(summon, viewModel) : 0))
        .Where(job => job.Chance > 0).OrderByDescending(job => job.Chance).FirstOrDefault().Level;

    float ChanceOf(SummonInstanceData summon, GetMoreGenericViewModel viewModel) => (summons.GetPossibleRewards(summon).rewardProbabilities ?? [])
        .Select(one => one.playerReward).OfType<PlayerReward>().Where(viewModel.IsMatchingReward)
        .Sum(reward => reward.RewardRarity is { } rarity ? summon.CategoryProbabilityMap[rarity] : 0);
}
