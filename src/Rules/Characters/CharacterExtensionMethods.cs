using Game.Players;

namespace Game.Characters;

public static class CharacterExtensionMethods
{
    extension(IEnumerable<ICharacter> characters)
    {
        public List<ICharacter> SortByPower() => [.. characters.OrderByDescending(character => character.Power)];

        public List<ICharacter> SortByRarityAndPower() =>
            [.. characters.OrderByDescending(character => character.Rarity.RarityIndex()).ThenByDescending(character => character.Power)];

        /// The character who represents a party or a group of enemies: the boss, if there is one, otherwise the rarest character.
        public ICharacter Leader() => characters.FirstOrDefault(character => character.Type == CharacterTypes.CharacterTypeBoss)
            ?? characters.MaxBy(character => character.Rarity.RarityIndex())!;

        public ICharacter? FindBySerialId(int serialId) => characters.FirstOrDefault(character => character.SerialId == serialId);

        /// Finds characters by their serial ids, in the order of the ids. Unknown ids are skipped.
        public List<ICharacter> FindAllBySerialIds(IEnumerable<int> serialIds) => [.. serialIds.Select(characters.FindBySerialId).OfType<ICharacter>()];

        public List<ICharacter> CloneCharacters(ICharacterFactory factory, IPlayer? player) =>
            [.. characters.Select(character => factory.CreateCharacterFromExisting(character, player, shouldCacheStats: false))];
    }
}
