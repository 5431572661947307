/*
 * Offers two display modes, one for several characters and one for a single character.
 */
namespace Game.Summons;

public enum PredefinedCharactersDisplayMode { Multiple, Single }
