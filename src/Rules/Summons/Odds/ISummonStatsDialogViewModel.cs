using Game.Rewards.Probabilities;

namespace Game.Summons.Odds;

/// A tab of the dialog with the drop chances of a summon.
public interface ISummonStatsDialogViewModel
{
    SummonInstanceData SummonInstanceData { get; }

    /// The chances in a summon: here per rarity, in DetailedItemViewModels per character. Null for tabs that only contain text.
    IReadOnlyList<ChanceStatsCellViewModel>? ItemViewModels => null;
    IReadOnlyList<ChanceStatsCellViewModel>? DetailedItemViewModels => null;
    string? DetailedSectionHeader => null;
    string? TextComponentText { get; }
    bool ShouldShowEventCell => false;
    bool ShouldShowRoundingDisclaimer => false;
}
