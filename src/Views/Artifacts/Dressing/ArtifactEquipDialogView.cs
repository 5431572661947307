/*
 * Connects the elements of the artifact screen with ArtifactEquipDialogViewModel, which holds the
 * selection and the mode: equipping, selling or buying back. UpdatePayload creates a new model for
 * each request, while OnCreate wires the buttons, whose handlers look up ViewModel at the time of
 * the click. Clicks go to the model, to the confirmation dialogs or to other screens. When the
 * model raises OnRefreshRequested, Refresh redraws the cards, the tools and the button bar from
 * it. Open restarts the model, either from OnEnable or, if the screen is already on, from
 * UpdatePayload.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts.Picking;
using Game.Artifacts.Pieces;
using Game.Artifacts.Smithy;
using Game.Heroes.Panels;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Game.Tutorials;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Artifacts.Pieces.ArtifactDetailsDisplayView;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Dressing;

/// The artifact screen: a hero, his equipment and the inventory. Artifacts can be equipped, upgraded, sold and bought back here.
public sealed class ArtifactEquipDialogView : PresentableScreen, IUIControllerView<ShowArtifactEquipDialogSignal>
{
    [Inject] readonly ArtifactEquipDialogViewModel.Factory viewModels = null!;
    [Inject] readonly ArtifactPickerViewModel pickerModel = null!;
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;
    [Inject] readonly IArtifactAutoEquipManager autoEquip = null!;
    [Inject] readonly ArtifactConfirmationDialogs confirmations = null!;
    [Inject] readonly IUIController<ArtifactUpgradePayload> upgradeDialog = null!;
    [Inject] readonly IUIController<ArtifactEnchantPayload> enchantDialog = null!;
    [Inject] readonly UIController<ArtifactSetsDialogView, VoidPayload> setsDialog = null!;
    [Inject] readonly MapScreensManager router = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ITutorialService tutorials = null!;

    public required CharacterBackgroundView backgroundView { get; init; }
    public required CharacterPedestalView pedestal { get; init; }
    public required Label titleText { get; init; }
    public required ArtifactSlotsDisplayView artifactSlotsDisplayView { get; init; }
    public required ArtifactSlotsDisplayView accessorySlotsDisplayView { get; init; }
    public required ArtifactDetailsDisplayView equippedArtifactDetailsView { get; init; }
    public required SceneObject notEquippedContainer { get; init; }
    public required SpriteGraphic notEquippedIcon { get; init; }
    public required Label notEquippedText { get; init; }
    public required SceneObject compareHint { get; init; }
    public required ArtifactDetailsDisplayView selectedArtifactDetailsView { get; init; }
    public required Label sellEmptyText { get; init; }
    public required Label bagText { get; init; }
    public required Button buyBackButton { get; init; }
    public required Button buyBackInfoButton { get; init; }
    public required Button artifactSetsButton { get; init; }
    public required Button getMoreButton { get; init; }
    public required ActionButton expandCollapseButton { get; init; }
    public required Button sellStateButton { get; init; }
    public required ActionButton selectAllArtifactsButton { get; init; }
    public required ArtifactPickerView picker { get; init; }
    public required ActionButton autoEquipButton { get; init; }
    public required Button removeAllButton { get; init; }
    public required ActionButton actionButton { get; init; }
    public required Button sellCancelButton { get; init; }
    public required ActionButton sellConfirmButton { get; init; }

    /// <summary>
    /// Null until the first payload arrives. Methods that can run earlier check for that, while the
    /// click handlers rely on a payload being there.
    /// </summary>
    public ArtifactEquipDialogViewModel? ViewModel { get; private set; }
    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.ArtifactEquip;

    public void UpdatePayload(ShowArtifactEquipDialogSignal payload)
    {
        var model = ViewModel = viewModels.Create(payload.artifactType, payload.character);
        // The local `model` is captured on purpose: when the next payload arrives, ViewModel
        // already points to the new model, but the handlers must be removed from the old one.
        ListenUntilNext(
            () => { model.OnRefreshRequested += Refresh; model.OnWornArtifactSelected += TakeOffToSell; },
            () => { model.OnRefreshRequested -= Refresh; model.OnWornArtifactSelected -= TakeOffToSell; });
        // If the screen is already on, OnEnable won't run for this payload, so the new model is
        // opened here. Otherwise OnEnable does it.
        if (IsOn) Open();
    }

    /// The back key closes open filter options first. Then it leads from buying back artifacts to selling them, and from there to the hero's artifacts. Only
    /// there it closes the screen.
    public override bool OnBackCloseAttempt()
    {
        // Returning false keeps the screen open, because this step has used up the back key.
        if (picker.TryClose()) return false;
        if (ViewModel is not { IsInMultiSelectMode: true } model) return true;
        model.BackClicked();
        return false;
    }

    protected override void OnCloseClicked()
    {
        // The close button takes the same steps as the back key, so in a selling or buying mode it
        // goes back one step instead of closing.
        if (OnBackCloseAttempt()) Close();
    }

    protected override void OnCreate()
    {
        artifactSlotsDisplayView.OnClicked += type => ViewModel!.OnArtifactSlotClicked(type);
        accessorySlotsDisplayView.OnClicked += type => ViewModel!.OnArtifactSlotClicked(type);
        // Both cards share upgrading and enchanting. Only their third button differs: the equipped
        // piece is taken off, with selling as an alternative, while the selected one is offered
        // for sale directly.
        foreach (var details in new[] { equippedArtifactDetailsView, selectedArtifactDetailsView })
        {
            details.OnArtifactUpgradeClicked += Upgrade;
            details.OnArtifactEnchantClicked += artifact => enchantDialog.Show(new(artifact)).Forget();
        }
        equippedArtifactDetailsView.OnArtifactRemoveOrSellClicked += artifact =>
            confirmations.AskToTakeOff(artifact, sold: OnSold, onDone: ViewModel!.ResetSelection);
        selectedArtifactDetailsView.OnArtifactRemoveOrSellClicked += artifact => confirmations.AskToSell([artifact], OnSold);
        // SelectedArtifact can't be null here, since ShowBar only shows this button while an
        // artifact is selected.
        actionButton.Clicked += () => confirmations.AskToEquip(ViewModel!.Character, ViewModel.SelectedArtifact!, ViewModel.ResetSelection);
        autoEquipButton.Clicked += () => confirmations.AskToAutoEquip(ViewModel!.Character, ViewModel.ResetSelection);
        removeAllButton.Clicked += () => confirmations.AskToTakeOffAll(ViewModel!.Character, ViewModel.ResetSelection);
        artifactSetsButton.Clicked += () => setsDialog.Show(new()).Forget();
        getMoreButton.Clicked += () => router.Open(ViewModel!.GetMoreRequest);
        // Expands the sections only if all of them are collapsed. If even one is open, the click
        // collapses them all.
        expandCollapseButton.Clicked += () => pickerModel.HandleExpandCollapseAll(shouldExpand: pickerModel.AreAllRowsCollapsed);
        sellStateButton.Clicked += () => ViewModel!.SellStateClicked();
        buyBackButton.Clicked += () => ViewModel!.BuyBackStateClicked();
        buyBackInfoButton.Clicked += () =>
            tooltips.ShowTooltipUsingPayload(new(buyBackInfoButton.Object, new() { Title = BuyBack.InfoTitle, Description = BuyBack.InfoText }));
        selectAllArtifactsButton.Clicked += () => ViewModel!.SelectAllClicked();
        sellCancelButton.Clicked += () => ViewModel!.BackClicked();
        sellConfirmButton.Clicked += Confirm;
        Listen<ArtifactEquippedSignal>(signal =>
        {
            // Offers to upgrade an artifact of level 0 right after it was equipped. The comparison
            // with EquippedArtifact limits this to the slot on display, so a piece put into
            // another slot doesn't open the dialog.
            if (IsDisplayedInStack && signal.Artifact is { level: 0 } fresh && fresh == ViewModel?.EquippedArtifact) Upgrade(fresh);
        });
    }

    protected override void OnEnable()
    {
        // The picker model is injected once and not replaced with each payload, so this
        // subscription follows the screen being on or off instead.
        ListenWhileOn(() => pickerModel.OnRefreshRequired += RefreshTools, () => pickerModel.OnRefreshRequired -= RefreshTools);
        Open();
    }

    protected override void OnDisable() => ViewModel?.OnViewStopped();

    /// Updates the screen, since the selected artifact may have been sold, equipped or upgraded meanwhile.
    protected override void OnGainedFocus()
    {
        if (ViewModel is not { } model) return;
        // A selected artifact that the player no longer owns is deselected. Buying back is exempt,
        // because the pieces offered there have been sold and are not among his artifacts.
        if (model.SelectedArtifact is { } chosen && !model.IsInBuyBackMode && !artifacts.Artifacts.ContainsKey(chosen.serialId)) model.ResetSelection();
        else Refresh();
    }

    void Open()
    {
        if (ViewModel is not { } model) return;
        // Stopping first makes Open repeatable, so a model that is already running isn't started
        // twice. OnViewStopped must therefore cope with a model that hasn't been started yet.
        model.OnViewStopped();
        model.OnViewStarted();
        // the tutorial points at the first artifact, so it must be visible
        if (tutorials.IsTutorialPlaying) pickerModel.HandleExpandCollapseAll(shouldExpand: true);
        backgroundView.Setup(model.Character);
        Refresh();
    }

    void Refresh()
    {
        // The model can ask for a refresh while the screen is off. That request can be dropped,
        // since Open draws everything when the screen is enabled again.
        if (!IsOn || ViewModel is not { } model) return;
        var (isMulti, isArtifacts) = (model.IsInMultiSelectMode, model.SetType == ArtifactSetType.Artifacts);
        titleText.Text = isMulti ? model.TitleText : (isArtifacts ? "GetMore.ArtifactsTitle" : "GetMore.AccessoriesTitle").Translate();
        pedestal.Show(model.Character);
        // At most one of the two slot views is visible: the one for the current set type, and
        // neither while several pieces are being selected.
        artifactSlotsDisplayView.Object.SetActive(!isMulti && isArtifacts);
        accessorySlotsDisplayView.Object.SetActive(!isMulti && !isArtifacts);
        (isArtifacts ? artifactSlotsDisplayView : accessorySlotsDisplayView).RefreshArtifacts(model.Character, isViewOnly: false, model.ArtifactType);
        ShowCards(model);
        ShowTools(model);
        ShowBar(model);
        picker.RefreshSelectedItems();
    }

    void ShowCards(ArtifactEquipDialogViewModel model)
    {
        // `equipped` is null both for an empty slot and in multi-select mode, which is why the
        // placeholder below checks the mode again.
        var (equipped, selected) = (model.IsInMultiSelectMode ? null : model.EquippedArtifact, model.SelectedArtifact);
        // SetActiveState passes on whether the object is now active, so a card is only filled when
        // it has an artifact to show.
        if (equippedArtifactDetailsView.Object.SetActiveState(equipped is not null)) equippedArtifactDetailsView.Init(equipped!, DisplayMode.Remove);
        if (notEquippedContainer.SetActiveState(!model.IsInMultiSelectMode && equipped is null))
        {
            notEquippedIcon.Show(new IconPicture(IconNameConverter.FromEnum(model.ArtifactType), IsSpent: true));
            notEquippedText.Text = model.NotEquippedText;
        }
        if (selectedArtifactDetailsView.Object.SetActiveState(selected is not null))
            selectedArtifactDetailsView.Init(selected!, model.IsInMultiSelectMode ? DisplayMode.ReadOnly : DisplayMode.Sell);
        // The hint takes the place of the selected card. It needs an equipped piece to compare
        // with, no selection yet and a list that isn't empty.
        compareHint.SetActive(equipped is not null && selected is null && pickerModel.Rows.Count > 0);
        if (sellEmptyText.Object.SetActiveState(model.SellEmptyText is not null)) sellEmptyText.Text = model.SellEmptyText!;
    }

    /// Updates the buttons and texts around the artifact list, which depend on its filters and expanded sections.
    void RefreshTools(bool shouldKeepAbsolutePosition)
    {
        if (ViewModel is { } model) ShowTools(model);
    }

    void ShowTools(ArtifactEquipDialogViewModel model)
    {
        var isMulti = model.IsInMultiSelectMode;
        // Outside the multi-select modes this shows how full the inventory is, such as 37/100.
        // Equipped artifacts don't count.
        bagText.Text = isMulti ? model.SellSelectedText : $"{artifacts.UnequippedArtifactsCount}/{artifacts.MaxUnequippedArtifactsCount}";
        artifactSetsButton.Object.SetActive(!isMulti && model.SetType == ArtifactSetType.Artifacts);
        // Hidden when no route accepts the request, since the click would lead nowhere.
        getMoreButton.Object.SetActive(router.HasRoute(model.GetMoreRequest));
        sellStateButton.Object.SetActive(!isMulti);
        // Buying back is entered from selling, so its button only appears there; the info button
        // replaces it once the player is in buy-back mode.
        buyBackButton.Object.SetActive(model.IsInSellMode);
        buyBackInfoButton.Object.SetActive(model.IsInBuyBackMode);
        // The icon is flipped while all sections are collapsed, which matches the click handler:
        // the next click then expands them.
        if (expandCollapseButton.Object.SetActiveState(pickerModel.IsSegmented))
            expandCollapseButton.Icon.Object.Scale = new(1, pickerModel.AreAllRowsCollapsed ? -1 : 1);
        if (!selectAllArtifactsButton.Object.SetActiveState(isMulti)) return;
        var state = pickerModel.GetGlobalSelectionState();
        // Colour and icon together show three states: slate with a grey icon for no selection,
        // yellow with a grey icon for a partial one, and yellow with a coloured icon when
        // everything is selected.
        selectAllArtifactsButton.Color = state == SelectionState.None ? Palette.Slate : Palette.Yellow;
        selectAllArtifactsButton.Icon.Grey(state != SelectionState.All);
    }

    void ShowBar(ArtifactEquipDialogViewModel model)
    {
        var isMulti = model.IsInMultiSelectMode;
        // Green means that the proposal would put on at least one piece. The slate button still
        // reacts, and AskToAutoEquip then only tells the player that there is nothing better.
        if (autoEquipButton.Object.SetActiveState(!isMulti)) autoEquipButton.Color = autoEquip.Propose(model.Character).PutOn > 0
            ? Palette.Green : Palette.Slate;
        removeAllButton.Object.SetActive(!isMulti);
        if (actionButton.Object.SetActiveState(!isMulti && model.SelectedArtifact is not null)) actionButton.Text = model.ActionButtonText;
        sellCancelButton.Object.SetActive(isMulti);
        if (!sellConfirmButton.Object.SetActiveState(isMulti)) return;
        sellConfirmButton.Text = (model.IsInBuyBackMode ? "HeroCard.Buy" : "HeroCard.Artifacts.Sell").Translate();
        sellConfirmButton.ShowAmount("gold", model.SellGoldText);
        // AskToSell reads the first piece of the list, so an empty selection must not get through.
        sellConfirmButton.Interactable = model.ArtifactsToSell.Count > 0;
    }

    void Upgrade(ArtifactInstanceData artifact) => upgradeDialog.Show(new(artifact)).Forget();

    /// <summary>
    /// Handles a worn artifact chosen for sale, which first has to leave its hero. Only when that
    /// has succeeded is it selected, and its entry in the list redrawn. If the player declines, the
    /// selection stays as it was.
    /// </summary>
    void TakeOffToSell(ArtifactInstanceData artifact) => confirmations.AskToTakeOffForSale(artifact, onDone: () =>
    {
        ViewModel!.OnArtifactSelected(artifact);
        picker.RefreshItem(artifact.serialId);
    });

    void Confirm()
    {
        var model = ViewModel!;
        // RefuseToEmptyBag shows its own message when it returns true, so nothing more happens
        // then. That check only applies to selling.
        if (model.IsInBuyBackMode) confirmations.AskToBuyBack(model.ArtifactsToSell, model.ResetSelection);
        else if (!confirmations.RefuseToEmptyBag(model.ArtifactsToSell, model.SetType)) confirmations.AskToSell(model.ArtifactsToSell, OnSold);
    }

    /// Animates the gold that the player has received for sold artifacts.
    void OnSold(int gold)
    {
        ViewModel!.ResetSelection();
        // Without any gold there is nothing to animate, but the selection has been reset all the
        // same.
        if (gold <= 0) return;
        // The gold starts at the centre of the confirm button in multi-select mode, otherwise at
        // the selected card. Corners at (100, 200) and (300, 260) give (200, 230).
        var (min, max) = (ViewModel.IsInMultiSelectMode ? sellConfirmButton.Object : selectedArtifactDetailsView.Object).PointBounds;
        signals.TryFire(new CompletionRewardsProxySnapshotSignal([new(new PlayerReward(RewardType.gold, gold), (min + max) / 2, cellScreenSize: 90)]));
    }
}
