/*
 * Turns the server's goals into MissionGoal objects, with PersonalizedRewardSelector choosing each
 * reward.
 */
using Game.Rewards.Personalized;
using Infrastructure.Mapping;

namespace Game.Missions;

/// A goal of a mission in the server's format.
public sealed record MissionGoalDto(int target, IReadOnlyList<UnadjustedPlayerRewardDTO> rewards);

sealed class MissionGoalDTOToMissionGoalMapper(IModelMapper mapper, PersonalizedRewardSelector rewards)
    : AbstractMapper<MissionGoalDto, MissionGoal>(mapper, allowNulls: false)
{
    /// <summary>
    /// Rewards keep their number and order; an empty list stays empty, not null.
    /// </summary>
    protected override MissionGoal DoMapping(MissionGoalDto source) => new() { target = source.target, rewards = [.. source.rewards.Select(rewards.Choose)] };
}
