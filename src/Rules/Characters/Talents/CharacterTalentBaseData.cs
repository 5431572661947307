using Infrastructure.Content;

namespace Game.Characters.Talents;

/// A trait that the player chooses in the talent tree.
[Rows("characters/talents", NameMember = "id")]
public sealed class CharacterTalentBaseData : CharacterTraitBaseData;
