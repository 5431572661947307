/*
 * Holds the serial id of the dragon saved for a party.
 */
namespace Game.PartySelection;

public record struct DragonAssignment(int serialId);
