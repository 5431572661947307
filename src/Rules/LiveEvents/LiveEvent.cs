using Game.LiveEvents.Points;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.LiveEvents;

/// A live event with the player's progress. Its tiers are copies, so changing a reward doesn't affect the saved event.
public sealed class LiveEvent(LiveEventData data, LiveEventProgress progress, ITimeProvider timeProvider)
{
    static readonly IReadOnlyList<PlayerReward> EMPTY_REWARDS = [];

    ILiveEventRules? rules;

    public LiveEventData Data => data;
    public LiveEventProgress Progress => progress;

    public string Id => data.id ?? "";
    public string? GroupId => data.groupId;
    public long StartTime => data.startTime;
    public long EndTime => data.endTime;
    public long PromotionTime => data.promotionTime;
    public int GroupSize => data.groupSize;
    public string? DisplayName => data.name;
    public string? Description => data.description;
    public MissionType MissionType => data.missionType;
    public SideQuestType Type => data.type;

    public bool IsLive => data.IsLive(timeProvider);
    public bool IsEnded => data.IsOver(timeProvider);
    public bool IsPromotion => data.IsPromotion(timeProvider);
    public bool IsPersonal => data.type == SideQuestType.Event;
    public bool IsTournament => data.IsTournament;
    public bool IsGuildEvent => data.IsGuildEvent;
    public int MinGuildContribution => data.guild?.minContribution ?? 0;
    public int TotalEventRuntimeHours => (int)TimeSpan.FromMilliseconds(data.endTime - data.startTime).TotalHours;

    /// The remaining hours of the live event, rounded up. 0 or less after its end.
    public int HoursLeft => (int)Math.Ceiling(-data.SinceEnd(timeProvider).TotalHours);

    /// True if the live event has a paid reward track with as many rewards as the free one.
    public bool HasValidPaidTier => data.HasPaidTier && PersonalTiers.Count == PaidPersonalTiers.Count;
    public bool IsPaidTierActivated => HasValidPaidTier && progress.UnlockedRewardTrack != BattlePassTierRewardType.FreeTier;

    public bool DidShowDialog { get => data.didShowDialog; set => data.didShowDialog = value; }
    public string? ScoreIcon => DataLoader.Table<EventScoreIcons>().eventScoreSprites.TryGetAtIndexSilent(data.tokenId);

    public IReadOnlyList<MissionGoal> PersonalTiers => field ??= Copy(data.personalTiers);
    public IReadOnlyList<MissionGoal> PaidPersonalTiers => field ??= data.HasPaidTier ? Copy(data.paidTierData!.goals) : [];
    public IReadOnlyList<MissionGoal> GuildTiers => field ??= IsGuildEvent ? Copy(data.guild!.goals) : [];
    public IReadOnlyList<RewardTier> RankedTiers => field ??= [.. (data.rankedTiers ?? []).Select(tier => new RewardTier(tier))];

    /// True if a popup must announce the event, since the player hasn't seen it yet. Only guild events and some other types, such as summoning events and
    /// arena tournaments, are announced.
    public bool ShouldAnnounce => progress.IsNew && (IsGuildEvent || LiveEventKindAttribute.Of(MissionType)?.IsAnnounced == true);

    public void FlagSeenNewEvent() => progress.ClearNew();
    public void SetEventRewardTrack(BattlePassTierRewardType track) => progress.UnlockedRewardTrack = track;

    public IReadOnlyList<PlayerReward> RewardsForRank(int rank)
    {
        if (!IsTournament) return ReportMissingRewards($"Called RewardsForRank on a non-ranked event, eventId: `{Id}`", rank);
        foreach (var tier in RankedTiers)
            if (tier.GetRankRange() is var (lowest, highest) && lowest <= rank && rank <= highest) return tier.rewards ?? [];
        return ReportMissingRewards($"Failed to find rewards for rank: {rank}, eventId: `{Id}`", rank);
    }

    /// The rules by which the event gives points. Null if its type is unknown or its definition is invalid.
    public ILiveEventRules? GetRules()
        => rules ??= LiveEventKindAttribute.Of(MissionType) is { } kind ? RulesFactory.Create(kind.Rules, Id, data.pointRules) : null;

    static MissionGoal[] Copy(MissionGoal[]? goals) => [.. (goals ?? []).Select(goal => new MissionGoal(goal))];

    IReadOnlyList<PlayerReward> ReportMissingRewards(string message, int rank)
    {
        VududuzLogger.LogReportedErrorOnce(message, $"LiveEvent.RewardsForRank_{Id}_{rank}");
        return EMPTY_REWARDS;
    }
}
