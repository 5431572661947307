/*
 * Lists the intents a character can have, with Default as the zero value.
 */
namespace Game.Characters;

public enum CharacterIntent { Default, NPC, Fight, Recruit, Rescue }
