/*
 * Answers yes-or-no questions about a character or the player's collection from the arguments
 * alone, without keeping state or changing anything.
 */
using Game.Characters;
using Game.Players;

namespace Game.Spare;

/// Checks whether a character is suitable for a tutorial.
public static class CharacterSelectionStrategy
{
    const ObjectRarity RARITY_TO_EXCLUDE_FOR_LEVEL_UP = ObjectRarity.Common;

    /// <summary>
    /// Common characters fail whatever the total. For others, reaching the threshold is enough: if
    /// 500 is needed, 500 passes and 499 doesn't.
    /// </summary>
    public static bool CanLevelUpCharacter(ICharacter character, long totalXp) =>
        character.Rarity != RARITY_TO_EXCLUDE_FOR_LEVEL_UP && totalXp >= character.ExperienceNeededForNextLevel;

    public static bool CanSelectCharacterByClass(ICharacter character, string characterClass) => character.CharClass == characterClass;

    public static bool CanRankUpCharacter(ICharacter character, string characterClass, IPlayer localPlayer) =>
        (characterClass == "" || character.CharClass == characterClass) && localPlayer.CanRankUpCharacter(character);

    public static bool DidRecruitCharacter(int characterId, IPlayer localPlayer) => localPlayer.AllCharacters.Any(character => character.BaseId == characterId);
}
