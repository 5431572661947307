using Game.Characters;

namespace Game.Artifacts;

/// Equips a hero with the best artifacts that nobody else wears.
public interface IArtifactAutoEquipManager
{
    /// Proposes artifacts. Worn ones are replaced only if that makes the hero stronger.
    OutfitProposal Propose(ICharacter character);

    void AutoEquip(ICharacter character);
}
