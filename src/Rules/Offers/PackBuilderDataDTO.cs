/*
 * Receives packs with selectable contents from the server and maps them to PackBuilderData,
 * choosing the exact item for each possible reward on the way.
 */
using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Mapping;

namespace Game.Offers;

/// A pack with selectable contents, in the server's format.
public sealed record PackBuilderDataDTO(IReadOnlyList<PackBuilderRewardsGroupDTO> rewardsGroups)
{
    /// <summary>
    /// All is true for an empty list, hence the separate checks of the counts. Of rewards with an
    /// amount of 0, only gold makes a pack unusable.
    /// </summary>
    public bool IsInitialized => rewardsGroups.Count > 0 && rewardsGroups.All(group =>
        group.possibleRewards.Count > 0 && group.possibleRewards.All(reward => reward is not { rewardType: RewardType.gold, amount: 0 }));
}

public sealed record PackBuilderRewardsGroupDTO(IReadOnlyList<UnadjustedPlayerRewardDTO> possibleRewards);

sealed class PackBuilderDataDTOToPackBuilderDataMapper(IModelMapper mapper, PersonalizedRewardSelector rewards)
    : AbstractMapper<PackBuilderDataDTO?, PackBuilderData?>(mapper, allowNulls: true)
{
    /// <summary>
    /// A missing or unusable pack becomes null. The order of rewards is kept, as
    /// SelectedRewardIndex refers to it.
    /// </summary>
    protected override PackBuilderData? DoMapping(PackBuilderDataDTO? source) => source is { IsInitialized: true }
        ? new()
        {
            rewardsGroups = [.. source.rewardsGroups.Select(group =>
                new PackBuilderRewardsGroup { possibleRewards = [.. group.possibleRewards.Select(rewards.Choose)] })]
        }
        : null;
}
