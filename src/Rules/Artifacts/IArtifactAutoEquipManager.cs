using Game.Characters;

namespace Game.Artifacts;

/// Dresses a hero in the best that nobody else wears.
public interface IArtifactAutoEquipManager
{
    void AutoEquip(ICharacter character);
}
