using Game.Art;
using Game.Empire.Buildings;

namespace Game.Empire.Houses;

/// A banner on a building, with the remaining time of an event.
public readonly record struct StructureEventBanner(string Text, Func<long> EventSecondsRemaining, RgbColor? BannerColor = null);

/// A bubble above a feature's building, with its click action. If ShouldDismissCollectButtonAfterTap is set, a click hides it immediately, and it only
/// returns if it is still needed.
public readonly record struct KingdomStructureBubbleData(BubbleData Look, Action OnClicked, bool ShouldDismissCollectButtonAfterTap = false);

/// The building of a feature. Bound in the kingdom, usually derived from KingdomStructureViewModelBase. Without one, the building is shown as "coming soon".
public interface IKingdomStructureViewModel
{
    KingdomStructureType Type { get; }
    string StructureName { get; }
    string StructureDescription { get; }
    bool IsLocked { get; }
    bool IsComingSoon { get; }
    string LockedTooltipText { get; }

    /// The speech bubbles that are now shown above the building, for example for a reward to collect. At most four, with the main one first. Read once per
    /// second while the map is visible.
    IEnumerable<KingdomStructureBubbleData> Bubbles { get; }
    StructureEventBanner? EventData { get; }

    void HandleStructureClick();

    /// Called once, when the building appears in the kingdom for the first time, so that the feature can add its own objects to it, such as a dragon.
    void HandleAwake(KingdomStructureView view);
}
