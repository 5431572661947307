using Game.Characters;

namespace Game.Pillars;

/// A stone of a pillar is known by its class and its place there.
public interface IPillarsOfPowerManager
{
    int GetItemLevel(CharacterClasses characterClass, int itemId);

    /// Those that have been raised.
    IReadOnlyList<PillarsItemPlayerData> GetItemsForClass(CharacterClasses characterClass);
}

/// A stone has a new level.
public readonly record struct PillarUpgradedSignal(CharacterClasses characterClass, int itemId);
