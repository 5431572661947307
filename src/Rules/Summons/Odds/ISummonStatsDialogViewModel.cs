using Game.Rewards.Probabilities;

namespace Game.Summons.Odds;

/// A page of the dialog that tells how likely everybody is.
public interface ISummonStatsDialogViewModel
{
    SummonInstanceData SummonInstanceData { get; }

    /// One for each rarity, and one for each guest. None on a page of words.
    IReadOnlyList<ChanceStatsCellViewModel>? ItemViewModels => null;
    IReadOnlyList<ChanceStatsCellViewModel>? DetailedItemViewModels => null;
    string? DetailedSectionHeader => null;
    string? TextComponentText { get; }
    bool ShouldShowEventCell => false;
    bool ShouldShowRoundingDisclaimer => false;
}
