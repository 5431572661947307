using Game.Ads;
using Game.Analytics;
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Mapping;
using Infrastructure.Signals;

namespace Game.Offers.Panels;

/// The services needed by the panels of all offers.
public sealed record OfferPanelDependencies(
    ILocalPlayerProvider LocalPlayerProvider, ITimeProvider TimeProvider,
    ICharacterFactory CharacterFactory, IRewardsSorter RewardsSorter, IAdsManager AdsManager,
    IModelMapper ModelMapper, IAnalyticsManager AnalyticsManager, IProjectContextSignalBus ProjectContextSignalBus)
{
    /// The data about the free gift that is or was attached to the offer today. Null if there was none.
    public OfferExtraGiftData? GiftOf(string offerId) => LocalPlayerProvider.LocalPlayer?.data.OfferGiftsData.perOfferGiftData.GetValueOrDefault(offerId);
}
