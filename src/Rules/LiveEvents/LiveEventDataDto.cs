/*
 * Carries a live event as the server describes it, until LiveEventDataMapper turns it into
 * LiveEventData. The paid track and the guild config are optional, and the mapper drops them if
 * they are incomplete.
 */
using Game.Battles.Map;
using Game.Missions;
using Game.Rewards.Personalized;

namespace Game.LiveEvents;

/// A live event in the server's format.
public sealed record LiveEventDataDto
{
    public string? id { get; init; }
    public int numericId { get; init; }
    public string? groupId { get; init; }
    public string? groupingName { get; init; }
    public string? name { get; init; }
    public string? description { get; init; }
    /// <summary>
    /// Called minimumAppVersion in LiveEventData.
    /// </summary>
    public string? minAppVersion { get; init; }
    public MissionType missionType { get; init; }
    public SideQuestType type { get; init; }
    public long startTime { get; init; }
    public long endTime { get; init; }
    public long promotionTime { get; init; }
    public int groupSize { get; init; }
    public string? pointRules { get; init; }
    public int tokenId { get; init; }
    public BattleScenery background { get; init; }
    public LiveEventCustomAppearance customAppearance { get; init; }
    public bool didShowDialog { get; init; }
    public bool isDeleted { get; init; }

    /// <summary>
    /// Both lists are empty by default, since the mapper goes through them without checking for
    /// null.
    /// </summary>
    public IReadOnlyList<MissionGoalDto> personalTiers { get; init; } = [];
    public IReadOnlyList<RewardTierDto> rankedTiers { get; init; } = [];
    public PaidTierDataDto? paidTierData { get; init; }
    public GuildEventConfigDto? guild { get; init; }
}

/// <summary>
/// Gives a paid track only if the offer's tier is above 0 and there is at least one goal.
/// </summary>
public sealed record PaidTierDataDto(PaidTierOfferInfoDto? offerInfo, IReadOnlyList<MissionGoalDto>? goals);

public sealed record PaidTierOfferInfoDto(int tier);

/// <summary>
/// Ignored without goals. minContribution is taken over unchecked, even if it is 0.
/// </summary>
public sealed record GuildEventConfigDto(IReadOnlyList<MissionGoalDto>? goals, int minContribution);
