/*
 * Adds a tag for the event's booster to a panel, with a tooltip on click. OnCreate draws the tag
 * once from the booster's state at that moment, whereas Explain reads the state again on each
 * click. Both rely on IsBoostActive, and IsForSale decides whether the tooltip gets the button
 * that signals for the purchase dialog.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Kit;
using Game.LiveEvents.Booster;
using Game.LiveEvents.GuildEvents;
using Game.Offers;
using Game.Passes;
using Game.Screens.Tooltips;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Game.LiveEvents.Panel;

/// Shows whether the player has the event's booster, which gives additional rewards. A click explains it and leads to the offer.
public sealed class PanelBoostedBadgeView : Component
{
    const float TouchHeight = 48;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IOffersManager offers = null!;
    [Inject] readonly IGuildEventsManager guildEvents = null!;

    public required LiveEvent liveEvent { get; init; }

    /// True if the player can now buy the booster of this live event, which unlocks additional rewards.
    bool IsForSale => !IsBoostActive && !guildEvents.ShouldJoinGuild(liveEvent)
        && offers.TryGetLiveEventPassOffer(liveEvent.Data.numericId, doublePass: false) is { IsPurchasable: true };

    bool IsBoostActive => liveEvent.Progress.UnlockedRewardTrack == BattlePassTierRewardType.PremiumTier;

    public static PanelBoostedBadgeView Build(ISceneElement parent, LiveEvent liveEvent)
        => parent.Child("Booster").Add(new PanelBoostedBadgeView { liveEvent = liveEvent });

    protected override void OnCreate()
    {
        var text = "LiveEvents.Booster.Badge.Text".Translate();
        var tag = this.Tag(IsBoostActive && liveEvent.Progress.HasDoubleRewards ? $"2x {text}" : text, IsBoostActive ? Palette.Green : Palette.Slate);
        // Keeps the tag's width but sets the height to 48, so the Touch child, which fills this
        // object, takes clicks over that height whatever the tag's own is.
        Object.SizeDelta = tag.Object.Size with { Y = TouchHeight };
        this.Child("Touch").Add(new TouchArea()).Fill().Touchable().WithClickSound().Clicked += Explain;
    }

    /// <summary>
    /// Picks the description in order: active booster, guild still to be joined, inactive booster.
    /// IsForSale rules out the first two as well, so the buy button only appears with the inactive
    /// text, and only if the offer is purchasable.
    /// </summary>
    void Explain() => tooltips.ShowTooltipUsingPayload(new(Object, new()
    {
        Title = "LiveEvents.Booster.Badge.Tooltip.Title".Translate(),
        Description = (IsBoostActive ? "LiveEvents.Booster.Badge.Tooltip.Description.WhenActive"
            : guildEvents.ShouldJoinGuild(liveEvent) ? "LiveEvents.Guild.JoinGuild.Description"
            : "LiveEvents.Booster.Badge.Tooltip.Description.WhenInactive").Translate(),
        FooterButton = !IsForSale ? null : new ButtonProperties(
            "LiveEvents.Booster.Badge.Tooltip.ButtonText".Translate(), () => signals.TryFire(new ShowEventBoosterBuyDialogSignal(liveEvent)), Alignment.Center),
    }));
}
