namespace Game.PartySelection;

/// A hero's place in a party.
public record struct CharacterAssignment(int serialId, int position);
