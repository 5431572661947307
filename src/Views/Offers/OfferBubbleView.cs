/*
 * Puts a medal into the kingdom's HUD that advertises one promoted offer at a time. Part builds
 * the elements and adds the view to their parent. While enabled, the view redraws itself whenever
 * the selector asks for it, and lets the selector rotate only while no screens are open. A click
 * opens the shop at the offer that is current at that moment.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Analytics;
using Game.Art;
using Game.Campaign;
using Game.Home;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Offers.Panels;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Shop;
using Game.Widgets.Timers;
using Infrastructure.Clocks;
using Infrastructure.Wiring;

namespace Game.Offers;

/// A button in the kingdom that shows the promoted offers in turn, and opens the current one in the shop.
public sealed class OfferBubbleView : Component
{
    const float IconSize = 58, CellSize = 84;
    static readonly RewardCellOptions withoutFrame = new() { removeRewardFrame = true };

    [Inject] readonly PromotedOfferSelector selector = null!;
    [Inject] readonly IUnlockConditionsManager unlocks = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly IScreensStackManager stack = null!;

    public required SpriteGraphic medal { get; init; }
    public required SpriteGraphic simpleIcon { get; init; }
    public required RewardCell rewardCell { get; init; }
    public required TextTimerVisuals timerVisuals { get; init; }
    public required SceneObject timerContainer { get; init; }
    public required Label badgeText { get; init; }
    public required SceneObject badgeContainer { get; init; }

    protected override void OnCreate()
    {
        // The whole medal is the button; the picture, timer and badge on it have no click handlers
        // of their own.
        medal.Clickable().Named("Shop.Offers").Clicked += Open;
        // The end time is read from the current offer on each refresh, so the timer follows the
        // rotation without being set again. Without an offer it yields 0.
        timerVisuals.SetRefreshMethod(() => selector.CurrentPromotedOffer?.EndTime.LocalSecondsUntilTimestamp(clock) ?? 0);
    }

    /// Shows the current offer on this button in the kingdom, and the others in turn while the button is visible.
    protected override void OnEnable()
    {
        ListenWhileOn(() => selector.OnRefreshNeeded += Refresh, () => selector.OnRefreshNeeded -= Refresh);
        ListenWhileOn(() => stack.OnPresentableScreensChanged += Turn, () => stack.OnPresentableScreensChanged -= Turn);
        // The event above only reports changes, so the number of screens already open is applied
        // here once. When the component is disabled, the rotation is paused whatever that number
        // is.
        ListenWhileOn(() => Turn(stack.ScreenCount), selector.PauseRotation);
        // Draws the present offer at once, since OnRefreshNeeded only covers later changes.
        Refresh();
    }

    /// <summary>
    /// Rotates the offers only when no screen is open, so a count of 0 resumes and 1 or more
    /// pauses.
    /// </summary>
    void Turn(int screens)
    {
        if (screens == 0) selector.ResumeRotation();
        else selector.PauseRotation();
    }

    void Refresh()
    {
        // While the bubble is still locked, it is treated as if there were no offer, which hides
        // the medal.
        var offer = unlocks.IsUnlocked(UnlockItemType.PromotedOffersBubble) ? selector.CurrentPromotedOffer : null;
        // Without an offer the medal is hidden and its contents are left as they were; the next
        // offer overwrites them.
        if (!medal.Object.SetActiveState(offer != null) || offer == null) return;
        var (picture, rgbColor) = GetAppearance(offer);
        medal.Show(new MedalDisc(rgbColor));
        if (simpleIcon.Object.SetActiveState(picture != null)) simpleIcon.Show(picture!);
        // The reward is only looked up when the offer has no icon, so the icon and the reward cell
        // are never visible together. If there is no main reward either, both are hidden.
        var reward = picture == null ? selector.MainReward : null;
        if (rewardCell.Object.SetActiveState(reward != null)) rewardCell.LoadReward(reward!, withoutFrame);
        timerContainer.SetActive(!offer.IsIndefinite);
        // A missing badge text becomes an empty one, which hides the badge in the next step.
        badgeText.Text = offer.FeaturedOfferBadge ?? "";
        badgeContainer.SetActive(badgeText.Text != "");
    }

    void Open()
    {
        // The offer is read again at the click, and nothing happens if there is none by then.
        if (selector.CurrentPromotedOffer is not { } offer) return;
        analytics.ReportOfferBubbleClicked(offer);
        router.Open(new ShopRequestedSignal(new ShopScreenState { offerToFocus = offer }));
    }

    /// The icon and colour for an offer. Without an icon, the most valuable reward is shown.
    static (WidgetSprite? Picture, RgbColor Tone) GetAppearance(IBaseOfferPanelViewModel offer) => offer.BubbleIconType switch
    {
        OfferBubbleIconType.KingAndValorBrews => (new IconPicture("horn-uncommon"), Palette.Blue),
        OfferBubbleIconType.SupremeValorKingBrews => (new IconPicture("horn-premium"), Palette.Yellow),
        OfferBubbleIconType.SupremeAndValorBrews => (new IconPicture("horn-valor"), Palette.Purple),
        OfferBubbleIconType.CoolChest => (new IconPicture("chest"), Palette.Blue),
        OfferBubbleIconType.FestiveSack => (new IconPicture("reward-chest-blitz"), Palette.Red),
        OfferBubbleIconType.Present => (new IconPicture("gift"), Palette.Purple),
        OfferBubbleIconType.TwoPresents => (new IconPicture("gift"), Palette.Green),
        OfferBubbleIconType.PlayerLevelUp => (new IconPicture("xp-player"), Palette.Yellow),
        OfferBubbleIconType.CastleLevelUp => (new IconPicture("home"), Palette.Green),
        OfferBubbleIconType.TryCharacterHeadImage when offer is OfferPanelViewModel { CharacterAvatar.BaseData: { } hero } =>
            (new RoundPortrait(hero.CharClass, Palette.Rarity(hero.Rarity)), Palette.Rarity(hero.Rarity)),
        _ => (null, Palette.Purple),
    };

    internal sealed class Part : IHomeHudPart
    {
        public HomeHudSlot Place => HomeHudSlot.Right;
        public int Order => 1;

        /// Creates the button in the kingdom that shows the currently promoted offer. The component that controls it is on its parent, since it must also
        /// work while the button is inactive.
        public void Build(SceneObject place)
        {
            var medal = place.HudIconPlate("PromotedOffer", Palette.Purple);
            var shaken = medal.Child("Picture").Center(IconSize, IconSize).Wiggles(angle: 14, pause: 6);
            // Lets touches pass through the picture to the medal beneath, which carries the click
            // handler.
            shaken.Add(new Group { BlocksTouches = false });
            // Icon and cell share the same place, and Refresh decides which one is visible. The
            // gift is only an initial picture, as is the exclamation mark on the badge.
            var (icon, cell) = (shaken.Icon("gift", IconSize), shaken.EmptyRewardCell(CellSize).Move(y: 11));
            var (timer, badge) = (medal.PlateTimer(), medal.Badge("!", out var badgeText));
            place.Add(new OfferBubbleView
            {
                medal = medal,
                simpleIcon = icon,
                rewardCell = cell,
                timerVisuals = timer,
                timerContainer = timer.Object,
                badgeText = badgeText,
                badgeContainer = badge.Object,
            });
        }
    }
}
