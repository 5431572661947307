using Game.Artifacts.Picking;
using Game.Characters;
using Game.GetMore;
using Game.Wording;
using Infrastructure.Localization;
using static Game.Artifacts.Picking.ArtifactPickerViewModel;

namespace Game.Artifacts.Dressing;

/// Who is being dressed, at which place, and what is chosen for it. The picker asks it which artifacts to mark.
public sealed partial class ArtifactEquipDialogViewModel(
    ICharacter character, ArtifactType artifactType, ArtifactPickerViewModel picker, IPlayerArtifactsManager artifacts, ArtifactOperations deeds)
    : IArtifactPickerDataProvider
{
    public sealed class Factory(ArtifactPickerViewModel picker, IPlayerArtifactsManager artifacts, ArtifactOperations deeds)
    {
        public ArtifactEquipDialogViewModel Create(ArtifactType artifactType, ICharacter character) => new(character, artifactType, picker, artifacts, deeds);
    }

    public event Action? OnRefreshRequested;

    public ICharacter Character => character;
    public ArtifactType ArtifactType { get; private set; } = artifactType;
    public ArtifactSetType SetType => ArtifactType.GetSetType();

    /// What he wears there.
    public ArtifactInstanceData? EquippedArtifact => artifacts.GetEquippedArtifact(character, ArtifactType);

    /// Of several, the one that was chosen last.
    public ArtifactInstanceData? SelectedArtifact { get; private set; }

    public string ActionButtonText => (EquippedArtifact is null ? "HeroCard.Artifacts.Equip" : "HeroCard.Artifacts.Replace").Translate();
    public string NotEquippedText => GameConsts.Artifacts.EquipDialog.GetNotEquippedText(ArtifactType);

    public GenericGetMoreRequestedSignal GetMoreRequest => SetType == ArtifactSetType.Accessories
        ? new(GetMoreType.Accessories, isInsufficientFunds: false, character.Faction)
        : new(GetMoreType.ArtifactType, isInsufficientFunds: false, ArtifactType);

    public bool IsArtifactSelected(ArtifactInstanceData artifact) => IsInMultiSelectMode ? selected.Contains(artifact.serialId) : artifact == SelectedArtifact;
    public bool IsArtifactHighlighted(ArtifactInstanceData artifact) => IsInMultiSelectMode && artifact == SelectedArtifact;

    /// He isn't offered what he wears.
    public bool IsAllowedToDisplayArtifact(ArtifactInstanceData artifact) => IsInMultiSelectMode || artifact.characterSerialId != character.SerialId;

    /// All filters begin anew. Accessories of other factions are of no use to him.
    public void OnViewStarted()
    {
        picker.DataProvider = this;
        picker.OnArtifactSelected += OnArtifactSelected;
        picker.OnSetSelectionStateChanged += OnSetSelectionStateChanged;
        picker.ClearAllFiltersWithoutRefresh();
        picker.SetFilterWithoutRefresh(FilterType.Status, false);
        picker.SetArtifactSetType(SetType);
        SiftForCharacter();
        picker.RefreshArtifactsWithFilters();
    }

    public void OnViewStopped()
    {
        picker.OnArtifactSelected -= OnArtifactSelected;
        picker.OnSetSelectionStateChanged -= OnSetSelectionStateChanged;
        if (picker.DataProvider == this) picker.DataProvider = null;
    }

    /// A click on the open place filters the bag by its type, or ends that. A click on another place takes the filter along.
    public void OnArtifactSlotClicked(ArtifactType clickedArtifactType)
    {
        var isSifted = picker[FilterType.ArtifactType] is not null;
        if (clickedArtifactType == ArtifactType) picker.SetFilterWithoutRefresh(FilterType.ArtifactType, isSifted ? null : clickedArtifactType);
        else if (isSifted) picker.SetFilterWithoutRefresh(FilterType.ArtifactType, clickedArtifactType);
        TurnTo(clickedArtifactType);
        picker.RefreshArtifactsWithFilters();
        OnRefreshRequested?.Invoke();
    }

    /// After a deed: nothing is chosen, and the bag has changed.
    public void StartAnew()
    {
        SelectNothing();
        picker.RefreshArtifactsWithFilters();
        OnRefreshRequested?.Invoke();
    }

    /// A second click on the chosen artifact ends the choice. Otherwise the dialog turns to the artifact's place.
    public void OnArtifactSelected(ArtifactInstanceData artifact)
    {
        if (IsInMultiSelectMode) ArtifactSelectedOnSellMode(artifact);
        else if (SelectedArtifact == artifact) SelectedArtifact = null;
        else
        {
            TurnTo(artifact.artifactType);
            SelectedArtifact = artifact;
        }
        OnRefreshRequested?.Invoke();
    }

    void TurnTo(ArtifactType type)
    {
        if (SelectedArtifact?.artifactType != type && !IsInMultiSelectMode) SelectedArtifact = null;
        ArtifactType = type;
    }

    void SiftForCharacter()
    {
        if (SetType == ArtifactSetType.Accessories && !IsInMultiSelectMode) picker.SetFilterWithoutRefresh(FilterType.SetFaction, character.Faction);
    }
}
