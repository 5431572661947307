using Game.Characters;

namespace Game.Pillars;

/// Manages the pillars of power. Each class has a pillar with several stones, which are identified by class and index.
public interface IPillarsOfPowerManager
{
    int GetItemLevel(CharacterClasses characterClass, int itemId);

    /// The stones of this class's pillar that have been upgraded.
    IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass);
}

/// Fired when a stone of a pillar was upgraded.
public readonly record struct PillarUpgradedSignal(CharacterClasses characterClass, int itemId);
