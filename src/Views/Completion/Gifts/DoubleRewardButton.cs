/*
 * Lets the player watch an advertisement to get the displayed rewards again, and keeps a button in
 * step with that advertisement's load state. Show takes the offer, and SetUp derives the button's
 * look from the ads manager. SetUp runs again when a signal arrives or when Update sees that
 * loading has ended. A tap starts the advertisement, loads it again or explains the problem,
 * depending on the same state. Afterwards, End either restores the button or replaces it with the
 * sign and raises Doubled.
 */
using Engine;
using Engine.Building;
using Game.Ads;
using Game.Ads.Log;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Shell;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Completion.Gifts;

/// Offers to double the received rewards for watching an advertisement. If none is available, explains why.
public sealed class DoubleRewardButton : Component, IUpdate
{
    const string AD_ERROR_SUPPORT_SOURCE = "adLoadError";

    [Inject] readonly IAdsManager ads = null!;
    [Inject] readonly DoubleRewards doubleRewards = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IRecentAdsLogger log = null!;
    [Inject] readonly ISupportMailSender support = null!;
    /// <summary>
    /// Null while there is nothing to double, which hides the button. IsBlocked dereferences it, so
    /// it may only be read while an offer is set.
    /// </summary>
    DoubleRewardAdData? offer;

    /// Raised when the player has received the displayed rewards a second time for watching an advertisement.
    public event Action? Doubled;

    public required ActionButton button { get; init; }
    public required SceneObject doubledSign { get; init; }

    /// True if the player can't double his rewards by watching an advertisement, because none is available today or at all.
    bool IsBlocked => !ads.AreAdsAllowed || ads.IsPlacementOnCooldown(offer!.AdPlacement);

    public static DoubleRewardButton Build(ISceneElement parent)
    {
        var place = parent.Child("DoubleReward").Bottom(450, 100, y: 200);
        var iconGraphic = place.Icon("puppets", 76).Hidden();
        iconGraphic.Icon("tick", 44).BottomRight(44, 44, x: 14, y: -8);
        var button = place.CappedButton("Ads.Double".Translate(), "General.Watch", Palette.Purple, textSize: 32).Fill().Hidden();
        return place.Add(new DoubleRewardButton
        {
            button = button,
            doubledSign = iconGraphic.Object,
        });
    }

    public void Show(DoubleRewardAdData? newOffer, bool isDoubled)
    {
        offer = newOffer;
        doubledSign.SetActive(isDoubled);
        SetUp();
    }

    public void Update()
    {
        // SetUp turns IsLoading on only for an offer, and off before it returns without one, so
        // the offer is not null here.
        if (button.IsLoading && ads.GetAdLoadState(offer!.AdPlacement) != AdLoadState.Loading) SetUp();
    }

    protected override void OnCreate() => button.Clicked += Tap;

    protected override void OnEnable() => ListenWhileOn<AdReadyChangedSignal>(ad =>
    {
        if (ad.Placement == offer?.AdPlacement) SetUp();
    });

    void SetUp()
    {
        button.IsLoading = false;
        if (!button.Object.SetActiveState(offer is not null)) return;
        var isReady = ads.IsAdReady(offer!.AdPlacement);
        var state = ads.GetAdLoadState(offer.AdPlacement);
        button.SetIcon("puppets");
        // Stays clickable even when it looks disabled, because a tap then explains why there is no
        // advertisement. This also undoes the lock that Tap sets.
        button.Interactable = true;
        button.IsLoading = !isReady && !IsBlocked && state == AdLoadState.Loading;
        // Looks enabled if a tap can play or load something. After a failed load it looks
        // disabled, but a tap still opens the error dialog.
        button.SetInteractableAppearance(isReady || state == AdLoadState.Idle && !IsBlocked);
        // The order matters: a ready advertisement wins over a block, and a block over a failed
        // load. Tap tests the cases in the same order, so a new case must be added to both.
        button.Text = (isReady ? "General.Watch"
            : IsBlocked || state == AdLoadState.Ready ? "General.Unavailable"
            : state == AdLoadState.Failed ? "Completion.AdError" : "General.Retry").Translate();
    }

    void Tap()
    {
        // The callback keeps this offer, so that End can tell whether Show has replaced it in the
        // meantime.
        if (offer is not { AdPlacement: var placement } watched) return;
        var state = ads.GetAdLoadState(placement);
        if (ads.IsAdReady(placement))
        {
            // Locked only if watching has really started; otherwise the player can tap again.
            if (doubleRewards.TryWatch(watched, isEarned => End(watched, isEarned))) button.Interactable = false;
        }
        else if (IsBlocked || state == AdLoadState.Ready)
            tooltips.ShowTooltipUsingPayload(new(button.Object, new() { Description = "Completion.AdNotReady".Translate() }));
        else if (state == AdLoadState.Failed) ReportError(placement);
        else if (state == AdLoadState.Idle) Retry(placement);
    }

    /// Shows the doubled rewards after the advertisement. Does nothing if the view already shows other rewards; the player gets the doubled ones anyway.
    void End(DoubleRewardAdData watched, bool isEarned)
    {
        if (!IsAlive || offer != watched) return;
        if (!isEarned)
        {
            SetUp();
            return;
        }
        // Clearing the offer hides the button, and makes End ignore any further callback for the
        // same advertisement.
        Show(newOffer: null, isDoubled: true);
        if (IsOn) Doubled?.Invoke();
    }

    void Retry(string placement)
    {
        ads.RetryLoadPlacement(placement);
        // The error dialog can call this after the button is gone; the load is still requested
        // then, but there is nothing left to refresh.
        if (IsAlive) SetUp();
    }

    void ReportError(string placement)
    {
        // Can be empty; the dialog then shows only the general message, without the small
        // paragraph.
        var reason = ads.GetAdLoadError(placement);
        var dialog = CharacterAlertDialog.LoadDialog(
            "Completion.AdError.Message".Translate() + (string.IsNullOrEmpty(reason) ? "" : $"\n\n<size=80%>{reason}</size>"),
            "Completion.AdError.Title".Translate(),
            "General.Retry".Translate(), "General.Support".Translate(), CharacterAlertDialog.DialogSentiment.Negative);
        dialog.onAccept += () => Retry(placement);
        dialog.onCancel += () => { };                             // closing the dialog must not open an e-mail
        dialog.onReject += () => support.SendSupportEmailRequested(
            AD_ERROR_SUPPORT_SOURCE, GameConsts.RewardedAd.ADS_SUPPORT_SUBJECT, shouldUploadSaveFile: true, bottomData: log.GetLog());
    }
}
