using Game.Battles;
using Game.Campaign;
using Game.Players;
using Game.Rewards;
using Game.Stages;
using Game.Stages.Earnings;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Selling;

/// The settings that decide which artifacts a series of battles keeps or sells. Saved only when the player confirms them.
public sealed class ArtifactSellingFilterDialogViewModel(
    IBattleStageRewardsCalculator<CampaignStageData> campaignRewards, ILocalPlayerProvider players,
    IArtifactDataProvider artifacts, IArtifactSellingFilterApplicator filters,
    IBattleStageRewardsCalculator<RovuvodeStageData>? dungeonRewards = null, IBattleStageRewardsCalculator<VazovidiStageData>? islandRewards = null)
{
    readonly HashSet<int> possibleSetIds = [], possibleArtifactRanks = [], possibleArtifactExtraSubModifiers = [];
    readonly HashSet<ArtifactType> possibleArtifactTypes = [];
    readonly ArtifactSellingFilterData workingCopy = new();

    public event Action? OnRefreshRequired;

    public IReadOnlyCollection<int> PossibleSetIds => possibleSetIds;
    public ArtifactSellingFilterData ArtifactSellingFilterData => workingCopy;
    public ArtifactSetType ArtifactSetType { get; private set; }
    public ArtifactType SelectedArtifactType { get; private set; }
    public ArtifactCreationData SelectedArtifactTypeCreationData => artifacts.GetArtifactCreationData(SelectedArtifactType);

    ArtifactTypeFilterData SelectedFilter => workingCopy.GetArtifactTypeFilter(SelectedArtifactType);

    /// Loads the player's saved settings for selling artifacts automatically, and discards unconfirmed changes. Determines which artifacts this battle can
    /// give, since the others can't be selected.
    public void Init(BattleInfo battleInfo)
    {
        workingCopy.CopyFrom(players.LocalPlayer!.data.ArtifactSellingFilterData);
        CalculatePossibilities(battleInfo);
        ArtifactType[] inOrder = [.. ArtifactTypeExtensions.AllValidArtifactValues, .. ArtifactTypeExtensions.AllValidAccessoryValues];
        SelectedArtifactType = inOrder.FirstOrDefault(possibleArtifactTypes.Contains);
        ArtifactSetType = SelectedArtifactType.GetSetType();
    }

    public bool IsRankEnabled(int rank) => possibleArtifactRanks.Contains(rank);
    public bool IsExtraSubModifierEnabled(int count) => possibleArtifactExtraSubModifiers.Contains(count);
    public bool IsArtifactTypeEnabled(ArtifactType type)
        => possibleArtifactTypes.Contains(type) || possibleArtifactTypes.Contains(ArtifactType.RandomArtifact) && type.IsOfSetType(ArtifactSetType.Artifacts);

    public bool ShouldKeepPrimaryModifier(ArtifactModifier modifier) => SelectedFilter.ShouldKeepPrimaryModifier(modifier);
    public bool ShouldKeepSubModifier(ArtifactModifier modifier) => SelectedFilter.ShouldKeepSubModifier(modifier);

    /// The number of stats that the player has selected for this type of artifact. They decide which artifacts are kept and which are sold automatically.
    public int GetSelectedModifiersCount(ArtifactType type)
    {
        var (made, filter) = (artifacts.GetArtifactCreationData(type), workingCopy.GetArtifactTypeFilter(type));
        return made.possiblePrimaryModifiers.Count(filter.ShouldKeepPrimaryModifier) + made.possibleSubModifiers.Count(filter.ShouldKeepSubModifier);
    }

    public void SelectArtifactType(ArtifactType type)
    {
        SelectedArtifactType = type;
        OnRefreshRequired?.Invoke();
    }

    public void OnPrimaryModifierFilterToggleChanged(ArtifactModifier modifier, bool shouldKeep)
    {
        SelectedFilter.SetPrimaryModifierFilter(modifier, shouldKeep);
        OnRefreshRequired?.Invoke();
    }

    public void OnSubModifierFilterToggleChanged(ArtifactModifier modifier, bool shouldKeep)
    {
        SelectedFilter.SetSubModifierFilter(modifier, shouldKeep);
        OnRefreshRequired?.Invoke();
    }

    /// Sets all options of the filter that decides which artifacts are sold after a battle, including those for artifacts that the current stage can't drop.
    /// With shouldKeep, all artifacts are kept, otherwise all are sold.
    public void ToggleAllClicked(bool shouldKeep)
    {
        foreach (var set in artifacts.AllArtifactSets.Concat(artifacts.AllAccessorySets)) workingCopy.SetArtifactSetFilter(set.Id, shouldKeep);
        for (var rank = MIN_RANK; rank <= MAX_RANK; rank++) workingCopy.SetArtifactRankFilter(rank, shouldKeep);
        for (var count = 0; count <= MAX_EXTRA_SUB_MODIFIERS; count++) workingCopy.SetExtraSubModifiersAmountFilter(count, shouldKeep);
        foreach (var type in ArtifactTypeExtensions.AllValidArtifactValues.Concat(ArtifactTypeExtensions.AllValidAccessoryValues))
        {
            var filter = workingCopy.GetArtifactTypeFilter(type);
            foreach (var modifier in ArtifactModifierExtensions.AllValidValues)
            {
                filter.SetPrimaryModifierFilter(modifier, shouldKeep);
                filter.SetSubModifierFilter(modifier, shouldKeep);
            }
        }
        OnRefreshRequired?.Invoke();
    }

    /// True if the settings for selling artifacts automatically would keep at least one possible artifact. Takes all types of artifacts into account, not
    /// only the selected one.
    public bool WillKeepSomething() => filters.CanFilterKeepSomething(workingCopy, possibleSetIds.Contains, IsRankEnabled, IsExtraSubModifierEnabled,
        type => IsArtifactTypeEnabled(type) && KeepsSomeOf(type), isPrimaryModifierEnabled: _ => true, isSubModifierEnabled: _ => true);

    /// Stores the settings that determine which artifacts are kept and which are sold automatically. They are written to the disk with the next save.
    public void Save() => players.LocalPlayer!.data.ArtifactSellingFilterData.CopyFrom(workingCopy);

    bool KeepsSomeOf(ArtifactType type)
    {
        var (made, filter) = (artifacts.GetArtifactCreationData(type), workingCopy.GetArtifactTypeFilter(type));
        return made.possiblePrimaryModifiers.Any(filter.ShouldKeepPrimaryModifier) && made.possibleSubModifiers.Any(filter.ShouldKeepSubModifier);
    }

    void CalculatePossibilities(BattleInfo battleInfo)
    {
        possibleSetIds.Clear();
        possibleArtifactTypes.Clear();
        possibleArtifactRanks.Clear();
        possibleArtifactExtraSubModifiers.Clear();
        foreach (var reward in PossibleRewards(battleInfo).Where(reward => reward.IsArtifactReward))
        {
            possibleSetIds.Add(reward.ArtifactSetId);
            possibleArtifactTypes.Add(reward.ArtifactType);
            for (var rank = reward.ArtifactRank; rank <= (reward.ArtifactMaxRank ?? reward.ArtifactRank); rank++) possibleArtifactRanks.Add(rank);
            for (var count = reward.ArtifactExtraSubModifiers; count <= (reward.ArtifactMaxExtraSubModifiers ?? reward.ArtifactExtraSubModifiers); count++)
                possibleArtifactExtraSubModifiers.Add(count);
        }
    }

    IReadOnlyList<PlayerReward> PossibleRewards(BattleInfo battle) => battle.StageData switch
    {
        CampaignStageData stage => Of(campaignRewards, stage, battle.difficulty),
        RovuvodeStageData stage => Of(dungeonRewards, stage, battle.difficulty),
        VazovidiStageData stage => Of(islandRewards, stage, battle.difficulty),
        _ => throw new NotSupportedException("Unsupported stage data type."),
    };

    /// The possible rewards of a stage. Empty for modes without any.
    static IReadOnlyList<PlayerReward> Of<TStage>(IBattleStageRewardsCalculator<TStage>? rewards, TStage stage, SagaDifficulty difficulty)
        where TStage : BasePVEBattleStageData
        => rewards?.GetPossibleRewards(stage, isFirstTime: false, difficulty, isBlitzRewardAvailable: false).Regular ?? [];
}
