using Engine;
using Engine.Input;
using Game.Avatars;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Heroes.Locks;
using Game.Players;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData.Colors;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Workshops.TrainingGrounds;

/// The training grounds with five places. A list of suitable heroes is shown to select one for a place.
public sealed class TrainingGroundsScreenView : PresentableScreen, IUIControllerViewVoidPayload, IAllHeroesDataProvider, IUpdate
{
    public const string HERO_MEMORY_POOL_TAG = "TrainingGroundsScreen";

    [Inject] readonly ITrainingGroundsManager training = null!;
    [Inject] readonly TrainingGroundsSlotEconomy economy = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly IHeroesMemoryPool pool = null!;
    [Inject] readonly SacrificeLockViewModel.Factory locks = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    double lastUpdateSecond;
    int selectedSlotIndex;

    public required Button backButton { get; init; }
    public required Button infoButton { get; init; }
    public required TrainingGroundSlotView[] slotViews { get; init; }
    public required SceneObject heroSelection { get; init; }
    public required Button allHeroesBlockingButton { get; init; }
    public required AllHeroesVisuals allHeroesVisuals { get; init; }

    public override bool IsSingleInstance => true;

    public IReadOnlyList<ICharacter> SelectedCharacters => [.. slots.Select(slot => slot.GetTrainingCharacter()).OfType<ICharacter>()];
    public CharacterWorldStatus DefaultFilterStatus => CharacterWorldStatus.Reserves;

    TrainingGroundSlotViewModel[] slots
        => field ??= [.. slotViews.Select((_, index) => new TrainingGroundSlotViewModel(index, training, economy, players, colors))];

    public bool ShouldIncludeCharacter(ICharacter character) => character.HasMoreLevels;

    public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell) => cell.Character is not { } hero ? AllHeroesCell.CellState.Default
        : IsElsewhere(hero) ? AllHeroesCell.CellState.Locked
        : training.IsCharacterTraining(hero) ? AllHeroesCell.CellState.Selected
        : AllHeroesCell.CellState.Default;

    /// Updates the slots of the training grounds once per second.
    public void Update()
    {
        var second = Math.Ceiling(Loop.UnscaledTime);
        if (second <= lastUpdateSecond) return;
        lastUpdateSecond = second;
        foreach (var slot in slotViews) slot.Tick();
    }

    /// Called when the player wants to go back. If the list of heroes is open, closes only that and returns false, so that the screen stays open.
    public override bool OnBackCloseAttempt()
    {
        if (!heroSelection.ActiveSelf) return true;
        HideSelection();
        return false;
    }

    protected override void OnCreate()
    {
        backButton.Clicked += () =>
        {
            if (OnBackCloseAttempt()) Close();
        };
        infoButton.Clicked += () => CharacterAlertDialog.LoadDialog("TrainingGrounds.Info".Translate(), "TrainingGrounds.Title".Translate());
        allHeroesBlockingButton.Clicked += HideSelection;
        allHeroesVisuals.onCellPressed += cell => Press(cell.Character!);
        allHeroesVisuals.onInfoPressed += (hero, listed) => cards.Show(hero, listed);
        foreach (var slot in slotViews) slot.OnSelectCharacterRequired += ShowSelection;
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => training.OnTrainingStateChanged += RefreshSoon, () => training.OnTrainingStateChanged -= RefreshSoon);
        foreach (var (view, slot) in slotViews.Zip(slots)) view.Init(slot);
    }

    protected override void OnDisable()
    {
        heroSelection.SetActive(false);
        pool.DespawnAllByTag(HERO_MEMORY_POOL_TAG);
    }

    /// Updates the heroes, since they may have been upgraded or removed from the training grounds on other screens.
    protected override void OnGainedFocus()
    {
        if (heroSelection.ActiveSelf) allHeroesVisuals.Ready();
        RefreshSlots();
    }

    /// Updates the places on the training grounds in the next frame. A hero who continues his training briefly leaves his place, and would otherwise be
    /// reloaded.
    void RefreshSoon() => Loop.Later(0, () =>
    {
        if (IsOn) RefreshSlots();
    }, token: DestroyToken);

    void RefreshSlots()
    {
        foreach (var slot in slotViews) slot.Refresh();
    }

    /// Shows the list of heroes, from which the player selects one for this place on the training grounds. Sorting and filters are kept from the previous
    /// selection.
    void ShowSelection(int slotIndex)
    {
        selectedSlotIndex = slotIndex;
        heroSelection.SetActive(true);
        if (!allHeroesVisuals.Shows(this)) allHeroesVisuals.InitWithDataProvider(this);
        allHeroesVisuals.Ready();
    }

    void HideSelection() => heroSelection.SetActive(false);

    /// Handles a click on a hero in the list for a place on the training grounds. Starts his training and closes the list. If he is already training, stops
    /// that instead and keeps the list open.
    void Press(ICharacter hero)
    {
        if (IsElsewhere(hero)) AskToFree(hero);
        else if (training.IsCharacterTraining(hero))
        {
            training.StopCharacterTraining(hero.SerialId);
            allHeroesVisuals.RefreshData();
        }
        else
        {
            training.SetCharacterForSlot(selectedSlotIndex, hero.SerialId);
            HideSelection();
        }
    }

    void AskToFree(ICharacter hero)
    {
        if (locks.Create(hero).ResolveChangeLockStateDialogBehavior(leadsToWorkers: true) is { } question) question.Ask();
        else allHeroesVisuals.RefreshData();
    }

    static bool IsElsewhere(ICharacter hero) => hero.Status == CharacterWorldStatus.RuzOriArena || !string.IsNullOrEmpty(hero.AssignedStructureId);
}
