namespace Game.Characters;

/// The material of a character's stars.
public enum CharacterStarRanks { Bronze = 0, Silver = 1, Gold = 2, Diamond = 3 }
