using Game.Rewards;
using Game.Rewards.Personalized;

namespace Game.Spare;

/// A summary of current and upcoming events, for game operators.
public sealed class CRMEventsShortInfoDTO
{
    public CRMEventShortInfoDTO[] events = [];
}

public sealed class CRMEventShortInfoDTO
{
    public string name = "", id = "", questID = "";
    public int type;
    public long promotionTime, startTime, endTime;
    public bool isActive;
}

public sealed class CRMOffersShortInfoDTO
{
    public CRMOfferShortInfoDTO[] offers = [];
}

public sealed class CRMOfferShortInfoDTO
{
    public string displayName = "", bundleId = "", analyticsId = "";
    public long startTime, endTime;
    public List<PlayerReward> rewards = [];
    public bool isActive;
}

public interface ICRMOffer : IEquatable<ICRMOffer>
{
    string Id { get; }
    string Title { get; }
    string Name { get; }
    string Subtitle { get; }
    int Tier { get; }
    bool IsPromoted { get; }
    int LengthInHours { get; }
    int TypeOrder { get; }
}

/// The groups of rewards from which the player composes a pack. Packs in which groups or rewards are missing count as equal to each other.
public sealed class CRMPackBuilderData : IEquatable<CRMPackBuilderData>
{
    public List<CRMPackBuilderRewardsGroup>? rewardsGroups;

    public List<CRMPackBuilderRewardsGroup> RewardsGroups => rewardsGroups ??= [];
    public bool IsInitialized => rewardsGroups is { Count: > 0 }
        && rewardsGroups.TrueForAll(group => group.PossibleRewards is { Count: > 0 } rewards && !rewards.Exists(IsEmpty));

    public bool Equals(CRMPackBuilderData? other) => other is not null && (!IsInitialized && !other.IsInitialized
        || (rewardsGroups is null ? other.rewardsGroups is null : other.rewardsGroups is not null && rewardsGroups.SequenceEqual(other.rewardsGroups)));

    public override bool Equals(object? other) => Equals(other as CRMPackBuilderData);
    public override int GetHashCode() => IsInitialized ? rewardsGroups!.Count : 0;

    static bool IsEmpty(UnadjustedPlayerRewardDTO? reward) => reward is null or { rewardType: 0, amount: 0 };
}

/// A group of rewards in a pack with selectable contents. The player gets one reward from each group. The position of a group isn't considered when groups
/// are compared.
public sealed class CRMPackBuilderRewardsGroup : IEquatable<CRMPackBuilderRewardsGroup>
{
    public List<UnadjustedPlayerRewardDTO>? possibleRewards;
    public string? parentId;
    public int subOrder;

    public List<UnadjustedPlayerRewardDTO>? PossibleRewards => possibleRewards;
    public string? ParentId => parentId;
    public int SubOrder => subOrder;

    public bool Equals(CRMPackBuilderRewardsGroup? other) =>
        other is { possibleRewards: { } theirs } && possibleRewards is not null && parentId == other.parentId && possibleRewards.SequenceEqual(theirs);

    public override bool Equals(object? other) => Equals(other as CRMPackBuilderRewardsGroup);
    public override int GetHashCode() => HashCode.Combine(parentId, possibleRewards?.Count);
}
