namespace Game.Characters;

/// What the stars of a character are made of.
public enum CharacterStarRanks { Bronze = 0, Silver = 1, Gold = 2, Diamond = 3 }
