using Game.Analytics;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Links;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.AppRating;

/// Asks the player to rate the game. After a good rating, the store page is opened, otherwise the player is asked for feedback.
public sealed class AskForRatingPopup : PresentableScreen, IUIControllerViewVoidPayload
{
    [Inject] readonly IAnalyticsManager analyticsManager = null!;

    public required RatingStarButton[] starReviewButtons { get; init; }
    public int goodReviewThreshold { get; init; } = 4;
    /// The game's page in a store, which a good rating opens. Empty if there is none.
    public string StoreUrl { get; set; } = WhitelistedUrl.Of("store");

    public override bool IsFullScreen => false;

    public override bool OnBackCloseAttempt()
    {
        analyticsManager.ReportRatingResult(null);
        return true;
    }

    protected override void OnCreate()
    {
        foreach (var star in starReviewButtons)
        {
            star.OnStarClicked += rating => Rate(rating);
            star.button.PressChanged += () => LightUp(star.button.IsPressed ? star.starRating : null);
        }
    }

    protected override void OnCloseClicked() => Rate(null);

    /// Highlights the stars up to this rating in the dialog that asks for a rating of the game. Null for all.
    void LightUp(int? rating)
    {
        foreach (var star in starReviewButtons) star.SetActive(rating is null || star.starRating <= rating);
    }

    void Rate(int? rating)
    {
        analyticsManager.ReportRatingResult(rating);
        Close();
        if (rating < goodReviewThreshold) AskForFeedback();
        else if (rating is not null && StoreUrl != "") ClickableLink.Open(new(StoreUrl));
    }

    void AskForFeedback()
    {
        var dialog = CharacterAlertDialog.LoadDialog(
            "Popups.Survey.Text".Translate(), "Popups.Survey.Title".Translate(), "Popups.Survey.Yes".Translate(), "Popups.Survey.No".Translate(),
            CharacterAlertDialog.DialogSentiment.Positive);
        dialog.DisableDismissAndClose();
        dialog.onReject += () => analyticsManager.ReportAskToFillSurveyResult(false);
        dialog.onAccept += () =>
        {
            analyticsManager.ReportAskToFillSurveyResult(true);
            ClickableLink.Open(new(string.Format(WhitelistedUrl.Of("survey"), Uri.EscapeDataString(LocalPlayer?.UserId ?? ""))));
        };
    }
}
