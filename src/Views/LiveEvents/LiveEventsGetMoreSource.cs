using Game.GetMore;
using Game.Kit.Surfaces;
using Game.LiveEvents.List;
using Game.Missions;
using Game.Notifications;
using Game.Passes;
using Game.Players;
using Game.Screens.Routing;

namespace Game.LiveEvents;

/// Lists active events that still offer the item to the player.
sealed class LiveEventsGetMoreSource(ILiveEventsManager liveEvents, ILocalPlayerProvider players, LiveEventTypeToIconCollection icons, MapScreensManager router)
    : IGetMoreSource
{
    public IReadOnlyList<GetMoreSourceType> Types => [GetMoreSourceType.LiveEvent];

    public IEnumerable<GetMoreGenericListItemViewModel?> Find(GetMoreSourceType type, GetMoreGenericViewModel viewModel) =>
        from one in liveEvents.AllLiveEvents
        where one.IsLive && Has(one, viewModel)
        select new GetMoreGenericListItemViewModel(one.IsTournament ? GetMoreSourceType.Tournament : type, one.DisplayName
            ?? "", new IconPicture(icons.GetIconForType(one.Type) ?? "star"),
            () => router.Open(new LiveEventScreenPayload(one.Type, one)));

    /// True if the player can still get the item of which he wants more from this live event. In tournaments, the rewards of all ranks count, except for
    /// gold, which other sources give sooner.
    bool Has(LiveEvent one, GetMoreGenericViewModel viewModel)
    {
        return IsLeft(one.PersonalTiers, BattlePassTierRewardType.FreeTier)
            || one.HasValidPaidTier && IsLeft(one.PaidPersonalTiers, BattlePassTierRewardType.PremiumTier)
            || one.IsTournament && viewModel.Type != GetMoreType.Gold && one.RankedTiers.Any(tier => tier.rewards?.Any(viewModel.IsMatchingReward) == true);

        bool IsLeft(IReadOnlyList<MissionGoal> tiers, BattlePassTierRewardType track) =>
            tiers.Index().Any(tier => tier.Item.rewards?.Any(viewModel.IsMatchingReward) == true && !IsTaken(tier.Index, track));

        // In card decks, a reward is taken if its card was turned.
        bool IsTaken(int tier, BattlePassTierRewardType track) => one.Data.IsDeckType
            ? players.LocalPlayer?.data.DeckSaveDataPerEventId.GetValueOrDefault(one.Id)?.collectedCardIndexToRewardIndex?.ContainsValue(tier) == true
            : one.Progress.GetStatus(tier, track) == LiveEventTierStatus.Claimed;
    }
}
