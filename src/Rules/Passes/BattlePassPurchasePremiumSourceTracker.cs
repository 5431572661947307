using Game.Inbox;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using static Game.Wording.GameConsts.Pass.Analytics.PremiumPassSources;

namespace Game.Passes;

/// Remembers for each pass from where the player last opened the offer for its paid tracks.
public sealed class BattlePassPurchasePremiumSourceTracker(ITimeProvider clock, IProjectContextSignalBus signals) : SignalListenerBase
{
    /// Analytics records from where the player opened a pass's offer. The offer's popup is only recorded if no other place was recorded within this time,
    /// since the player has then opened the popup from there.
    static readonly TimeSpan offerPopupExclusion = TimeSpan.FromSeconds(5);

    readonly Dictionary<PassType, (string Source, DateTime Time)> sources = [];

    /// From where the player last opened the offer for this pass. Null if he hasn't opened it yet.
    public string? this[PassType pass]
    {
        get => sources.TryGetValue(pass, out var known) ? known.Source : null;
        set => sources[pass] = (value!, clock.Now);
    }

    public override void Initialize()
    {
        listening.To<ShopOpenedSignal>(signals, _ =>
        {
            foreach (var pass in PassTypeExtensions.AllTypes) this[pass] = SHOP;
        });
        listening.To<OfferPopupShownSignal>(signals, shown =>
        {
            if (shown.offer is { IsPremiumBattlePassOffer: true } && shown.offer.TryGetPassType() is { } pass
                && (!sources.TryGetValue(pass, out var last) || clock.Now - last.Time >= offerPopupExclusion)) this[pass] = OFFER_POPUP;
        });
        listening.To<ShowBattlePassShowPremiumOfferPopupSignal>(signals, signal => this[signal.PassType] = signal.GameSource);
        listening.To<InboxMessageWithRewardsClaimedSignal>(signals, claimed =>
        {
            if (claimed.Message.Rewards.FirstOrDefault(reward => reward.rewardType is RewardType.PremiumPass or RewardType.ElitePass) is { } pass)
                this[pass.PassType] = INBOX;
        });
    }
}
