/*
 * Creates players that share the same services; the argument decides between the local player,
 * another player and a temporary one for a battle.
 */
using Game.Characters;
using Game.Saves;

namespace Game.Players;

public sealed class PlayerFactory(PlayerDependencies services) : IPlayerFactory
{
    public Player Create(PlayerSaveData savedData) => new(services, savedData);
    public Player Create(PlayerData data, IPlayer? originalPlayer = null) => new(services, data, originalPlayer);
    /// <summary>
    /// The new player takes over the characters, since the constructor sets their Player to him.
    /// </summary>
    public Player Create(IEnumerable<ICharacter> characters, int nextRecruitSerialId, IPlayer? originalPlayer)
        => new(services, characters, nextRecruitSerialId, originalPlayer);
}
