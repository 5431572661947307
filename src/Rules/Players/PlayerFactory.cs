using Game.Characters;
using Game.Saves;

namespace Game.Players;

public sealed class PlayerFactory(PlayerServices services) : IPlayerFactory
{
    public Player Create(PlayerSaveData savedData) => new(services, savedData);
    public Player Create(PlayerData data, IPlayer? originalPlayer = null) => new(services, data, originalPlayer);
    public Player Create(IEnumerable<ICharacter> characters, int nextRecruitSerialId, IPlayer? originalPlayer) => new(services, characters, nextRecruitSerialId, originalPlayer);

    public Player CreateCopy(IPlayer original) => new(services, new PlayerData
    {
        name = original.name,
        level = original.data.level,
        experienceTowardsNextLevel = original.data.experienceTowardsNextLevel,
        characters = [.. original.AllCharacters.Select(hero => new CharacterData(hero.Data))],
        consumableItems = original.data.consumableItems.ConvertAll(item => new PlayerConsumableItem(item)),
    }, original)
    { UserId = original.UserId };
}
