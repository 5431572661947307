/*
 * Supplies a building's view with its name, description and locked state from its type. One
 * optional unlock feature decides both whether the building is locked and which tooltip explains
 * it, while subclasses override what differs and must provide the click handling.
 */
using Game.Campaign;
using Infrastructure.Localization;

namespace Game.Empire.Houses;

/// The base class for buildings that are locked until their feature is unlocked.
public abstract class KingdomStructureViewModelBase(KingdomStructureType type, IUnlockConditionsManager unlockConditionsManager) : IKingdomStructureViewModel
{
    public KingdomStructureType Type => type;
    public virtual string StructureName => type.ToStructureName();
    public virtual string StructureDescription => type.ToStructureDescription();
    /// <summary>
    /// With the default null feature the pattern doesn't match, so the building counts as unlocked
    /// without asking the manager.
    /// </summary>
    public virtual bool IsLocked => UnlockItemType is { } feature && !unlockConditionsManager.IsUnlocked(feature);
    public virtual bool IsComingSoon => false;

    /// <summary>
    /// The general text is used when there is no feature, and also when the manager returns null
    /// for it.
    /// </summary>
    public string LockedTooltipText =>
        (UnlockItemType is { } feature ? unlockConditionsManager.LockedFeatureTooltipText(feature) : null) ?? "Kingdom.StructureLockedGeneral".Translate();

    public virtual IEnumerable<KingdomStructureBubbleData> Bubbles => [];
    public virtual StructureEventBanner? EventData => null;

    protected virtual UnlockItemType? UnlockItemType => null;

    public abstract void HandleStructureClick();
    public virtual void HandleAwake(KingdomStructureView view) { }
}
