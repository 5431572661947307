/*
 * Connects the mapping of server data with the choice of personalized rewards. Mapping therefore
 * isn't a pure conversion: it can add choices to the player's history.
 */
using Infrastructure.Mapping;

namespace Game.Rewards.Personalized;

/// The rewards for a range of ranks in a leaderboard, as received from the server.
public sealed record RewardTierDto(string ranks, IReadOnlyList<UnadjustedPlayerRewardDTO> rewards);

/// <summary>
/// Passes the rewards of a tier on together, so that heroes are chosen before the potions that
/// depend on them.
/// </summary>
sealed class RewardTierDTOToRewardTierMapper(IModelMapper mapper, PersonalizedRewardSelector rewards)
    : AbstractMapper<RewardTierDto, RewardTier>(mapper, allowNulls: false)
{
    protected override RewardTier DoMapping(RewardTierDto source) => new() { ranks = source.ranks, rewards = rewards.ChooseAll(source.rewards) };
}

/// <summary>
/// Maps a single reward. A potion that matches a hero's class needs that hero to have been mapped
/// earlier.
/// </summary>
sealed class UnadjustedDTOToAdjustedRewardMapper(IModelMapper mapper, PersonalizedRewardSelector rewards)
    : AbstractMapper<UnadjustedPlayerRewardDTO?, PlayerReward?>(mapper, allowNulls: true)
{
    protected override PlayerReward? DoMapping(UnadjustedPlayerRewardDTO? source) => rewards.Choose(source!);
}

/// <summary>
/// Maps a whole list at once, so its order doesn't matter for groups.
/// </summary>
sealed class PlayerRewardSmartPersonalRewardsMapper(IModelMapper mapper, PersonalizedRewardSelector rewards)
    : AbstractMapper<IReadOnlyList<UnadjustedPlayerRewardDTO>?, PlayerReward[]?>(mapper, allowNulls: true)
{
    protected override PlayerReward[]? DoMapping(IReadOnlyList<UnadjustedPlayerRewardDTO>? source) => rewards.ChooseAll(source!);
}
