namespace Game.Characters.Talents;

/// A trait that the player chooses in the talent tree.
public sealed class CharacterTalentBaseData : CharacterTraitBaseData;
