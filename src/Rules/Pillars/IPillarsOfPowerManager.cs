using Game.Characters;

namespace Game.Pillars;

/// Manages the pillars of power, which strengthen all heroes of a class. Each class has a pillar with several stones, which are identified by class and
/// index.
public interface IPillarsOfPowerManager
{
    int GetItemLevel(CharacterClasses characterClass, int itemId);

    /// The upgraded stones in this class's pillar of power. Each of them improves the stats of all heroes of the class.
    IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass);
}

/// Fired when a stone of a pillar of power was upgraded, which improves the stats of all heroes of this class.
public readonly record struct PillarUpgradedSignal(CharacterClasses characterClass, int itemId);
