using Game.Characters;
using Game.Saves;

namespace Game.Players;

public interface IPlayerFactory
{
    /// Creates the local player from his save.
    Player Create(PlayerSaveData savedData);

    /// Creates a player other than the local one from saved data. If an originalPlayer is given, the new player's characters get the same bonuses as his.
    Player Create(PlayerData data, IPlayer? originalPlayer = null);

    /// Creates a temporary player for a battle, who owns only these characters. Further ones get serial numbers from nextRecruitSerialId on. If an
    /// originalPlayer is given, the characters get the same bonuses as his.
    Player Create(IEnumerable<ICharacter> characters, int nextRecruitSerialId, IPlayer? originalPlayer);
}
