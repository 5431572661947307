using Game.Characters;

namespace Game.Artifacts;

/// Equips a hero with the best artifacts that nobody else wears.
public interface IArtifactAutoEquipManager
{
    /// Proposes artifacts for a hero. Worn ones are replaced only if that makes him stronger.
    OutfitProposal Propose(ICharacter character);

    void AutoEquip(ICharacter character);
}
