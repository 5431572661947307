using Game.Dungeons;

namespace Game.Campaign;

/// Tells which features are unlocked, by level, stage or building, and provides the texts for locked ones.
public interface IUnlockConditionsManager
{
    /// True if the feature is unlocked. Features without a condition are always locked.
    bool IsUnlocked(UnlockItemType unlockItemType);

    string? UnlockStageId(UnlockItemType unlockItemType);

    /// The player level that unlocks the feature. -1 if none does.
    int GetUnlockLevel(UnlockItemType unlockItemType);

    /// The tooltip of a locked feature, including the feature's name if it is given.
    string? LockedFeatureTooltipText(UnlockItemType unlockItemType, string? featureName = null, bool isMultiline = false, bool isShortFormat = false);
    string? LockedTooltipText(string? stageId, string? unlockingObjectName = null, bool isShortFormat = false, string? prefix = null);
    string? LockedKingdomStructureText(string? stageId);
    string KingdomStructureUnlockRequirementText(UnlockItemType unlockItemType);
    (bool IsLocked, string? LockedText) GetLockedDataForRovuvodeCategory(RovuvodeCategory category);

    /// The features that are unlocked by the first victory on this stage.
    IReadOnlyList<UnlockItemType> UnlockedFeatureTypes(string stageId, SagaDifficulty sagaDifficulty);

    /// The features unlocked by this stage that are announced in a popup.
    IReadOnlyList<UnlockItemType> GetFeatureUnlockedPopupType(string stageId, SagaDifficulty sagaDifficulty);
}
