using Game.Dungeons;

namespace Game.Campaign;

/// What the player has opened, by level, by stage or by building, and what to say of the rest.
public interface IUnlockConditionsManager
{
    /// What has no condition stays closed.
    bool IsUnlocked(UnlockItemType unlockItemType);

    string? UnlockStageId(UnlockItemType unlockItemType);

    /// -1 for a feature that no level opens.
    int GetUnlockLevel(UnlockItemType unlockItemType);

    /// The text of a lock, with the name of the locked feature if that is given.
    string? LockedFeatureTooltipText(UnlockItemType unlockItemType, string? featureName = null, bool isMultiline = false, bool isShortFormat = false);
    string? LockedTooltipText(string? stageId, string? unlockingObjectName = null, bool isShortFormat = false, string? prefix = null);
    string? LockedKingdomStructureText(string? stageId);
    string KingdomStructureUnlockRequirementText(UnlockItemType unlockItemType);
    (bool IsLocked, string? LockedText) GetLockedDataForRovuvodeCategory(RovuvodeCategory category);

    /// What the first victory on this stage opens.
    IReadOnlyList<UnlockItemType> UnlockedFeatureTypes(string stageId, SagaDifficulty sagaDifficulty);

    /// Of the features that the stage opens, those that deserve a popup.
    IReadOnlyList<UnlockItemType> GetFeatureUnlockedPopupType(string stageId, SagaDifficulty sagaDifficulty);
}
