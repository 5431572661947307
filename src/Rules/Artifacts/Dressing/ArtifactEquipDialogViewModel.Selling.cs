using Game.Artifacts.Picking;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Dressing;

/// The part for the equipment dialog's selling and buy-back modes, in which several artifacts can be selected.
partial class ArtifactEquipDialogViewModel
{
    /// The selected artifacts, in the order of selection.
    readonly List<ArtifactInstanceData> artifactsToSell = [];
    readonly HashSet<int> selected = [];

    /// Raised when the player selects a worn artifact, which must be removed before it can be sold.
    public event Action<ArtifactInstanceData>? OnWornArtifactSelected;

    public bool IsInSellMode { get; private set; }
    public bool IsInBuyBackMode { get; private set; }
    public bool IsInMultiSelectMode => IsInSellMode || IsInBuyBackMode;
    public IReadOnlyList<ArtifactInstanceData> ArtifactsToSell => artifactsToSell;

    public string TitleText => IsInBuyBackMode ? BuyBack.Title : "HeroCard.Artifacts.Sell".Translate();
    public string SellSelectedText => EquipDialog.GetSelectedText(artifactsToSell.Count);
    public string SellGoldText
        => (IsInBuyBackMode ? operations.BuyBackTotalCost(artifactsToSell) : ArtifactUtils.ArtifactsSellValue(artifactsToSell)).ToGameString();

    /// A hint for the player if no artifact is selected or available for sale or buy-back. Otherwise null.
    public string? SellEmptyText
    {
        get
        {
            if (IsInBuyBackMode) return artifacts.GetBuyBackableArtifacts().Count > 0 ? null : BuyBack.EmptyText;
            if (!IsInSellMode || artifactsToSell.Count > 0) return null;
            return (SetType == ArtifactSetType.Accessories ? "HeroCard.Accessories.SellEmptyText" : "HeroCard.Artifacts.SellEmptyText").Translate();
        }
    }

    bool IArtifactPickerDataProvider.IsInSellMode => IsInMultiSelectMode;
    bool IArtifactPickerDataProvider.OffersClearFactionFilterWhenEmpty => IsInBuyBackMode;

    IEnumerable<ArtifactInstanceData>? IArtifactPickerDataProvider.ArtifactsSourceOverride
        => IsInBuyBackMode ? artifacts.GetBuyBackableArtifacts().Select(sold => sold.artifact).OfType<ArtifactInstanceData>() : null;

    public void SellStateClicked() => SwitchTo(isSelling: true, isBuyingBack: false);
    public void BuyBackStateClicked() => SwitchTo(isSelling: false, isBuyingBack: true);

    /// Goes back one step: from buying back sold artifacts to selling artifacts, and from there to the hero's equipment.
    public void BackClicked() => SwitchTo(isSelling: IsInBuyBackMode, isBuyingBack: false);

    /// Selects all visible artifacts, or deselects them if all are selected. Filtered ones aren't changed.
    public void SelectAllClicked()
    {
        Select(picker.DisplayedArtifacts, picker.GetGlobalSelectionState() != SelectionState.All);
        OnRefreshRequested?.Invoke();
    }

    void OnSetSelectionStateChanged(int setId, SelectionState newState)
    {
        Select(picker.SetArtifacts(setId), newState == SelectionState.All);
        OnRefreshRequested?.Invoke();
    }

    void ArtifactSelectedOnSellMode(ArtifactInstanceData artifact)
    {
        if (artifact.IsEquipped) OnWornArtifactSelected?.Invoke(artifact);
        else Select([artifact], !selected.Contains(artifact.serialId));
    }

    void Select(IEnumerable<ArtifactInstanceData> pieces, bool isSelected)
    {
        if (isSelected) artifactsToSell.AddRange(pieces.Where(piece => !piece.IsEquipped && selected.Add(piece.serialId)));
        else
        {
            selected.ExceptWith(pieces.Select(piece => piece.serialId));
            artifactsToSell.RemoveAll(piece => !selected.Contains(piece.serialId));
        }
        SelectedArtifact = artifactsToSell.LastOrDefault();
    }

    void SelectNothing()
    {
        artifactsToSell.Clear();
        selected.Clear();
        SelectedArtifact = null;
    }

    void SwitchTo(bool isSelling, bool isBuyingBack)
    {
        (IsInSellMode, IsInBuyBackMode) = (isSelling, isBuyingBack);
        FilterForCharacter();
        ResetSelection();
    }
}
