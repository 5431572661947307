using Engine;
using Engine.Input;
using Game.Ads;
using Game.AppRating;
using Game.Campaign;
using Game.DailyCalendar;
using Game.Players;
using Game.Screens.Controllers;
using Game.Support;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// The side doors of the account.
public sealed class ProfileMoreTabView : Component
{
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly GameProgressMilestonesDataObject milestones = null!;
    [Inject] readonly AccountDeleter accountDeleter = null!;
    [Inject] readonly IAdsManager ads = null!;
    [Inject] readonly DailyCalendarUtils calendars = null!;
    [Inject] readonly DailyCalendarUIController dailyCalendar = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    public required Button promoCodeButton { get; init; }
    public required Button rateUsButton { get; init; }
    public required Button dailyGiftsButton { get; init; }
    public required Button containedPrivacySettingsButton { get; init; }
    public required Button termsOfUseButton { get; init; }
    public required Button privacyPolicyButton { get; init; }
    public required Button deleteAccountButton { get; init; }

    protected override void OnCreate()
    {
        rateUsButton.Clicked += signals.TryFireEmpty<RateUsPopupRequestedSignal>;
        dailyGiftsButton.Clicked += () => dailyCalendar.Show(new VoidPayload()).Forget();
        termsOfUseButton.Clicked += FreeTextDialogView.ShowTerms;
        privacyPolicyButton.Clicked += FreeTextDialogView.ShowPrivacy;
        deleteAccountButton.Clicked += accountDeleter.ConfirmDeleteAccount;
        containedPrivacySettingsButton.Clicked += () =>
        {
            if (ads.ShouldShowPrivacySettings) ads.ShowPrivacyOptionsForm();
        };
    }

    protected override void OnEnable()
    {
        var level = players.LocalPlayer?.Level;
        promoCodeButton.Object.SetActive(level >= milestones.PromosUnlockPlayerLevel);
        rateUsButton.Object.SetActive(level >= milestones.RateUsUnlockPlayerLevel);
        dailyGiftsButton.Object.SetActive(calendars.RelevantCalendar is { } calendar && calendars.IsCurrent(calendar));
        containedPrivacySettingsButton.Object.SetActive(ads.ShouldShowPrivacySettings);
    }
}
