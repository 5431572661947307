/*
 * Connects the buttons of the profile's last mixed page to the services behind them and decides
 * which of them are visible. OnCreate adds the click handlers once, and OnEnable checks the
 * visibility each time the page is switched on, by the player's level, the two addresses and the
 * ads manager. The promo code button is only shown or hidden here and gets no click handler from
 * this class.
 */
using Engine;
using Engine.Input;
using Game.Ads;
using Game.Analytics;
using Game.AppRating;
using Game.Campaign;
using Game.DailyCalendar;
using Game.Players;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Links;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The page of the player's profile with promo codes, daily gifts, links to the community and legal texts, and the button for deleting the account.
public sealed class ProfileMoreTabView : Component
{
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly GameProgressMilestonesDataObject milestones = null!;
    [Inject] readonly AccountDeleter accountDeleter = null!;
    [Inject] readonly IAdsManager ads = null!;
    [Inject] readonly DailyCalendarUIController dailyCalendar = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button promoCodeButton { get; init; }
    public required Button rateUsButton { get; init; }
    public required Button dailyGiftsButton { get; init; }
    public required Button communityButton { get; init; }
    public required Button wikiButton { get; init; }
    public required Button containedPrivacySettingsButton { get; init; }
    public required Button termsOfUseButton { get; init; }
    public required Button privacyPolicyButton { get; init; }
    public required Button deleteAccountButton { get; init; }

    /// The address of the game's community page. Empty if there is none.
    public string CommunityUrl { get; set; } = WhitelistedUrl.Of("community");
    /// <summary>
    /// The address of the wiki. OnEnable hides the wiki button if it is empty.
    /// </summary>
    public string WikiUrl { get; set; } = WhitelistedUrl.Of("wiki");

    protected override void OnCreate()
    {
        rateUsButton.Clicked += signals.TryFireEmpty<RateUsPopupRequestedSignal>;
        dailyGiftsButton.Clicked += () => dailyCalendar.Show(new VoidPayload()).Forget();
        // The address is read at the click and not when the handler is added, so a value set after
        // OnCreate is used too.
        communityButton.Clicked += () => ClickableLink.OpenURL(CommunityUrl);
        wikiButton.Clicked += () =>
        {
            // Reported before the link is opened, so that the tap is counted whatever becomes of
            // the link.
            analytics.ReportWikiLinkTapped();
            ClickableLink.OpenURL(WikiUrl);
        };
        termsOfUseButton.Clicked += FreeTextDialogView.ShowTerms;
        privacyPolicyButton.Clicked += FreeTextDialogView.ShowPrivacy;
        deleteAccountButton.Clicked += accountDeleter.ConfirmDeleteAccount;
        containedPrivacySettingsButton.Clicked += () =>
        {
            // Asked again at the click, since the answer may have changed after OnEnable showed
            // the button.
            if (ads.ShouldShowPrivacySettings) ads.ShowPrivacyOptionsForm();
        };
    }

    protected override void OnEnable()
    {
        // Null if no player is loaded. A comparison with null is false, so both buttons that
        // depend on the level are then hidden.
        var level = players.LocalPlayer?.Level;
        // The required level itself is enough: with a limit of 5 the button appears at level 5. A
        // level gained while the page is open counts from the next time it is enabled.
        promoCodeButton.Object.SetActive(level >= milestones.PromosUnlockPlayerLevel);
        rateUsButton.Object.SetActive(level >= milestones.RateUsUnlockPlayerLevel);
        communityButton.Object.SetActive(CommunityUrl != "");
        wikiButton.Object.SetActive(WikiUrl != "");
        containedPrivacySettingsButton.Object.SetActive(ads.ShouldShowPrivacySettings);
    }
}
