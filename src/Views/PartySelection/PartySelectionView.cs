/*
 * Connects the list of heroes, the places of the party and the buttons below them with a
 * PartySelectionViewModel. OnCreate attaches the handlers, which look up the view model when they
 * run. OnGainedFocus fills the screen from it and listens to its events until the focus is lost.
 * Taps change only the PartyDraft, and ShowParty then redraws what depends on it. Saving is left
 * to the view model: on confirmation it persists the party and raises OnCloseRequested, which
 * closes the screen.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Arena;
using Game.Bars;
using Game.Characters;
using Game.Completion.Actions;
using Game.Heroes.Card;
using Game.Heroes.Displays;
using Game.Heroes.Lists;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.Tutorials;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Stories;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.PartySelection;

/// Selects the party for a battle, the defenders in the arena, or the workers of a building.
public sealed class PartySelectionView : PresentableScreen, IUIControllerView<PartySelectionViewModel>
{
    /// The width of the title if the top bar has one or two elements.
    internal const float WideTitle = 400, NarrowTitle = 230;

    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ISeasonalArenaStatusesProvider season = null!;
    /// <summary>
    /// Ends the subscriptions made in OnGainedFocus. Null until the screen has gained focus with a
    /// view model.
    /// </summary>
    IDisposable? acceptance;

    /// The dialog in which a character gives advice for the battle.
    public required CharacterStoryDialogViewModel story { get; init; }
    public required Label title { get; init; }
    public required Label subtitle { get; init; }
    public required Button backButton { get; init; }
    public required TopPanelController topPanel { get; init; }
    public required AllHeroesVisuals allHeroesVisuals { get; init; }
    public required PartySelectionSlotsContainer partySelectionSlotsContainer { get; init; }
    public required Power power { get; init; }
    public required Button classDiagram { get; init; }
    public required PartySummaryRequirementsView partySummaryRequirementsView { get; init; }
    public required CompletionScreenBottomActionsView bottomActionsView { get; init; }

    public PartySelectionViewModel? ViewModel { get; private set; }
    public override bool IsSingleInstance => true;
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.PartySelection;

    /// <summary>
    /// Requires that UpdatePayload or LoadState has set the view model; otherwise it throws.
    /// </summary>
    PartyDraft Draft => ViewModel!.Draft;

    /// Sets the party to select. If the screen is already open, it keeps its current party until the screen stack has saved that, and then receives the new
    /// one through LoadState.
    public void UpdatePayload(PartySelectionViewModel payload) => ViewModel ??= payload;

    /// <summary>
    /// The state is the view model itself, not a copy of the party, so a restored screen continues
    /// with the same draft, including choices that aren't saved yet.
    /// </summary>
    public override object? SaveState() => ViewModel;
    public override void LoadState(object state) => ViewModel = (PartySelectionViewModel)state;

    /// Closes the party selection when its battle is no longer available, even if another dialog is above it.
    public static void CloseIn(IScreensStackManager screens)
        => Enumerable.Range(0, screens.ScreenCount).Select(screens.GetScreenAt).OfType<PartySelectionView>().LastOrDefault()?.Close();

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        classDiagram.Clicked += () => tooltips.ShowTooltipUsingPayload(
            tooltips.CreatePayloadForClassDiagram(classDiagram.Object, classDiagram.Object.Get<SpriteGraphic>()!.Picture!));
        allHeroesVisuals.onCellPressed += cell => Tap(cell.Character!, cell);
        allHeroesVisuals.onInfoPressed += (character, listed) => cards.Show(character, listed);
        // Sorting doesn't change the party, but it can change which characters are presented, and
        // ShowSlots highlights the next free place only if one of them is still unselected.
        allHeroesVisuals.OnSorted += ShowSlots;
        allHeroesVisuals.OnPresetSelectionChanged += preset =>
        {
            ViewModel!.OnPartyPresetPickChanged(preset);
            RefreshParty();
        };
        // All returns the heroes' places first and the dragon's last, so for heroes the index is
        // the place in the draft. The dragon gets 5, which TapSlot never uses as a place.
        foreach (var (index, slot) in partySelectionSlotsContainer.All.Index())
        {
            slot.button.Clicked += () => TapSlot(slot, index);
            slot.button.LongPressed += () => ShowCard(slot.Character);
            slot.infoButton.Clicked += () => ShowCard(slot.Character);
            slot.OnEquipRequested += hero => cards.Show(hero, Draft.Heroes, initialState: new HeroCardOpenArtifactsDialogInitialState());
        }
    }

    protected override void OnGainedFocus()
    {
        if (ViewModel is not { } model) return;
        (title.Text, subtitle.RichText) = (model.TitleText, model.SubtitleText);
        title.Object.SizeDelta = title.Object.SizeDelta with { X = model.TopPanelState.RtlPanel.Count > 1 ? NarrowTitle : WideTitle };
        topPanel.SetState(model.TopPanelState);
        topPanel.UpdateBattleCurrency(model.BattleCurrencyType);
        bottomActionsView.Load(model.BattleStageFlowBottomActionsViewModel, Close);
        partySummaryRequirementsView.Init(model.PartySummaryRequirementsViewModel);
        classDiagram.Object.SetActive(model.PartySummaryRequirementsViewModel is null);
        // Has to happen before the list and the places are drawn from the draft. It is repeated
        // whenever the screen regains focus, as the player's characters may have changed in the
        // meantime.
        Draft.RemoveMissingSelectedCharacters();
        model.OnPlayerSorts();
        allHeroesVisuals.InitWithDataProvider(model);
        RefreshParty();
        // The second action must undo the first completely. A handler left behind would be added
        // again at the next focus, and Close would run twice.
        acceptance = Listen(
            () => { model.OnCloseRequested += Close; model.OnViewEnabled(); },
            () => { model.OnCloseRequested -= Close; model.OnViewDisabled(); });
        // The pattern matches neither null nor an empty list, so the dialog starts only if there
        // is advice.
        if (model.TakeAdvice() is [_, ..] advice) story.Init([.. advice.Select(CharacterStoryDialogViewModel.StoryState.Of)], isSkipButtonHidden: true);
    }

    protected override void OnLostFocus() => acceptance?.Dispose();

    protected override void OnScreenClosing() => ViewModel?.OnViewClosing();

    /// <summary>
    /// Used when the whole party may be different, on focus and after a change of preset; single
    /// taps need only ShowParty. The dragon is offered first, so that the list and the places
    /// already reflect what this changes in the draft.
    /// </summary>
    void RefreshParty()
    {
        Draft.OfferDragonIfComplete();
        allHeroesVisuals.Ready();
        ShowParty();
    }

    /// <summary>
    /// If the hero is locked, this attempt ends and the callback repeats it once he is unlocked.
    /// The repeated call checks the locks again, so it continues only if no other lock remains.
    /// </summary>
    void Tap(ICharacter character, ISceneElement where)
    {
        if (!ViewModel!.HandleCharacterPreSelectionLocks(character, onCharacterUnlocked: () => Tap(character, where))) return;
        // A result of false means that there was no room for the character; the party is unchanged
        // then and the label says why.
        if (!Draft.Toggle(character)) labels.PopQuickLabel(where, "PreBattle.PertyFull".Translate(), playSound: true);
        ShowParty();
    }

    /// Handles a click on a place in the party. A click on the dragon's place first switches the list from heroes to dragons, and one on a hero's place
    /// switches it back.
    void TapSlot(PartySelectionSlot slot, int index)
    {
        // The order of the cases matters: empty places come first, so that the last case can rely
        // on a character.
        var isDragon = slot == partySelectionSlotsContainer.dragonSlot;
        if (slot.Character is null && !isDragon) Draft.ChoosePlace(index);
        else if (slot.Character is null && !Draft.HasFittingDragon) labels.PopQuickLabel(slot, "AllHeroes.NoDragonsFound".Translate(), playSound: true);
        else if (slot.Character is null || isDragon != Draft.IsInDragonSelectionMode) Draft.ToggleDragonSelectionMode(isDragon, isForced: true);
        else Draft.Toggle(slot.Character);
        ShowParty();
    }

    void ShowCard(ICharacter? character)
    {
        if (character is not null) cards.Show(character, character.IsDragon ? [character] : Draft.Heroes);
    }

    /// <summary>
    /// Redraws after each change of the draft. Power, subtitle, buttons and the summary of stars
    /// are all derived from the draft here, so a new way to change the party has to end with this
    /// call.
    /// </summary>
    void ShowParty()
    {
        ShowSlots();
        allHeroesVisuals.RefreshData();
        power.DisplayPower(Draft.SelectedPartyPower, From1K);
        subtitle.RichText = ViewModel!.SubtitleText;
        // The tooltip accompanies only an invalid party, to explain why the buttons are disabled.
        bottomActionsView.ToggleButtons(Draft.IsPartyValid, Draft.IsPartyValid ? null : ViewModel!.DisabledTooltipText);
        ViewModel!.PartySummaryRequirementsViewModel?.PartyRefreshed(Draft.Heroes);
    }

    void ShowSlots()
    {
        // The list can raise OnSorted by itself, also while the screen is off or has no view model
        // yet.
        if (!IsOn || ViewModel is null) return;
        // False if each presented character is in the party, and also for an empty list, since All
        // is true there. No place is highlighted then, as nobody could be put into it.
        var isAnybodyLeft = !allHeroesVisuals.PresentedCharacters.All(Draft.IsCharacterSelected);
        partySelectionSlotsContainer.Show(Draft, isAnybodyLeft, ViewModel.ShouldShowArenaSeasonalStatuses ? season : null);
    }
}
