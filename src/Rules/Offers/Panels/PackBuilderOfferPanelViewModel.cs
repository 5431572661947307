using Game.Rewards;

namespace Game.Offers.Panels;

/// The panel of a pack with selectable contents. The player chooses one reward for each slot.
public sealed class PackBuilderOfferPanelViewModel(Offer offer, OfferDesignation designation, OfferPanelDependencies deps)
    : AbstractOfferPanelViewModel(offer, designation, deps), IPackBuilderOfferPanelViewModel
{
    public PackBuilderData PackBuilderData => Data.packBuilderData!;

    /// All rewards from which the player can choose the contents of the pack.
    public override IReadOnlyList<PlayerReward> Rewards => [.. PackBuilderData.RewardsGroups.SelectMany(group => group.PossibleRewards)];
    public override float Height => 740;

    /// The slot of the pack for which the player is selecting a reward, counted from 0.
    public int CurrentlySelectedSlot { get; private set; }
    public PackBuilderRewardsGroup CurrentlySelectedGroup => PackBuilderData.RewardsGroups[CurrentlySelectedSlot];

    public bool IsInPurchasableState => PackBuilderData.IsFullySelected && IsPurchasable && !IsExpired;
    public bool ShouldShowPreCloseDialog => PackBuilderData.IsAnySlotSelected;
    public override bool ShouldShowTimer => !IsIndefinite && IsPurchasable;

    /// Initializes the panel of an offer whose rewards the player selects himself. Keeps his selection, since the offers may be updated meanwhile. False if
    /// the offer is invalid.
    public override bool Init() => Data.packBuilderData switch
    {
        null => Refuse("Offer validation failed: packBuilderData is null"),
        { RewardsGroups: [] } => Refuse("Offer validation failed: No groups in packBuilderData"),
        var pack when pack.RewardsGroups.Exists(group => group.PossibleRewards.Count == 0) =>
            Refuse("Offer validation failed: AmountToPick is <= 0 or no rewards in group"),
        _ when Rewards.Any(reward => reward.IsNullOrEmpty()) => Refuse("Offer validation failed: contains null/empty reward"),
        _ => true,
    };

    public void OnSlotSelectionChanged(int slotIndex) => CurrentlySelectedSlot = slotIndex;

    /// Selects a reward for the current slot of a pack with selectable contents. Continues with the next empty slot, or with the first one if all later ones
    /// are filled.
    public void OnRewardSelectionChanged(int? selectedRewardIndex)
    {
        CurrentlySelectedGroup.SelectedRewardIndex = selectedRewardIndex;
        if (!CurrentlySelectedGroup.HasValidSelection) return;
        var groups = PackBuilderData.RewardsGroups;
        if (groups.FindIndex(CurrentlySelectedSlot, IsEmpty) is >= 0 and var next || (next = groups.FindIndex(IsEmpty)) >= 0) CurrentlySelectedSlot = next;

        static bool IsEmpty(PackBuilderRewardsGroup group) => !group.HasValidSelection;
    }

    public void ResetPackSelection()
    {
        CurrentlySelectedSlot = 0;
        PackBuilderData.ResetSelections();
    }

    public override OfferPopupPurchaseAction GetOfferPopupPurchaseAction(Offer item) => new(IsInPurchasableState, IsInPurchasableState, shouldOpenShop: false);

    public void ReportPurchaseStart() => Deps.AnalyticsManager.ReportPackBuilderPurchaseClicked(AnalyticsId, PackBuilderData.RewardsGroups);
}
