namespace Game.Campaign;

/// What the player has opened, by level or by stage.
public partial interface IUnlockConditionsManager
{
    /// What has no condition stays closed.
    bool IsUnlocked(UnlockItemType unlockItemType);
}
