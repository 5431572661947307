/*
 * Converts live events from the server's format into the one that the game saves. DoMapping copies
 * the plain values and passes the tiers to Goals and Ranks. These first check the rewards for
 * missing group ids, then let the main mapper convert each entry.
 */
using Game.Missions;
using Game.Rewards;
using Game.Rewards.Personalized;
using Infrastructure.Logging;
using Infrastructure.Mapping;

namespace Game.LiveEvents;

sealed class LiveEventDataMapper(IModelMapper mapper) : AbstractMapper<LiveEventDataDto, LiveEventData>(mapper, allowNulls: false)
{
    /// <summary>
    /// A new member must be added here as well, or it keeps its default value. Incomplete optional
    /// parts become null: a paid track with tier 3 and 10 goals is kept, but with tier 0 or no
    /// goals it is dropped, and HasPaidTier is false. Likewise, a guild config without goals is
    /// dropped, so the event isn't a guild event.
    /// </summary>
    protected override LiveEventData DoMapping(LiveEventDataDto source) => new()
    {
        id = source.id,
        numericId = source.numericId,
        groupId = source.groupId,
        groupingName = source.groupingName,
        name = source.name,
        description = source.description,
        minimumAppVersion = source.minAppVersion,
        missionType = source.missionType,
        type = source.type,
        startTime = source.startTime,
        endTime = source.endTime,
        promotionTime = source.promotionTime,
        groupSize = source.groupSize,
        pointRules = source.pointRules,
        tokenId = source.tokenId,
        background = source.background,
        customAppearance = source.customAppearance,
        didShowDialog = source.didShowDialog,
        isDeleted = source.isDeleted,
        personalTiers = Goals(source, "personalTiers", source.personalTiers),
        paidTierData = source.paidTierData is { offerInfo: { tier: > 0 and var tier }, goals: { Count: > 0 } paid }
            ? new() { goals = Goals(source, "goals", paid), paidTierOfferInfo = new() { tier = tier } }
            : null,
        guild = source.guild is { goals: { Count: > 0 } common }
            ? new() { goals = Goals(source, "guild", common), minContribution = source.guild.minContribution } : null,
        rankedTiers = Ranks(source),
    };

    /// <summary>
    /// label only tells the log which list a reward is in. The personal, paid and guild goals all
    /// pass through here.
    /// </summary>
    MissionGoal[] Goals(LiveEventDataDto source, string label, IReadOnlyList<MissionGoalDto> goals)
    {
        // The check only logs, so tiers with a missing group id are still mapped.
        VerifyGroupIds(source, label, goals.Select(goal => goal.rewards));
        return [.. mainModelMapper.MapCollection<MissionGoalDto, MissionGoal>(goals)];
    }

    /// <summary>
    /// Does the same as Goals for the rewards by rank, which have a different type.
    /// </summary>
    RewardTier[] Ranks(LiveEventDataDto source)
    {
        VerifyGroupIds(source, "rankedTiers", source.rankedTiers.Select(tier => tier.rewards));
        return [.. mainModelMapper.MapCollection<RewardTierDto, RewardTier>(source.rankedTiers)];
    }

    /// Logs rewards with a selection strategy but without a group id, since the selected reward can't be found again without it.
    static void VerifyGroupIds(LiveEventDataDto source, string label, IEnumerable<IReadOnlyList<UnadjustedPlayerRewardDTO>> tiers)
    {
        // Index counts from 0, so personalTiers[2][0] in the log is the first reward of the third
        // tier. An empty group id counts as missing, and rewards without a selection strategy need
        // none.
        foreach (var (tier, rewards) in tiers.Index())
            foreach (var (index, reward) in rewards.Index())
                if (reward.selectionStrategy is { strategy: not SelectionStrategy.None, groupId: null or "" })
                    VududuzLogger.LogReportedError($"Unexpected, groupId is missing in liveEvent: {source.id} at {label}[{tier}][{index}]");
    }
}
