/*
 * An icon button that is grey while no experience boost is active and opens a tooltip about the
 * boost when clicked. Build creates the icon and its button, OnCreate connects the click, and each
 * OnEnable listens for signals and brings the icon up to date. Whether a boost is active isn't
 * stored here but asked of the boost manager each time.
 */
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players.Boosts;
using Game.Rewards;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Shop;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Bars;

/// Shows that an experience boost is active, and its remaining time.
public sealed class TopPanelXpBoost : Component
{
    const string Icon = "xp-boost";
    const float PopSeconds = .35f;
    static readonly ShopRequestedSignal more = new(new(ShopSectionLinkType.None, RewardType.XpBoost));

    [Inject] readonly IXpBoostManager boosts = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly MapScreensManager router = null!;

    public required SpriteGraphic iconImage { get; init; }
    public required Button mainButton { get; init; }

    public bool IsXpBoostActive => boosts.HasBoost();

    public static TopPanelXpBoost Build(ISceneElement parent)
    {
        var area = parent.Child("XpBoost").Add(new TouchArea()).Center(60, 60);
        return area.Object.Add(new TopPanelXpBoost { iconImage = area.Icon(Icon, 56).Move(y: 6), mainButton = area.Clickable() });
    }

    public void Refresh() => iconImage.Grey(!IsXpBoostActive);

    protected override void OnCreate() => mainButton.Clicked += OnMainButtonClicked;

    protected override void OnEnable()
    {
        ListenWhileOn<XpBoostStateChanged>(Refresh);
        ListenWhileOn<AnimateTopPanelXpBoostSignal>(Pop);
        // A pop that was interrupted by disabling must not leave the icon enlarged.
        iconImage.Object.Scale = new(1);
        Refresh();
    }

    /// <summary>
    /// Half a sine wave: the scale goes from 1 to 1.4 at half time and back to 1.
    /// </summary>
    void Pop()
        => _ = Run(token => AnimationUtils.Over(PopSeconds, part => iconImage.Object.Scale = new(1 + .4f * MathF.Sin(part * MathF.PI)), token, unscaled: true));

    /// <summary>
    /// Texts and buttons are chosen at the click. The timer gets the method itself rather than a
    /// number, so it can ask for the remaining seconds again. Without a route to the shop, there is
    /// no footer button.
    /// </summary>
    void OnMainButtonClicked() => tooltips.ShowTooltipUsingPayload(new(Object, new()
    {
        Title = "Consumables.XpBoost.Name".Translate(),
        Description = "Consumables.XpBoost.DescShort".Translate(),
        TitleImage = new IconPicture(Icon),
        FooterLeftTimer = IsXpBoostActive ? new("", boosts.GetRemainingSeconds) : null,
        FooterLeftText = IsXpBoostActive ? "" : "General.NotActive".Translate(),
        FooterButton = router.HasRoute(more) ? new((IsXpBoostActive ? "General.Extend" : "General.Get").Translate(), () => router.Open(more)) : null,
    }));
}
