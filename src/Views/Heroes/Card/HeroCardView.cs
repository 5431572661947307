/*
 * Shows one character's details and keeps them in step with a HeroCardViewModel. LoadState stores
 * the model and listens for its refresh requests. Refresh checks that the character still exists,
 * fills the screen through SetupUI and then carries out the model's initial state, such as opening
 * a dialog. A refresh request from the model runs SetupUI alone. The tabs, action bar and other
 * parts receive their data from here, and the action bar's result decides how tall the page field
 * is.
 */
using Engine;
using Engine.Building;
using Game.Characters;
using Game.Heroes.Locks;
using Game.Heroes.Panels;
using Game.Ratings;
using Game.Tutorials;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Heroes.Card;

/// The details of a character, with buttons to upgrade the player's own ones.
public sealed class HeroCardView : CharacterDetailsView
{
    const float PageTop = 238, PageEnd = 30, ActionsHeight = 104;

    [Inject] readonly SacrificeLockViewModel.Factory locks = null!;
    [Inject] readonly HeroUpgradeAdvisor advice = null!;

    public required CharacterBackgroundView backgroundView { get; init; }
    public required SacrificeLockView sacrificeLockView { get; init; }
    public required HeroTagView heroTagView { get; init; }
    public required RatingsButtonView ratingsButtonView { get; init; }
    public required HeroCardTabsPanel tabsPanel { get; init; }
    public required SceneObject pageField { get; init; }
    public required HeroCardActionBar actions { get; init; }
    public required UpgradeSuggestionNotificationView upgradeSuggestionNotificationView { get; init; }

    public HeroCardViewModel? ViewModel { get; private set; }

    public override TutorialScreenType? TutorialScreenType => Game.Tutorials.TutorialScreenType.HeroCard;

    /// <summary>
    /// The view model itself is the saved state, and LoadState expects the same type back.
    /// </summary>
    public override object? SaveState() => ViewModel;

    public override void LoadState(object state)
    {
        if ((ViewModel = state.AssertIs<HeroCardViewModel>()) is not { } card) return;
        // The listener lasts until the next state is loaded, so a replaced view model no longer
        // redraws this screen.
        ListenUntilNext(() => card.OnRefreshRequested += SetupUI, () => card.OnRefreshRequested -= SetupUI);
        if (IsFocused) Refresh();                                 // no focus event follows if the screen already has the focus
    }

    /// <summary>
    /// Going back first closes the tag menu if it is open and returns false to keep the screen.
    /// Only without an open menu may the screen close. IsShown has to be read before Hide changes
    /// it.
    /// </summary>
    public override bool OnBackCloseAttempt()
    {
        var wasChoosing = heroTagView.selection.IsShown;
        heroTagView.selection.Hide();
        return !wasChoosing;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Selecting an ability in the tabs plays it on the pedestal's character.
        tabsPanel.abilities.OnAbilitySelected += pedestal.PlayAbility;
    }

    protected override void OnLostFocus() => upgradeSuggestionNotificationView.Hidden();

    protected override void OnScreenClosing()
    {
        base.OnScreenClosing();
        ViewModel?.ResetState();
    }

    protected override void ShowPrevious() => ViewModel?.OnPreviousCharacterClicked();
    protected override void ShowNext() => ViewModel?.OnNextCharacterClicked();

    protected override void Refresh()
    {
        if (ViewModel is not { } card) return;
        // The character may have disappeared since the card was last shown. The screen closes
        // before anything is drawn for it.
        if (!card.IsCharacterStillAvailable)
        {
            CloseIfShowing();
            return;
        }
        card.UpdateCharacterParty();
        SetupUI();
        // Must follow SetupUI, which resets the tutorial task, the suggestion and the space below
        // the pedestal that the initial state may set.
        HandleInitialStateIfNeeded(card);
    }

    /// <summary>
    /// Needs a view model, which both callers make sure of: Refresh checks it, and LoadState
    /// subscribes only when there is one.
    /// </summary>
    void SetupUI()
    {
        var (card, character) = (ViewModel!, ViewModel!.Character);
        Show(character, card.IsEnemy);
        if (!card.IsViewOnly) character.ShouldShowUpgradable = false;           // hides the hero's upgrade arrow in lists
        upgradeSuggestionNotificationView.Hidden();
        // Takes back the space that a suggestion for the previous character may have reserved.
        // Advise reserves it again if needed.
        pedestal.ReserveSpaceBelow(0);
        ShowScene(card, character);
        tabsPanel.Show(card);
        actions.Show(card);
        // Reads IsEmpty after actions.Show has set the buttons. The field ends 30 above the
        // sheet's bottom without buttons and 134 with them.
        pageField.FullHeight(pageField.Size.X, PageTop, bottom: PageEnd + (actions.IsEmpty ? 0 : ActionsHeight));
    }

    void ShowScene(HeroCardViewModel card, ICharacter character)
    {
        // Exactly one of the two buttons is visible: SetActiveState returns whether the close
        // button is shown, and the back button gets the opposite.
        backButton.Object.SetActive(!closeButton!.Object.SetActiveState(card.ViewMode.Shows(HeroCardOptions.CloseButton)));
        prevCharacter.Object.SetActive(card.HasPreviousCharacter);
        nextCharacter.Object.SetActive(card.HasNextCharacter);
        maxStatsNote.SetActive(card.ViewMode.Shows(HeroCardOptions.MaxStatsNote));
        backgroundView.Setup(character);
        // The lock and the tag belong to the player's own heroes, so on a view-only card they are
        // hidden and not given the character.
        if (sacrificeLockView.Object.SetActiveState(!card.IsViewOnly)) sacrificeLockView.Init(locks.Create(character));
        if (heroTagView.Object.SetActiveState(!card.IsViewOnly)) heroTagView.Init(character);
        ratingsButtonView.Init(character, card.ViewMode, shouldHideIfNoRatings: false);
    }

    /// <summary>
    /// Reads the initial state and clears it in one step, so that it is carried out once and not
    /// again when the screen regains the focus. An unknown type is logged once per type and
    /// otherwise ignored.
    /// </summary>
    void HandleInitialStateIfNeeded(HeroCardViewModel card)
    {
        (var state, card.InitialState) = (card.InitialState, null);
        if (state is HeroCardOpenArtifactsDialogInitialState artifactsState) tabsPanel.OpenArtifactEquipDialog(artifactsState.ArtifactToOpen);
        else if (state is HeroCardTutorialTarget task) tabsPanel.PointAt(task);
        else if (state is HeroCardShowSuggestionInitialState { SuggestionModel: var givenSuggestion })
            Advise(card.Character, givenSuggestion);
        else if (state is not null)
            VududuzLogger.LogReportedErrorOnce($"Unhandled initial state type {state.GetType().Name}. Value: {state}",
                $"heroCard.initialState.{state.GetType().Name}");
    }

    void Advise(ICharacter hero, HeroUpgradeGenericSuggestionModel? givenSuggestion)
    {
        // Without a given suggestion the advisor looks for one itself. If it finds none that can
        // be followed, the notification stays hidden.
        if (advice.Find(hero, givenSuggestion) is not var (suggestion, follow)) return;
        upgradeSuggestionNotificationView.Init(suggestion, follow);
        pedestal.ReserveSpaceBelow(UpgradeSuggestionNotificationView.Room);
    }
}
