using Game.Artifacts.Picking;
using Game.Characters;
using Game.GetMore;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Artifacts.Picking.ArtifactPickerViewModel;

namespace Game.Artifacts.Dressing;

/// The state of the equipment dialog: hero, slot and selection. Tells the artifact picker which artifacts to mark.
public sealed partial class ArtifactEquipDialogViewModel(
    ICharacter character, ArtifactType artifactType, ArtifactPickerViewModel picker, IPlayerArtifactsManager artifacts, ArtifactOperations operations)
    : IArtifactPickerDataProvider
{
    public sealed class Factory(ArtifactPickerViewModel picker, IPlayerArtifactsManager artifacts, ArtifactOperations operations)
    {
        public ArtifactEquipDialogViewModel Create(ArtifactType artifactType, ICharacter character)
            => new(character, artifactType, picker, artifacts, operations);
    }

    public event Action? OnRefreshRequested;

    public ICharacter Character => character;
    public ArtifactType ArtifactType { get; private set; } = artifactType;
    public ArtifactSetType SetType => ArtifactType.GetSetType();

    /// The artifact in the current slot. Null if it is empty.
    public ArtifactInstanceData? EquippedArtifact => artifacts.GetEquippedArtifact(character, ArtifactType);

    /// The selected artifact. If there are several, the last one.
    public ArtifactInstanceData? SelectedArtifact { get; private set; }

    public string ActionButtonText => (EquippedArtifact is null ? "HeroCard.Artifacts.Equip" : "HeroCard.Artifacts.Replace").Translate();
    public string NotEquippedText => GameConsts.Artifacts.EquipDialog.GetNotEquippedText(ArtifactType);

    public GenericGetMoreRequestedSignal GetMoreRequest => SetType == ArtifactSetType.Accessories
        ? new(GetMoreType.Accessories, isInsufficientFunds: false, character.Faction)
        : new(GetMoreType.ArtifactType, isInsufficientFunds: false, ArtifactType);

    public bool IsArtifactSelected(ArtifactInstanceData artifact) => IsInMultiSelectMode ? selected.Contains(artifact.serialId) : artifact == SelectedArtifact;
    public bool IsArtifactHighlighted(ArtifactInstanceData artifact) => IsInMultiSelectMode && artifact == SelectedArtifact;

    /// False for an artifact that the hero already wears, unless several can be selected.
    public bool IsAllowedToDisplayArtifact(ArtifactInstanceData artifact) => IsInMultiSelectMode || artifact.characterSerialId != character.SerialId;

    /// Resets the filters of the artifact list when the artifact screen is opened. Of accessories, only those of the hero's faction are shown.
    public void OnViewStarted()
    {
        picker.DataProvider = this;
        picker.OnArtifactSelected += OnArtifactSelected;
        picker.OnSetSelectionStateChanged += OnSetSelectionStateChanged;
        picker.ClearAllFiltersWithoutRefresh();
        picker.SetFilterWithoutRefresh(FilterType.Status, false);
        picker.SetArtifactSetType(SetType);
        FilterForCharacter();
        picker.RefreshArtifactsWithFilters();
    }

    public void OnViewStopped()
    {
        picker.OnArtifactSelected -= OnArtifactSelected;
        picker.OnSetSelectionStateChanged -= OnSetSelectionStateChanged;
        if (picker.DataProvider == this) picker.DataProvider = null;
    }

    /// Opens an artifact slot of the hero. Clicking the slot that is already open switches the list's filter for its artifact type on or off. If the filter
    /// is on when another slot is opened, it changes to that slot's type.
    public void OnArtifactSlotClicked(ArtifactType clickedArtifactType)
    {
        var isFiltered = picker[FilterType.ArtifactType] is not null;
        if (clickedArtifactType == ArtifactType) picker.SetFilterWithoutRefresh(FilterType.ArtifactType, isFiltered ? null : clickedArtifactType);
        else if (isFiltered) picker.SetFilterWithoutRefresh(FilterType.ArtifactType, clickedArtifactType);
        SwitchTo(clickedArtifactType);
        picker.RefreshArtifactsWithFilters();
        OnRefreshRequested?.Invoke();
    }

    /// Clears the selection in the dialog for equipping a hero, and updates its list of artifacts. Called after artifacts were equipped, taken off or sold.
    public void ResetSelection()
    {
        SelectNothing();
        picker.RefreshArtifactsWithFilters();
        OnRefreshRequested?.Invoke();
    }

    /// Selects an artifact and shows the equipment slot for its type, or deselects the artifact if it was selected. While the player selects artifacts to
    /// sell, several can be selected.
    public void OnArtifactSelected(ArtifactInstanceData artifact)
    {
        if (IsInMultiSelectMode) ArtifactSelectedOnSellMode(artifact);
        else if (SelectedArtifact == artifact) SelectedArtifact = null;
        else
        {
            SwitchTo(artifact.artifactType);
            SelectedArtifact = artifact;
        }
        OnRefreshRequested?.Invoke();
    }

    void SwitchTo(ArtifactType type)
    {
        if (SelectedArtifact?.artifactType != type && !IsInMultiSelectMode) SelectedArtifact = null;
        ArtifactType = type;
    }

    void FilterForCharacter()
    {
        if (SetType == ArtifactSetType.Accessories && !IsInMultiSelectMode) picker.SetFilterWithoutRefresh(FilterType.SetFaction, character.Faction);
    }
}
