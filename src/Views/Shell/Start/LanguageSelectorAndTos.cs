/*
 * Builds and runs the panel on which a new player picks a language and agrees to the terms. Build
 * lays out the controls without texts, and RefreshUi fills them in when the screen starts and
 * again after each change of language. Agreeing is only reported through an event:
 * StartupSignInMenu listens to it, closes this screen and stores the consent.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Analytics;
using Game.Kit;
using Game.Languages;
using Game.Screens;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Shell.Start;

/// Asks new players for the language and for their consent to the terms of service.
public sealed class LanguageSelectorAndTos : PresentableScreen
{
    /// <summary>
    /// The rows take their width from the language grid, so that they line up with it when it opens
    /// between them.
    /// </summary>
    const float Width = 653, InnerWidth = LanguageGrid.Width;

    [Inject] readonly LanguageChooser languages = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;

    public event Action? OnAgreeButtonClickedEvent;

    public required ArchedLabel title { get; init; }
    public required Label termsOfService { get; init; }
    public required ActionButton mainLangButton { get; init; }
    public required SceneObject selectedButtonArrow { get; init; }
    public required LanguageGrid languageButtonsContainer { get; init; }
    public required ActionButton termsButton { get; init; }
    public required ActionButton privacyButton { get; init; }
    public required ActionButton agreeButton { get; init; }

    public override bool IsFullScreen => false;

    public static LanguageSelectorAndTos Build(SceneObject root)
    {
        root.Fill();
        root.BlurBehind();
        var body = root.Column(spacing: 16).Bottom(Width, 0, y: 40).Pops();
        body.Padding = new(Top: 80, Bottom: 36);
        body.Child("Adviser").Free().Top(0, 0, y: 207).Adviser("osric");
        body.Frame().BlockTouches().Free().Fill();
        body.Ribbon("", textSize: 47, out var title).Free().Top(Width * .85f, 115, y: -48);
        var language = body.ActionButton("", Palette.Blue, textSize: 33).Top(InnerWidth, 85);
        language.Content.Icon("globe", 61).Left(x: 20);
        var cells = LanguageGrid.Build(body).Hidden();
        var consent = body.Text("", TextStyles.Body(24)).Wrapped().AutoSize(20).Top(InnerWidth - 24);
        var pages = body.Child("Pages").Top(InnerWidth, 67);
        // The arrow is moved by half the button's width less 44, so it keeps its distance from the
        // edge if the grid's width changes.
        return root.Add(new LanguageSelectorAndTos
        {
            title = title,
            mainLangButton = language,
            selectedButtonArrow = language.Content.Icon("arrow", 37).Move(x: InnerWidth / 2 - 44).Object,
            languageButtonsContainer = cells,
            termsOfService = consent,
            termsButton = pages.ActionButton("", Palette.Slate, textSize: 25).Left(285, 67),
            privacyButton = pages.ActionButton("", Palette.Slate, textSize: 25).Right(285, 67),
            agreeButton = body.ActionButton("", Palette.Yellow, textSize: 54).Top(InnerWidth, 123),
        });
    }

    /// <summary>
    /// Back only folds the language list and gives false whether or not it was open. The way on is
    /// the agree button.
    /// </summary>
    public override bool OnBackCloseAttempt()
    {
        ShowList(false);
        return false;
    }

    protected override void OnCreate()
    {
        // Reads the list's actual state instead of a flag, so the button still toggles correctly
        // after a choice or Back has folded the list.
        mainLangButton.Clicked += () => ShowList(!languageButtonsContainer.Object.ActiveSelf);
        languageButtonsContainer.Tapped += HandleLanguageSelected;
        termsButton.Clicked += FreeTextDialogView.ShowTerms;
        privacyButton.Clicked += FreeTextDialogView.ShowPrivacy;
        // The lambda looks up the event at the time of the click, so handlers that subscribe after
        // OnCreate are called too.
        agreeButton.Clicked += () => OnAgreeButtonClickedEvent?.Invoke();
    }

    protected override void OnScreenStart() => RefreshUi();

    void HandleLanguageSelected(GameLanguages language)
    {
        // The language must be applied first, since RefreshUi reads the current language for the
        // texts and the button's name.
        languages.ApplyLanguage(language);
        analytics.SetLanguageProperties();
        RefreshUi();
    }

    void RefreshUi()
    {
        (termsButton.Text, privacyButton.Text) = ("General.TermsOfService".Translate(), "General.PrivacyPolicy".Translate());
        // Uses the button texts set just before, so the sentence names both documents exactly as
        // their buttons do.
        termsOfService.Text = "General.AgreeToTosToPlay".Translate(("termsOfService", termsButton.Text), ("privacyPolicy", privacyButton.Text));
        title.Text = "General.Welcome".Translate();
        agreeButton.Text = "General.IAgree".Translate();
        mainLangButton.Text = languages.GetCurrentLanguage().GetOwnName();
        ShowList(false);
    }

    /// <summary>
    /// Sets list and arrow together so they can't disagree: -90 degrees when open, 90 when folded.
    /// </summary>
    void ShowList(bool isOpen)
    {
        languageButtonsContainer.Object.SetActive(isOpen);
        selectedButtonArrow.Rotated(isOpen ? -90 : 90);
    }
}
