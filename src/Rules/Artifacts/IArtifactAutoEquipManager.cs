using Game.Characters;

namespace Game.Artifacts;

/// Dresses a hero in the best that nobody else wears.
public interface IArtifactAutoEquipManager
{
    /// Nothing is taken off unless that makes the hero stronger.
    OutfitProposal Propose(ICharacter character);

    void AutoEquip(ICharacter character);
}
