using Game.Art;
using Game.Empire.Buildings;

namespace Game.Empire.Houses;

/// A banner on a house, with the time that is left.
public readonly record struct KingdomStructureBanner(string Text, Func<long> EventSecondsRemaining, Tone? BannerColor = null);

/// A bubble over a feature's house, and what a tap on it does. One that is dismissed goes at once, and comes back only if it is still due.
public readonly record struct KingdomStructureBubble(BubbleData Look, Action OnClicked, bool ShouldDismissCollectButtonAfterTap = false);

/// The house of a feature. The feature binds one in the kingdom, most simply on KingdomStructureViewModelBase; until then the house is "coming soon".
public interface IKingdomStructureViewModel
{
    KingdomStructureType Type { get; }
    string StructureName { get; }
    string StructureDescription { get; }
    bool IsLocked { get; }
    bool IsComingSoon { get; }
    string LockedTooltipText { get; }

    /// Those that are due now, four at most: the main one first. Asked once a second while the map is seen.
    IEnumerable<KingdomStructureBubble> Bubbles { get; }
    KingdomStructureBanner? EventData { get; }

    void HandleStructureClick();

    /// Once: the time to add to the house what only its feature knows, such as a dragon in the nest.
    void HandleAwake(KingdomStructureView view);
}
