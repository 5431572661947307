namespace Game.Characters;

/// The material of displayed stars. Those for a character's rank are gold. Messages about the arena use the material for the player's tier.
public enum CharacterStarRanks { Bronze = 0, Silver = 1, Gold = 2, Diamond = 3 }
