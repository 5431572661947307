using Game.Players;

namespace Game.Characters;

/// For lists of characters.
public static class CharacterExtensionMethods
{
    extension(IEnumerable<ICharacter> characters)
    {
        public List<ICharacter> SortByPower() => [.. characters.OrderByDescending(character => character.Power)];

        public List<ICharacter> SortByRarityAndPower() =>
            [.. characters.OrderByDescending(character => character.Rarity.RarityIndex()).ThenByDescending(character => character.Power)];

        public ICharacter? FindBySerialId(int serialId) => characters.FirstOrDefault(character => character.SerialId == serialId);

        /// In the order of the numbers; those that nobody has are left out.
        public List<ICharacter> FindAllBySerialIds(IEnumerable<int> serialIds) => [.. serialIds.Select(characters.FindBySerialId).OfType<ICharacter>()];

        public List<ICharacter> CloneCharacters(ICharacterFactory factory, IPlayer? player) =>
            [.. characters.Select(character => factory.CreateCharacterFromExisting(character, player, shouldCacheStats: false))];
    }
}
