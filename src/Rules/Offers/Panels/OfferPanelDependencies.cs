using Game.Ads;
using Game.Analytics;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Mapping;
using Infrastructure.Signals;

namespace Game.Offers.Panels;

/// What every panel needs to know its offer.
public sealed record OfferPanelDependencies(
    ILocalPlayerProvider LocalPlayerProvider, ITimeProvider TimeProvider, ICharacterFactory CharacterFactory, IRewardsSorter RewardsSorter, IAdsManager AdsManager,
    IModelMapper ModelMapper, IAnalyticsManager AnalyticsManager, IProjectContextSignalBus ProjectContextSignalBus)
{
    /// The gift that lies on this offer, or has lain there today.
    public OfferExtraGiftData? GiftOf(string offerId) => LocalPlayerProvider.LocalPlayer?.data.OfferGiftsData.perOfferGiftData.GetValueOrDefault(offerId);
}
